/*
 * Gives the rest of the game static calls that reach the player. Tips are gathered by ShowTip into
 * one process-wide WaitingTips, which opens them in turn. News and floating tips go to permanent
 * windows, made when first needed and then kept by handle. Calls that only hide or forget look at
 * that handle directly and do nothing while it is empty.
 */
#include "ui/framework/utility/ui_utility.h"

#include "base/process_wide.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/popups/ui_common_feedback_popu_win.h"
#include "ui/framework/popups/ui_flotage_tips_win.h"
#include "ui/framework/utility/detail_view_requests.h"
#include "ui/framework/utility/waiting_tips.h"

namespace Vellmoor {

using engine::Vector2;

namespace {

constexpr const char* confirm = "确定";

// A first button without a word would leave the player no way out.
void ShowTip(Tip tip) {
    if (tip.btnInfo1.empty()) tip.btnInfo1 = confirm;
    ProcessWide<WaitingTips>().Show(std::move(tip));
}

bool HasOnlyBuiltInResources() {
    return ZRUIManager::Instance().DefaultLoader();
}

template <WindowClass T>
struct Permanent {
    // Wrapped in a template of its own, so that ProcessWide keeps a separate handle for each
    // window class.
    engine::Handle<T> window;
};

// The one of its class, made when it is first needed.
template <WindowClass T>
T& PermanentWindow() {
    auto& window = ProcessWide<Permanent<T>>().window;
    // An empty handle means there is no window yet; the new one is stored, and later calls return
    // the same.
    if (!window) window = &ZRUIManager::Instance().MakePermanentUI<T>();
    return *window;
}

}  // namespace

void UIUtility::OpenSystemPopUpPanelTips(const std::string& info, Action callback) {
    OpenSystemPopUpPanel2SingleSelect(info, confirm, std::move(callback));
}

void UIUtility::OpenSystemPopUpPanel2SingleSelect(const std::string& info, const std::string& btnInfo,
                                                  Action callback) {
    // What isn't named keeps its default: no second word, no word for leaving, and the usual
    // pop-up instead of the built-in one.
    ShowTip({.info = info, .btnInfo1 = btnInfo, .callback1 = std::move(callback)});
}

void UIUtility::OpenSystemPopUpPanel2TwoSelect(const std::string& info, const std::string& btnInfo1,
                                               const std::string& btnInfo2, Action callback1,
                                               Action callback2, const std::string& leave) {
    // Only an empty first word is replaced by ShowTip. An empty second word goes to the pop-up as
    // it is, which is what AskPlayer sends when only one choice was given.
    ShowTip({.info = info,
             .btnInfo1 = btnInfo1,
             .btnInfo2 = btnInfo2,
             .callback1 = std::move(callback1),
             .callback2 = std::move(callback2),
             .leave = leave});
}

void UIUtility::OpenSystemPopUpPanelTipsFormRes(const std::string& info) {
    OpenSystemPopUpPanel2SingleSelectFormRes(info, confirm);
}

void UIUtility::OpenSystemPopUpPanel2SingleSelectFormRes(const std::string& info, const std::string& btnInfo,
                                                         Action callback) {
    // Which pop-up shows this is decided now, at the time of asking, and stays so even if the tip
    // has to wait.
    ShowTip({.info = info,
             .btnInfo1 = btnInfo,
             .callback1 = std::move(callback),
             .isBuiltIn = HasOnlyBuiltInResources()});
}

void UIUtility::OpenSystemPopUpPanel2TwoSelectFormRes(const std::string& info, const std::string& btnInfo1,
                                                      const std::string& btnInfo2, Action callback1,
                                                      Action callback2) {
    // Always the built-in pop-up; unlike the one-button tip, this doesn't ask the manager for its
    // loader.
    ShowTip({.info = info,
             .btnInfo1 = btnInfo1,
             .btnInfo2 = btnInfo2,
             .callback1 = std::move(callback1),
             .callback2 = std::move(callback2),
             .isBuiltIn = true});
}

void UIUtility::OpenSysemMenuWin() {
    // The menu's window is not known here, so it is asked for by a request.
    Ask(ShowSystemMenu());
}

void UIUtility::DisplyPopUpText(const std::string& txt) {
    PermanentWindow<UICommonFeedbackPopuWin>().AddFeedbackText(txt);
}

void UIUtility::DisplyCost(const std::string& txt) {
    PermanentWindow<UICommonFeedbackPopuWin>().AddCost(txt);
}

void UIUtility::ForgetPopUpTexts() {
    // Reads the handle without PermanentWindow, which would make a window only to empty it.
    auto& news = ProcessWide<Permanent<UICommonFeedbackPopuWin>>().window;
    if (news) news->Forget();
}

void UIUtility::DisplyPopUpText(const std::vector<std::string>& txtList) {
    // Each text becomes a piece of news of its own, in the order of the list; an empty list shows
    // nothing.
    for (const auto& txt : txtList) DisplyPopUpText(txt);
}

void UIUtility::DisplyFlotageTipsWin(const std::string& title, const std::string& desc, Vector2 pos) {
    auto& tip = PermanentWindow<UIFlotageTipsWin>();
    // The window is made once and stays, so windows opened since may lie over it.
    tip.GetNode().MoveToFront();
    tip.DisplyFlotage(title, desc, pos);
}

void UIUtility::HideFlotageTipsWin() {
    auto& tip = ProcessWide<Permanent<UIFlotageTipsWin>>().window;
    // Hiding a tip that was never shown does nothing and makes no window.
    if (tip) tip->HideFlotage();
}

Vector2 UIUtility::ScreenPointToLocalPointInRectangle(Vector2 pos) {
    // The result is in the units of the manager's own node, which therefore has to carry a Rect.
    return ZRUIManager::Instance().GetNode().Get<engine::Rect>()->FromScreen(pos);
}

}  // namespace Vellmoor
