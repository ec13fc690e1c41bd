/*
 * Shows one place for a kept head and carries heads between the save manager and the editor.
 * ShowPlace reads the place anew after Init, after each change of the toggle and after saving, so
 * `saved_` and `name_` follow the store. The editor is reached only through the two functions
 * given to Init. Saving first asks for a name, and DoSaveLiHui writes once that is given.
 */
#include "avatar/editor/ui_nei_lian_pre_set_item.h"

#include "base/format.h"
#include "game/saves/vellmoor_game_save_mgr.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/popups/ui_text_input_pop_up_win.h"

namespace Vellmoor {

namespace {

std::string SavedHead(std::string_view group, int index) {
    auto head = VellmoorGameSaveMgr::Instance().GetUserLiHui(group, index);
    // HeadAvataData splits its sections at '#', so "A|0.50|3" has to become "A#0.50#3" before
    // anyone can read it.
    std::replace(head.begin(), head.end(), '|', '#');  // as they were once written
    return head;
}

}  // namespace

void UINeiLianPreSetItem::Init(const std::string& group, int index, Editor editor) {
    group_ = group;
    index_ = index;
    editor_ = std::move(editor);
    toggle->SetOn(false);
    WhileInUse(toggle->changed, [this](bool) { ShowPlace(); });
    WhileInUse(loadBtn->clicked, &UINeiLianPreSetItem::LoadLiHui);
    WhileInUse(saveBtn->clicked, &UINeiLianPreSetItem::SaveLiHui);
    ShowPlace();
}

void UINeiLianPreSetItem::OnDespawn() {
    EndUse();
    editor_ = {};
    toggle->SetOn(false);
}

void UINeiLianPreSetItem::ShowPlace() {
    saved_ = SavedHead(group_, index_);
    // Places count from 0 but their names from 1: index 0 is offered as 预设1.
    name_ = VellmoorGameSaveMgr::Instance().GetUserLiHuiName(group_, index_, Format("预设{0}", {index_ + 1}));
    // Binding an empty text leaves the old face in the view, so an empty place must hide it.
    head->GetNode().SetActive(!saved_.empty());
    head->Bind(saved_);
    text->SetText(saved_.empty() ? "空" : name_);
    saveBtn->GetNode().SetActive(toggle->IsOn());
    loadBtn->GetNode().SetActive(toggle->IsOn() && !saved_.empty());
}

void UINeiLianPreSetItem::SaveLiHui() {
    // The name comes later, when this item may be gone or out of use; hence a handle, which is
    // asked again before anything is written.
    Handle<UINeiLianPreSetItem> self = this;
    ZRUIManager::Instance().OpenUI<UITextInputPopUpWin>().Bind("请输入捏脸预设名称", name_,
                                                               [self](const std::string& name) {
                                                                   if (self && self->InService())
                                                                       self->DoSaveLiHui(name);
                                                               },
                                                               {});
}

void UINeiLianPreSetItem::DoSaveLiHui(const std::string& name) {
    // The head is fetched only now, so what is kept is the face as it stands when the name is
    // confirmed.
    VellmoorGameSaveMgr::Instance().SaveUserLiHui(group_, index_, editor_.presentHead(), name);
    ShowPlace();
}

void UINeiLianPreSetItem::LoadLiHui() {
    if (!saved_.empty()) editor_.load(saved_);
}

}  // namespace Vellmoor
