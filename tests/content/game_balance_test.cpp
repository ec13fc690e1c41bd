// The settings, scenarios and texts that the game comes with, as the game loads them.
#include <gmock/gmock.h>

#include <filesystem>

#include "base/process_wide.h"
#include "content/bundles/real_content.h"
#include "engine/engine.h"
#include "game/audio/audio_play_manager.h"
#include "game/config/formula_table.h"
#include "game/config/game_config_system.h"
#include "game/texts/sensitive_text_tool.h"

namespace Vellmoor {
namespace {

// Plays from a freshly packed copy of the real content. Packing has to come before OnInit, so that
// the settings are taken from that copy.
class GameBalance : public testing::Test {
  protected:
    GameBalance() {
        PlayRealContent();
        config.OnInit();
    }
    ~GameBalance() override {
        // The next test packs and loads again, so neither the shared objects nor the packed files
        // may outlive this one.
        ClearProcessWide();
        std::filesystem::remove_all(engine::DataFolder() + "/real");
    }
    GameConfigSystem& config = GameConfigSystem::Instance();
};

TEST_F(GameBalance, GrowsWithEachFameLevelWithoutGapsOrJumps) {
    using Formula = int (GameConfigSystem::*)(int) const;
    // Pointers to member functions let one loop hold all five formulas to the same rules.
    const std::pair<const char*, Formula> formulas[] = {
        {"fame to the next level", &GameConfigSystem::ComputeUpgradeShengWangLevelCount},
        {"experience of an action", &GameConfigSystem::ComputeCurrentShengWangLevelEveryExectionRewardExp},
        {"money of an action", &GameConfigSystem::ComputeCurrentShengWangLevelEveryExectionRewardMoney},
        {"fame of an action", &GameConfigSystem::ComputeCurrentShengWangLevelEveryExectionRewardShengWang},
        {"fame of a battle", &GameConfigSystem::ComputeBattleShengWang},
    };
    for (const auto& [name, formula] : formulas) {
        // Levels 1 to 9 are each compared with the next, so level 10 is covered as the last
        // "next".
        for (int lv = 1; lv < 10; ++lv) {
            int now = (config.*formula)(lv), next = (config.*formula)(lv + 1);
            EXPECT_GT(now, 0) << name << " at level " << lv;
            EXPECT_GT(next, now) << name << " at level " << lv;
            // At most half as much again, in whole numbers: after 5 may come 5 * 3 / 2 + 1 = 8.
            // The 1 is needed at the bottom, where 1 * 3 / 2 is still 1 but the value has to grow.
            EXPECT_LE(next, now * 3 / 2 + 1) << name << " at level " << lv;
        }
    }
}

TEST_F(GameBalance, WantsAsMuchFameForEachLevelAsItsFormulaSays) {
    for (const auto& scenario : config.GetAllGameScreenPlayConfig()) {
        // The formula is not told which scenario is meant, so the current one has to be set before
        // it is asked.
        config.SetCurrentGameScreenConfigKey(scenario->screenKey);
        const auto& wanted = scenario->shengwangLevelCountValues;
        ASSERT_EQ(wanted.size(), 10);
        EXPECT_EQ(wanted[0], 0);
        for (size_t lv = 1; lv < wanted.size(); ++lv) {
            // The values are running totals from 0, so the step between neighbours is the price of
            // one level: wanted[3] is the sum of the formula for levels 1, 2 and 3.
            EXPECT_EQ(wanted[lv] - wanted[lv - 1],
                      config.ComputeUpgradeShengWangLevelCount(static_cast<int>(lv)))
                << scenario->screenKey;
        }
    }
}

TEST_F(GameBalance, HasAValueForEveryLevelAndRank) {
    const auto& numbers = config.GameConfig();
    EXPECT_EQ(numbers.CONFIG_CONST_LocationInteractionCount.size(), 10);
    EXPECT_EQ(numbers.normalLocationInteractionCount.size(), 10);
    EXPECT_EQ(numbers.TraitSkillLevelRequirement.size(), 5);
    for (auto need : numbers.TraitSkillLevelRequirement) EXPECT_GE(need.y, 1);
    auto table = FormulaTable();
    for (auto name : {"TerritorySkillTeachLv", "TransactionGoodsCount", "TransactionRefreshCountEveryMonth",
                      "RanQingTransactionGoodsCount", "TheaterMovieCount"}) {
        // Cuts out one line of the table, in which a cell that begins with a dash counts as having
        // no value. If the name is not there, find gives npos and substr throws, so the test fails
        // then too.
        auto line = table.substr(table.find(name));
        EXPECT_THAT(line.substr(0, line.find('\n')), testing::Not(testing::HasSubstr("\t-"))) << name;
    }
}

// Scripts and tables name them by these words.
TEST_F(GameBalance, CallsNoTwoThingsTheSame) {
    const auto& words = config.StringKeyConfig();
    std::set<std::string> seen;
    for (const auto& field : FieldsOf<GameStringKeyConfig>()) {
        if (field.type.kind != FieldKind::Text) continue;
        // The cast is only valid because fields of other kinds were skipped above.
        const auto& word = *static_cast<const Text*>(field.In(&words));
        EXPECT_FALSE(word.empty()) << field.key;
        // insert reports false for a word that is already there; the message then names the second
        // field that uses it.
        EXPECT_TRUE(seen.insert(word).second) << field.key << ": " << word;
    }
    // Guards against a loop that skips fields. Whoever adds a word has to raise this number.
    EXPECT_EQ(seen.size(), 104);
    for (const auto* levels : {&words.Luck_Levels, &words.Habitus_Levels, &words.Marriage_Levels})
        EXPECT_EQ(levels->size(), 9);
}

TEST_F(GameBalance, TakesNamesAndHasMusicForEachState) {
    // One name that must pass and one text that must be caught: a filter that always gives the
    // same answer fails one of the two.
    EXPECT_FALSE(SensitiveTextTool::Match("秋白露"));
    EXPECT_TRUE(SensitiveTextTool::Match("游戏客服"));

    // The engine has to exist before the music is cached and played; in memory it needs no real
    // screen.
    engine::Engine screen({.inMemory = true});
    auto& music = AudioPlayManager::Instance();
    music.CacheAudio();
    for (auto name : {AudioBGM::MAIN_STATE_BGM, AudioBGM::XINGXIA_STATE_BGM,
                      AudioBGM::GUANLI_YUFANG_STATE_BGM, AudioBGM::BATTLE_STATE_BGM})
        EXPECT_TRUE(music.PlayBGM(name, true)) << name;
}

}  // namespace
}  // namespace Vellmoor
