// What lines remember for each other, and for how long.
#include "script/memory/game_memory_system.h"

#include "game/records/game_runtime_data.h"
#include "persist/save/save_facade.h"
#include "role/records/role_sp.h"
#include "script/memory/game_memeory_data_create.h"
#include "script/small_scripts.h"
#include "util/json/json_reader.h"

namespace Vellmoor {
namespace {

using namespace GameMemeoryDataCreate;

class MemoryOfScripts : public SmallScripts {
  protected:
    // From the shortest-lived to the longest. LastsAsLongAsItsStore counts on this order and on
    // the values of the enum running from 0 in it.
    static constexpr auto all = {GameMemorySaveType::Local, GameMemorySaveType::Story,
                                 GameMemorySaveType::Save};

    static int32_t Number(std::string_view key) { return Memory().GetData<GameMemeoryIntData>(key)->Value; }
};

TEST_F(MemoryOfScripts, LastsAsLongAsItsStore) {
    int32_t number = 0;
    // One key may stand in each store at once, here with 1, 2 and 3; a second time in the same
    // store it is refused and logged.
    for (auto type : all) EXPECT_TRUE(Memory().AddData(CreateInt("[$N]", ++number), type));
    EXPECT_FALSE(Memory().AddData(CreateInt("[$N]", 9), GameMemorySaveType::Local));
    // Each round reads the nearest store and then empties it, which uncovers the next: 1 from
    // Local, 2 from Story, 3 from Save.
    for (auto type : all) {
        EXPECT_EQ(Number("[$N]"), static_cast<int32_t>(type) + 1) << "the shortest-lived one is meant";
        Memory().ClearData(type);
    }
    EXPECT_TRUE(Memory().HasData("[$N]")) << "the longest-lived store isn't emptied";
    // ClearData passed over the Save store in the last round; Clear empties that one too.
    Memory().Clear();
    EXPECT_FALSE(Memory().HasData("[$N]"));
    EXPECT_THAT(errors.Take(), testing::ElementsAre("添加数据失败！存在相同数据：[$N]"));
}

TEST_F(MemoryOfScripts, GivesAValueAwayOnce) {
    Memory().AddData(CreateString("[$Word]", "茶"), GameMemorySaveType::Story);
    EXPECT_TRUE(Memory().PopupData("[$Word]", GameMemorySaveType::Story));
    EXPECT_FALSE(Memory().HasData("[$Word]"));
    // The popped key is free again, even for another type. Asking for a role where a number lies
    // throws and doesn't come back empty.
    EXPECT_TRUE(Memory().AddData(CreateInt("[$Word]", 1), GameMemorySaveType::Story));
    EXPECT_THROW(Memory().GetRole("[$Word]"), CastError);
}

TEST_F(MemoryOfScripts, KeepsRolesInTheSave) {
    auto hero = MakeShared<RoleSP>();
    hero->Key = "石敢";
    GameRuntimeData::Instance()->NPCRoles.push_back(hero);
    Memory().AddData(CreateRole("[$X]", hero), GameMemorySaveType::Save);
    Memory().AddData(CreateInt("[$Y]", 1), GameMemorySaveType::Save);
    // SaveData has to come before the archive is written, because it puts the memory into what is
    // saved. Clear then makes sure that whatever is found later comes from the archive.
    Memory().SaveData();
    auto archive = ReadJson(Saveable::Facade::Save(*RuntimeData::Instance())).AsTable();
    Memory().Clear();
    ASSERT_TRUE(RuntimeData::LoadRoot(RuntimeData::Read(archive)));
    Memory().LoadData();
    // The remembered role must be the very object in the loaded list, not a second one with the
    // same key; changes to one would otherwise miss the other. The number is gone although it lay
    // in the Save store.
    EXPECT_EQ(Memory().GetRole("[$X]"), GameRuntimeData::Instance()->NPCRoles[0]);
    EXPECT_FALSE(Memory().HasData("[$Y]"));
}

}  // namespace
}  // namespace Vellmoor
