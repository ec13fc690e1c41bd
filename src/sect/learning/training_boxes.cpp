/*
 * Decides which art lies in which practice box and who should practise it. WhoSuits only proposes:
 * it takes the box's own art, or picks a waiting one for an empty box, and lets FreeFor choose the
 * people. BeginPractice carries the proposal out, placing the art if the box is still empty and
 * starting the training. The placing is kept by HallvarSystem, as a box index on each art.
 */
#include "sect/learning/training_boxes.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "arts/martial_arts.h"
#include "arts/records/wu_xue_sp.h"
#include "arts/tables/wu_xue_table.h"
#include "game/leader.h"
#include "role/attributes/attribute_names.h"
#include "role/condition/illness.h"
#include "role/records/role_sp.h"
#include "role/wuxue/martial_arts.h"
#include "role/wuxue/training.h"
#include "role/xiake_system.h"
#include "script/effects/global_triggers.h"
#include "script/effects/trigger_sums.h"
#include "script/script_values.h"
#include "sect/hallvar_system.h"
#include "sect/records/hallvar_wu_xue_sp.h"

namespace Vellmoor {

namespace {

std::vector<Shared<RoleSP>> FreeFor(const std::string& art) {
    auto& people = System<XiaKeSystem>();
    auto free = people.GetCanDoWorkMembers();
    // The leader, the ill and those who can't learn the art drop out before the sorting, so none
    // of them uses up a place.
    std::erase_if(free, [&](const auto& member) {
        return member == Leader() || XiaKeExtension::IllnessOf(*member) ||
               !XiaKeExtension::CanLearnWuXue(member, art);
    });
    // The art must have a row in the table. Only the part of its practice attribute before '#'
    // names what members are ranked by.
    auto attribute = CutAt(WuXueTable::GetTable(art)->practiceAttribute, '#').first;
    std::ranges::sort(free, std::greater(), [&](const auto& member) {
        return XiaKeExtension::GetXiaKeAttributeNumberForChinese(*member, attribute);
    });
    auto taken = people.GetLearningWuXueMembers(art).size();
    // Capped before the subtraction because the numbers are unsigned. With two already learning
    // one place is left; with four, none, instead of a huge number.
    auto places = placesInBox - std::min<size_t>(placesInBox, taken);
    free.resize(std::min(free.size(), places));
    return free;
}

}  // namespace

int CountOfTrainingBoxes() {
    const auto& buildings = AllTriggers().AllLocationBuildTriggerMachine();
    // The extension is asked first, as it gives four boxes whether or not the basic effect is
    // there too.
    if (TRGT3EffectFlag(buildings, "XIULIAN_EXTENSION")) return 4;
    return TRGT3EffectFlag(buildings, "XIULIAN_ACTIVE") ? 2 : 0;
}

std::vector<Shared<WuXueSP>> ArtsToPlace(WuXueType type) {
    std::vector<Shared<WuXueSP>> arts;
    for (const auto& art : System<HallvarSystem>().GetAllHallvarWuXue()) {
        // The instance is made anew at each call, for its type and for the caller, so changing it
        // doesn't change the sect's art.
        auto instance = InstanceOf(*art);
        if (art->XiuLianBoxIndex == 0 && TypeOf(*instance) == type) arts.push_back(instance);
    }
    return arts;
}

void PlaceArt(int box, WuXueType type, std::string_view key) {
    auto& sect = System<HallvarSystem>();
    // The old art goes back to box 0 first; otherwise two arts of one type would claim the same
    // box.
    if (auto old = sect.GetXiuLianBoxHallvarWuXue(box, type))
        sect.SetHallvarWuXueXiuLianBoxIndex(0, old->WuXueKey.Get());
    sect.SetHallvarWuXueXiuLianBoxIndex(box, key);
}

// Empty boxes take the arts in turn.
PracticeAhead WhoSuits(int box, WuXueType type) {
    auto& sect = System<HallvarSystem>();
    if (auto art = sect.GetXiuLianBoxHallvarWuXue(box, type)) {
        std::string key = art->WuXueKey.Get();
        return {key, FreeFor(key)};
    }
    int emptyBefore = 0;
    // Counts the empty boxes before this one, which have first call on the waiting arts. If box 1
    // is filled and box 2 empty, box 3 passes over one art and takes the second.
    for (int other = 1; other < box; ++other)
        emptyBefore += sect.GetXiuLianBoxHallvarWuXue(other, type) ? 0 : 1;
    for (const auto& art : ArtsToPlace(type)) {
        std::string key = art->Key.Get();
        auto who = FreeFor(key);
        // The countdown runs only for arts that somebody can practise, so one without takers uses
        // up no box's turn.
        if (!who.empty() && emptyBefore-- == 0) return {key, who};
    }
    return {};
}

void BeginPractice(int box, WuXueType type, const PracticeAhead& ahead) {
    // An art already in the box stays, so ahead must come from WhoSuits for this same box and
    // type, or members would train in another art than the one lying there.
    if (!System<HallvarSystem>().GetXiuLianBoxHallvarWuXue(box, type)) PlaceArt(box, type, ahead.art);
    for (const auto& member : ahead.who) XiaKeExtension::BeginWuXueTraining(*member, ahead.art);
}

Shared<WuXueSP> InstanceOf(const HallvarWuXueSP& art) {
    auto instance = MakeShared<WuXueSP>();
    instance->InitBind();
    instance->Key = art.WuXueKey.Get();
    instance->WuXueState = WuXueSPState::HallvarWuXue;
    return instance;
}

}  // namespace Vellmoor
