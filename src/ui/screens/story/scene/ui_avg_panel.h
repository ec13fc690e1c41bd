// The window in which scenes play. It shows what GameAVGSystem and the lines of a scene ask for, each on one
// of its ten views, and tells the scene when it can go on.
#pragma once

#include <optional>

#include "app/core/requests/reply.h"
#include "story/scenes/scene_view.h"
#include "ui/screens/story/scene/avg_competition.h"
#include "ui/screens/story/scene/ui_avg_background.h"
#include "ui/screens/story/scene/ui_avg_battle.h"
#include "ui/screens/story/scene/ui_avg_log_win.h"
#include "ui/screens/story/scene/ui_avg_menus.h"
#include "ui/screens/story/scene/ui_avg_role_head.h"
#include "ui/screens/story/scene/ui_avg_select_role.h"
#include "ui/screens/story/scene/ui_avg_text_box.h"

namespace Vellmoor {

class UIAVGPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIAVGPanel);

    // Whatever the requests in story/scenes/scene_view.h ask for.
    static void AnswerScenes();

    void ResetAVG();
    void Do(const DisplayBackground& asked);
    void Do(const DisplayRoleHead& asked) { avgRoleHead->Display(asked); }
    void Do(const HideRoleHead&) { avgRoleHead->Hide(); }
    void Do(const DisplayDialogue& asked, const ReplyTo<DisplayDialogue>& reply);
    void Do(const HideDialogue& asked);
    void Do(const DisplayDesc& asked, const ReplyTo<DisplayDesc>& reply);
    void Do(const HideDesc& asked);
    void Do(const ReadNoMore&);
    void Do(const HideForeground&);
    void Do(const AddSelectItem& asked);
    void Do(const ClearSelectItems&);
    void Do(const OfferActions& asked);
    void Do(const HideActions&) { actionMenu->Hide(); }
    void Do(const DisplaySceneBattle& asked, const ReplyTo<DisplaySceneBattle>& reply);
    void Do(const SimpleSelectRole& asked, const ReplyTo<SimpleSelectRole>& reply);
    void Do(const CustomSelectXiaKe& asked, const ReplyTo<CustomSelectXiaKe>& reply);
    void Do(const OpenSceneCompetition& asked, const ReplyTo<OpenSceneCompetition>& reply);

  private:
    void OnCreate() override;
    void OnOpen() override;
    void OnClose() override;
    void OnFrame() override;

    void LookOverAnswers();
    void LiftFace(float above);
    void LetAnswersBeSeen();
    void NextClick();
    void LogClick();

    FIELD(Handle<UIAVGBackground>, avgBackground);
    FIELD(Handle<Group>, abovePaper);  // where a face is seen
    FIELD(Handle<UIAVGRoleHead>, avgRoleHead);
    FIELD(Handle<UIAVGDialogue>, avgDialogue);
    FIELD(Handle<UIAVGDesc>, avgDesc);
    FIELD(Handle<Group>, answers);  // all that the player can choose from
    FIELD(Handle<UIAVGDialogueMenu>, avgdialogueMenu);
    FIELD(Handle<UIAVGActionMenu>, actionMenu);
    FIELD(Handle<UIAVGBattle>, avgBattle);
    FIELD(Handle<UIAVGSimpleSelectRole>, avgSimpleSelectRole);
    FIELD(Handle<AVGCustomSelectXiaKe>, avgCustomSelectXiaKe);
    FIELD(Handle<AVGCompetition>, avgCompetition);
    FIELD(std::vector<Handle<Button>>, nextClickCheack);

    std::vector<SpokenLine> spokenLines_;
    std::optional<size_t> readBeforeActions_;  // how many lines there were when they were last offered
    float usualPaper_ = 0,
          headFoot_ = 0;  // how high the paper of a line reaches, and where a face begins on it
    float lifted_ = 0;    // the face, above that
    engine::Tween comingIn_;
};

}  // namespace Vellmoor
