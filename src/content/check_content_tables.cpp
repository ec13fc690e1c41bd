#include "base/field_text.h"
#include "content/cell_form.h"
#include "content/cell_kinds.h"
#include "content/content_tables.h"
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
            CheckColumns(row, row.type.fields(), row.row.Get());
        }
        if (content_.faults.empty()) BindAll();
    }

  private:
    void Refuse(const ContentRow& row, const std::string& why) {
        content_.faults.push_back(row.place + ": " + row.row->PK() + why);
    }

    void CheckKey(const ContentRow& row) {
        if (row.row->PK().empty())
            Refuse(row, "a row without a key");
        else if (!keys_.emplace(row.type.type, row.row->PK()).second)
            Refuse(row, " is there twice");
    }

    void CheckColumns(const ContentRow& row, const Fields& columns, void* record) {
        for (const auto& column : columns) {
            void* place = column.In(record);
            if (column.type.kind == FieldKind::List) {
                const auto& list = *column.type.list;
                for (size_t i = 0; i < list.count(place); ++i)
                    CheckColumns(row, list.item().record->fields(), list.at(place, i));
            } else if (!column.form.empty()) {
                auto text = TextOf(column.type, place);
                if (text.empty()) continue;
                for (const auto& fault : FormOf(column).FaultsOf(text, judge_))
                    Refuse(row, ", " + column.key + ": " + fault);
            }
        }
    }

    const CellForm& FormOf(const Field& column) {
        return forms_.try_emplace(&column, column.form).first->second;
    }

    bool IsKind(const std::string& kind, std::string_view text) const {
        if (auto table = tablesByClass_.find(kind); table != tablesByClass_.end())
            return table->second != nullptr && table->second->Find(text) != nullptr;
        return GameCellKinds().at(kind)(text);
    }

    // As the game will do it; a row may look others up.
    void BindAll() {
        ConfigTable::Instance().Values() = std::move(tables_);
        for (const auto& row : content_.rows) {
            try {
                row.row->InitBind();
            } catch (const std::exception& error) {
                Refuse(row, std::string(": ") + error.what());
            }
        }
    }

    ContentTables& content_;
    BeanDict tables_;
    std::map<std::string, const BeanTable*, std::less<>> tablesByClass_;
    std::set<std::pair<std::type_index, std::string>> keys_;
    std::map<const Field*, CellForm> forms_;
    const CellForm::Judge judge_ = [this](const auto& kind, auto text) { return IsKind(kind, text); };
};

}  // namespace

void CheckContentTables(ContentTables& content) {
    Checker(content).Check();
}

}  // namespace Vellmoor
