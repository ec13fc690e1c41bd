/*
 * Leafs through the levels in a ring and stores the one that is confirmed. OnOpen begins with the
 * level in the choices, so whoever steps back finds what he chose. ShowLevel is the one place that
 * changes curLevel_, which keeps number, text and title together.
 */
#include "ui/screens/start/ui_new_game_level_select_panel.h"

#include "engine/widgets/widget_tweens.h"
#include "online/accounts/local_save_data.h"
#include "resource/resource_loader.h"
#include "ui/framework/utility/ui_utility.h"
#include "ui/screens/new_game/legacy_points.h"
#include "ui/screens/start/new_game_messages.h"

namespace Vellmoor {

namespace {

// Joins string literals while compiling, so the name must be a literal too: "Putong" ends the path
// with "PutongTitle-style_0.png".
#define TITLE(name) \
    "Assets/BuildSource/GameUI/Start/newGameOptions/start-newGameOptions-" name "Title-style_0.png"

struct Level {
    const char* title;
    const char* desc;
};
// The place in this table is the number kept in GameLevel, and the last entry is the one that
// needs points. A new order would change what a stored number means.
constexpr Level levels[] = {
    {TITLE("Putong"), "适合新手上手，对传承点数没有影响"},
    {TITLE("KunNan"), "适合老手玩家，游戏结束时传承点数+20%"},
    {TITLE("ShouKu"), "有些人生来就是为了受苦，游戏结束时传承点数+50%\n该模式需要得到100传承点才能开启"},
};
constexpr int levelCount = std::size(levels), hardest = levelCount - 1;
constexpr int pointsForHardest = 100;

}  // namespace

void UINewGameLevelSelectPanel::OnOpen() {
    WhileInUse(nextButton->clicked, &UINewGameLevelSelectPanel::ConfirmNext);
    WhileInUse(nextSelectBtn->clicked, &UINewGameLevelSelectPanel::SelectNextClick);
    WhileInUse(preSelectBtn->clicked, &UINewGameLevelSelectPanel::SelectPreClick);
    WhileInUse(returnButton->clicked, [] { Tell(NewGameStepBack()); });
    ShowLevel(LocalSaveData::NewGame().GameLevel);
}

void UINewGameLevelSelectPanel::ShowLevel(int level) {
    // The level is used as an index as it comes, so it must lie between 0 and levelCount - 1.
    curLevel_ = level;
    descText->SetText(levels[level].desc);
    titleImage->SetSprite(ResourceLoader::LoadAsset<engine::Sprite>(levels[level].title));
    titleImage->SetColor(engine::Color().WithAlpha(0));
    engine::FadeTo(*titleImage, 1, 0.4f);
}

void UINewGameLevelSelectPanel::SelectNextClick() {
    ShowLevel((curLevel_ + 1) % levelCount);
}

void UINewGameLevelSelectPanel::SelectPreClick() {
    // levelCount is added first because the remainder of a negative number is negative in C++:
    // from 0 it goes to (0 + 3 - 1) % 3 = 2.
    ShowLevel((curLevel_ + levelCount - 1) % levelCount);
}

void UINewGameLevelSelectPanel::ConfirmNext() {
    // The hardest level can be looked at by all; the points count only when it is confirmed.
    if (curLevel_ == hardest && LineagePoints() < pointsForHardest) {
        return UIUtility::DisplyPopUpText("传承点不足100，无法选择受苦模式");
    }
    UIUtility::ForgetPopUpTexts();
    LocalSaveData::NewGame().GameLevel = curLevel_;
    Tell(NewGameConfirmLevelSelect());
}

}  // namespace Vellmoor
