// Writes JSON text piece by piece, for callers that have no tree or don't want to build one first:
//     JsonWriter writer;
//     writer.BeginTable();
//     writer.Key("name");
//     writer.Text("李");
//     writer.EndTable();
//     auto json = writer.Take();  // {"name":"李"}
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "util/json/json_value.h"

namespace Vellmoor {

namespace detail {
struct ByteBlock;
}

struct JsonStyle {
    bool spaceBetweenItems = true;
    bool escapesBeyondAscii = false;
    // For people: texts without quotes and escapes, and all below the top in order. No reader takes it back.
    bool isReadable = false;
};

class JsonWriter {
  public:
    explicit JsonWriter(const JsonStyle& style = {}) : style_(style) {}

    void BeginTable() { Open('{'); }
    void EndTable() { Close('}'); }
    void BeginList() { Open('['); }
    void EndList() { Close(']'); }
    void Key(std::string_view key);
    void Text(std::string_view text);
    void Integer(int64_t number);
    void Unsigned(uint64_t number);
    // What is infinite or no number is written as 0 and logged: no reader would take back a text with it.
    void Float(float number);
    void Real(double number);
    void Bool(bool truth) { Word(truth ? "true" : "false"); }
    void Missing() { Word("null"); }

    // A whole tree; `sorted` puts its keys and sortable lists in order. False when the tree holds something
    // that JSON has no form for, or is too deep to be read again; the text is then of no use.
    bool Tree(const JsonValue& tree, bool sorted = false);
    bool Tree(const JsonTable& tree, bool sorted = false);
    bool Tree(const JsonList& tree, bool sorted = false);

    // Makes room for a text of about this size, which then needn't move while it grows.
    void Reserve(size_t size) { MakeRoom(size); }
    size_t Size() const { return size_; }
    // The text so far. The writer is then as new.
    std::string Take();

  private:
    void Open(char bracket);
    void Close(char bracket);
    void Word(std::string_view word);
    template <class Number>
    void Finite(Number number);

    bool Value(const JsonValue& value, bool sorted, int depth);
    bool Table(const JsonTable& table, bool sorted, int depth);
    bool List(const JsonList& list, bool sorted, int depth);
    bool Member(const JsonValue* member, bool sorted, int depth);

    void Separate();
    void AfterKey();
    void Quoted(const JsonValue& text);
    void Quoted(std::string_view text);
    bool PutPlain(std::string_view text);
    void Escaped(std::string_view text);
    void EscapedCharacter(std::string_view character);
    size_t PlainSize(std::string_view text) const;
    uint32_t SpecialBytes(const detail::ByteBlock& block) const;

    // Room for `size` bytes, and for the few signs around them.
    void MakeRoom(size_t size) {
        if (text_.size() - size_ < size + signs)
            text_.resize(std::max(2 * text_.size(), size_ + size + 1024));
    }
    void Put(char character) { text_[size_++] = character; }
    void Put(std::string_view text);

    static constexpr size_t signs = 32;

    JsonStyle style_;
    std::string text_;  // longer than what is written yet
    size_t size_ = 0;
    bool needsSeparator_ = false;
    bool hasLoggedNoNumber_ = false;
};

}  // namespace Vellmoor
