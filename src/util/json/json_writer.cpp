/*
 * Puts JSON text together piece by piece in a buffer that is longer than its content; size_ marks
 * where the content ends. Put doesn't check for room, so MakeRoom has to come before it, with some
 * to spare because whole blocks may be stored past the end of a text. Between calls,
 * needsSeparator_ remembers whether a comma is due before the next item. Texts are copied in
 * blocks while they are searched for bytes that need an escape, and go through the slower Escaped
 * only if there are some. Take hands out the result and readies the writer for the next text.
 */
#include "util/json/json_writer.h"

#include <charconv>

#include "base/numbers.h"
#include "base/utf8.h"
#include "log/kt_log_manager.h"
#include "util/json/byte_block.h"
#include "util/json/json_cells.h"

namespace Vellmoor {

using detail::ByteBlock;

void JsonWriter::Put(std::string_view text) {
    char* to = text_.data() + size_;
    if (text.size() < ByteBlock::size) {
        std::copy(text.begin(), text.end(), to);
    } else {
        ByteBlock::Copy(to, text.data(), text.size());
    }
    size_ += text.size();
}

// The comma goes before an item and not behind it, so none is left over before a closing bracket.
// Brackets that open and the colon behind a key clear the flag.
void JsonWriter::Separate() {
    if (needsSeparator_) {
        Put(',');
        if (style_.spaceBetweenItems) Put(' ');
    }
    needsSeparator_ = true;
}

void JsonWriter::Open(char bracket) {
    // Even for 0 there must be room for a few characters: a comma, a space and the bracket may
    // follow.
    MakeRoom(0);
    Separate();
    Put(bracket);
    needsSeparator_ = false;
}

void JsonWriter::Close(char bracket) {
    MakeRoom(0);
    Put(bracket);
    // Also after an empty list or table, whose opening bracket had cleared the flag.
    needsSeparator_ = true;
}

void JsonWriter::Word(std::string_view word) {
    MakeRoom(word.size());
    Separate();
    Put(word);
}

void JsonWriter::Key(std::string_view key) {
    Text(key);
    AfterKey();
}

void JsonWriter::AfterKey() {
    // Uses the spare room that the key's text left, so it must follow that text directly.
    Put(':');
    needsSeparator_ = false;
}

void JsonWriter::Text(std::string_view text) {
    MakeRoom(text.size());
    Separate();
    Quoted(text);
}

void JsonWriter::Integer(int64_t number) {
    // The longest number, the smallest int64_t, takes 20 characters with its sign, so to_chars
    // can't run out of room.
    char digits[24];
    Word({digits, std::to_chars(digits, digits + sizeof digits, number).ptr});
}

void JsonWriter::Unsigned(uint64_t number) {
    char digits[24];
    Word({digits, std::to_chars(digits, digits + sizeof digits, number).ptr});
}

void JsonWriter::Float(float number) {
    Finite(number);
}

void JsonWriter::Real(double number) {
    Finite(number);
}

template <class Number>
void JsonWriter::Finite(Number number) {
    if (std::isfinite(number)) return Word(ToText(number));
    // Logged once for each text, as Take resets the flag.
    if (!std::exchange(hasLoggedNoNumber_, true)) {
        KTLogManager::GetLogger("MiniJson")->Error("{0} can't be written and became 0", {number});
    }
    Word("0");
}

std::string JsonWriter::Take() {
    std::string taken;
    // With 300 of 1000 bytes used, the text is copied and the buffer kept for the next one. With
    // 700 used, the buffer itself is handed over, which saves the copy.
    if (size_ < text_.size() / 2) {
        taken.assign(text_, 0, size_);
    } else {
        text_.resize(size_);
        taken.swap(text_);
    }
    size_ = 0;
    needsSeparator_ = hasLoggedNoNumber_ = false;
    return taken;
}

// A short text is copied with all the sixteen bytes that it lies in.
void JsonWriter::Quoted(const JsonValue& text) {
    auto view = text.AsText();
    MakeRoom(view.size());
    Separate();
    if (!text.IsShortText() || style_.isReadable) return Quoted(view);
    auto block = ByteBlock::Load(&text);
    // Looks only at the text's own bytes. The form in the last byte would otherwise count as a
    // control character: 19 for "abc", whose mask is 7.
    if ((SpecialBytes(block) & ((1u << view.size()) - 1)) != 0) return Quoted(view);
    char* to = text_.data() + size_;
    *to++ = '"';
    // Stores all sixteen bytes; the closing quote replaces the first one too many, and later text
    // overwrites the rest.
    block.Store(to);
    to[view.size()] = '"';
    size_ += view.size() + 2;
}

void JsonWriter::Quoted(std::string_view text) {
    // The readable style writes texts without quotes or escapes.
    if (style_.isReadable) return Put(text);
    Put('"');
    if (!PutPlain(text)) Escaped(text);
    Put('"');
}

// Most texts need no escape and are copied while they are looked at. False, and nothing is written, for
// others.
bool JsonWriter::PutPlain(std::string_view text) {
    char* to = text_.data() + size_;
    uint32_t special = 0;
    if (text.size() < ByteBlock::size) {
        auto block = ByteBlock::LoadShort(text.data(), text.size());
        special = SpecialBytes(block) & ((1u << text.size()) - 1);
        block.Store(to);
    } else {
        // The last block ends with the text and may overlap the one before: 40 bytes are read at
        // 0, 16 and 24. Storing the same bytes twice changes nothing.
        for (size_t at = 0, last = text.size() - ByteBlock::size;;
             at = std::min(at + ByteBlock::size, last)) {
            auto block = ByteBlock::Load(text.data() + at);
            special |= SpecialBytes(block);
            block.Store(to + at);
            if (at == last) break;
        }
    }
    // Without this step the stored bytes don't count, and Escaped starts again at the same place.
    if (special == 0) size_ += text.size();
    return special == 0;
}

void JsonWriter::Escaped(std::string_view text) {
    while (true) {
        size_t plain = PlainSize(text);
        Put(text.substr(0, plain));
        text.remove_prefix(plain);
        if (text.empty()) return;
        auto character = Characters(text, 0, 1);
        EscapedCharacter(character);
        text.remove_prefix(character.size());
        // The escape may have used up room meant for the rest, so that is asked for again.
        MakeRoom(text.size());
    }
}

// Bytes that need an escape or, as those that begin U+0080 to U+00BF, a closer look.
uint32_t JsonWriter::SpecialBytes(const ByteBlock& block) const {
    auto bytes = block.bytes;
    auto special = (bytes < 32) | (bytes == '"') | (bytes == '\\') | (bytes == 127) | (bytes == 0xC2);
    if (style_.escapesBeyondAscii) special |= bytes > 127;
    return ByteBlock::Bits(special);
}

size_t JsonWriter::PlainSize(std::string_view text) const {
    size_t at = 0;
    for (; at + ByteBlock::size <= text.size(); at += ByteBlock::size) {
        auto special = SpecialBytes(ByteBlock::Load(text.data() + at));
        if (special != 0) return at + static_cast<size_t>(std::countr_zero(special));
    }
    size_t rest = text.size() - at;
    uint32_t special = 0;
    if (at > 0) {
        // Reads the last sixteen bytes again and shifts out those already seen. Of 20 bytes, 4 are
        // left, so 12 bits go and bit 0 stands for byte 16.
        special = SpecialBytes(ByteBlock::Load(text.data() + text.size() - ByteBlock::size)) >>
                  (ByteBlock::size - rest);
    } else {
        char padded[ByteBlock::size] = {};
        std::copy(text.begin(), text.end(), padded);
        special = SpecialBytes(ByteBlock::Load(padded));
    }
    // Without a special byte countr_zero gives 32, and the zeros of the padding count as special;
    // the limit turns both into the whole rest.
    return at + std::min(static_cast<size_t>(std::countr_zero(special)), rest);
}

void JsonWriter::EscapedCharacter(std::string_view character) {
    constexpr std::string_view named = "\"\\\b\t\n\f\r", letters = "\"\\btnfr";
    auto found = named.find(character[0]);
    if (found != std::string_view::npos) {
        MakeRoom(2);
        Put('\\');
        Put(letters[found]);
        return;
    }
    // A character beyond U+FFFF gives two units and so two escapes.
    for (char16_t unit : ToUtf16(character)) {
        MakeRoom(6);
        bool isControl = unit < 0xA0;
        if (!isControl && !style_.escapesBeyondAscii) {
            Put(FromUtf16({&unit, 1}));
            continue;
        }
        Put("\\u");
        for (int shift = 12; shift >= 0; shift -= 4) Put("0123456789abcdef"[(unit >> shift) & 15]);
    }
}

}  // namespace Vellmoor
