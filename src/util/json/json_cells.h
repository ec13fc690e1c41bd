// The memory behind lists and tables: one allocation holds this head, the cells and, for cells that were read
// or copied together, their long texts. A table has two cells for each member: the key and its value.
#pragma once

#include "util/json/json_value.h"

namespace Vellmoor::detail {

struct JsonCells {
    uint32_t used = 0;
    uint32_t capacity = 0;
    uint32_t removedMembers = 0;
    bool isSortable = false;
    // Finds the members of a large table by key: an open hash table of member numbers, counted from 1.
    uint32_t slotCount = 0;
    uint32_t* slots = nullptr;

    JsonValue* Begin() { return reinterpret_cast<JsonValue*>(this + 1); }
    JsonValue* End() { return Begin() + used; }

    static JsonCells* Copy(const JsonCells* cells);
    static void Destroy(JsonCells* cells) noexcept;
    // New cells that take over the lists and tables of `cells` and have their own copies of held texts.
    static JsonCells* Gather(const JsonValue* cells, size_t count) { return Gather(cells, count, false); }
    // Makes room for `more` cells. The cells may be null before and may lie elsewhere afterwards.
    static void Reserve(JsonCells*& cells, size_t more);

    JsonValue* FindMember(std::string_view key);
    // There must be room, and no member with this key.
    JsonValue& AddMember(JsonValue key, JsonValue value);
    void RemoveMember(JsonValue* member);
    // Of members with one key the first keeps its place and gets the value of the last.
    void JoinRepeatedMembers();

  private:
    static JsonCells* Make(size_t capacity, size_t textSize);
    static JsonCells* Gather(const JsonValue* cells, size_t count, bool copyAll);
    void MakeSlots();
    uint32_t& SlotOf(std::string_view key);
    void Join(JsonValue* first, JsonValue* last);
};

}  // namespace Vellmoor::detail
