#include "ui/screens/story/scene/ui_avg_panel.h"

#include "app/core/requests/request.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "engine/loop/clock.h"
#include "engine/widgets/canvas.h"
#include "engine/widgets/input.h"
#include "engine/widgets/widget_tweens.h"
#include "log/game_debug.h"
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
// The answer comes when the player has read it, or decided.
template <Request... R>
void LetPanelAnswer() {
    (AnswerTo<R>([](const R& asked, const ReplyTo<R>& reply) {
         if (auto panel = ZRUIManager::Instance().GetUI<UIAVGPanel>()) panel->Do(asked, reply);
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
    LetPanelDo<DisplayBackground, DisplayRoleHead, HideRoleHead, HideDialogue, HideDesc, ReadNoMore,
               HideForeground, AddSelectItem, ClearSelectItems, OfferActions, HideActions>();
    LetPanelAnswer<DisplayDialogue, DisplayDesc, DisplaySceneBattle, SimpleSelectRole, CustomSelectXiaKe,
                   OpenSceneCompetition>();
}

void UIAVGPanel::OnCreate() {
    headFoot_ = Rect::Of(avgRoleHead->GetNode())->Position().y;
    usualPaper_ = Rect::Of(abovePaper->GetNode())->GetMargin().bottom;
    for (const auto& catcher : nextClickCheack) catcher->clicked.Add(this, &UIAVGPanel::NextClick);
    for (UIAVGTextBox* box : std::initializer_list<UIAVGTextBox*>{avgDialogue.Get(), avgDesc.Get()}) {
        box->skipBtn->clicked.Add(this, [box] {
            if (box->WasSeen()) System<GameAVGSystem>().Skip();
        });
        box->logBtn->clicked.Add(this, &UIAVGPanel::LogClick);
    }
    for (UIAVGPagedMenu* menu :
         std::initializer_list<UIAVGPagedMenu*>{avgdialogueMenu.Get(), actionMenu.Get()})
        menu->logBtn->clicked.Add(this, &UIAVGPanel::LogClick);
}

void UIAVGPanel::OnOpen() {
    engine::TheInput().HasBeenSeen();  // after another scene he reads on at once
    ResetAVG();
}

// Whoever reads on as fast as he can must not open what lies below.
void UIAVGPanel::OnClose() {
    engine::TheInput().LetBeRead(engine::Input::atAGlance);
}

void UIAVGPanel::OnFrame() {
    avgRoleHead->StandIn(avgBackground->Light());
    bool waitsForTouch = avgDialogue->WaitsForTouch() || avgDesc->WaitsForTouch();
    for (const auto& catcher : nextClickCheack) catcher->GetNode().SetActive(waitsForTouch);
    LookOverAnswers();
}

// Who speaks and what is seen look over the paper, however many answers stand on it. Where it is lower than
// that of a line, more of him is seen, and his face stays where it was.
void UIAVGPanel::LookOverAnswers() {
    constexpr float belowAnswers = 46;  // without the rim of their paper
    float height = std::max({avgdialogueMenu->Height(), actionMenu->Height(), avgCompetition->Height()});
    float paper = height > 0 ? height + belowAnswers : usualPaper_;
    if (engine::ScreenFit::Now().isWide) return avgRoleHead->StandBeside(paper - usualPaper_);
    float above = std::max(paper - usualPaper_, 0.f);
    Rect::Of(avgDesc->GetNode())->SetPosition({0, above / 2});  // its picture stays in the middle of the rest

    auto& seen = *Rect::Of(abovePaper->GetNode());
    auto margin = seen.GetMargin();
    if (std::exchange(margin.bottom, paper) != paper) seen.SetMargin(margin);
    LiftFace(above);
    Rect::Of(avgRoleHead->GetNode())->SetPosition({0, headFoot_ + usualPaper_ + lifted_ - paper});
}

// It glides there, and sinks behind the paper before its name leaves the screen.
void UIAVGPanel::LiftFace(float above) {
    constexpr float passingNews = 90, partASecond = 14, near = 1;
    float room =
        Rect::Of(GetNode())->Height() - passingNews - usualPaper_ - headFoot_ - avgRoleHead->NameTop();
    float way = std::min(above, room) - lifted_;
    bool isThere = !avgRoleHead->IsActive() || std::abs(way) < near;
    lifted_ += isThere ? way : way * std::min(1.f, partASecond * engine::TheClock().FrameTime());
}

void UIAVGPanel::ResetAVG() {
    spokenLines_.clear();
    readBeforeActions_.reset();
    avgBackground->Init();
    avgBackground->ShowPlace(WhereThePlayerIs());
    avgDialogue->Init();
    avgDesc->Init();
    Do(HideForeground());
    actionMenu->ClearMenu();
    avgCompetition->Hide();
}

// Somebody may speak before anything is told: he stands where the scene plays.
void UIAVGPanel::Do(const DisplayBackground& asked) {
    avgBackground->ShowPlace(GetStoryCarPicture(System<GameAVGSystem>().Picture()));
    avgBackground->DisplayBackground(asked.type);
}

void UIAVGPanel::Do(const DisplayDialogue& asked, const ReplyTo<DisplayDialogue>& reply) {
    avgDesc->Cancel();
    spokenLines_.push_back({avgRoleHead->Name(), asked.text});
    avgDialogue->Display(asked.text, asked.seconds, [reply] { reply.Send(); });
    avgdialogueMenu->SetQuestion(asked.text);
    PlaySound(StorySound::Brush);
}

void UIAVGPanel::Do(const HideDialogue& asked) {
    asked.fades ? avgDialogue->HideFading() : avgDialogue->HideAtOnce();
}

void UIAVGPanel::Do(const DisplayDesc& asked, const ReplyTo<DisplayDesc>& reply) {
    avgDialogue->Cancel();
    spokenLines_.push_back({"", asked.text});
    avgBackground->ShowPlace(GetStoryCarPicture(asked.picture));
    avgDesc->Display(asked.text, asked.seconds, [reply] { reply.Send(); });
    avgDesc->ShowPicture(asked.picture);
    avgdialogueMenu->SetQuestion(asked.text);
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
    avgdialogueMenu->logBtn->GetNode().SetActive(!spokenLines_.empty());
    LetAnswersBeSeen();
}

// Whoever comes back from a window with nothing new to read has seen them, and may choose at once.
void UIAVGPanel::Do(const OfferActions& asked) {
    avgdialogueMenu->SetQuestion("");
    actionMenu->Offer(asked);
    actionMenu->logBtn->GetNode().SetActive(!spokenLines_.empty());
    bool wereSeen = readBeforeActions_ == spokenLines_.size();
    readBeforeActions_ = spokenLines_.size();
    if (!wereSeen) LetAnswersBeSeen();
}

void UIAVGPanel::Do(const DisplaySceneBattle& asked, const ReplyTo<DisplaySceneBattle>& reply) {
    avgBattle->BindBattle(asked, reply);
    LetAnswersBeSeen();
}

void UIAVGPanel::Do(const SimpleSelectRole& asked, const ReplyTo<SimpleSelectRole>& reply) {
    avgSimpleSelectRole->Bind(asked.roles, reply);
    LetAnswersBeSeen();
}

void UIAVGPanel::Do(const CustomSelectXiaKe& asked, const ReplyTo<CustomSelectXiaKe>& reply) {
    avgCustomSelectXiaKe->Bind(asked, reply);
    LetAnswersBeSeen();
}

void UIAVGPanel::Do(const OpenSceneCompetition& asked, const ReplyTo<OpenSceneCompetition>& reply) {
    avgCompetition->Open(asked, reply);
    LetAnswersBeSeen();
}

// They come where the finger is that has just read on, and it must not choose what nobody has read.
void UIAVGPanel::LetAnswersBeSeen() {
    constexpr float comesIn = 0.4f;
    engine::TheInput().LetBeRead(comesIn);
    answers->SetAlpha(0);
    comingIn_.Kill();
    comingIn_ = engine::FadeTo(*answers, 1, comesIn);
}

void UIAVGPanel::Do(const ClearSelectItems&) {
    avgdialogueMenu->ClearMenu();
    avgCompetition->Hide();
}

// Beside everything else.
void UIAVGPanel::NextClick() {
    for (UIAVGTextBox* box :
         {static_cast<UIAVGTextBox*>(avgDialogue.Get()), static_cast<UIAVGTextBox*>(avgDesc.Get())})
        if (box->WaitsForTouch()) box->ReadOn();
    GameDebug::Log("点击交互！");
}

void UIAVGPanel::Do(const ReadNoMore&) {
    avgDialogue->Cancel();
    avgDesc->Cancel();
}

void UIAVGPanel::LogClick() {
    ZRUIManager::Instance().OpenUI<UIAVGLogWin>().Bind(spokenLines_);
}

}  // namespace Vellmoor
