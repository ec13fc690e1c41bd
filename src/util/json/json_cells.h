// The memory behind lists and tables: one allocation holds this head, the cells and, for cells that were read
// or copied together, their long texts. A table has two cells for each member: the key and its value.
#pragma once

#include "util/json/byte_block.h"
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

    static JsonCells* Make(size_t capacity, size_t textSize);
    static JsonCells* Copy(JsonCells* cells);
    static void Destroy(JsonCells* cells) noexcept;
    // Makes room for `more` cells. The cells may be null before and may lie elsewhere afterwards.
    static void Reserve(JsonCells*& cells, size_t more);

    // Close to the size of the text that the cells are written as.
    static size_t TextSize(const JsonValue* cells, size_t count);
    static size_t TextSize(const JsonTable& table) {
        return table.cells_ == nullptr ? 0 : TextSize(table.cells_->Begin(), table.cells_->used);
    }

    JsonValue* FindMember(std::string_view key);
    // There must be room, and no member with this key.
    JsonValue& AddMember(JsonValue key, JsonValue value);
    void RemoveMember(JsonValue* member);
    // Of members with one key the first keeps its place and gets the value of the last.
    void JoinRepeatedMembers();

  private:
    void MakeSlots();
    uint32_t& SlotOf(std::string_view key);
    void Join(JsonValue* first, JsonValue* last);
};

// Cells on their way into lists and tables whose size isn't known yet. Their long texts stay where they are
// until Close copies them, all into one place.
class JsonCellStack {
  public:
    JsonCellStack() = default;
    JsonCellStack(const JsonCellStack&) = delete;
    ~JsonCellStack();

    size_t Count() const { return count_; }
    void Push(JsonValue value) { new (&Room()) JsonValue(std::move(value)); }
    // A long text that lies in `source` stays there until its list or table is closed.
    void PushText(std::string_view text, std::string_view source);
    JsonValue Pop() { return std::move(cells_[--count_]); }
    // Takes the cells from `first` on into memory of their own; null when there are none.
    JsonCells* Close(size_t first);

  private:
    JsonValue& Room() {
        if (count_ == capacity_) Grow();
        return cells_[count_++];
    }
    void Grow();
    static bool LiesIn(std::string_view source, const char* first, size_t size) {
        return first >= source.data() && first + size <= source.data() + source.size();
    }

    JsonValue* cells_ = nullptr;
    size_t count_ = 0;
    size_t capacity_ = 0;
    std::vector<size_t> heldTexts_;  // the places of cells whose texts lie elsewhere
};

inline void JsonCellStack::PushText(std::string_view text, std::string_view source) {
    if (!LiesIn(source, text.data(), ByteBlock::size)) return Push(text);
    auto& cell = *new (&Room()) JsonValue;
    if (text.size() > JsonValue::shortSize) {
        heldTexts_.push_back(count_ - 1);
        cell.text_ = text.data();
        cell.size_ = static_cast<uint32_t>(text.size());
        cell.form_ = JsonValue::Form::HeldText;
    } else {
        ByteBlock::LoadFirst(text.data(), text.size()).Store(&cell);
        cell.form_ = JsonValue::ShortForm(text.size());
    }
}

}  // namespace Vellmoor::detail
