#include "engine/widgets/drop_down.h"

#include "engine/widgets/button.h"
#include "engine/widgets/canvas.h"
#include "engine/widgets/pointer_listener.h"
#include "engine/widgets/rect.h"

namespace Vellmoor::engine {

void DropDown::OnCreate() { ShowChoice(); }

void DropDown::OnDisable() {
    Close();
    Control::OnDisable();
}

void DropDown::SetOptions(std::vector<Text> options) {
    Close();
    options_ = std::move(options);
    choice_ = 0;
    ShowChoice();
}

void DropDown::ShowChoice() const {
    bool isThere = choice_ >= 0 && static_cast<size_t>(choice_) < options_.size();
    caption_->SetText(isThere ? std::string_view(options_[static_cast<size_t>(choice_)]) : "");
}

void DropDown::Choose(int option) {
    if (option < 0 || static_cast<size_t>(option) >= options_.size()) throw IndexError("no such choice in " + GetNode().Name());
    if (option == choice_) return;
    choice_ = option;
    ShowChoice();
    changed.Send(option);
}

void DropDown::OnClick(PointerEvent& /*event*/) {
    if (IsInteractable()) Open();
}

void DropDown::Open() {
    if (IsOpen() || options_.empty()) return;
    for (size_t i = 0; i < options_.size(); ++i) {
        auto row = option_->Copy(option_->Parent());
        row->SetActive(true);
        row->GetBelow<Label>()->SetText(options_[i]);
        row->Get<Button>()->clicked.Add(this, [this, i] {
            Close();
            Choose(static_cast<int>(i));
        });
    }
    auto canvas = GetRect().GetCanvas();
    curtain_ = Node::Create("curtain", &canvas->GetNode());
    curtain_->Add<Rect>().Fill();
    PointerListener::On(*curtain_).clicked.Add(this, [this](PointerEvent&) { Close(); });
    list_->SetActive(true);
    list_->SetParent(curtain_, true);

    // Where there is no room below, it opens upwards.
    Rect& list = *Rect::Of(*list_);
    float bottom = list.GetCanvas()->GetRect().Local().y;
    float under = curtain_->ToLocal(list_->ToWorld(Vector2{0, list.Local().y})).y;
    if (under < bottom) list.SetPosition(list.Position() + Vector2{0, bottom - under});
}

void DropDown::Close() {
    if (!IsOpen()) return;
    list_->SetActive(false);
    list_->SetParent(&GetNode(), true);
    curtain_->Destroy();
    curtain_ = {};
    auto rows = option_->Parent();
    for (size_t i = rows->Children().size(); i-- > 0;) {
        if (rows->Children()[i].get() != option_.Get()) rows->Children()[i]->Destroy();
    }
}

}  // namespace Vellmoor::engine
