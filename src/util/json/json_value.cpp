/*
 * Keeps the values of a JSON tree and the memory behind them. A list or table is one pointer to a
 * block of cells, which may be null when there is nothing in it; a table's block holds keys and
 * values in turn. Each value names its form in its last byte, and that form decides which member
 * of the union counts and whether there is something to release. Adding to a list or table may
 * move its block, so references to its cells last only until then.
 */
#include "util/json/json_value.h"

#include "base/numbers.h"
#include "base/utf8.h"
#include "base/value.h"
#include "util/json/json_cells.h"

namespace Vellmoor {

using detail::JsonCells;

JsonList::JsonList(std::initializer_list<JsonValue> values) {
    for (const auto& value : values) Add(value);
}

JsonList::JsonList(const JsonList& other) : cells_(JsonCells::Copy(other.cells_)) {}

// The parameter is already a copy or a moved value, so assigning a list to itself does no harm.
// The old cells go with the parameter.
JsonList& JsonList::operator=(JsonList other) noexcept {
    std::swap(cells_, other.cells_);
    return *this;
}

JsonList::~JsonList() {
    JsonCells::Destroy(cells_);
}

size_t JsonList::Count() const {
    return cells_ == nullptr ? 0 : cells_->used;
}

JsonValue& JsonList::operator[](size_t index) {
    // Without cells the count is 0, so each index is refused before the null from begin() could be
    // used.
    if (index >= Count()) {
        throw IndexError("index " + std::to_string(index) + " of a list of " + std::to_string(Count()));
    }
    return begin()[index];
}

const JsonValue& JsonList::operator[](size_t index) const {
    return const_cast<JsonList&>(*this)[index];
}

// The value comes by value, so an item of this same list can be added although Reserve may move
// the cells.
JsonValue& JsonList::Add(JsonValue value) {
    JsonCells::Reserve(cells_, 1);
    return *new (cells_->Begin() + cells_->used++) JsonValue(std::move(value));
}

JsonValue* JsonList::begin() {
    return cells_ == nullptr ? nullptr : cells_->Begin();
}
JsonValue* JsonList::end() {
    return cells_ == nullptr ? nullptr : cells_->End();
}
const JsonValue* JsonList::begin() const {
    return const_cast<JsonList*>(this)->begin();
}
const JsonValue* JsonList::end() const {
    return const_cast<JsonList*>(this)->end();
}

bool JsonList::IsSortable() const {
    return cells_ != nullptr && cells_->isSortable;
}

void JsonList::MarkSortable() {
    // A list without cells has nothing to put in order and stays unmarked.
    if (cells_ != nullptr) cells_->isSortable = true;
}

JsonTable::JsonTable(std::initializer_list<std::pair<std::string_view, JsonValue>> members) {
    for (const auto& [key, value] : members) Set(key, value);
}

JsonTable::JsonTable(const JsonTable& other) : cells_(JsonCells::Copy(other.cells_)) {}

JsonTable& JsonTable::operator=(JsonTable other) noexcept {
    std::swap(cells_, other.cells_);
    return *this;
}

JsonTable::~JsonTable() {
    JsonCells::Destroy(cells_);
}

size_t JsonTable::Count() const {
    // A member takes two cells, and a removed one keeps its place: 10 used cells with 1 removed
    // member give 4.
    return cells_ == nullptr ? 0 : cells_->used / 2 - cells_->removedMembers;
}

JsonValue* JsonTable::Find(std::string_view key) {
    auto* member = cells_ == nullptr ? nullptr : cells_->FindMember(key);
    // FindMember gives the key's cell; the value lies in the next one.
    return member == nullptr ? nullptr : member + 1;
}

const JsonValue* JsonTable::Find(std::string_view key) const {
    return const_cast<JsonTable*>(this)->Find(key);
}

const JsonValue& JsonTable::Get(std::string_view key) const {
    // Shared by all tables, so the reference stays good after the table is gone.
    static const JsonValue missing;
    const auto* found = Find(key);
    return found == nullptr ? missing : *found;
}

JsonValue& JsonTable::Set(std::string_view key, JsonValue value) {
    if (auto* found = Find(key)) return *found = std::move(value);
    JsonValue ownKey(key);  // before the cells move, for it may lie in them
    // Room for key and value at once, so that AddMember finds both cells ready.
    JsonCells::Reserve(cells_, 2);
    return cells_->AddMember(std::move(ownKey), std::move(value));
}

bool JsonTable::Remove(std::string_view key) {
    auto* found = Find(key);
    if (found != nullptr) cells_->RemoveMember(found - 1);
    return found != nullptr;
}

JsonValue JsonTable::Take(std::string_view key) {
    auto* found = Find(key);
    if (found == nullptr) return {};
    // Moved out before its cell is given up. A held text gets memory of its own in the move, so it
    // outlives the table.
    JsonValue taken = std::move(*found);
    cells_->RemoveMember(found - 1);
    return taken;
}

JsonTable::Iterator<JsonValue> JsonTable::begin() {
    return cells_ == nullptr ? end() : Iterator<JsonValue>(cells_->Begin(), cells_->End());
}

JsonTable::Iterator<JsonValue> JsonTable::end() {
    auto* end = cells_ == nullptr ? nullptr : cells_->End();
    // With both places equal, the iterator's constructor looks for no removed members and reads no
    // cell behind the end.
    return {end, end};
}

JsonTable::Iterator<const JsonValue> JsonTable::begin() const {
    return cells_ == nullptr ? end() : Iterator<const JsonValue>(cells_->Begin(), cells_->End());
}

JsonTable::Iterator<const JsonValue> JsonTable::end() const {
    const auto* end = cells_ == nullptr ? nullptr : cells_->End();
    return {end, end};
}

void JsonTable::RefuseMissingText(std::string_view key) {
    throw EmptyReferenceError("the text under " + std::string(key));
}

// Works on the digits as text, so nothing is rounded. (-5, 2) starts as "-5", is filled up behind
// the sign to "-005" and gets its point two places from the end: "-0.05". A scale of 0 or less
// leaves the digits as they are.
JsonValue JsonValue::Decimal(int64_t digits, int scale) {
    auto text = std::to_string(digits);
    size_t sign = digits < 0 ? 1 : 0;
    auto places = static_cast<size_t>(std::max(scale, 0));
    if (text.size() - sign <= places) text.insert(sign, places + 1 - (text.size() - sign), '0');
    if (places > 0) text.insert(text.size() - places, ".");
    return text;
}

JsonValue JsonValue::From(const Value& argument) {
    if (argument.IsMissing()) return {};
    if (argument.IsBool()) return argument.As<bool>();
    if (argument.IsInteger()) return argument.As<int64_t>();
    if (argument.IsFloat()) return argument.As<float>();
    if (argument.IsReal()) return argument.As<double>();
    if (argument.IsText()) return argument.As<std::string>();
    JsonValue unsupported;
    unsupported.form_ = Form::Unsupported;
    return unsupported;
}

// Tables and lists are tested first, for their forms also lie above HeldText. Held and long texts
// are copied into memory of the new value; numbers and short texts are complete in their 16 bytes.
JsonValue::JsonValue(const JsonValue& other) : integer_(0) {
    if (other.form_ == Form::Table) {
        new (&table_) JsonTable(other.table_);
        form_ = Form::Table;
    } else if (other.form_ == Form::List) {
        new (&list_) JsonList(other.list_);
        form_ = Form::List;
    } else if (other.form_ >= Form::HeldText) {
        SetText(other.AsText());
    } else {
        std::memcpy(static_cast<void*>(this), &other, sizeof *this);
    }
}

// The value must hold nothing that needs releasing, for its old content is overwritten without a
// look. A short text fills the object from its first byte and leaves the last for the form: "abc"
// gets 16 + 3 = 19. An empty text gets 16 and so differs from a missing value.
void JsonValue::SetText(std::string_view text) {
    if (text.size() <= shortSize) {
        std::memcpy(static_cast<void*>(this), text.data(), text.size());
        form_ = ShortForm(text.size());
        return;
    }
    // The size is kept in 32 bits. Checked before the memory is taken, so that nothing is lost
    // when this raises.
    if (text.size() > UINT32_MAX) throw IndexError("a text in a JSON tree is too long");
    auto* own = new char[text.size()];
    std::memcpy(own, text.data(), text.size());
    text_ = own;
    size_ = static_cast<uint32_t>(text.size());
    form_ = Form::OwnText;
}

void JsonValue::SetCharacter(char32_t character) {
    std::string text;
    AppendCodePoint(text, character);
    SetText(text);
}

// Expects one of the last three forms, as the destructor checks. A held text isn't among them,
// since its memory belongs to the list or table it was read with.
void JsonValue::Release() noexcept {
    if (form_ == Form::OwnText)
        delete[] text_;
    else if (form_ == Form::Table)
        table_.~JsonTable();
    else
        list_.~JsonList();
}

JsonValue::Kind JsonValue::GetKind() const {
    if (IsText()) return Kind::Text;
    if (IsTable()) return Kind::Table;
    if (IsList()) return Kind::List;
    // The forms from Missing to Unsupported have the same numbers as their kinds, so both enums
    // must change together. The many text forms are dealt with above.
    return static_cast<Kind>(form_);
}

void JsonValue::Refuse(const char* wanted) const {
    throw CastError("wanted " + std::string(wanted) + ", got " + (IsMissing() ? "nothing" : ToText()));
}

bool JsonValue::Truth() const {
    if (!IsBool()) Refuse("truth value");
    return integer_ != 0;
}

int64_t JsonValue::Integer() const {
    switch (form_) {
        case Form::Integer:
            return integer_;
        case Form::Unsigned:
            // The constructor gives this form to numbers above INT64_MAX, so the largest int64_t
            // is the nearest answer.
            return INT64_MAX;
        case Form::Float:
            return TruncateToLong(single_);
        case Form::Real:
            return TruncateToLong(real_);
        default:
            Refuse("number");
    }
}

double JsonValue::Real() const {
    switch (form_) {
        case Form::Integer:
            // Beyond 2^53 a double can't hold each whole number, so this may round.
            return static_cast<double>(integer_);
        case Form::Unsigned:
            return static_cast<double>(unsigned_);
        case Form::Float:
            return single_;
        case Form::Real:
            return real_;
        default:
            Refuse("number");
    }
}

JsonTable& JsonValue::AsTable() & {
    if (!IsTable()) Refuse("table");
    return table_;
}

JsonList& JsonValue::AsList() & {
    if (!IsList()) Refuse("list");
    return list_;
}

const JsonTable& JsonValue::AsTable() const& {
    return const_cast<JsonValue&>(*this).AsTable();
}
const JsonList& JsonValue::AsList() const& {
    return const_cast<JsonValue&>(*this).AsList();
}

std::string JsonValue::ToText() const {
    switch (GetKind()) {
        case Kind::Missing:
            return "";
        case Kind::Bool:
            return integer_ != 0 ? "True" : "False";
        case Kind::Integer:
            return std::to_string(integer_);
        case Kind::Unsigned:
            return std::to_string(unsigned_);
        case Kind::Float:
            // The namespace is needed, for the method of the same name hides the free function.
            return Vellmoor::ToText(single_);
        case Kind::Real:
            return Vellmoor::ToText(real_);
        case Kind::Unsupported:
            return "(no JSON value)";
        case Kind::Text:
            return std::string(AsText());
        case Kind::Table:
            // Gives the count and not the members, which keeps the messages of CastErrors short.
            return "(table of " + std::to_string(table_.Count()) + ")";
        case Kind::List:
            return "(list of " + std::to_string(list_.Count()) + ")";
    }
    return "";
}

}  // namespace Vellmoor
