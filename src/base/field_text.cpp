/*
 * Converts a field, given as an untyped address and its FieldType, to text and back by switching
 * on the kind. The address must point to an object of exactly that type, since the casts check
 * nothing. Numbers, truth values and enumerations are parsed into a local first, so a failed read
 * leaves the field alone.
 */
#include "base/field_text.h"

#include <charconv>

#include "base/numbers.h"
#include "base/utf8.h"

namespace Vellmoor {

namespace {

// As many digits as the value needs, not the fixed number that is shown to players.
template <class Number>
std::string Exact(const void* place) {
    // Without a precision, to_chars gives the shortest digits that read back as the same value, at
    // most 24 characters for a double.
    char digits[32];
    return {digits, std::to_chars(digits, digits + sizeof digits, *static_cast<const Number*>(place)).ptr};
}

template <class Number>
bool ReadNumber(std::string_view text, void* place) {
    text = Trim(text);
    // from_chars takes no plus sign, so "+5" loses it; "+-5" keeps it and is refused rather than
    // read as -5.
    if (text.starts_with('+') && !text.starts_with("+-")) text.remove_prefix(1);
    Number number{};
    auto read = std::from_chars(text.data(), text.data() + text.size(), number);
    // The whole text must be used up: "12a" fails, and so does a whole number too large for the
    // type.
    if (read.ec != std::errc() || read.ptr != text.data() + text.size()) return false;
    *static_cast<Number*>(place) = number;
    return true;
}

bool ReadTruth(std::string_view text, void* place) {
    text = Trim(text);
    bool truth = text == "true" || text == "1";
    if (!truth && text != "false" && text != "0") return false;
    *static_cast<bool*>(place) = truth;
    return true;
}

bool ReadMember(std::string_view text, const EnumNames& names, void* place) {
    auto number = names.NumberOf(Trim(text));
    if (!number) number = ParseInt(text);  // as a member without a name was written
    if (!number) return false;
    *static_cast<int32_t*>(place) = *number;
    return true;
}

}  // namespace

// A new kind must also get a case in both switches below, or it counts as having text here and
// ends in their defaults.
bool HasText(const FieldType& type) {
    return type.kind != FieldKind::Record && type.kind != FieldKind::List && type.kind != FieldKind::Link;
}

std::string TextOf(const FieldType& type, const void* place) {
    switch (type.kind) {
        case FieldKind::Bool:
            return *static_cast<const bool*>(place) ? "true" : "false";
        case FieldKind::Int32:
            return Exact<int32_t>(place);
        case FieldKind::Int64:
            return Exact<int64_t>(place);
        case FieldKind::Float:
            return Exact<float>(place);
        case FieldKind::Double:
            return Exact<double>(place);
        case FieldKind::Text:
            return *static_cast<const Text*>(place);
        case FieldKind::Enum:
            return type.names->NameOf(*static_cast<const int32_t*>(place));
        case FieldKind::Word:
            return type.word->print(place);
        default:
            throw CastError(PlainClassName(type.type) + " has no text of its own");
    }
}

bool ReadText(std::string_view text, const FieldType& type, void* place) {
    switch (type.kind) {
        case FieldKind::Bool:
            return ReadTruth(text, place);
        case FieldKind::Int32:
            return ReadNumber<int32_t>(text, place);
        case FieldKind::Int64:
            return ReadNumber<int64_t>(text, place);
        case FieldKind::Float:
            return ReadNumber<float>(text, place);
        case FieldKind::Double:
            return ReadNumber<double>(text, place);
        // Taken whole, without trimming, because spaces are part of the value.
        case FieldKind::Text:
            *static_cast<Text*>(place) = text;
            return true;
        case FieldKind::Enum:
            return ReadMember(text, *type.names, place);
        case FieldKind::Word:
            return type.word->read(text, place);
        default:
            return false;
    }
}

}  // namespace Vellmoor
