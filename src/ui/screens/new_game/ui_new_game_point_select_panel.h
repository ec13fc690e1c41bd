// Where the player spends what earlier lives have left him: a leader and his talents, arts, companions,
// things, and luck. What he has chosen is still there when he comes back from a later step.
#pragma once

#include <array>
#include <limits>
#include <vector>

#include "ui/screens/new_game/point_select_page.h"
#include "ui/screens/new_game/ui_point_select_article_page.h"
#include "ui/screens/new_game/ui_point_select_xia_ke_page.h"
#include "ui/screens/start/new_game_messages.h"

namespace Vellmoor {

class UINewGamePointSelectPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UINewGamePointSelectPanel);

  private:
    using Pages = std::array<PointSelectPage*, 6>;

    void OnCreate() override;
    void OnOpen() override;
    engine::Routine EnterAnim() override;
    engine::Routine ExitAnim() override;
    engine::Routine Move(float alpha, engine::Vector2 book, engine::Vector2 title);
    void ShowPage(size_t index);
    void RefreshSpendPoint(const NewGameRefreshPointShopSpend& told);
    void ConfirmNext();
    void GoOn();
    Pages AllPages() const;

    FIELD(Handle<Button>, returnButton);
    FIELD(Handle<Button>, nextButton);
    FIELD(Handle<Label>, pointNumberText);
    FIELD(std::vector<Handle<Toggle>>, toggles);
    FIELD(engine::Color, numberColor);
    FIELD(engine::Color, tooMuchColor);
    FIELD(Handle<Rect>, bookRect);
    FIELD(Handle<Rect>, titleRect);
    FIELD(engine::Vector2, book_HidePos);
    FIELD(engine::Vector2, book_ShowPos);
    FIELD(engine::Vector2, title_HidePos);
    FIELD(engine::Vector2, title_ShowPos);
    FIELD(float, animationTimes, 0.6f);

    FIELD(Handle<UIPointSelectZhangMenPage>, zhangmenPage);
    FIELD(Handle<UIPointSelectTraitPage>, traitPage);
    FIELD(Handle<UIPointSelectWuXuePage>, wuxuePage);
    FIELD(Handle<UIPointSelectXiaKePage>, xiakePage);
    FIELD(Handle<UIPointSelectArticlePage>, articlePage);
    FIELD(Handle<UIPointSelectEventPage>, eventPage);

    int32_t maxPoint_ = 0, currentSpendPoint_ = 0, lowestPrice_ = std::numeric_limits<int32_t>::max();
};

}  // namespace Vellmoor
