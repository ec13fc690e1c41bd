/*
 * Checks texts of table cells against forms, a small pattern language. A {kind} stands for a
 * value, | parts choices, (...)? may be absent, and "..." repeats what precedes it with the sign
 * between as separator. CellForm only knows the shape; whether a value fits its kind, and how a
 * misfit is worded, comes from the two functions of a Judge.
 */
#include "content/cell_form.h"

#include <gmock/gmock.h>

#include "base/errors.h"
#include "base/numbers.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

// Knows whole numbers, any text, and a table Sword with the rows 青锋 and 白虹.
const CellForm::Judge judge{
    [](const std::string& kind, std::string_view text) {
        // The ?: binds more loosely than ||, so "int" is decided by ParseInt alone. "text" takes
        // anything, and any other kind only the two names.
        return kind == "int" ? ParseInt(text).has_value()
                             : kind == "text" || text == "青锋" || text == "白虹";
    },
    [](const std::string& kind, std::string_view text) { return std::string(text) + " is no " + kind; }};

std::vector<std::string> FaultsOf(std::string_view cell, std::string_view form) {
    return CellForm(form).FaultsOf(cell, judge);
}

TEST(CellForms, AcceptWhatIsWrittenSo) {
    for (const auto& [form, cells] : std::map<std::string, std::vector<std::string>>{
             {"{Sword}", {"青锋"}},
             {"{Sword}#{int}\n...", {"青锋#1", "青锋#1\n白虹#-2"}},
             {"{int}(-{int})?", {"3", "3-5"}},
             {"{text}#({text}#)?{int}\n...", {"剑#3", "剑#快#3\n刀#1"}},
             {"Event|{Sword}", {"Event", "白虹"}},
             {"({Sword}[集合]|{text}:{int})\n...", {"青锋[集合]\n左:4"}},
             {"(A&B#{Sword}|({Sword}(*{int})?&...))(^{int})?\n...", {"A&B#青锋^3", "青锋&白虹*2\n青锋*3^1"}},
             {"{text}:(Sets,{Sword}|{text},{int})(,{text})?", {"手:Sets,青锋", "手:其他,5,Private"}},
         }) {
        for (const auto& cell : cells) EXPECT_THAT(FaultsOf(cell, form), IsEmpty()) << form << " " << cell;
    }
}

TEST(CellForms, SayWhatDoesNotFit) {
    // The first three lines have the right shape, so only the bad value is named. The fourth has
    // no #, so the line as a whole is reported with its form.
    EXPECT_THAT(FaultsOf("青锋#一\n白虹#2\n木剑#3\n剑", "{Sword}#{int}\n..."),
                ElementsAre("一 is no int", "木剑 is no Sword", "\"剑\" is not written as {Sword}#{int}"));
    // Of several ways to write it, what is said belongs to the one that went furthest.
    EXPECT_THAT(FaultsOf("手:Sets,木剑", "{int}|{text}:(Sets,{Sword}|Bag,{int})"),
                ElementsAre("木剑 is no Sword"));
    // Both ways fail at the same place, so neither went further and both complaints are joined.
    EXPECT_THAT(FaultsOf("木剑", "{Sword}|{int}"), ElementsAre("木剑 is no Sword, 木剑 is no int"));
}

TEST(CellForms, MustThemselvesBeWrittenRight) {
    // "..." needs something to repeat and a separator before it; the last two forms lack one or
    // both.
    for (auto form : {"{int", "({int}", "{int})", "...", "{int}..."})
        EXPECT_THROW(CellForm{form}, FormatError) << form;
    // Kinds looks into choices and optional parts too, and leaves out plain words such as x.
    EXPECT_THAT(CellForm("{int}#({Sword}|x)?").Kinds(), ElementsAre("int", "Sword"));
}

}  // namespace
}  // namespace Vellmoor
