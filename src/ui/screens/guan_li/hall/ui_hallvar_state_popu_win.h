// Hangs under the top bar and slides down when it is wanted: how settled the sect is and why, what has
// befallen it, and what the last ten days have brought: money, fame, and what there is to tell.
#pragma once

#include <functional>

#include "engine/loop/tween.h"
#include "ui/screens/guan_li/hall/books_page.h"

namespace Vellmoor {

// One of the sect's states.
class HallvarStateItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(HallvarStateItem);
    void Bind(const std::string& name, const std::string& left, const std::string& desc, bool isGood);

  private:
    FIELD(Handle<Image>, colorImage);
    FIELD(Handle<Label>, nameText);
    FIELD(Handle<Label>, leftText);
    FIELD(Handle<Label>, descText);
    FIELD(engine::Color, good);
    FIELD(engine::Color, bad);
};

class UIHallvarStatePopuWin final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIHallvarStatePopuWin);
    using Callback = std::function<void()>;
    enum Page { State = 1, Books };

    // From one height to the other. While it moves, or is down already, it ignores calls. The callback comes
    // when the player has rolled it up again.
    void Disply(float start, float end, Page page, Callback callback);
    bool IsDown() const { return isDown_; }
    void RollUp();
    void PutAway(float height);
    // The player has been elsewhere meanwhile.
    void Refresh(const Values& args = {}) override;

  private:
    void OnCreate() override;
    void Turn(Page page);
    void ShowState();
    void ShowFame();
    void AddStates();
    void AddNews();
    void MoveTo(float height, Callback there);

    FIELD(std::vector<Handle<Toggle>>, pageToggles);
    FIELD(Handle<ScrollArea>, paper);
    FIELD(Handle<Node>, statePage);
    FIELD(Handle<BooksPage>, booksPage);
    FIELD(Handle<Node>, stabilityContent);
    FIELD(Handle<Node>, stateContent);
    FIELD(Handle<Node>, news);
    FIELD(Handle<Node>, newsContent);
    FIELD(Handle<Label>, fameText);
    FIELD(Handle<Slider>, fameBar);
    FIELD(Handle<Label>, nextFameText);
    FIELD(Handle<Label>, fameSourcesText);
    FIELD(Handle<Label>, pointsText);
    FIELD(Handle<Label>, stabilityText);
    FIELD(Handle<Label>, xiayiText);
    FIELD(Handle<Label>, nothingText);
    FIELD(Handle<Label>, adviceText);  // when there are more people than the head can hold together
    FIELD(Handle<Node>, line);
    FIELD(Handle<Node>, state);
    FIELD(Handle<Button>, targetBtn);
    FIELD(Handle<Button>, closeBtn);

    engine::Tween moving_;
    float start_ = 0;
    bool isDown_ = false;
    bool bringsNewsFirst_ = true;  // whatever page it is
    Callback callback_;
};

}  // namespace Vellmoor
