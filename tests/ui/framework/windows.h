// Windows of a test's own, on a real screen: each notes which of its hooks ran.
#pragma once

#include <gmock/gmock.h>

#include "engine/on_screen.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/windows/window_list.h"

namespace Vellmoor {

// The game's own windows and pictures, by the keys under which it asks for them.
inline void AddFiles(const std::string& folder, const std::string& keyStart, const std::string& keyEnd,
                     std::map<std::string, std::string>& files) {
    for (const auto& file : engine::ListFiles(engine::PackageFolder() + folder)) {
        // Only the last extension is cut off, so "a.b.xml" becomes "a.b"; a name without a dot
        // stays whole. For the common windows the key is then keyStart + "a.b" + ".prefab".
        std::string name = file.substr(0, file.rfind('.'));
        files[keyStart + name + keyEnd] = *engine::ReadFile(engine::PackageFolder() + folder + "/" + file);
    }
}

// The constructor fills files with the game's own layouts and frames before a test body runs, so a
// test can open real windows next to those it registers itself.
class Windows : public engine::OnScreen {
  protected:
    Windows() {
        AddFiles("/UIPrefabs", "UIPrefabs/", "", files);
        AddFiles("/templates/UI/Common", "Assets/BuildSource/Prefabs/UI/Common/", ".prefab", files);
        AddFiles("/BuildSource/GameUI/Normal/frames", "Assets/BuildSource/GameUI/Normal/frames/", ".png",
                 files);
        AddFiles("/templates/UI/Loading", "Assets/BuildSource/Prefabs/UI/Loading/", ".prefab", files);
    }

    static ZRUIManager& Manager() { return ZRUIManager::Instance(); }

    // This stores a layout under a path made from the class name, such as "Assets/UIInnWin.xml",
    // and then adds the window with that path. The file entry comes first, so that it is there
    // when the window is loaded. Registering a class again replaces its layout.
    template <class Window, class... Widgets>
    AddedWindow<Window> Register(const std::string& layout) {
        std::string name = PlainClassName(typeid(Window)), path = "Assets/" + name + ".xml";
        files[path] = layout;
        return AddWindow<Window, Widgets...>(path);
    }

    // This finds the label through the named control, so a button's caption is read by the name of
    // the button. The control and its label must exist, as neither is checked.
    static std::string TextOn(const ZRUIBase& window, std::string_view control) {
        return window.GetNode().Find(control)->GetBelow<engine::Label>()->GetText();
    }
    void ClickOn(const ZRUIBase& window, std::string_view control) {
        player.Click(*window.GetNode().Find(control)->Get<engine::Button>());
    }
};

// A base for test windows that records their hooks: count tells how often each one ran, and order
// in what sequence. A subclass that overrides a hook must call the one here, or that hook is no
// longer noted.
class Diary : public ZRUIBase {
  public:
    std::map<std::string, int> count;
    std::vector<std::string> order;

    void OnCreate() override { Note("OnCreate"); }
    void OnSpawn() override { Note("OnSpawn"); }
    void OnDespawn() override { Note("OnDespawn"); }
    void OnOpen() override { Note("OnOpen"); }
    void OnClose() override { Note("OnClose"); }
    void OnShow() override { Note("OnShow"); }
    void OnHide() override { Note("OnHide"); }

  protected:
    void Note(const std::string& hook) {
        // The map starts a new entry at 0, so a hook that has never run also reads as 0 when a
        // test looks it up with [].
        ++count[hook];
        order.push_back(hook);
    }
};

}  // namespace Vellmoor
