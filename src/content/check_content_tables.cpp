/*
 * Checks the rows and settings that were read and adds what is wrong to content.faults, and what
 * the game can live with to content.warnings. Columns with a form have their texts split into
 * lines where the form asks for it, and a CellForm then asks the Checker about the kinds in
 * braces. Names go on to ContentNames and lines of script to ScriptLines, which comes back with
 * the forms of its own. Rules on scenes and maps follow. Only when no fault stands in the list are
 * the tables handed to ConfigTable and the rows bound.
 */
#include "base/field_text.h"
#include "base/utf8.h"
#include "content/cell_form.h"
#include "content/content_names.h"
#include "content/content_tables.h"
#include "content/map_rules.h"
#include "content/scene_rules.h"
#include "content/script_lines.h"
#include "persist/tables/bean_node_map.h"
#include "persist/tables/config_table.h"
#include "persist/tables/config_table_basic.h"

namespace Vellmoor {

namespace {

// The row whose columns are checked: some name others.
struct CheckedRow {
    const Fields* columns = nullptr;
    void* record = nullptr;

    // The column has to exist in these columns, as what Find gives is used at once.
    std::string TextIn(std::string_view column) const {
        const auto* field = columns->Find(column);
        return TextOf(field->type, field->In(record));
    }
    // Whether a line of that column begins with the name.
    bool Names(std::string_view column, std::string_view name) const {
        // A line counts up to its first *, :, # or ^, or whole if it has none. "Sword*2" names
        // "Sword", while "Swordsman*2" doesn't, since the part before the sign has to be equal.
        auto lines = Split(TextIn(column), "\n");
        return std::any_of(lines.begin(), lines.end(), [&](const auto& line) {
            return std::string_view(line).substr(0, line.find_first_of("*:#^")) == name;
        });
    }
};

// Good for one Check: keys_ keeps what it has seen, so a second run would call each row doubled,
// and BindAll gives tables_ away.
class Checker {
  public:
    explicit Checker(ContentTables& content)
        : content_(content), tables_(TablesOf(content)), names_(content, tables_) {}

    void Check() {
        for (const auto& row : content_.rows) {
            CheckKey(row);
            CheckColumns([&](const Field& column, size_t line) { return row.PlaceOf(column.key, line); },
                         row.type.fields(), row.row.Get());
            for (const auto& fault : FaultsOfScenes(row)) content_.faults.push_back(fault);
        }
        for (const auto& settings : content_.settings)
            CheckColumns([&](const Field&, size_t) { return settings.file; }, settings.fields,
                         settings.record.get());
        for (const auto& fault : FaultsOfMaps(content_)) content_.faults.push_back(fault);
        // Has to come last, because names_ looks rows up in tables_, which BindAll moves out.
        // Faults that were there before Check hold it back too.
        if (content_.faults.empty()) BindAll();
    }

  private:
    // Where a line of a column stands.
    using Places = std::function<std::string(const Field& column, size_t line)>;

    static std::string NameOfRow(const ContentRow& row) { return row.PlaceOf(""); }

    void CheckKey(const ContentRow& row) {
        if (row.row->PK().empty())
            content_.faults.push_back(NameOfRow(row) + "a row without a key");
        else if (!keys_.emplace(row.type.type, row.row->PK()).second)
            content_.faults.push_back(NameOfRow(row) + " is there twice");
    }

    void CheckColumns(const Places& places, const Fields& columns, void* record) {
        for (const auto& column : columns) {
            void* place = column.In(record);
            auto check = [&](const FieldType& type, void* value) {
                // A record is checked by the forms of its own columns, to any depth; a form on the
                // column that holds it isn't read.
                if (type.kind == FieldKind::Record) return CheckColumns(places, type.record->fields(), value);
                if (column.form.empty()) return;
                auto text = TextOf(type, value);
                // An empty text passes whatever its form.
                if (text.empty()) return;
                // Set anew for each value, since a record checked before may have left its own
                // columns here. FormOf and the kinds with = read it, so it comes before both.
                row_ = {&columns, record};
                auto form = FormOf(column);
                if (!TakeForm(form).IsOfLines())
                    return Check(places(column, 0) + ", " + column.key, form, text);
                // Line by line, so that a fault can tell its own line and not just where the
                // column begins.
                auto lines = Split(text, "\n");
                for (size_t i = 0; i < lines.size(); ++i)
                    Check(places(column, i) + ", " + column.key, form, lines[i]);
            };
            if (column.type.kind != FieldKind::List) {
                check(column.type, place);
                continue;
            }
            const auto& list = *column.type.list;
            for (size_t i = 0; i < list.count(place); ++i) check(list.item(), list.at(place, i));
        }
    }

    // What a form marks with ? is new: rows that don't fit it yet are only told.
    void Check(const std::string& place, const std::string& form, std::string_view text) {
        auto faults = FaultsOf(form, text);
        for (const auto& fault : faults) content_.faults.push_back(place + ": " + fault);
        if (!faults.empty() || form.find("{?") == std::string::npos) return;
        // The second pass judges kinds like {?role} as {role}. Warnings are gathered by their
        // text, so one fault in ten rows is one entry with ten places. Left on, the flag would
        // turn such warnings into faults for the next text.
        isStrict_ = true;
        for (const auto& fault : FaultsOf(form, text)) content_.warnings[fault].push_back(place);
        isStrict_ = false;
    }

    // A row may say for itself how its lines are written.
    std::string FormOf(const Field& column) const {
        // With the form "=type", the column type of the same row is read. If it says
        // "{role},{land}", the form becomes "({role},{land})" repeated by lines; without a brace
        // in it, the form is "{text}".
        if (!column.form.starts_with('=')) return column.form;
        auto line = row_.TextIn(column.form.substr(1));
        return line.find('{') == std::string::npos ? "{text}" : "(" + line + ")\n...";
    }

    std::vector<std::string> FaultsOf(const std::string& form, std::string_view text) {
        return TakeForm(form).FaultsOf(text, judge_);
    }

    const CellForm& TakeForm(const std::string& form) {
        auto found = forms_.find(form);
        // A form that can't be used is kept as "{text}" under its own name, so texts written for
        // it aren't blamed for it.
        if (found == forms_.end())
            found = forms_.emplace(form, FaultOfForm(form).empty() ? form : "{text}").first;
        return found->second;
    }

    std::string FaultOfForm(std::string_view form) const {
        try {
            for (const auto& kind : CellForm(form).Kinds()) {
                if (!IsKnown(kind)) return "there is nothing called " + kind;
            }
            // Empty means that the form can be used; otherwise it is the first unknown kind or
            // what the error of the parser says.
            return "";
        } catch (const FormatError& error) {
            return error.what();
        }
    }

    bool IsKnown(std::string_view kind) const {
        if (kind.starts_with('?')) kind.remove_prefix(1);
        return names_.Knows(kind) || kind.starts_with('=') || kind == "form" || kind == "script" ||
               kind == "condition" || kind == "effect";
    }

    bool Accepts(std::string_view kind, std::string_view text) const {
        if (kind.starts_with('?')) return !isStrict_ || Accepts(kind.substr(1), text);
        if (kind.starts_with('=')) return row_.Names(kind.substr(1), text);
        if (names_.Knows(kind)) return names_.Has(kind, text);
        // FaultOf has nothing to say of a text that is no effect, so without asking IsEffect here
        // it would be accepted.
        return (kind != "effect" || ScriptLines::IsEffect(text)) && FaultOf(kind, text).empty();
    }

    // For names and kinds with = this takes for granted that Accepts said no, and words the fault
    // without looking again. Just form, script, condition and effect are examined here, with ""
    // for no fault.
    std::string FaultOf(std::string_view kind, std::string_view text) const {
        if (kind.starts_with('?')) kind.remove_prefix(1);
        if (kind.starts_with('='))
            return '"' + std::string(text) + "\" is not in " + std::string(kind.substr(1));
        if (kind == "form") return FaultOfForm(text);
        if (kind == "script") return scripts_.FaultOfScript(text);
        if (kind == "condition") return scripts_.FaultOfCondition(text);
        if (kind == "effect") return ScriptLines::IsEffect(text) ? scripts_.FaultOfEffect(text) : "";
        return names_.FaultOf(kind, text);
    }

    // As the game will do it; a row may look others up.
    void BindAll() {
        ConfigTable::Instance().Values() = std::move(tables_);
        for (const auto& row : content_.rows) {
            try {
                row.row->InitBind();
            } catch (const std::exception& error) {
                // A row that fails to bind becomes a fault, and the rest are still bound.
                content_.faults.push_back(NameOfRow(row) + ": " + error.what());
            }
        }
    }

    ContentTables& content_;
    // Stands before names_ and scripts_, which are built from it: members are made in this order.
    BeanDict tables_;
    const ContentNames names_;
    std::set<std::pair<std::type_index, std::string>> keys_;
    // A script inside a text can add forms while the outer form is still in use. A std::map leaves
    // references to its entries valid then; a vector wouldn't.
    std::map<std::string, CellForm> forms_;
    CheckedRow row_;
    bool isStrict_ = false;
    // These hold this, so a Checker must stay where it was made.
    const CellForm::Judge judge_{[this](const auto& kind, auto text) { return Accepts(kind, text); },
                                 [this](const auto& kind, auto text) { return FaultOf(kind, text); }};
    const ScriptLines scripts_{*tables_.Find("Vellmoor.GameScriptFormat"),
                               [this](const auto& form, auto text) { return FaultsOf(form, text); }};
};

}  // namespace

// Besides filling the lists, a run without faults leaves ConfigTable filled with these tables.
void CheckContentTables(ContentTables& content) {
    Checker(content).Check();
}

}  // namespace Vellmoor
