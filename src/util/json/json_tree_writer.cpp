// The part of JsonWriter that walks a tree and puts it in order.
#include <compare>

#include "util/json/json_cells.h"
#include "util/json/json_writer.h"

namespace Vellmoor {

namespace {

// Missing values come first; values that have no common order raise a CastError.
bool ComesBefore(const JsonValue* a, const JsonValue* b) {
    // Two missing values give false both ways round, as std::sort needs of equals.
    if (a->IsMissing() || b->IsMissing()) return a->IsMissing() && !b->IsMissing();
    if (a->IsText() && b->IsText()) return a->AsText() < b->AsText();
    if (a->IsBool() && b->IsBool()) return a->As<bool>() < b->As<bool>();
    if (a->IsNumber() && b->IsNumber()) {
        auto order =
            std::weak_order(a->As<double>(), b->As<double>());  // which has a place for what is no number
        // Whole numbers beyond 2^53 can share a double: 9007199254740992 and 9007199254740993 are
        // equal here, and the line below tells them apart by their integers. The kind goes first
        // there, so the integer 1 stands before the real 1.0.
        if (order != 0) return order < 0;
        return std::pair(a->GetKind(), a->As<int64_t>()) < std::pair(b->GetKind(), b->As<int64_t>());
    }
    throw CastError(a->ToText() + " and " + b->ToText() + " have no common order");
}

}  // namespace

bool JsonWriter::Tree(const JsonValue& tree, bool sorted) {
    // Asks for a sixteenth more than the reckoned size, so 1600 becomes 1700.
    MakeRoom(detail::JsonCells::TextSize(&tree, 1) / 16 * 17);
    return Value(tree, sorted, 0);
}

bool JsonWriter::Tree(const JsonTable& tree, bool sorted) {
    MakeRoom(detail::JsonCells::TextSize(tree) / 16 * 17);
    // Depth 1 is what Value hands on for a table at the root, so both ways in share the limit of
    // 512 levels.
    return Table(tree, sorted, 1);
}

bool JsonWriter::Tree(const JsonList& tree, bool sorted) {
    MakeRoom(detail::JsonCells::TextSize(tree.begin(), tree.Count()) / 16 * 17);
    return List(tree, sorted, 1);
}

// False means that the tree holds an unsupported value or is too deep. What was put before that
// stays in the buffer as an unfinished text.
bool JsonWriter::Value(const JsonValue& value, bool sorted, int depth) {
    switch (value.GetKind()) {
        case JsonValue::Kind::Text:
            Quoted(value);
            return true;
        case JsonValue::Kind::Table:
            return Table(value.table_, sorted, depth + 1);
        case JsonValue::Kind::List:
            return List(value.list_, sorted, depth + 1);
        case JsonValue::Kind::Missing:
            Missing();
            return true;
        case JsonValue::Kind::Bool:
            Bool(value.integer_ != 0);
            return true;
        case JsonValue::Kind::Integer:
            Integer(value.integer_);
            return true;
        case JsonValue::Kind::Unsigned:
            Unsigned(value.unsigned_);
            return true;
        case JsonValue::Kind::Float:
            Float(value.single_);
            return true;
        case JsonValue::Kind::Real:
            Real(value.real_);
            return true;
        case JsonValue::Kind::Unsupported:
            return false;
    }
    return false;
}

bool JsonWriter::Table(const JsonTable& table, bool sorted, int depth) {
    if (depth > deepestJson) return false;
    BeginTable();
    std::vector<const JsonValue*> members;  // that wait to be sorted
    for (auto at = table.begin(), end = table.end(); at != end; ++at) {
        // Sorting moves pointers to the key cells and not the cells, so the value still lies
        // behind its key. Unsorted members are written at once, and the sort and the loop below
        // find nothing to do.
        if (sorted) {
            members.push_back(at.at_);
        } else if (!Member(at.at_, sorted, depth)) {
            return false;
        }
    }
    // Keys are compared as texts, so "10" comes before "9".
    std::sort(members.begin(), members.end(), ComesBefore);
    for (const auto* member : members) {
        if (!Member(member, sorted, depth)) return false;
    }
    EndTable();
    return true;
}

// The key's cell and the one behind it.
bool JsonWriter::Member(const JsonValue* member, bool sorted, int depth) {
    Quoted(member[0]);
    AfterKey();
    return Value(member[1], sorted || style_.isReadable, depth);
}

bool JsonWriter::List(const JsonList& list, bool sorted, int depth) {
    if (depth > deepestJson) return false;
    BeginList();
    std::vector<const JsonValue*> items;
    for (const auto& item : list) items.push_back(&item);
    // A list 3, 1, 2 made from a vector of int32_t is written as 1, 2, 3, while one filled by Add
    // keeps its order. The readable style sorts both, and there two items without a common order
    // raise a CastError.
    bool isSorted = sorted && (list.IsSortable() || style_.isReadable);
    if (isSorted) std::sort(items.begin(), items.end(), ComesBefore);
    for (const auto* item : items) {
        if (!Value(*item, sorted || style_.isReadable, depth)) return false;
    }
    EndList();
    return true;
}

}  // namespace Vellmoor
