// The sect's books: what the last ten days brought and cost, what the next ones will, how long the silver
// lasts, and what could earn more. A touch does it, or leads to where it is done.
#pragma once

#include "territory/economy/ways_to_earn.h"
#include "ui/framework/windows/widget_pools.h"
#include "ui/screens/guan_li/hall/hallvar_state_line.h"

namespace Vellmoor {

// One way to earn more.
class WayToEarnItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(WayToEarnItem);
    void Bind(const WayToEarn& way);
    void WhenTouched(std::function<void()> call);

  private:
    FIELD(std::vector<Handle<Node>>, kindImage);
    FIELD(Handle<Label>, whatText);
    FIELD(Handle<Node>, pointMark);
    FIELD(Handle<Label>, priceText);
    FIELD(Handle<Label>, gainText);
    FIELD(Handle<Button>, goBtn);
};

class BooksPage final : public ReusedView {
  public:
    COMPONENT_FIELDS(BooksPage);
    void ShowBooks();

  private:
    void ShowForecast(int change, int wages, const std::vector<WayToEarn>& ways);
    void ShowWealth();
    void ShowWays(const std::vector<WayToEarn>& ways);
    engine::Routine Follow(WayToEarn advised);
    static void Send(const WayToEarn& advised);
    engine::Routine SellTo(Shared<TerritoryLocationSP> buyer);
    void Add(const Handle<Node>& content, std::string_view word, double last, const std::string& ahead);

    FIELD(Handle<Label>, moneyText);
    FIELD(Handle<Label>, forecastText);
    FIELD(Handle<Label>, wealthText);
    FIELD(Handle<Node>, inComeContent);
    FIELD(Handle<Node>, outlayContent);
    FIELD(Handle<Node>, waysContent);
    FIELD(Handle<Label>, noWayText);
    FIELD(Handle<Node>, otherContent);
    FIELD(Handle<Node>, line);
    FIELD(Handle<Node>, way);

    WidgetPools widgets_;
};

}  // namespace Vellmoor
