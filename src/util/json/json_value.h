// The tree that JSON text is read into and written from: tables with text keys that keep the order of their
// members, lists, texts, numbers, truth values and missing ones. A whole saved game passes through such a
// tree, so a value takes 16 bytes, and texts of up to 15 bytes lie inside it.
#pragma once

#include <concepts>
#include <cstdint>
#include <cstring>
#include <initializer_list>
#include <memory>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>
#include <vector>

#include "base/errors.h"
#include "base/numbers.h"
#include "base/text.h"

namespace Vellmoor {

class JsonValue;
class Value;

// Trees are read, written and destroyed level by level on the stack, so their depth has an end.
inline constexpr int deepestJson = 512;

namespace detail {
struct JsonCells;
class JsonCellStack;

template <class T>
concept JsonItems = !std::convertible_to<T, std::string_view> && requires(const T& items) {
    items.begin();
    items.end();
    typename T::value_type;
};
template <class T>
concept JsonMap = JsonItems<T> && requires { typename T::mapped_type; };

template <class Item>
inline constexpr bool isSortable =
    std::same_as<Item, int32_t> || std::same_as<Item, int64_t> || std::same_as<Item, float> ||
    std::same_as<Item, std::string> || std::same_as<Item, Text>;
}  // namespace detail

class JsonList {
  public:
    JsonList() noexcept = default;
    JsonList(std::initializer_list<JsonValue> values);
    template <detail::JsonItems Items>
    explicit JsonList(const Items& items);
    JsonList(const JsonList& other);
    JsonList(JsonList&& other) noexcept : cells_(std::exchange(other.cells_, nullptr)) {}
    JsonList& operator=(JsonList other) noexcept;
    ~JsonList();

    size_t Count() const;
    // An index beyond the end raises an IndexError.
    JsonValue& operator[](size_t index);
    const JsonValue& operator[](size_t index) const;
    JsonValue& Add(JsonValue value);

    JsonValue* begin();
    JsonValue* end();
    const JsonValue* begin() const;
    const JsonValue* end() const;

    // True for a list made from a vector of texts, of whole numbers or of floats. Sorted writing puts it in
    // order, while it leaves the order of other lists alone.
    bool IsSortable() const;

  private:
    friend class JsonTreeBuilder;
    void MarkSortable();

    detail::JsonCells* cells_ = nullptr;
};

class JsonTable {
  public:
    template <class Cell>
    struct Member {
        std::string_view key;
        Cell& value;
    };
    template <class Cell>
    class Iterator;

    JsonTable() noexcept = default;
    JsonTable(std::initializer_list<std::pair<std::string_view, JsonValue>> members);
    // A text that is missing in a map of texts raises an error: a map has no such value to write.
    template <detail::JsonMap Map>
    explicit JsonTable(const Map& map);
    JsonTable(const JsonTable& other);
    JsonTable(JsonTable&& other) noexcept : cells_(std::exchange(other.cells_, nullptr)) {}
    JsonTable& operator=(JsonTable other) noexcept;
    ~JsonTable();

    size_t Count() const;
    bool Has(std::string_view key) const { return Find(key) != nullptr; }
    // Null where the key is absent.
    JsonValue* Find(std::string_view key);
    const JsonValue* Find(std::string_view key) const;
    // A missing value where the key is absent.
    const JsonValue& Get(std::string_view key) const;
    // Adds the member at the end, or replaces its value where it stands.
    JsonValue& Set(std::string_view key, JsonValue value);
    // Taking a member out leaves references to the others valid, also within a loop over the table.
    bool Remove(std::string_view key);
    JsonValue Take(std::string_view key);

    // for (auto [key, value] : table)
    Iterator<JsonValue> begin();
    Iterator<JsonValue> end();
    Iterator<const JsonValue> begin() const;
    Iterator<const JsonValue> end() const;

  private:
    friend struct detail::JsonCells;
    friend class JsonTreeBuilder;
    [[noreturn]] static void RefuseMissingText(std::string_view key);

    detail::JsonCells* cells_ = nullptr;
};

class JsonValue {
  public:
    enum class Kind : uint8_t {
        Missing,
        Bool,
        Integer,
        Unsigned,
        Float,
        Real,
        Unsupported,
        Text,
        Table,
        List
    };

    JsonValue() noexcept : integer_(0) {}
    JsonValue(std::nullptr_t) noexcept : JsonValue() {}
    template <std::same_as<bool> Truth>
    JsonValue(Truth truth) noexcept : integer_(truth), form_(Form::Bool) {}
    template <std::integral Number>
        requires(!std::same_as<Number, bool>)
    JsonValue(Number number);  // a character type gives the text of that one character
    JsonValue(float number) noexcept : single_(number), form_(Form::Float) {}
    JsonValue(double number) noexcept : real_(number), form_(Form::Real) {}
    JsonValue(std::string_view text) : integer_(0) { SetText(text); }
    JsonValue(const std::string& text) : JsonValue(std::string_view(text)) {}
    JsonValue(const char* text) : JsonValue(std::string_view(text)) {}
    JsonValue(const Text& text) : JsonValue() {
        if (!text.IsMissing()) SetText(text);
    }
    JsonValue(JsonTable table) noexcept : table_(std::move(table)), form_(Form::Table) {}
    JsonValue(JsonList list) noexcept : list_(std::move(list)), form_(Form::List) {}
    template <detail::JsonItems Items>
    JsonValue(const Items& items) : JsonValue(JsonList(items)) {}
    template <detail::JsonMap Map>
    JsonValue(const Map& map) : JsonValue(JsonTable(map)) {}

    // A number of up to 18 digits that keeps its scale: (150, 2) is the text "1.50".
    static JsonValue Decimal(int64_t digits, int scale);
    // An object that JSON has no form for gives an unsupported value, and a tree that holds one can't be
    // written.
    static JsonValue From(const Value& argument);

    JsonValue(const JsonValue& other);
    JsonValue(JsonValue&& other) noexcept;
    JsonValue& operator=(const JsonValue& other) { return *this = JsonValue(other); }
    JsonValue& operator=(JsonValue&& other) noexcept;
    ~JsonValue() {
        if (form_ >= Form::OwnText) Release();
    }

    Kind GetKind() const;
    bool IsMissing() const { return form_ == Form::Missing; }
    bool IsBool() const { return form_ == Form::Bool; }
    bool IsNumber() const { return form_ >= Form::Integer && form_ <= Form::Real; }
    bool IsText() const { return form_ >= Form::ShortText && form_ <= Form::OwnText; }
    bool IsTable() const { return form_ == Form::Table; }
    bool IsList() const { return form_ == Form::List; }

    // As<int>(), As<double>(), As<bool>(), As<std::string>(), As<Text>(). A value of another kind raises a
    // CastError.
    template <class T>
    T As() const;

    // Views and references last until the value changes or ends. A value that is about to end gives its
    // content away.
    std::string_view AsText() const&;
    std::string AsText() && { return std::string(std::as_const(*this).AsText()); }
    JsonTable& AsTable() &;
    const JsonTable& AsTable() const&;
    JsonTable AsTable() && { return std::move(AsTable()); }
    JsonList& AsList() &;
    const JsonList& AsList() const&;
    JsonList AsList() && { return std::move(AsList()); }

    // The plain text form of a text, number or truth value; a missing value gives an empty text.
    std::string ToText() const;

  private:
    friend struct detail::JsonCells;
    friend class detail::JsonCellStack;
    friend class JsonWriter;
    template <class Cell>
    friend class JsonTable::Iterator;

    static constexpr size_t shortSize = 15;

    // A short text of n bytes has the form ShortText + n. A held text lies in the memory of the list or table
    // that it was read with; whoever moves it out gets a text of its own.
    enum class Form : uint8_t {
        Missing,
        Bool,
        Integer,
        Unsigned,
        Float,
        Real,
        Unsupported,
        RemovedKey,
        ShortText = 16,
        HeldText = 32,
        OwnText,
        Table,
        List,
    };

    static Form ShortForm(size_t size) {
        return static_cast<Form>(static_cast<size_t>(Form::ShortText) + size);
    }
    bool IsShortText() const { return form_ >= Form::ShortText && form_ < Form::HeldText; }
    void SetText(std::string_view text);
    void SetCharacter(char32_t character);
    void Release() noexcept;
    [[noreturn]] void Refuse(const char* wanted) const;
    bool Truth() const;
    int64_t Integer() const;
    double Real() const;

    union {
        int64_t integer_;
        uint64_t unsigned_;
        float single_;
        double real_;
        const char* text_;
        JsonTable table_;
        JsonList list_;
    };
    uint32_t size_ = 0;  // of a long text
    char rest_[3] = {};  // a short text begins at the object's first byte and may reach to here
    Form form_ = Form::Missing;
};

template <class Cell>
class JsonTable::Iterator {
  public:
    Iterator(Cell* at, Cell* end) : at_(at), end_(end) { SkipRemoved(); }

    Member<Cell> operator*() const { return {at_[0].AsText(), at_[1]}; }
    Iterator& operator++() {
        at_ += 2;
        SkipRemoved();
        return *this;
    }
    bool operator==(const Iterator& other) const { return at_ == other.at_; }

  private:
    void SkipRemoved() {
        while (at_ != end_ && at_->form_ == JsonValue::Form::RemovedKey) at_ += 2;
    }

    friend class JsonWriter;

    Cell* at_;
    Cell* end_;
};

template <detail::JsonItems Items>
JsonList::JsonList(const Items& items) {
    for (const auto& item : items) Add(JsonValue(item));
    using Item = typename Items::value_type;
    if constexpr (std::same_as<Items, std::vector<Item>> && detail::isSortable<Item>) MarkSortable();
}

template <detail::JsonMap Map>
JsonTable::JsonTable(const Map& map) {
    for (const auto& [key, value] : map) {
        JsonValue cell(value);
        if (std::convertible_to<typename Map::mapped_type, std::string_view> && cell.IsMissing())
            RefuseMissingText(key);
        Set(key, std::move(cell));
    }
}

template <std::integral Number>
    requires(!std::same_as<Number, bool>)
JsonValue::JsonValue(Number number) : JsonValue() {
    if constexpr (std::same_as<Number, char>) {
        SetText({&number, 1});
    } else if constexpr (std::same_as<Number, char16_t> || std::same_as<Number, char32_t>) {
        SetCharacter(number);
    } else {
        integer_ = static_cast<int64_t>(number);
        form_ = integer_ < 0 && number > 0 ? Form::Unsigned : Form::Integer;
    }
}

inline JsonValue::JsonValue(JsonValue&& other) noexcept {
    if (other.form_ == Form::HeldText) {
        SetText(other.AsText());
    } else {
        std::memcpy(static_cast<void*>(this), &other, sizeof *this);
    }
    other.form_ = Form::Missing;
}

inline JsonValue& JsonValue::operator=(JsonValue&& other) noexcept {
    JsonValue taken(std::move(other));  // first, for it may lie inside the value that ends here
    std::destroy_at(this);
    std::construct_at(this, std::move(taken));
    return *this;
}

inline std::string_view JsonValue::AsText() const& {
    if (IsShortText()) {
        auto size = static_cast<size_t>(form_) - static_cast<size_t>(Form::ShortText);
        return {reinterpret_cast<const char*>(this), size};
    }
    if (!IsText()) Refuse("text");
    return {text_, size_};
}

template <class T>
T JsonValue::As() const {
    if constexpr (std::same_as<T, bool>)
        return Truth();
    else if constexpr (std::is_enum_v<T>)
        return static_cast<T>(As<std::underlying_type_t<T>>());
    else if constexpr (std::integral<T>)
        return Narrowed<T>(Integer());
    else if constexpr (std::floating_point<T>)
        return static_cast<T>(Real());
    else
        return IsMissing() ? T() : T(AsText());
}

}  // namespace Vellmoor
