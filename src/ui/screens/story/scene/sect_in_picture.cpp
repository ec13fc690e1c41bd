/*
 * Shows its node only while the named picture is up, and fills that picture's spots with people.
 * ShowIn compares the names, gets an ordered list from WhoIsSeen and hands on as many as fit.
 */
#include "ui/screens/story/scene/sect_in_picture.h"

#include <algorithm>
#include <functional>

#include "app/core/systems/zr_game_system_manager.h"
#include "battle/battle_system.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "story/scenes/scene_memory.h"

namespace Vellmoor {

namespace {

// Where only one can go, the scene remembers him alone.
std::vector<Shared<RoleSP>> TakenAlong() {
    auto taken = GetWorkers();
    if (taken.empty() && GetWorker()) taken.push_back(GetWorker());
    return taken;
}

}  // namespace

void SectInPicture::ShowIn(std::string_view shownPicture) {
    bool isHere = shownPicture == std::string_view(picture);
    GetNode().SetActive(isHere);
    if (!isHere) return;
    auto shown = WhoIsSeen();
    // Cuts from the end: of seven people on five spots the last two go, so the order made in
    // WhoIsSeen decides who is left out.
    shown.resize(std::min(shown.size(), people->Spots()));
    people->ShowPeople(shown);
}

std::vector<Shared<RoleSP>> SectInPicture::WhoIsSeen() const {
    // The first flag set wins, in this order.
    if (onlyThoseTakenAlong) return TakenAlong();
    if (onlyOurFighters) return System<BattleSystem>().TeamOn(BattleSide::Ours);
    if (onlyTheirFighters) return System<BattleSystem>().TeamOn(BattleSide::Enemies);
    auto two = WhoSpeakTogether();
    if (onlyTheTwo) return two;
    auto isSpeaking = [&](const auto& member) { return std::ranges::count(two, member) > 0; };
    auto members = System<XiaKeSystem>().GetXiaKeMembers();
    // Two passes keep the members' own order within both groups. A speaker who isn't a member is
    // left out.
    std::vector<Shared<RoleSP>> inFront;
    std::ranges::copy_if(members, std::back_inserter(inFront), isSpeaking);
    std::ranges::copy_if(members, std::back_inserter(inFront), std::not_fn(isSpeaking));
    return inFront;
}

}  // namespace Vellmoor
