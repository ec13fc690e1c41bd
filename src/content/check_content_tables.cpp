#include "base/field_text.h"
#include "base/utf8.h"
#include "content/cell_form.h"
#include "content/cell_kinds.h"
#include "content/content_tables.h"
#include "content/script_lines.h"
#include "persist/tables/bean_node_map.h"
#include "persist/tables/config_table.h"
#include "persist/tables/config_table_basic.h"

namespace Vellmoor {

namespace {

class Checker {
  public:
    explicit Checker(ContentTables& content) : content_(content), tables_(TablesOf(content)) {
        for (const auto& [node, type] : BeanNodeMap::Types())
            tablesByClass_[PlainClassName(type.type)] = tables_.Find(type.name);
    }

    void Check() {
        for (const auto& row : content_.rows) {
            CheckKey(row);
            CheckColumns(NameOfRow(row), row.type.fields(), row.row.Get());
        }
        for (const auto& settings : content_.settings)
            CheckColumns(settings.file, settings.fields, settings.record.get());
        if (content_.faults.empty()) BindAll();
    }

  private:
    static std::string NameOfRow(const ContentRow& row) { return row.place + ": " + row.row->PK(); }

    void CheckKey(const ContentRow& row) {
        if (row.row->PK().empty())
            content_.faults.push_back(NameOfRow(row) + "a row without a key");
        else if (!keys_.emplace(row.type.type, row.row->PK()).second)
            content_.faults.push_back(NameOfRow(row) + " is there twice");
    }

    void CheckColumns(const std::string& owner, const Fields& columns, void* record) {
        for (const auto& column : columns) {
            void* place = column.In(record);
            auto check = [&](const FieldType& type, void* value) {
                if (type.kind == FieldKind::Record) return CheckColumns(owner, type.record->fields(), value);
                if (column.form.empty()) return;
                auto text = TextOf(type, value);
                if (text.empty()) return;
                for (const auto& fault : FaultsOf(FormOf(column, columns, record), text))
                    content_.faults.push_back(owner + ", " + column.key + ": " + fault);
            };
            if (column.type.kind != FieldKind::List) {
                check(column.type, place);
                continue;
            }
            const auto& list = *column.type.list;
            for (size_t i = 0; i < list.count(place); ++i) check(list.item(), list.at(place, i));
        }
    }

    // A row may say for itself how its lines are written.
    static std::string FormOf(const Field& column, const Fields& columns, void* record) {
        if (!column.form.starts_with('=')) return column.form;
        auto* said = columns.Find(column.form.substr(1));
        auto line = TextOf(said->type, said->In(record));
        return line.find('{') == std::string::npos ? "{text}" : "(" + line + ")\n...";
    }

    std::vector<std::string> FaultsOf(const std::string& form, std::string_view text) {
        auto found = forms_.find(form);
        if (found == forms_.end())
            found = forms_.emplace(form, FaultOfForm(form).empty() ? form : "{text}").first;
        return found->second.FaultsOf(text, judge_);
    }

    std::string FaultOfForm(std::string_view form) const {
        try {
            for (const auto& kind : CellForm(form).Kinds()) {
                if (!IsKnown(kind)) return "there is nothing called " + kind;
            }
            return "";
        } catch (const FormatError& error) {
            return error.what();
        }
    }

    bool IsKnown(const std::string& kind) const {
        return tablesByClass_.contains(kind.substr(0, kind.find(' '))) || GameCellKinds().contains(kind) ||
               kind == "form" || kind == "script" || kind == "condition" || kind == "effect";
    }

    std::string FaultOf(const std::string& kind, std::string_view text) const {
        if (kind == "form") return FaultOfForm(text);
        if (kind == "script") return scripts_.FaultOfScript(text);
        if (kind == "condition") return scripts_.FaultOfCondition(text);
        if (kind == "effect") return scripts_.FaultOfEffect(text);
        auto named = GameCellKinds().find(kind);
        bool fits = named == GameCellKinds().end() ? HasRow(kind, text) : named->second(text);
        return fits ? "" : '"' + std::string(text) + "\" is no " + kind;
    }

    // With a pattern after the name of the table, any row will do that has the text in its key like that.
    bool HasRow(std::string_view kind, std::string_view text) const {
        auto end = std::min(kind.find(' '), kind.size());
        const auto* table = tablesByClass_.find(kind.substr(0, end))->second;
        if (table == nullptr || end == kind.size()) return table != nullptr && table->Find(text) != nullptr;
        auto part = Join(Split(kind.substr(end + 1), "~"), text);
        return std::any_of(table->begin(), table->end(),
                           [&](const auto& row) { return row.first.find(part) != std::string::npos; });
    }

    // As the game will do it; a row may look others up.
    void BindAll() {
        ConfigTable::Instance().Values() = std::move(tables_);
        for (const auto& row : content_.rows) {
            try {
                row.row->InitBind();
            } catch (const std::exception& error) {
                content_.faults.push_back(NameOfRow(row) + ": " + error.what());
            }
        }
    }

    ContentTables& content_;
    BeanDict tables_;
    std::map<std::string, const BeanTable*, std::less<>> tablesByClass_;
    std::set<std::pair<std::type_index, std::string>> keys_;
    std::map<std::string, CellForm> forms_;
    const CellForm::Judge judge_ = [this](const auto& kind, auto text) { return FaultOf(kind, text); };
    const ScriptLines scripts_{*tables_.Find("Vellmoor.GameScriptFormat"),
                               [this](const auto& form, auto text) { return FaultsOf(form, text); }};
};

}  // namespace

void CheckContentTables(ContentTables& content) {
    Checker(content).Check();
}

}  // namespace Vellmoor
