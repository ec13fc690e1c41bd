// What concerns the game as a whole: saving, its end, the date, its switches, and what it notes down.
#include "app/core/requests/request.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "game/config/game_config_system.h"
#include "game/config/game_screen_play_config.h"
#include "game/game_over_mark.h"
#include "game/leader.h"
#include "game/random_element_sets.h"
#include "game/records/runtime_data.h"
#include "game/saves/vellmoor_game_save_mgr.h"
#include "game/tables/element_sets.h"
#include "game/texts/tag_translation.h"
#include "log/game_debug.h"
#include "role/records/role_sp.h"
#include "role/xiake_extension.h"
#include "role/xiake_system.h"
#include "round/game_over.h"
#include "script/commands/all_commands.h"
#include "script/flags/game_record_system.h"
#include "script/game_script_system.h"
#include "sect/hallvar_system.h"
#include "sect/standing/lineage_missions.h"
#include "sect/tables/lineage_mission_table.h"
#include "story/game_avg_system.h"
#include "story/scenes/scene_memory.h"
#include "story/story_notes.h"
#include "story/tables/game_story_note_table.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/utility/ui_utility.h"
#include "util/common/vellmoor_game_utility.h"
#include "world/calendar.h"
#include "world/game_world_system.h"

namespace Vellmoor {

namespace {

// Carries out lines that concern the whole game: saving, ending it, setting the day, notes,
// missions, switches, and feedback drawn from weighted sets of lines. The draws come by two ways
// into one loop: a plain set is handed over whole and without a main role, a lucky one is first
// narrowed by a hero's luck. Drawn lines run through the GameScriptSystem, and what the successful
// ones tell is gathered into the outer result.
GameScriptSystem& Scripts() {
    return System<GameScriptSystem>();
}

// The player waits behind a cover, and goes on in any case.
void Save(int32_t slot) {
    GameDebug::Log("[ForceSaveGame]正在存档数据（请保持良好网络状态）...");
    // Saving starts in the callback of the cover, so the cover is there before the work begins.
    // The slot is captured by value, as the callback may outlive this call.
    ZRUIManager::Instance().OpenOcclusion(ZRUIOcclusionMode::Waiting, 0, [slot] {
        VellmoorGameSaveMgr::Instance().SaveGameDataLocal(slot, [](int result) {
            // The cover is closed before the result is looked at, so a failed save doesn't leave
            // the player stuck behind it.
            ZRUIManager::Instance().CloseOcclusion(0);
            if (result == 0) return GameDebug::Log("存档成功！");
            GameDebug::LogError("存档失败！");
            UIUtility::OpenSystemPopUpPanelTips("存档失败！请检查磁盘空间后再试。");
        });
    });
}

void AddNote(ScriptCall& call, RowKey<GameStoryNoteTable> key, bool withHour) {
    auto time = Format("{0}年{1}月{2}日", {GameYear(), GameMonth(), GameDay()});
    if (withHour) {
        // The hour is derived from the count of interactions at the place that the screenplay's
        // configuration names as its beginning, and is put behind the date.
        auto scene = GameConfigSystem::Instance().CurrentGameScreenPlayConfig()->newGameBeginState;
        time += VellmoorGameUtility::AncientTimeSingleChinese(
            System<HallvarSystem>().GetLocationInteracionCount(scene));
    }
    // If the note isn't added, nothing is told and no text pops up.
    if (!AddGameStoryNote(key, time)) return;
    call.Tell({GameStoryNoteTable::GetTable(key)->title});
    // Reads back what Tell has just written into the result, so the two can't change places.
    UIUtility::DisplyPopUpText(VellmoorGameUtility::TranslationDescMatchLabel(call.result.GetEffectDesc()));
}

// Parts of the game open one by one; with the schools come their soldiers.
void SwitchPart(std::string flag, bool on) {
    System<GameRecordSystem>().SetSystemFlag(flag, on);
    // Only switching on the schools goes further; other flags, and switching this one off, end
    // here.
    if (!on || flag != NameOf(GameSystemFlag::SYS_GUANLI_LIUPAI_ENTER)) return;
    for (const auto& member : System<XiaKeSystem>().GetXiaKeMembers()) {
        // Whoever has soldiers already is passed over, so setting the flag a second time doesn't
        // hand them out again.
        if (member->SoldierGroupList.empty()) System<XiaKeSystem>().XiaKeGainLiuPaiSoldier(member);
    }
}

// --- Feedback by chance ---

using SetOfLines = Written<"{ElementSets of script}">;

// Lines from a weighted set, until enough of them have succeeded.
void RunDrawn(ScriptCall& call, const std::string& set, const std::string& lines, int32_t count,
              bool putsBack, const Shared<RoleSP>& role) {
    // Failed lines don't count as done, and a pool whose lines are put back doesn't run empty.
    // Without this limit, a set in which no line can succeed would keep the loop going for good.
    constexpr int mostDraws = 100;
    auto pool = RandomElementSets::CreateRandomElementSetsForStr(lines, "default");
    std::string told;
    int32_t done = 0;
    for (int draw = 0; draw < mostDraws; ++draw) {
        // When lines are put back, the same one can come several times. Otherwise a drawn line is
        // used up, even if it then fails, and the pool may be empty before the count is reached.
        auto drawn = putsBack ? pool.GetRandomElement() : pool.PopupElement();
        if (!drawn) {
            GameDebug::Log("集合已抽空：" + set);
            break;
        }
        // The key of a drawn element is the script line itself.
        auto content = GameScriptSystem::CreateGameScriptExcuteContent(drawn->key);
        content.MainRole = role;
        if (content.gameScript && Scripts().ExcuteGameScript(content, GameScriptExcuteMode::Normal)) {
            // Must be read before the next draw runs another line. A line that succeeds counts as
            // done even if it has nothing to tell.
            told += (told.empty() ? "" : "\n") + Scripts().CurrentExcuteResult()->GetEffectDesc();
            ++done;
        }
        // Looked at after a draw, so one line is drawn even for a count of 0. With a count of 2
        // where the second of three lines fails, the third still runs.
        if (done >= count) break;
        // Reached only while lines are still wanted, so a hundredth draw that fulfils the count
        // isn't logged as a timeout.
        if (draw + 1 == mostDraws) GameDebug::Log("集合抽取超时：" + set);
    }
    call.result.SetEffectDesc(told);
}

void RunLuckily(ScriptCall& call, SetOfLines set, Amount count, bool putsBack) {
    auto role = call.MainRole();
    if (!role) {
        GameDebug::LogWarning("幸运抽取失败，指定角色为空,换成主角幸运");
        // The leader stands in for more than the luck: he also becomes the main role of the drawn
        // lines.
        role = Leader();
    }
    constexpr int bandsOfOneHero = 4;
    auto lines = ElementSets::GetElementSets(set)->GetRangeValueStr(XiaKeExtension::GetLuckRangeIndex(*role),
                                                                    bandsOfOneHero);
    RunDrawn(call, set, lines, count, putsBack, role);
}

}  // namespace

std::vector<Command> GameCommands() {
    // Whoever was picked in the last scene can be named.
    auto end = [](std::optional<std::string> why, std::optional<std::string> picture) {
        // Only marks the game as over, with the reason and picture for it; arguments left out
        // become empty texts.
        auto words = VellmoorGameUtility::TranslationDescMatchLabel(why.value_or(""), GetWorker());
        SetGameOverTag(true, words, picture.value_or(""));
    };
    return {
        Command("ForceSaveGame", Save),
        Command("AddLineageMission", [](RowKey<LineageMissionTable> mission) { AddLineageMission(mission); }),
        Command("RemoveLineageMission",
                [](RowKey<LineageMissionTable> mission) { RemoveLineageMission(mission); }),
        Command("AddGameStoryNote", AddNote),
        Command("RemoveGameStoryNote", [](RowKey<GameStoryNoteTable> note) { RemoveGameStoryNote(note); }),
        Command("RunNormalGameOver", end),
        Command("RunGameOverimmediately",
                [end](std::optional<std::string> why, std::optional<std::string> picture) {
                    // The mark has to be set first, so that reason and picture are in place when
                    // the end is made ready.
                    end(why, picture);
                    ReadyGameOver();
                }),
        Command("RandomGetFeedbackFormSets",
                [](ScriptCall& call, SetOfLines set, Amount count, bool putsBack) {
                    // The whole set takes part here, whatever anybody's luck, and its lines run
                    // without a main role.
                    RunDrawn(call, set, ElementSets::GetElementSets(set)->ValueStr(), count, putsBack,
                             nullptr);
                }),
        Command("RandomLuckFeedbackFormSets", RunLuckily),
        Command(
            "SetGameWorldTimeDay",
            [](int32_t day) { System<GameWorldSystem>().SetCurrentGameTime(GameYear(), GameMonth(), day); }),
        Command("SetUserGlobalKeyValue",
                [](std::string key, std::string value) {
                    RuntimeData::Instance()->SetUserGlobalKeyValue(key, Text(value));
                }),
        Command("FiltrateAddWeight",
                [](ScriptCall& call, int32_t weight) {
                    // Works on the element that the content carries, so such a line belongs where
                    // one has been set, as when a set is being filtered.
                    call.content.randomElement->ChangeWeight(weight, false);
                }),
        Command("SetSystemFlag", SwitchPart),
    };
}

}  // namespace Vellmoor
