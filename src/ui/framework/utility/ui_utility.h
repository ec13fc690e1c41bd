// How screens, systems and scripts talk to the player without knowing any window: tips, news, floating texts,
// and the large detail views that take the place of the current screen and give it back.
//     UIUtility::OpenSystemPopUpPanelTips("银两不足！");
//     UIUtility::DisplyPopUpText("声望 +5");
//     UIUtility::OpenLookRoleDetail(role);
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "base/shared.h"
#include "engine/geometry.h"

namespace Vellmoor {

struct LookAtBuild;
class RoleSP;
class TerritoryLocationSP;

class UIUtility {
  public:
    using Action = std::function<void()>;

    // --- Tips with one or two buttons. One that is asked for while another is open waits for its turn. ---

    static void OpenSystemPopUpPanelTips(const std::string& info, Action callback = {});
    static void OpenSystemPopUpPanel2SingleSelect(const std::string& info, const std::string& btnInfo,
                                                  Action callback = {});
    // With a word for leaving, the player may also do neither.
    static void OpenSystemPopUpPanel2TwoSelect(const std::string& info, const std::string& btnInfo1,
                                               const std::string& btnInfo2, Action callback1 = {},
                                               Action callback2 = {}, const std::string& leave = "");
    // The same for the start screens, which run before the packed resources can be read.
    static void OpenSystemPopUpPanelTipsFormRes(const std::string& info);
    static void OpenSystemPopUpPanel2SingleSelectFormRes(const std::string& info, const std::string& btnInfo,
                                                         Action callback = {});
    static void OpenSystemPopUpPanel2TwoSelectFormRes(const std::string& info, const std::string& btnInfo1,
                                                      const std::string& btnInfo2, Action callback1 = {},
                                                      Action callback2 = {});
    static void OpenSysemMenuWin();

    // --- Texts that come and go by themselves ---

    static void DisplyPopUpText(const std::string& txt);
    static void DisplyCost(const std::string& txt);  // after what it has brought
    static void ForgetPopUpTexts();                  // what is still to come, too: the player has gone on
    static void DisplyPopUpText(const std::vector<std::string>& txtList);
    // Near a point of the screen.
    static void DisplyFlotageTipsWin(const std::string& title, const std::string& desc, engine::Vector2 pos);
    static void HideFlotageTipsWin();
    // From a point of the screen to the scene units of the windows, counted from the middle.
    static engine::Vector2 ScreenPointToLocalPointInRectangle(engine::Vector2 pos);

    // --- Detail views. They come and go behind a fade to black. ---

    // The first callback comes when the screen is back, the second once it can be seen again.
    static void OpenLookRoleDetail(const Shared<RoleSP>& role, Action closeCallback = {},
                                   Action closeCallback2 = {}, bool showBag = false);
    static void OpenLookRoleDetail(std::vector<Shared<RoleSP>> roles, bool showBag);
    static void CloseLookRoleDetail();
    // It begins at the first place, or at that one, with what can be done there.
    static void OpenDoMainBuildDetail(const std::string& sceneKey, const Shared<RoleSP>& visitor = {},
                                      const Shared<TerritoryLocationSP>& place = {});
    static void OpenDoMainBuildDetail(const LookAtBuild& looked);
    static void CloseLookDoMainBuildDetail();
    static void OpenStoryLogDetail(const std::string& group = "");
    static void CloseLookStoryLogDetail();
    static void OpenLookHallvarWuXueMenu();
    static void CloseLookHallvarWuXueMenu();
    static void OpenStrategyTree(const std::string& treeKey);
    static void CloseLookStrategyTree();
};

}  // namespace Vellmoor
