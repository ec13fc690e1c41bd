#include "util/json/json_reader.h"

#include "util/json/json_cells.h"
#include "util/json/json_parser.h"

namespace Vellmoor {

class JsonTreeBuilder {
  public:
    explicit JsonTreeBuilder(std::string_view source) : source_(source) {}

    void BeginTable() { firsts_.push_back(cells_.Count()); }
    void BeginList() { firsts_.push_back(cells_.Count()); }
    void EndTable() {
        JsonTable table;
        table.cells_ = Close();
        if (table.cells_ != nullptr) table.cells_->JoinRepeatedMembers();
        cells_.Push(std::move(table));
    }
    void EndList() {
        JsonList list;
        list.cells_ = Close();
        cells_.Push(std::move(list));
    }
    void Key(std::string_view key) { Text(key); }
    void Text(std::string_view text) { cells_.PushText(text, source_); }
    void Number(double number) { cells_.Push(number); }
    void Bool(bool truth) { cells_.Push(truth); }
    void Missing() { cells_.Push({}); }

    JsonValue Take() { return cells_.Pop(); }

  private:
    detail::JsonCells* Close() {
        size_t first = firsts_.back();
        firsts_.pop_back();
        return cells_.Close(first);
    }

    std::string_view source_;
    detail::JsonCellStack cells_;
    std::vector<size_t> firsts_;
};

JsonValue ReadJson(std::string_view text, const JsonStringRules& rules, size_t* end) {
    if (text.size() > UINT32_MAX) throw FormatError("the JSON text is too long");
    JsonTreeBuilder builder(text);
    size_t read = detail::JsonParser(text, rules, builder).Parse();
    if (end != nullptr) *end = read;
    return builder.Take();
}

void ReadJson(std::string_view text, JsonReceiver& receiver, const JsonStringRules& rules) {
    detail::JsonParser(text, rules, receiver).Parse();
}

}  // namespace Vellmoor
