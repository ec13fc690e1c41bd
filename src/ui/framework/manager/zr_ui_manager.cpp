/*
 * Keeps windows in three lists, open, closing and hidden, and moves them from one to the next as
 * they are opened and closed. MakeUI() spawns a window through the provider and puts it on its
 * layer; OpenUI() reuses a hidden or open one before making another. CloseUI() passes it through
 * `closing_` while it goes out, and FinishClosing() puts it into `hidden_`. The windows' own hooks
 * and the callbacks can call back into the manager, so lists are brought up to date or copied
 * before those run.
 */
#include "ui/framework/manager/zr_ui_manager.h"

#include "engine/layout/layouts.h"
#include "engine/platform/log.h"
#include "ui/framework/common_windows.h"
#include "ui/framework/manager/place_beside.h"
#include "ui/framework/manager/zr_ui_animation_manager.h"
#include "ui/framework/windows/window_list.h"

namespace Vellmoor {

using engine::Guarded;

namespace {

using Windows = std::vector<engine::Handle<ZRUIBase>>;

struct TheOne {
    engine::Handle<ZRUIManager> manager;
};

bool Has(const Windows& windows, const ZRUIBase& ui) {
    return std::any_of(windows.begin(), windows.end(), [&](const auto& one) { return one.Get() == &ui; });
}

// The result tells whether the window was in the list, which CloseUI() and FinishClosing() use as
// their test.
bool Take(Windows& windows, const ZRUIBase& ui) {
    return std::erase_if(windows, [&](const auto& one) { return one.Get() == &ui; }) > 0;
}

// Of several windows of one name, the one that came last.
engine::Handle<ZRUIBase> FindLast(const Windows& windows, const std::string& uiName) {
    auto found = std::find_if(windows.rbegin(), windows.rend(),
                              [&](const auto& one) { return one && one->UIName() == uiName; });
    return found == windows.rend() ? nullptr : *found;
}

std::string_view PathOf(const std::string& uiName) {
    // An unknown name gives an empty path, which MakeUI() turns into an error.
    const auto& paths = ProcessWide<WindowPaths>();
    auto found = paths.find(uiName);
    return found == paths.end() ? std::string_view() : found->second;
}

}  // namespace

ZRUIManager& ZRUIManager::Instance() {
    auto& manager = ProcessWide<TheOne>().manager;
    if (!manager) {
        // The component classes must be known to the layouts before the root layout is loaded.
        engine::AddToLayouts<ZRUIManager, ZRUILayerManager, ZRUIOcclusionManager, PlaceBeside>();
        AddCommonWindows();
        manager = engine::LoadLayout<ZRUIManager>("Assets/UIPrefabs/UIRoot.xml");
        engine::LoadLayout("Assets/UIPrefabs/BesideTheGame.xml")->SurviveSceneChange();
    }
    return *manager;
}

void ZRUIManager::Init(std::unique_ptr<IZRUIProvider> provider) {
    // Asked before the move on the next line, which leaves `provider` empty.
    isDefaultProvider_ = provider == nullptr;
    provider_ = provider ? std::move(provider) : std::make_unique<DefaultUIProvider>();
}

// --- Open ---

ZRUIBase& ZRUIManager::MakeUI(const std::string& uiName) {
    std::string path(PathOf(uiName));
    auto node = path.empty() ? nullptr : provider_->Spawn(path);
    auto ui = node ? node->Get<ZRUIBase>() : nullptr;
    // An unknown name, a failed spawn and a node without a ZRUIBase all end here.
    if (!ui) throw Error("there is no window " + uiName + " at " + path);
    node->SetName(uiName);
    uiLayerManager->SetLayer(*ui);
    Guarded("OnSpawn of " + uiName, [&] { ui->OnSpawn(); });
    return *ui;
}

ZRUIBase& ZRUIManager::MakePermanentUI(const std::string& uiName) {
    // Enters none of the three lists, so GetUI(), CloseAllUI() and DestroyAllUI() don't reach it.
    ZRUIBase& ui = MakeUI(uiName);
    Guarded("OnOpen of " + uiName, [&] { ui.OnOpen(); });
    return ui;
}

// Makes a new window even if one of that name exists; PreCreateUI() is the one that checks.
ZRUIBase& ZRUIManager::CreateUI(const std::string& uiName) {
    ZRUIBase& ui = MakeUI(uiName);
    ui.Hide();
    hidden_.emplace_back(&ui);
    return ui;
}

void ZRUIManager::PreCreateUI(const std::string& uiName) {
    // One that is going out counts as well, since it will soon be hidden and ready for use.
    if (!GetUI(uiName) && !GetHideUI(uiName) && !FindLast(closing_, uiName)) CreateUI(uiName);
}

ZRUIBase& ZRUIManager::OpenUI(const std::string& uiName, ZRUICallBack callBack) {
    // Has to come first: it moves a window that is still going out to `hidden_`, where the next
    // line finds it.
    EndClosing(uiName);
    auto known = GetHideUI(uiName);
    if (!known) known = GetUI(uiName);
    ZRUIBase& ui = known ? *known : CreateUI(uiName);
    // Taken out of both lists and added at the end, the window stands in one list only, and last,
    // where FindLast() and CloseLastUI() look first. One that was open already gets EndUse() and
    // OnOpen() again, but no OnClose().
    Take(hidden_, ui);
    Take(open_, ui);
    open_.emplace_back(&ui);
    ForgetHiding(ui);
    ui.EndUse();
    ui.Show();
    uiLayerManager->SetLayer(ui);
    Guarded("OnOpen of " + uiName, [&] { ui.OnOpen(); });
    ZRUIAnimationManager::StartEnterAnim(ui, std::move(callBack));
    return ui;
}

// --- Close ---

void ZRUIManager::CloseUI(Handle<ZRUIBase> ui, bool isPlayAnim, ZRUICallBack callback) {
    if (!ui) throw EmptyReferenceError("UIManager: RemoveUI error l_UI is null: !");
    // Only an open window can be closed; one that is hidden or already going out raises the error
    // too. The wording tells whether any window of that name is known.
    if (!Take(open_, *ui)) {
        const ZRUIBase& stranger = *ui;
        const std::string& name = ui->UIName();
        bool isKnown = GetUI(name) || GetHideUI(name) || FindLast(closing_, name);
        throw Error((isKnown ? "UIManager: RemoveUI error dont find UI: ->"
                             : "UIManager: RemoveUI error dont find UI name: ->") +
                    name + "<-  " + PlainClassName(typeid(stranger)));
    }
    // From here on GetUI() no longer finds it, also while its exit animation plays.
    closing_.push_back(ui);
    ForgetHiding(*ui);
    // The callback may open the same window again. EndClosing() then finishes the closing and
    // OpenUI() puts it into `open_`; back here, FinishClosing() no longer finds it in `closing_`
    // and leaves it open.
    auto finish = [this, callback = std::move(callback)](ZRUIBase& closed) {
        if (callback) Guarded("what follows the closing of " + closed.UIName(), [&] { callback(closed); });
        FinishClosing(closed);
    };
    if (isPlayAnim) return ZRUIAnimationManager::StartExitAnim(*ui, finish);
    // An enter animation may still be running; its follow-up is done now, before the closing ends.
    ZRUIAnimationManager::End(*ui);
    finish(*ui);
}

void ZRUIManager::FinishClosing(ZRUIBase& ui) {
    if (!Take(closing_, ui)) return;
    Guarded("OnClose of " + ui.UIName(), [&] { ui.OnClose(); });
    ui.EndUse();
    ui.Hide();
    hidden_.emplace_back(&ui);
}

// One that is wanted again while it still goes out, or by its own closing callback, has gone at once: else a
// second one of its kind would come.
void ZRUIManager::EndClosing(const std::string& uiName) {
    auto ui = FindLast(closing_, uiName);
    // Ending an exit animation runs `finish` and so FinishClosing(). The call below is for a
    // window without a running animation, as inside its own closing callback; otherwise it does
    // nothing.
    if (ui) ZRUIAnimationManager::End(*ui);
    if (ui) FinishClosing(*ui);
}

void ZRUIManager::CloseUI(const std::string& uiName, bool isPlayAnim, ZRUICallBack callback) {
    if (auto ui = GetUI(uiName)) CloseUI(ui, isPlayAnim, std::move(callback));
}

void ZRUIManager::CloseLastUI(ZRUIType uiType) {
    if (uiType == ZRUIType::GameUI) throw Error("CloseLastUIWindow does not support GameUI");
    // Windows hidden for a while are still in `open_` and count here too.
    auto last = std::find_if(open_.rbegin(), open_.rend(),
                             [&](const auto& ui) { return ui && ui->UIType() == uiType; });
    if (last != open_.rend()) CloseUI(*last);
}

void ZRUIManager::CloseAllUI(bool isPlayerAnim) {
    // Works on a copy, as CloseUI() changes `open_`. A hook or callback may have closed a later
    // window meanwhile, and closing that again would raise an error.
    for (const auto& ui : Windows(open_)) {
        if (ui && GetIsExits(*ui)) CloseUI(ui, isPlayerAnim);
    }
    // With animations, windows may still be going out when this is sent.
    allClosed.Send();
}

// --- Look up ---

engine::Handle<ZRUIBase> ZRUIManager::GetUI(const std::string& uiName) const {
    return FindLast(open_, uiName);
}

engine::Handle<ZRUIBase> ZRUIManager::GetHideUI(const std::string& uiName) const {
    return FindLast(hidden_, uiName);
}

bool ZRUIManager::GetIsExits(const ZRUIBase& ui) const {
    return Has(open_, ui);
}

bool ZRUIManager::GetIsExitsHide(const ZRUIBase& ui) const {
    return Has(hidden_, ui);
}

int ZRUIManager::GetNormalUICount() const {
    return static_cast<int>(std::count_if(
        open_.begin(), open_.end(), [](const auto& ui) { return ui && ui->UIType() == ZRUIType::Normal; }));
}

bool ZRUIManager::CheackHasUIEnterOrEixtAnimationPlaying() const {
    auto isMoving = [](const auto& ui) { return ui && ui->EnterOrExitAnimatinPlaying(); };
    // A window leaves `open_` before its exit animation starts, so those in `closing_` must be
    // asked as well.
    return std::any_of(open_.begin(), open_.end(), isMoving) ||
           std::any_of(closing_.begin(), closing_.end(), isMoving);
}

// --- Hide for a while ---

void ZRUIManager::ShowUI(ZRUIBase& ui) {
    Guarded("OnShow of " + ui.UIName(), [&] {
        ui.Show();
        ui.OnShow();
    });
}

void ZRUIManager::HideUI(ZRUIBase& ui) {
    Guarded("OnHide of " + ui.UIName(), [&] {
        ui.Hide();
        ui.OnHide();
    });
}

void ZRUIManager::HideOtherUI(const std::string& uiName) {
    Hiding hiding{uiName, open_};
    // Keeps only what is visible now, so that ShowOtherUI() won't bring back a window that
    // something else had hidden.
    std::erase_if(hiding.windows, [&](const auto& ui) {
        return !ui || ui->UIName() == uiName || !ui->GetNode().IsActiveSelf();
    });
    // Recorded before the first OnHide(), so that ForgetHiding() can strike out a window which a
    // hook closes. The loop below runs over the local copy, which such changes don't touch.
    hidings_.push_back(hiding);
    for (const auto& ui : hiding.windows) {
        if (ui) HideUI(*ui);
    }
}

void ZRUIManager::ShowOtherUI(const std::string& uiName) {
    if (hidings_.empty()) return;
    auto last = std::find_if(hidings_.rbegin(), hidings_.rend(),
                             [&](const Hiding& hiding) { return hiding.uiName == uiName; });
    // No record of that name: the latest one is used instead.
    if (last == hidings_.rend()) last = hidings_.rbegin();
    auto windows = std::move(last->windows);
    // A reverse iterator's base() lies one place further on. For the record at index 1,
    // last.base() is index 2 and std::next(last).base() is index 1, the one to erase. It goes
    // before the windows are shown, as OnShow() may change `hidings_`.
    hidings_.erase(std::next(last).base());
    for (const auto& ui : windows) {
        if (ui && ui->UIName() != uiName) ShowUI(*ui);
    }
}

void ZRUIManager::HideOtherUIGroup(const std::string& groupName) {
    for (const auto& ui : Windows(open_)) {
        if (!ui || !ui->GetNode().IsActiveSelf()) continue;
        // The mark sits in the window, which therefore belongs to one group at a time. Those
        // already hidden are skipped and keep their earlier mark.
        ui->hideGroup_ = groupName;
        HideUI(*ui);
    }
}

void ZRUIManager::ShowOtherUIGroup(const std::string& groupName) {
    for (const auto& ui : Windows(open_)) {
        if (!ui || ui->GetNode().IsActiveSelf() || ui->hideGroup_ != groupName) continue;
        ui->hideGroup_.clear();
        ShowUI(*ui);
    }
}

// Opened anew or closed, it is nobody's to bring back.
void ZRUIManager::ForgetHiding(ZRUIBase& ui) {
    ui.hideGroup_.clear();
    // A record that becomes empty stays, and a later ShowOtherUI() still uses it up.
    for (Hiding& hiding : hidings_) Take(hiding.windows, ui);
}

// --- Destroy ---

void ZRUIManager::DestroyUI(ZRUIBase& ui) {
    engine::Log("UIManager DestroyUI " + ui.UIName());
    // Out of all lists first, so that no hook can find a window that is on its way out.
    for (Windows* windows : {&open_, &closing_, &hidden_}) Take(*windows, ui);
    Destroy({&ui});
}

void ZRUIManager::DestroyAllUI() {
    hidings_.clear();
    // Each list is emptied before its windows' hooks run, so that changes they make don't disturb
    // the loop in Destroy().
    for (Windows* windows : {&open_, &closing_, &hidden_}) Destroy(std::exchange(*windows, {}));
}

void ZRUIManager::Destroy(const Windows& windows) {
    for (const auto& ui : windows) {
        if (!ui) continue;
        ForgetHiding(*ui);
        // Stops the animation without its callback, which would otherwise get a window about to
        // vanish.
        ZRUIAnimationManager::Forget(*ui);
        Guarded("OnDespawn of " + ui->UIName(), [&] { ui->OnDespawn(); });
        // OnDespawn() may itself have got rid of the window, so the handle is asked again.
        if (!ui) continue;
        ui->EndUse();
        provider_->Despawn(ui->GetNode());
    }
}

}  // namespace Vellmoor
