/*
 * Keeps the sect's schools in a saved list and opens new ones as buildings call for them. Building
 * effects carry a hall's index as their first parameter; CheackAndGenHallvarLiuPai looks for an
 * opening effect for each index, makes the school under a free name and copies its three arts from
 * that effect. Traits aren't saved with the school but read from the buildings each time.
 */
#include "sect/learning/schools.h"

#include <array>

#include "base/find.h"
#include "game/records/game_runtime_data.h"
#include "log/game_debug.h"
#include "script/effects/global_triggers.h"
#include "sect/records/hallvar_liu_pai_template_sp.h"

namespace Vellmoor {

namespace {

using School = Shared<HallvarLiuPaiTemplateSP>;

constexpr int halls = 4;
// Names and models are matched by place: hall 1 takes the first of each, so both lists need as
// many entries as there are halls.
constexpr std::array HallvarLiuPaiDefNames = {"白虎堂", "朱雀堂", "玄武堂", "青龙堂"};
constexpr std::array HallvarLiuPaiDefModels = {"m3", "m4", "f1", "f2"};

SavedList<School>& Schools() {
    return GameRuntimeData::Instance()->HallvarLiuPaiTemplateList;
}

// What buildings tell of a hall: its key stands first.
GameScriptTriggerMachine::Triggers EffectsOf(std::string_view effect, int index) {
    return AllTriggers().AllLocationBuildTriggerMachine().GetTriggerListMatchKey(effect, 0,
                                                                                 std::to_string(index));
}
GameScriptTriggerMachine::Triggers Openers(int index) {
    return EffectsOf("TRGT3WaiMenSoldierActive", index);
}

// Players name their schools; one may have taken the name of a hall that opens later.
std::string FreeName(const std::string& name) {
    // Tries the plain name, then 二, 三 and 四. CheackAndGenHallvarLiuPai comes here with at most
    // three schools, so one of those four is free.
    if (!GetHallvarLiuPaiTemplate(name)) return name;
    for (const char* number : {"二", "三", "四"}) {
        if (!GetHallvarLiuPaiTemplate(name + number)) return name + number;
    }
    return name + "五";
}

}  // namespace

void CheackAndGenHallvarLiuPai() {
    // The size is checked again at each turn, since the loop itself adds schools. Halls that exist
    // are passed over, so calling this repeatedly adds no second one and leaves their arts alone.
    for (int index = 1; index <= halls && Schools().size() < halls; ++index) {
        auto openers = Openers(index);
        if (openers.empty() || HasHallvarLiuPai(index)) continue;
        auto place = static_cast<size_t>(index - 1);
        auto school = GnerateHallvarLiuPaiTemplate(FreeName(HallvarLiuPaiDefNames[place]),
                                                   HallvarLiuPaiDefModels[place], index);
        // Parameter 0 is the hall's index, so the arts start at 1. Where several buildings open
        // the same hall, the first effect decides.
        school->WaiGongKey = openers[0]->GetParamString(1);
        school->NeiGongKey = openers[0]->GetParamString(2);
        school->QingGongKey = openers[0]->GetParamString(3);
    }
}

bool HallvarLiuPaiActive(int index) {
    return !Openers(index).empty();
}

std::vector<std::string> GetLiuPaiTraits(int index) {
    std::vector<std::string> traits;
    // Each matching effect adds one trait, and the same trait from two buildings stands twice.
    for (const auto& effect : EffectsOf("TRGT3WaiMenSoldierAddTrait", index))
        traits.push_back(effect->GetParamString(1));
    return traits;
}

School GetHallvarLiuPaiTemplate(int index) {
    return FindFirst(Schools(), [&](const auto& school) { return school.LiuPaiIndex == index; });
}

School GetHallvarLiuPaiTemplate(std::string_view name) {
    return FindFirst(Schools(), [&](const auto& school) { return school.Name.Get() == name; });
}

const std::vector<School>& GetHallvarLiuPaiTemplates() {
    return Schools().Get();
}

bool HasHallvarLiuPai(int index) {
    return GetHallvarLiuPaiTemplate(index) != nullptr;
}

bool AnyHallvarLiuPaiActive() {
    // Asks the saved list, whereas HallvarLiuPaiActive asks the buildings. The two can differ, as
    // a school isn't dropped here when its building goes.
    return !Schools().empty();
}

School CreateHallvarLiuPaiTemplate(std::string_view name, std::string_view model) {
    // No index is set here, so a caller who adds the school himself must set LiuPaiIndex or it
    // can't be found by hall.
    auto school = MakeShared<HallvarLiuPaiTemplateSP>();
    school->Name = name;
    school->BattleModel = model;
    school->WaiGongKey = "";
    school->NeiGongKey = "";
    school->QingGongKey = "";
    return school;
}

School GnerateHallvarLiuPaiTemplate(std::string_view name, std::string_view model, int index) {
    // Only the name is tested, not the index; a second school with the same index would be hidden
    // behind the first in lookups.
    if (GetHallvarLiuPaiTemplate(name)) {
        GameDebug::LogWarning("生成门派模板失败：有相同名称的模板");
        return nullptr;
    }
    auto school = CreateHallvarLiuPaiTemplate(name, model);
    school->LiuPaiIndex = index;
    AddHallvarLiuPaiTemplate(school);
    return school;
}

void AddHallvarLiuPaiTemplate(const School& school) {
    // Adds without any test for a name already in use; GnerateHallvarLiuPaiTemplate makes that
    // test first.
    Schools().push_back(school);
}

void RemoveHallvarLiuPaiTemplate(std::string_view name) {
    Schools().Remove(GetHallvarLiuPaiTemplate(name));
}

}  // namespace Vellmoor
