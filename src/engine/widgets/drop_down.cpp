/*
 * Shows the chosen option in a caption and builds the list of options anew each time it opens,
 * from copies of a hidden template. The copies hang below a curtain on the canvas, so destroying
 * that one node in Close() takes the whole list away. A click on a row closes the list first and
 * then goes through Choose(), which tells listeners.
 */
#include "engine/widgets/drop_down.h"

#include "engine/widgets/canvas.h"
#include "engine/widgets/pointer_listener.h"
#include "engine/widgets/rect.h"

namespace Vellmoor::engine {

namespace {

constexpr float edge = 8;  // of the list's frame, and from the edge of the screen

}  // namespace

void DropDown::OnCreate() {
    ShowChoice();
}

void DropDown::OnDisable() {
    Close();
    Control::OnDisable();
}

void DropDown::SetOptions(std::vector<Text> options) {
    // The rows of an open list stand for indexes into the old options.
    Close();
    options_ = std::move(options);
    choice_ = 0;
    ShowChoice();
}

void DropDown::ShowChoice() const {
    // A choice from the layout may lie outside the options; the caption is then empty.
    bool isThere = choice_ >= 0 && static_cast<size_t>(choice_) < options_.size();
    caption_->SetText(isThere ? std::string_view(options_[static_cast<size_t>(choice_)]) : "");
}

void DropDown::Choose(int option) {
    if (option < 0 || static_cast<size_t>(option) >= options_.size())
        throw IndexError("no such choice in " + GetNode().Name());
    if (option == choice_) return;
    choice_ = option;
    ShowChoice();
    changed.Send(option);
}

void DropDown::OnClick(PointerEvent& /*event*/) {
    if (IsInteractable()) Open();
}

// The list is shown in front of everything, whatever clips or covers the control itself.
void DropDown::Open() {
    if (IsOpen() || options_.empty()) return;
    auto canvas = GetRect().GetCanvas();
    curtain_ = Node::Create("choices", &canvas->GetNode());
    curtain_->Add<Rect>().Fill();
    PointerListener::On(*curtain_).clicked.Add(this, [this](PointerEvent&) { Close(); });

    auto list = list_->Copy(curtain_);
    list->SetActive(true);
    // Searched by name in the copy, because option_ itself points into the hidden original.
    auto option = list->Find(option_->Name());
    for (size_t i = 0; i < options_.size(); ++i) {
        auto row = option->Copy(option->Parent());
        row->SetActive(true);
        row->GetBelow<Label>()->SetText(options_[i]);
        // Rows are added in the order of the options, so Row(i) belongs to option i.
        rows_.push_back(row->Get<Button>());
        rows_.back()->clicked.Add(this, [this, i] {
            Close();
            Choose(static_cast<int>(i));
        });
    }
    // Comes last, since the height of the list depends on the rows.
    PlaceList(*Rect::Of(*list), *Rect::Of(*option->Parent()));
}

// Below the control, or above it where there is more room.
void DropDown::PlaceList(Rect& list, const Rect& rows) const {
    const Area screen = GetRect().GetCanvas()->GetRect().Local(), own = GetRect().Local();
    // The corners of the control go through the world into the curtain's coordinates, in which the
    // list is placed.
    Vector2 low = curtain_->ToLocal(GetNode().ToWorld(Vector2{own.x, own.y})).Flat();
    Vector2 high = curtain_->ToLocal(GetNode().ToWorld(Vector2{own.Right(), own.Top()})).Flat();
    float below = low.y - screen.y - edge, above = screen.Top() - high.y - edge;
    float wanted = rows.Height() + 2 * edge;
    // With 416 wanted, 300 below and 500 above, it opens upwards at 416. With 1000 wanted it also
    // goes up, but is cut to 500.
    bool isBelow = wanted <= below || below >= above;
    float height = std::min(wanted, isBelow ? below : above);
    list.SetAnchors(Anchors::Point(0.5f, 0.5f));
    list.SetPivot({0, 1});
    list.SetSize({high.x - low.x, height});
    // The pivot is the upper left corner, so a list above the control starts its own height higher
    // than the control's top.
    list.SetPosition({low.x, isBelow ? low.y : high.y + height});
}

void DropDown::Close() {
    if (IsOpen()) curtain_->Destroy();
    curtain_ = {};
    rows_.clear();
}

Button& DropDown::Row(int option) const {
    if (option < 0 || static_cast<size_t>(option) >= rows_.size()) {
        throw IndexError(GetNode().Name() + " shows no choice " + std::to_string(option));
    }
    return *rows_[static_cast<size_t>(option)];
}

}  // namespace Vellmoor::engine
