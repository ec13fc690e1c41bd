// The one owner of all windows. Screens and systems ask it for a window by class, get it back open, and fill
// it:
//     ZRUIManager::Instance().OpenUI<UITextInputPopUpWin>().Bind("请输入姓名", "", confirm, {});
// A closed window waits hidden for the next time; a change of game status destroys them all.
#pragma once

#include "engine/widgets/label.h"
#include "ui/framework/manager/zr_ui_layer_manager.h"
#include "ui/framework/manager/zr_ui_occlusion_manager.h"
#include "ui/framework/manager/zr_ui_provider.h"
#include "ui/framework/windows/zr_ui_base.h"

namespace Vellmoor {

template <class T>
concept WindowClass = std::derived_from<T, ZRUIBase>;

class ZRUIManager final : public engine::Component {
  public:
    COMPONENT_FIELDS(ZRUIManager);
    template <class T>
    using Handle = engine::Handle<T>;

    // Stands on the main canvas from the first call on.
    static ZRUIManager& Instance();

    // Without a provider, windows come from the built-in resources.
    void Init(std::unique_ptr<IZRUIProvider> provider);
    bool DefaultLoader() const { return isDefaultProvider_; }

    // --- Open. A window that is open already comes to the front and opens again. ---

    // `callBack` is called once it has come in.
    template <WindowClass T>
    T& OpenUI(ZRUICallBack callBack = {}) {
        return dynamic_cast<T&>(OpenUI(NameOf<T>(), std::move(callBack)));
    }
    ZRUIBase& OpenUI(const std::string& uiName, ZRUICallBack callBack = {});
    // Makes it ahead of its use, and leaves it hidden.
    template <WindowClass T>
    T& CreateUI() {
        return dynamic_cast<T&>(CreateUI(NameOf<T>()));
    }
    ZRUIBase& CreateUI(const std::string& uiName);
    // The same, unless there is one.
    template <WindowClass T>
    void PreCreateUI() {
        PreCreateUI(NameOf<T>());
    }
    void PreCreateUI(const std::string& uiName);
    // One that stands open on its layer for the whole run: nobody closes or destroys it.
    template <WindowClass T>
    T& MakePermanentUI() {
        return dynamic_cast<T&>(MakePermanentUI(NameOf<T>()));
    }

    // --- Close. `callback` comes once it has gone out, just before it is hidden. ---

    // Raises an error when the window isn't open.
    void CloseUI(Handle<ZRUIBase> ui, bool isPlayAnim = true, ZRUICallBack callback = {});
    // These do nothing then.
    void CloseUI(const std::string& uiName, bool isPlayAnim = true, ZRUICallBack callback = {});
    template <WindowClass T>
    void CloseUI(bool isPlayAnim = true, ZRUICallBack callback = {}) {
        CloseUI(NameOf<T>(), isPlayAnim, std::move(callback));
    }
    void CloseLastUI(ZRUIType uiType);
    void CloseAllUI(bool isPlayerAnim);
    // By CloseAllUI(): the game leaves its status, and whatever still has to do with the old screens ends.
    Signal<> allClosed;

    // --- Look up ---

    Handle<ZRUIBase> GetUI(const std::string& uiName) const;  // empty unless it is open
    template <WindowClass T>
    Handle<T> GetUI() const {
        auto ui = GetUI(NameOf<T>());
        return ui ? &dynamic_cast<T&>(*ui) : nullptr;
    }
    Handle<ZRUIBase> GetHideUI(const std::string& uiName) const;  // empty unless it is closed
    bool GetIsExits(const ZRUIBase& ui) const;
    bool GetIsExitsHide(const ZRUIBase& ui) const;
    int GetNormalUICount() const;
    bool CheackHasUIEnterOrEixtAnimationPlaying() const;

    // --- Hide for a while. What is hidden so stays open. ---

    void ShowUI(ZRUIBase& ui);
    void HideUI(ZRUIBase& ui);
    template <WindowClass T>
    void ShowUI() {
        ShowUI(*GetUI<T>());
    }
    template <WindowClass T>
    void HideUI() {
        HideUI(*GetUI<T>());
    }
    // All but that one, or all. ShowOtherUI() brings back what the last HideOtherUI() hid, of the same name
    // if there is one.
    void HideOtherUI(const std::string& uiName = "");
    void ShowOtherUI(const std::string& uiName = "");
    // All that can be seen, under the name of a group, which brings back those that are still in it.
    void HideOtherUIGroup(const std::string& groupName);
    void ShowOtherUIGroup(const std::string& groupName);

    // --- Destroy ---

    void DestroyUI(ZRUIBase& ui);
    void DestroyAllUI();

    // --- Covers, see ZRUIOcclusionManager ---

    using Action = ZRUIOcclusionManager::Action;
    void OpenOcclusion(ZRUIOcclusionMode mode, float openTimes, Action callback = {}) {
        uiOcclusionManager->OpenOcclusion(mode, openTimes, std::move(callback));
    }
    void CloseOcclusion(float closeTimes, Action callback = {}) {
        uiOcclusionManager->CloseOcclusion(closeTimes, std::move(callback));
    }
    void PassTouchOn() { uiOcclusionManager->PassTouchOn(); }
    void OpenPopUpOcclusion(Action callback, bool returnActive) {
        OpenPopUpOcclusion(0.65f, std::move(callback), returnActive);
    }
    void OpenPopUpOcclusion(float alpha, Action callback, bool returnActive) {
        uiOcclusionManager->OpenPopUpWinOcclusion(alpha, std::move(callback), returnActive);
    }
    void ActiveOpenPopUpWinOcclusionInteraction(bool active) {
        uiOcclusionManager->ActiveOpenPopUpWinOcclusionInteraction(active);
    }
    void ClosePopUpWinOcclusion() { uiOcclusionManager->ClosePopUpWinOcclusion(); }

    FIELD(Handle<ZRUILayerManager>, uiLayerManager);
    FIELD(Handle<ZRUIOcclusionManager>, uiOcclusionManager);
    FIELD(Handle<engine::Label>, VersionText);

  private:
    using Windows = std::vector<Handle<ZRUIBase>>;  // in the order in which they came here

    template <class T>
    static const std::string& NameOf() {
        static const std::string name = PlainClassName(typeid(T));
        return name;
    }

    ZRUIBase& MakeUI(const std::string& uiName);
    ZRUIBase& MakePermanentUI(const std::string& uiName);
    void FinishClosing(ZRUIBase& ui);
    void EndClosing(const std::string& uiName);
    void ForgetHiding(ZRUIBase& ui);
    void Destroy(const Windows& windows);

    std::unique_ptr<IZRUIProvider> provider_ = std::make_unique<DefaultUIProvider>();
    bool isDefaultProvider_ = true;
    Windows open_, closing_, hidden_;

    struct Hiding {
        std::string uiName;
        Windows windows;
    };
    std::vector<Hiding> hidings_;
};

}  // namespace Vellmoor
