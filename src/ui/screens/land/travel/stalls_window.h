// A row of places, some of them taken: horses in their stalls, towns to which carriages go. One that is taken
// can be looked at, given up, or taken by another; a free one can be filled.
#pragma once

#include "base/verdict.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

struct Stall {
    std::string name, picture, desc;
    std::function<void()> giveUp;
    std::function<Verdict()> canGiveUp = &Verdict::Yes;
};

class StallItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(StallItem);

    void Bind(const Stall* taken, std::function<void()> pressed);  // null: free

  private:
    FIELD(Handle<Button>, stallBtn);
    FIELD(Handle<Node>, normal);
    FIELD(Handle<Image>, icon);
    FIELD(Handle<Label>, nameText);
    FIELD(Handle<Node>, addSign);
};

class StallsWindow : public ZRUIBase {
  protected:
    virtual std::vector<Stall> Taken() const = 0;
    virtual size_t StallCount() const = 0;
    virtual std::string Title() const = 0;
    // Calls back once something new has taken a place.
    virtual void AskForNew(std::function<void()> taken) = 0;
    virtual void OnConfirm() {}
    virtual void OnShown() {}  // with what is taken now

    void OnOpen() override;
    void ShowStalls();

  private:
    void LookAt(const Stall& stall);
    void GiveUp(bool forAnother);

    FIELD(Handle<Node>, stallsView);
    FIELD(Handle<Label>, titleText);
    FIELD(Handle<Node>, stallPrefab);
    FIELD(Handle<Node>, stallContent);
    FIELD(Handle<Button>, confirmBtn);
    FIELD(Handle<Node>, detailView);
    FIELD(Handle<Image>, detailIcon);
    FIELD(Handle<Label>, detailNameText);
    FIELD(Handle<Label>, detailDescText);
    FIELD(Handle<Button>, changeBtn);
    FIELD(Handle<Button>, deleteBtn);
    FIELD(Handle<Button>, returnBtn);

    Stall looked_;
};

}  // namespace Vellmoor
