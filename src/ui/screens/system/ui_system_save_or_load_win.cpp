/*
 * Shows one of two lists in the same window: the slots to save into, or the games to load. Each
 * view is built anew from the summaries whenever it is shown, and the save view also after each
 * successful save. The load view marks the newest game and tells how many loads are still free.
 */
#include "ui/screens/system/ui_system_save_or_load_win.h"

#include <algorithm>

#include "base/format.h"
#include "game/saves/vellmoor_game_save_mgr.h"
#include "round/saved_rounds.h"
#include "ui/screens/system/save_slot_items.h"

namespace Vellmoor {

namespace {

// "2024/2/10 9：02：18" as numbers, which can be compared.
std::vector<int> MomentOf(std::string_view saveTimes) {
    // The sample above becomes 2024, 2, 10, 9, 2, 18. Vectors compare number by number, so 9
    // o'clock comes before 10, which plain text would turn around. The bytes of the wide colon are
    // no digits and just part the numbers; an empty text gives an empty list, which sorts before
    // all others.
    std::vector<int> numbers;
    bool isInside = false;
    for (char letter : saveTimes) {
        bool isDigit = letter >= '0' && letter <= '9';
        if (isDigit && !isInside) numbers.push_back(0);
        if (isDigit) numbers.back() = numbers.back() * 10 + (letter - '0');
        isInside = isDigit;
    }
    return numbers;
}

}  // namespace

void UISystemSaveOrLoadWin::OnOpen() {
    WhileInUse(returnBtn->clicked, [this] { Close(); });
}

void UISystemSaveOrLoadWin::ShowView(bool isSaving) {
    titleSave->SetActive(isSaving);
    saveView->SetActive(isSaving);
    titleLoad->SetActive(!isSaving);
    loadView->SetActive(!isSaving);
}

void UISystemSaveOrLoadWin::DisplySaveView() {
    ShowView(true);
    RefreshSaveView();
}

void UISystemSaveOrLoadWin::DisplyLoadView() {
    ShowView(false);
    RefreshLoadView();
}

void UISystemSaveOrLoadWin::RefreshSaveView() {
    auto& saves = VellmoorGameSaveMgr::Instance();
    DestroyAllWidget<UISaveItem>();
    // Every slot gets a row, empty or not, but id 0 is left out: a slotCount of 5 would give the
    // rows 1 to 4.
    for (int id = 1; id < saves.slotCount; ++id) {
        AddWidget<UISaveItem>(uiSaveItemTemplate, uiSaveItemContent)
            .Bind(id, saves.GetGameSaveSummaryById(id), [self = Handle<UISystemSaveOrLoadWin>(this)] {
                // The save may finish after the window has gone, and the handle is then empty. A
                // plain this would dangle.
                if (self) self->RefreshSaveView();
            });
    }
}

void UISystemSaveOrLoadWin::RefreshLoadView() {
    auto& saves = VellmoorGameSaveMgr::Instance();
    DestroyAllWidget<UILoadItem>();
    int count = saves.HasGameSaveSummary() ? saves.LoadGameSaveCount() : 0;
    loadTitleText->SetText("已读档次数：" + std::to_string(count));
    std::vector<const GameSaveSummary*> games;
    for (int id : {1, 2, 3, 4, saves.automaticSlot}) {
        if (const auto* summary = saves.GetGameSaveSummaryById(id)) games.push_back(summary);
    }
    // With no games this is the end iterator. It is read below only when there are at least two,
    // so a single game carries no mark. Of two equal times the first in the list wins.
    auto newest =
        std::ranges::max_element(games, {}, [](const auto* game) { return MomentOf(game->saveTimes); });
    int periods = 0;
    for (const auto* game : games) {
        AddWidget<UILoadItem>(uiLoadItemTemplate, uiLoadItemContent)
            .Bind(*game, games.size() > 1 && game == *newest);
        periods = std::max(periods, game->xunCounter);
    }
    // The limit follows the game that has come furthest, not the newest. Once the loads reach it,
    // the difference is 0 or less and the other text is shown.
    int freeLoads = GetLoadGameLimitCout(periods) - count;
    freeLoadsText->SetText(freeLoads > 0
                               ? Format("放心读。再读{0}次，传承也分毫不减。每过一旬，添三次。", {freeLoads})
                               : "往后每读一次，这一局的传承少一点。");
}

}  // namespace Vellmoor
