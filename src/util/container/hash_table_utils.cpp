/*
 * Compares two trees by walking them together: EqualObject picks the rule by kind, and tables and
 * lists lead back to it for their members.
 */
#include "util/container/hash_table_utils.h"

#include "util/json/json_value.h"

namespace Vellmoor {

namespace {

bool EqualHashTable(const JsonTable& a, const JsonTable& b) {
    // With equal counts, finding each key of a in b is enough; without this check {x} would equal
    // {x, y}.
    if (a.Count() != b.Count()) return false;
    for (auto [key, value] : a) {
        const JsonValue* other = b.Find(key);
        if (other == nullptr || !HashTableUtils::EqualObject(value, *other)) return false;
    }
    return true;
}

}  // namespace

bool HashTableUtils::EqualObject(const JsonValue& a, const JsonValue& b) {
    if (a.IsMissing() || b.IsMissing()) return a.IsMissing() && b.IsMissing();
    if (a.IsTable() || b.IsTable()) {
        return a.IsTable() && b.IsTable() && EqualHashTable(a.AsTable(), b.AsTable());
    }
    if (a.IsList() || b.IsList()) {
        return a.IsList() && b.IsList() &&
               std::equal(a.AsList().begin(), a.AsList().end(), b.AsList().begin(), b.AsList().end(),
                          EqualObject);
    }
    // As numbers, 1 and 1.0 are equal whatever their texts; the number 5 and the text "5" meet
    // below.
    if (a.IsNumber() && b.IsNumber()) return a.As<double>() == b.As<double>();
    return a.ToText() == b.ToText();
}

}  // namespace Vellmoor
