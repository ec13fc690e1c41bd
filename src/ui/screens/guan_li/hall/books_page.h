// The sect's books: what the last ten days brought and cost, what the next ones will, how long the silver
// lasts, what could earn more, and what silver to spare would be good for. A touch does it, or leads to where
// it is done.
#pragma once

#include <optional>

#include "territory/economy/ways_to_earn.h"
#include "territory/economy/ways_to_spend.h"
#include "ui/framework/utility/detail_view_requests.h"
#include "ui/framework/windows/widget_pools.h"
#include "ui/screens/guan_li/hall/hallvar_state_line.h"

namespace Vellmoor {

class BooksPage final : public ReusedView {
  public:
    COMPONENT_FIELDS(BooksPage);
    void ShowBooks();
    // From now on nothing new comes in between: it would push away what the player is about to touch.
    void BeginReading() { hasWishes_.reset(); }

    Signal<> leaves;  // for a scene in front of the yard, or for another place

  private:
    engine::Routine FindOutAndShow();
    void ShowForecast(const TenDaysAhead& ahead, const std::vector<WayToEarn>& ways);
    void ShowWealth();
    void ShowWays(const std::vector<WayToEarn>& ways);
    void ShowWishes(const std::vector<WayToSpend>& ways);
    void Visit(const Shared<TerritoryLocationSP>& place, LookAtBuild::Page page);
    engine::Routine DoGood(WayToSpend deed);
    void Follow(const WayToEarn& advised);
    engine::Routine Appoint(WayToEarn advised);
    static void Send(const WayToEarn& advised);
    engine::Routine CollectFrom(Shared<TerritoryLocationSP> first);
    engine::Routine SellTo(Shared<TerritoryLocationSP> buyer);
    void Add(const Handle<Node>& content, std::string_view word, double last, const std::string& ahead);

    FIELD(Handle<Label>, moneyText);
    FIELD(Handle<Label>, forecastText);
    FIELD(Handle<Label>, wealthText);
    FIELD(Handle<Node>, inComeContent);
    FIELD(Handle<Node>, outlayContent);
    FIELD(Handle<Node>, waysContent);
    FIELD(Handle<Label>, noWayText);
    FIELD(Handle<Node>, wishes);
    FIELD(Handle<Node>, wishContent);
    FIELD(Handle<Node>, otherContent);
    FIELD(Handle<Node>, line);
    FIELD(Handle<Node>, offer);

    WidgetPools widgets_;
    engine::RoutineHandle showing_;
    std::optional<bool> hasWishes_;
};

}  // namespace Vellmoor
