#include "util/json/json_cells.h"

#include <bit>
#include <cstdlib>

namespace Vellmoor::detail {

namespace {

// Up to here comparing each key is faster than a hash table.
constexpr size_t smallTable = 16;

}  // namespace

JsonCells* JsonCells::Make(size_t capacity, size_t textSize) {
    if (capacity > UINT32_MAX / 2) throw IndexError("a JSON list or table grew too large");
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

JsonCells* JsonCells::Copy(JsonCells* cells) {
    if (cells == nullptr || cells->used == 0) return nullptr;
    JsonCellStack copied;
    for (auto* cell = cells->Begin(); cell != cells->End(); ++cell) {
        bool isLongText = cell->IsText() && !cell->IsShortText();
        isLongText ? copied.PushText(cell->AsText(), cell->AsText()) : copied.Push(*cell);
    }
    auto* copy = copied.Close(0);
    copy->isSortable = cells->isSortable;
    copy->removedMembers = cells->removedMembers;
    if (cells->slots != nullptr) copy->MakeSlots();
    return copy;
}

void JsonCells::Reserve(JsonCells*& cells, size_t more) {
    if (cells == nullptr) {
        cells = Make(std::max<size_t>(more, 4), 0);
        return;
    }
    if (cells->used + more <= cells->capacity) return;

    size_t kept = cells->used - 2 * size_t{cells->removedMembers};
    auto* larger = Make(2 * kept + std::max<size_t>(more, 4), 0);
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

size_t JsonCells::TextSize(const JsonValue* cells, size_t count) {
    size_t size = 4 * count;
    for (const auto* cell = cells; cell != cells + count; ++cell) {
        if (cell->form_ >= JsonValue::Form::Table) {
            auto* inner = cell->table_.cells_;
            if (inner != nullptr) size += TextSize(inner->Begin(), inner->used);
        } else {
            size += cell->form_ >= JsonValue::Form::HeldText ? cell->size_
                                                             : static_cast<size_t>(cell->form_) % 16;
        }
    }
    return size;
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
        const char* lastBytes =
            member->IsShortText() ? key.data() : key.data() + key.size() - ByteBlock::size;
        uint64_t words[2];
        std::memcpy(words, lastBytes, sizeof words);  // of a short text all that its cell holds
        uint64_t bit = uint64_t{1} << (((words[0] ^ std::rotl(words[1], 32)) * 0x9E3779B97F4A7C15) >> 58);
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

JsonCellStack::~JsonCellStack() {
    std::destroy(cells_, cells_ + count_);
    std::free(static_cast<void*>(cells_));
}

void JsonCellStack::Grow() {
    capacity_ = std::max<size_t>(2 * capacity_, 64);
    auto* larger = std::realloc(static_cast<void*>(cells_), capacity_ * sizeof(JsonValue));
    if (larger == nullptr) throw std::bad_alloc();
    cells_ = static_cast<JsonValue*>(larger);
}

JsonCells* JsonCellStack::Close(size_t first) {
    if (first == count_) return nullptr;
    size_t textSize = 0;
    size_t firstText = heldTexts_.size();
    while (firstText > 0 && heldTexts_[firstText - 1] >= first)
        textSize += cells_[heldTexts_[--firstText]].size_;

    auto* closed = JsonCells::Make(count_ - first, textSize);
    closed->used = closed->capacity;
    std::memcpy(static_cast<void*>(closed->Begin()), cells_ + first, (count_ - first) * sizeof(JsonValue));

    auto* texts = reinterpret_cast<char*>(closed->End());
    for (size_t i = firstText; i < heldTexts_.size(); ++i) {
        auto& cell = closed->Begin()[heldTexts_[i] - first];
        ByteBlock::Copy(texts, cell.text_, cell.size_);
        cell.text_ = texts;
        texts += cell.size_;
    }
    heldTexts_.resize(firstText);
    count_ = first;
    return closed;
}

}  // namespace Vellmoor::detail
