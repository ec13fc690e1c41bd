#include "ui/screens/story/contest/ui_run_competition_win.h"

#include <algorithm>
#include <cmath>

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "base/random.h"
#include "engine/loop/call_after.h"
#include "engine/widgets/widget_tweens.h"
#include "log/game_debug.h"
#include "role/condition/rest.h"
#include "role/records/role_sp.h"
#include "role/xiake_extension.h"
#include "script/script_names.h"
#include "story/tables/competition_table.h"
#include "ui/screens/story/story_sounds.h"

namespace Vellmoor {

namespace {

ComCompetitionSystem& Contest() {
    return System<ComCompetitionSystem>();
}

std::string WhatPowerAdds(std::pair<float, float> chance) {
    if (chance.second <= 0) return "再费力也没有用。";
    auto least = std::lround(chance.first * 100), most = std::lround(chance.second * 100);
    return least == most ? Format("成功率增加{0}%", {least}) : Format("成功率增加{0}% - {1}%", {least, most});
}

}  // namespace

void UIRunCompetitionWin::OnOpen() {
    targetNumber->SetText("对方：0");
    ourNumber->SetText("我方：0");
    progressFill->SetFill(0);
    for (const auto& toggle : tagLvs) toggle->SetOn(false);
    for (const auto& text : tagLvText) text->SetText("0");
    menuGo->SetActive(true);
    overBtn->GetNode().SetActive(false);
    resultImage->GetNode().SetActive(false);
    countNumberText->GetNode().SetActive(false);
    SetPower(0, 0);
    WhileInUse(rollBtn->clicked, &UIRunCompetitionWin::OnRollDic);
    WhileInUse(upBtn->clicked, &UIRunCompetitionWin::OnChangeLv);
    WhileInUse(overBtn->clicked, &UIRunCompetitionWin::OnOverClick);
}

void UIRunCompetitionWin::OnClose() {
    data_ = nullptr;
    role_ = nullptr;
}

void UIRunCompetitionWin::Bind(const PlayContest& asked) {
    data_ = asked.player;
    role_ = FindRole(data_->ownerKey);
    const auto* round = Contest().CurrentRound();
    if (!role_ || round == nullptr) {
        GameDebug::LogError("比拼角色为空：" + data_->ownerKey);
        Contest().GiveUp();
        return OnOverClick();
    }
    titleText->SetText(data_->attrName);
    CreateDices();
    SetPower(role_->Exection, XiaKeExtension::GetXiaKeMaxExecution(*role_));
    targetNumber->SetText(Format("对方：{0}", {std::lround(round->targetReslutData.attrSumNum)}));
    ourNumber->SetText(Format("我方：{0}", {std::lround(data_->attrSumNum)}));
    ShowChances();
}

void UIRunCompetitionWin::ShowChances() {
    probTipsText->SetText("成功率" + TellPercent(InPercent(data_->winPro)));
    upTipsText->SetText(data_->winPro >= 1 ? "稳赢，不必再费力。" : WhatPowerAdds(data_->upWinPro));
    restText->SetText(TellNextPoint(*role_));
    ShowPoints();
    upBtn->SetInteractable(CanUseChangeLv());
}

// What a victory takes is said in any case. A greater one that these dice can't bring isn't promised.
void UIRunCompetitionWin::ShowPoints() {
    auto tiers = VictoryTiers(Contest().CurrentRound()->targetWinCount);
    DicePointRange sum;
    for (const auto& die : data_->diceRanges) sum = {sum.least + die.least, sum.most + die.most};
    for (size_t i = 0; i < tiers.size(); ++i)
        tagLvText[i]->SetText(i == 0 || tiers[i] <= sum.most ? std::to_string(tiers[i]) : "—");
    pointsText->SetText(
        Format("要{0}点才算胜，这把骰子能掷{1}到{2}点。", {tiers.front(), sum.least, sum.most}));
}

void UIRunCompetitionWin::SetPower(int32_t power, int32_t maximum) {
    for (size_t i = 0; i < exectionsToggles.size(); ++i) {
        exectionsToggles[i]->GetNode().SetActive(static_cast<int32_t>(i) < maximum);
        exectionsToggles[i]->SetOn(static_cast<int32_t>(i) < power);
    }
}

void UIRunCompetitionWin::CreateDices() {
    DestroyAllWidget<StoryCompetitionDic>();
    auto places = RollRandomPos(diceCount);
    for (size_t i = 0; i < diceCount; ++i) {
        auto& die = AddWidget<StoryCompetitionDic>(dicTemplate, dicePanel);
        die.SetPosition(places[i]);
        die.SetLv(data_->diceLvs[i]);
        die.SetRange(data_->diceRanges[i]);
    }
}

// Apart from each other, as long as there is room.
std::vector<engine::Vector2> UIRunCompetitionWin::RollRandomPos(size_t count) const {
    constexpr float apart = 190;
    constexpr int patience = 1000;
    auto leftTop = Rect::Of(*diceBorderLeftTop)->Position();
    auto rightBottom = Rect::Of(*diceBorderRightBottom)->Position();
    auto between = [](float low, float high) { return static_cast<float>(SharedRandom().Real(low, high)); };
    std::vector<engine::Vector2> places;
    for (int attempt = 1; places.size() < count; ++attempt) {
        engine::Vector2 place = {between(leftTop.x, rightBottom.x), between(rightBottom.y, leftTop.y)};
        bool isFree =
            std::ranges::all_of(places, [&](auto taken) { return (taken - place).Length() >= apart; });
        if (isFree || attempt >= patience) places.push_back(place);
    }
    return places;
}

bool UIRunCompetitionWin::CanRollDic() const {
    return std::ranges::all_of(GetWidgetList<StoryCompetitionDic>(),
                               [](const auto& die) { return die->RollFinish() && die->ChangeFinish(); });
}

bool UIRunCompetitionWin::CanUseChangeLv() const {
    return CanRollDic() && data_->upWinPro.second > 0 && XiaKeExtension::GetXiaKeExecution(*role_) > 0;
}

void UIRunCompetitionWin::OnChangeLv() {
    if (!CanUseChangeLv()) return;
    XiaKeExtension::ChangeXiaKeExecution(*role_, -1, false);
    Contest().ComputeDiceLvUp(*data_);
    PlaySound(StorySound::Dice);
    auto dice = GetWidgetList<StoryCompetitionDic>();
    for (size_t i = 0; i < dice.size(); ++i) dice[i]->ChangeLv(data_->diceLvs[i], data_->diceRanges[i]);
    SetPower(role_->Exection, XiaKeExtension::GetXiaKeMaxExecution(*role_));
    ShowChances();
    engine::StartRoutine(*this, WaitForDice());
}

// The button is usable again once they lie still.
engine::Routine UIRunCompetitionWin::WaitForDice() {
    while (!CanRollDic()) co_await engine::NextFrame();
    upBtn->SetInteractable(CanUseChangeLv());
}

void UIRunCompetitionWin::OnRollDic() {
    if (!CanRollDic() || !menuGo->IsActive()) return;
    menuGo->SetActive(false);
    engine::StartRoutine(*this, RollDic());
}

engine::Routine UIRunCompetitionWin::RollDic() {
    Contest().RollDicData(*data_, *role_);
    auto places = RollRandomPos(diceCount);
    auto dice = GetWidgetList<StoryCompetitionDic>();
    for (size_t i = 0; i < dice.size(); ++i) dice[i]->Roll(places[i], data_->dicePoints[i]);
    PlaySound(StorySound::Dice);
    while (!CanRollDic()) co_await engine::Seconds(0.1f);
    co_await engine::Seconds(0.2f);
    co_await ShowResult();
}

engine::Routine UIRunCompetitionWin::ShowResult() {
    const auto& round = *Contest().CurrentRound();
    constexpr std::array thresholds = {0.5f, 0.75f, 1.f};
    co_await engine::FillTo(*progressFill, round.resultProgress, 1)
        .With(engine::Ease::OutCirc)
        .OnStep([this, &thresholds] {
            for (size_t i = 0; i < tagLvs.size(); ++i)
                if (progressFill->Fill() >= thresholds[i]) tagLvs[i]->SetOn(true);
        });
    if (round.CompetitionResultLv > 0) PlaySound(StorySound::Gong);
    resultImage->GetNode().SetActive(true);
    resultText->SetText(round.ResultDesc);
    int needed = VictoryTiers(round.targetWinCount).front();
    neededText->SetText(data_->pointCount < needed ? Format("要{0}点才算胜。", {needed}) : "");
    neededText->GetNode().SetActive(data_->pointCount < needed);
    countNumberText->GetNode().SetActive(true);
    countNumberText->GetNode().SetLocalScale({2, 2, 1});
    countNumberText->SetText(std::to_string(data_->pointCount));
    co_await engine::ScaleTo(countNumberText->GetNode(), {1, 1, 1}, 0.6f);
    overBtn->GetNode().SetActive(true);
}

void UIRunCompetitionWin::OnOverClick() {
    const auto* round = Contest().CurrentRound();
    auto result = round == nullptr ? "0" : round->CompetitionResult;
    Contest().CompetitionOverCallback();
    Tell(ComCompetitionOver{result});
    Close();
}

}  // namespace Vellmoor
