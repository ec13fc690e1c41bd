#include "ui/screens/story/scene/ui_avg_panel.h"

#include "app/core/requests/request.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "engine/loop/clock.h"
#include "role/records/role_sp.h"
#include "story/game_avg_system.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/screens/story/scene/where_the_player_is.h"
#include "ui/screens/story/story_sounds.h"
#include "world/story_car_picture.h"

namespace Vellmoor {

namespace {

// Between two scenes there is no panel, and nothing to show.
template <Request... R>
void LetPanelDo() {
    (AnswerTo<R>([](const R& asked) {
         if (auto panel = ZRUIManager::Instance().GetUI<UIAVGPanel>()) panel->Do(asked);
     }),
     ...);
}

}  // namespace

void UIAVGPanel::AnswerScenes() {
    AnswerTo<OpenScene>([](const OpenScene&, const ReplyTo<OpenScene>& reply) {
        ZRUIManager::Instance().OpenUI<UIAVGPanel>([reply](ZRUIBase& ui) {
            dynamic_cast<UIAVGPanel&>(ui).ResetAVG();
            reply.Send();
        });
    });
    AnswerTo<CloseScene>([](const CloseScene&) { ZRUIManager::Instance().CloseUI<UIAVGPanel>(); });
    LetPanelDo<LetPlayerClick, DisplayBackground, DisplayRoleHead, HideRoleHead, DisplayDialogue,
               HideDialogue, DisplayDesc, HideDesc, HideForeground, AddSelectItem, ClearSelectItems,
               OfferActions, HideActions, DisplaySceneBattle, SimpleSelectRole, CustomSelectXiaKe,
               OpenSceneCompetition>();
}

void UIAVGPanel::OnCreate() {
    headPlace_ = Rect::Of(avgRoleHead->GetNode())->Position();
    for (const auto& catcher : nextClickCheack)
        catcher->clicked.Add(this, [] { System<GameAVGSystem>().NextClick(); });
    for (UIAVGTextBox* box : std::initializer_list<UIAVGTextBox*>{avgDialogue.Get(), avgDesc.Get()}) {
        box->skipBtn->clicked.Add(this, &UIAVGPanel::SkipClick);
        box->logBtn->clicked.Add(this, &UIAVGPanel::LogClick);
    }
}

void UIAVGPanel::OnOpen() {
    ResetAVG();
}

void UIAVGPanel::OnFrame() {
    untilAnswer_ -= engine::TheClock().FrameTime();
    answers->SetBlocksInput(untilAnswer_ <= 0);
    LookOverAnswers();
}

// Who speaks and what is seen look over the paper, however many answers stand on it. A face sinks behind the
// paper before its name leaves the screen.
void UIAVGPanel::LookOverAnswers() {
    constexpr float twoAnswers = 370, passingNews = 90;
    float height = std::max({avgdialogueMenu->Height(), actionMenu->Height(), avgCompetition->Height()});
    engine::Vector2 above = {0, std::max(height - twoAnswers, 0.0f)};
    auto& seen = *Rect::Of(abovePaper->GetNode());
    seen.SetPosition(above);
    float room = seen.Height() - passingNews - headPlace_.y - avgRoleHead->NameTop();
    Rect::Of(avgRoleHead->GetNode())
        ->SetPosition(headPlace_ + engine::Vector2{0, std::min(0.0f, room - above.y)});
    Rect::Of(avgDesc->GetNode())->SetPosition(above);
}

void UIAVGPanel::ResetAVG() {
    spokenLines_.clear();
    avgBackground->Init();
    avgBackground->ShowPlace(WhereThePlayerIs());
    avgDialogue->Init();
    avgDesc->Init();
    Do(HideForeground());
    actionMenu->ClearMenu();
    avgCompetition->Hide();
    Do(LetPlayerClick());
}

void UIAVGPanel::Do(const LetPlayerClick& asked) {
    for (const auto& catcher : nextClickCheack) catcher->GetNode().SetActive(asked.isWaitedFor);
}

// Somebody may speak before anything is told: he stands where the scene plays.
void UIAVGPanel::Do(const DisplayBackground& asked) {
    avgBackground->ShowPlace(GetStoryCarPicture(System<GameAVGSystem>().Picture()));
    avgBackground->DisplayBackground(asked.type);
}

void UIAVGPanel::Do(const DisplayDialogue& asked) {
    avgDesc->Cancel();
    spokenLines_.push_back({avgRoleHead->Name(), asked.text});
    avgDialogue->Display(asked.text, asked.seconds);
    PlaySound(StorySound::Brush);
}

void UIAVGPanel::Do(const HideDialogue& asked) {
    asked.fades ? avgDialogue->HideFading() : avgDialogue->HideAtOnce();
}

void UIAVGPanel::Do(const DisplayDesc& asked) {
    avgDialogue->Cancel();
    spokenLines_.push_back({"", asked.text});
    avgBackground->ShowPlace(GetStoryCarPicture(asked.picture));
    avgDesc->Display(asked.text, asked.seconds);
    avgDesc->ShowPicture(asked.picture);
    PlaySound(StorySound::Brush);
}

void UIAVGPanel::Do(const HideDesc& asked) {
    if (asked.keepsPicture) return avgDesc->HideLine();
    asked.fades ? avgDesc->HideFading() : avgDesc->HideAtOnce();
}

void UIAVGPanel::Do(const HideForeground&) {
    avgDialogue->HideAtOnce();
    avgDesc->HideAtOnce();
    avgRoleHead->Hide();
    avgdialogueMenu->ClearMenu();
    actionMenu->Hide();
    avgBattle->Hide();
    avgSimpleSelectRole->Hide();
    avgCustomSelectXiaKe->Hide();
}

void UIAVGPanel::Do(const AddSelectItem& asked) {
    avgdialogueMenu->AddSelectItem(asked);
    LetAnswersBeSeen();
}

void UIAVGPanel::Do(const OfferActions& asked) {
    actionMenu->Offer(asked);
    LetAnswersBeSeen();
}

void UIAVGPanel::Do(const OpenSceneCompetition& asked) {
    avgCompetition->Open(asked);
    LetAnswersBeSeen();
}

// They come where the finger is that has just read on, and it must not choose what nobody has read.
void UIAVGPanel::LetAnswersBeSeen() {
    constexpr float atAGlance = 0.4f;
    untilAnswer_ = atAGlance;
    answers->SetBlocksInput(false);
}

void UIAVGPanel::Do(const ClearSelectItems&) {
    avgdialogueMenu->ClearMenu();
    avgCompetition->Hide();
}

void UIAVGPanel::SkipClick() {
    avgDialogue->Cancel();
    avgDesc->Cancel();
    System<GameAVGSystem>().Skip();
}

void UIAVGPanel::LogClick() {
    ZRUIManager::Instance().OpenUI<UIAVGLogWin>().Bind(spokenLines_);
}

}  // namespace Vellmoor
