/*
 * Keeps the sponsor and members of a behaviour in saved game memory for as long as the object
 * lives. Members are numbered by their place in the list, so they are added and removed only at
 * its end.
 */
#include "life/participants.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "role/records/role_sp.h"
#include "script/memory/game_memeory_data_create.h"
#include "script/memory/game_memory_system.h"

namespace Vellmoor {

namespace {

std::string KeyOfMember(size_t place) {
    return "[$BehaviorMember" + std::to_string(place) + "]";
}

void Remember(std::string_view key, const Shared<RoleSP>& role) {
    System<GameMemorySystem>().SetData(GameMemeoryDataCreate::CreateRole(key, role),
                                       GameMemorySaveType::Save);
}

void Forget(std::string_view key) {
    System<GameMemorySystem>().RemoveData(key, GameMemorySaveType::Save);
}

}  // namespace

Participants::Participants(const Shared<RoleSP>& sponsor) : sponsor_(sponsor) {
    Remember(sponsorKey, sponsor);
}

Participants::~Participants() {
    RemoveMembers();
    Forget(sponsorKey);
}

void Participants::AddMember(const Shared<RoleSP>& role) {
    members_.push_back(role);
    // The size is taken after the push, so the first member gets number 1.
    Remember(KeyOfMember(members_.size()), role);
}

void Participants::RemoveLastMember() {
    // The key comes from the current size, so it must be forgotten before the pop.
    Forget(KeyOfMember(members_.size()));
    members_.pop_back();
}

void Participants::RemoveMembers() {
    while (!members_.empty()) RemoveLastMember();
}

}  // namespace Vellmoor
