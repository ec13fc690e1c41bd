#include "util/json/json_cells.h"

#include <bit>

namespace Vellmoor::detail {

namespace {

// Up to here comparing each key is faster than a hash table.
constexpr size_t smallTable = 16;

}  // namespace

JsonCells* JsonCells::Make(size_t capacity, size_t textSize) {
    if (capacity > UINT32_MAX)
        throw IndexError("a JSON list or table can't hold " + std::to_string(capacity));
    auto* memory = ::operator new(sizeof(JsonCells) + capacity * sizeof(JsonValue) + textSize);
    auto* made = new (memory) JsonCells;
    made->capacity = static_cast<uint32_t>(capacity);
    return made;
}

void JsonCells::Destroy(JsonCells* cells) noexcept {
    if (cells == nullptr) return;
    std::destroy(cells->Begin(), cells->End());
    delete[] cells->slots;
    ::operator delete(cells);
}

JsonCells* JsonCells::Gather(const JsonValue* cells, size_t count, bool copyAll) {
    auto bringsText = [copyAll](const JsonValue& cell) {
        return cell.form_ == JsonValue::Form::HeldText || (copyAll && cell.form_ == JsonValue::Form::OwnText);
    };
    size_t textSize = 0;
    for (size_t i = 0; i < count; ++i) textSize += bringsText(cells[i]) ? cells[i].size_ : 0;

    auto* made = Make(count, textSize);
    auto* to = made->Begin();
    char* texts = reinterpret_cast<char*>(to + count);
    for (const auto* from = cells; from != cells + count; ++from, ++to) {
        if (copyAll && from->form_ >= JsonValue::Form::Table) {
            new (to) JsonValue(*from);
        } else {
            std::memcpy(static_cast<void*>(to), from, sizeof *from);
        }
        if (bringsText(*from)) {
            std::memcpy(texts, from->text_, from->size_);
            to->text_ = texts;
            to->form_ = JsonValue::Form::HeldText;
            texts += from->size_;
        }
        ++made->used;
    }
    return made;
}

JsonCells* JsonCells::Copy(const JsonCells* cells) {
    if (cells == nullptr) return nullptr;
    auto* from = const_cast<JsonCells*>(cells);
    auto* copy = Gather(from->Begin(), from->used, true);
    copy->isSortable = from->isSortable;
    copy->removedMembers = from->removedMembers;
    if (from->slots != nullptr) copy->MakeSlots();
    return copy;
}

void JsonCells::Reserve(JsonCells*& cells, size_t more) {
    if (cells == nullptr) {
        cells = Make(std::max<size_t>(more, 4), 0);
        return;
    }
    size_t needed = cells->used + more;
    if (needed <= cells->capacity) return;

    auto* larger = Make(std::max<size_t>(needed, 2 * (cells->used - 2 * cells->removedMembers)), 0);
    larger->isSortable = cells->isSortable;
    for (auto* cell = cells->Begin(); cell != cells->End(); ++cell) {
        if (cell->form_ == JsonValue::Form::RemovedKey) {
            ++cell;
        } else {
            new (larger->Begin() + larger->used++) JsonValue(std::move(*cell));
        }
    }
    Destroy(std::exchange(cells, larger));
}

JsonValue* JsonCells::FindMember(std::string_view key) {
    if (slots != nullptr) {
        uint32_t member = SlotOf(key);
        return member == 0 ? nullptr : Begin() + 2 * (member - 1);
    }
    for (auto* member = Begin(); member != End(); member += 2) {
        if (member->IsText() && member->AsText() == key) return member;
    }
    return nullptr;
}

JsonValue& JsonCells::AddMember(JsonValue key, JsonValue value) {
    auto* member = new (End()) JsonValue(std::move(key));
    new (End() + 1) JsonValue(std::move(value));
    used += 2;
    if (slots != nullptr) {
        SlotOf(member->AsText()) = used / 2;
    } else if (used / 2 > smallTable) {
        MakeSlots();
    }
    return member[1];
}

void JsonCells::RemoveMember(JsonValue* member) {
    member[0] = JsonValue();
    member[0].form_ = JsonValue::Form::RemovedKey;
    member[1] = JsonValue();
    ++removedMembers;
}

void JsonCells::JoinRepeatedMembers() {
    if (used / 2 > smallTable) return MakeSlots();

    // Each key sets one of 64 bits; only a key that meets a set bit is compared with those before it.
    uint64_t seen = 0;
    for (auto* member = Begin(); member != End(); member += 2) {
        auto key = member->AsText();
        uint64_t end = 0;
        std::memcpy(&end, key.data() + key.size() - std::min<size_t>(key.size(), 8),
                    std::min<size_t>(key.size(), 8));
        uint64_t bit = uint64_t{1} << ((end * 0x9E3779B97F4A7C15 + key.size()) >> 58);
        if ((seen & bit) != 0) {
            auto* first = FindMember(key);
            if (first != member) Join(first, member);
        }
        seen |= bit;
    }
}

void JsonCells::Join(JsonValue* first, JsonValue* last) {
    first[1] = std::move(last[1]);
    RemoveMember(last);
}

void JsonCells::MakeSlots() {
    delete[] std::exchange(slots, nullptr);
    slotCount = std::bit_ceil(std::max(capacity, 2u));
    slots = new uint32_t[slotCount]();
    for (auto* member = Begin(); member != End(); member += 2) {
        if (member->form_ == JsonValue::Form::RemovedKey) continue;
        uint32_t& slot = SlotOf(member->AsText());
        if (slot == 0) {
            slot = static_cast<uint32_t>((member - Begin()) / 2 + 1);
        } else {
            Join(Begin() + 2 * (slot - 1), member);
        }
    }
}

uint32_t& JsonCells::SlotOf(std::string_view key) {
    size_t at = std::hash<std::string_view>()(key);
    while (true) {
        uint32_t& slot = slots[at++ & (slotCount - 1)];
        if (slot == 0) return slot;
        const auto& found = Begin()[2 * (slot - 1)];
        if (found.IsText() && found.AsText() == key) return slot;
    }
}

}  // namespace Vellmoor::detail
