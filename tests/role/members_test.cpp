// The way of a new role: made from a template, taken into the sect, found again by its key, also in the next
// session.
#include "role/members.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "base/utf8.h"
#include "game/records/runtime_data.h"
#include "game/running_game.h"
#include "persist/save/save_facade.h"
#include "role/records/role_sp.h"
#include "role/role_messages.h"
#include "role/role_templates.h"
#include "role/tables/role_structure_table.h"
#include "role/xiake_extension.h"
#include "role/xiake_system.h"
#include "sect/records/faction_sp.h"
#include "util/json/json_reader.h"

namespace Vellmoor {
namespace {

// Gives the tests one template, 山中人, with narrow ranges, so that whatever is drawn from it can be
// checked in full. Make goes through the system and this template, while Named builds a bare role
// that has nothing but a key.
class Members : public RunningGame {
  protected:
    Members() {
        auto& row = AddTemplate("山中人");
        row.age = "18-20";
        // The range runs from the 1st to the 29th of the second month, with # between month and
        // day. The finished role has a slash there instead, as the Split further down shows.
        row.birthday = "2#1-2#29";
        row.zhihuiAptitude = row.guanliAptitude = row.waigongAptitude = row.neigongAptitude =
            row.qinggongAptitude = "5";
    }

    Shared<RoleSP> Make(std::string_view key, int sex = 1, std::string_view face = "") {
        return system.CreateRoleInstanceCustom("山中人", key, "林", "远山", sex, face);
    }
    // InitBind comes before the key is set. Such a role belongs to no list until a test puts it
    // into one.
    static Shared<RoleSP> Named(std::string_view key) {
        auto role = MakeShared<RoleSP>();
        role->InitBind();
        role->Key = Text(key);
        return role;
    }

    XiaKeSystem& system = System<XiaKeSystem>();
};

TEST_F(Members, AreWhoTheyWereMadeToBe) {
    // The name is put together from surname and given name, 林 and 远山; the [User] mark stays in the
    // key and doesn't show in the name.
    auto leader = Make("[User]林远山", 0, "D#1#2");
    EXPECT_EQ(leader->Name(), "林远山");
    EXPECT_EQ(leader->XmlRoleKey.Get(), "山中人");
    EXPECT_EQ(leader->GenderValue.Get(), 0);
    EXPECT_EQ(leader->LiHuiData.Get(), "D#1#2");
    // An empty face is filled in by sex: 0 gives blackwoman and 1 gives blackman. A face that was
    // passed in, as above, is kept.
    EXPECT_EQ(Make("甲", 0)->LiHuiData.Get(), "blackwoman");
    EXPECT_EQ(Make("乙", 1)->LiHuiData.Get(), "blackman");
    // An unknown template yields an empty pointer and no exception, so callers have to check.
    EXPECT_FALSE(system.CreateRoleInstanceCustom("无此人", "丙", "", "", 1, ""));

    std::set<int> ages, days;
    // Enough draws to meet both ends of the range: if the 29 days are equally likely, a given one
    // is missed with a chance of (28/29)^500, about two in a hundred million.
    for (int i = 0; i < 500; ++i) {
        auto role = Make("丁");
        ages.insert(role->Age);
        auto birthday = Split(role->Birthday.Get(), "/");
        EXPECT_EQ(birthday[0], "2");
        days.insert(std::stoi(birthday[1]));
    }
    EXPECT_EQ(ages, (std::set{18, 19, 20}));
    EXPECT_EQ(*days.begin(), 1);
    EXPECT_EQ(*days.rbegin(), 29);
}

TEST_F(Members, JoinTheSectAndAreThereInTheNextSession) {
    int changes = 0;
    auto life = std::make_shared<char>();
    Listen<HallvarXiaKeChange>(life, [&](auto&) { ++changes; });

    auto leader = Make("[User]林远山");
    // Set before joining, and joining leaves it alone; the second role gets no type here and is a
    // Member at the end.
    XiaKeExtension::SetRoleCtrlType(*leader, RoleControlType::UserRole);
    AddXiaKeMember(leader);
    AddXiaKeMember(Make("林远山"));
    EXPECT_EQ(changes, 2);

    // Goes the whole way from records to text, back to a table and into a new root. What follows
    // is therefore looked up afresh and compared by value, not with the old pointers.
    auto archive = ReadJson(Saveable::Facade::Save(*RuntimeData::Instance())).AsTable();
    ASSERT_TRUE(RuntimeData::LoadRoot(RuntimeData::Read(archive)));
    // 主角 is no key of anybody here; it stands for the role under the player's control, whose real
    // key the next check reads.
    auto found = system.GetGlobalXiaKeForKey("主角", true);
    ASSERT_TRUE(found);
    EXPECT_EQ(found->Key.Get(), "[User]林远山");
    EXPECT_EQ(found->RoleCtrlValue.Get(), RoleControlType::UserRole);
    EXPECT_EQ(found->RoleDriveStateValue.Get(), RoleDriveState::UserXiaKe);
    EXPECT_EQ(found->IdentityLevel.Get(), HallvarIdentityLevel::NeiMen);
    EXPECT_EQ(system.GetXiaKeMembers()[1]->RoleCtrlValue.Get(), RoleControlType::Member);
}

TEST_F(Members, AreFoundAmongAllOthersByTheirKey) {
    auto run = GameRuntimeData::Instance();
    auto faction = MakeShared<FactionSP>();
    faction->InitBind();
    run->FactionList.Edit().push_back(faction);
    // Two different roles share the key 双生. As pointers are compared below, the result tells which
    // list was searched first.
    auto member = Named("双生"), npc = Named("双生"), rival = Named("对手"), god = Named("月老");
    run->XiaKeMembers.Edit().push_back(member);
    run->NPCRoles.Edit().push_back(npc);
    faction->FactionRoles.Edit().push_back(rival);
    run->GodRoles.Edit().push_back(god);

    EXPECT_EQ(system.GetGlobalXiaKeForKey("双生", false), member);
    EXPECT_EQ(system.GetGlobalXiaKeForKey("双生", true), npc);
    // The flag decides only between the two lists that share a key. A key found in one place is
    // found either way, and without a user role 主角 finds nobody.
    for (bool npcFirst : {false, true}) {
        EXPECT_EQ(system.GetGlobalXiaKeForKey("对手", npcFirst), rival);
        EXPECT_EQ(system.GetGlobalXiaKeForKey("月老", npcFirst), god);
        EXPECT_FALSE(system.GetGlobalXiaKeForKey("主角", npcFirst));
    }
    EXPECT_TRUE(system.HasXiaKeMember("双生"));
    // A rival is found by the global search above but is no member.
    EXPECT_FALSE(system.HasXiaKeMember("对手"));
}

}  // namespace
}  // namespace Vellmoor
