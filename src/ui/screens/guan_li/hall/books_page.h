// The sect's books: what the last ten days brought and cost, what the next ones will, and how long the silver
// lasts.
#pragma once

#include "ui/framework/windows/widget_pools.h"
#include "ui/screens/guan_li/hall/hallvar_state_line.h"

namespace Vellmoor {

struct TenDaysAhead;

class BooksPage final : public ReusedView {
  public:
    COMPONENT_FIELDS(BooksPage);
    void ShowBooks();

  private:
    void ShowForecast(const TenDaysAhead& ahead);
    void ShowWealth();
    void Add(const Handle<Node>& content, std::string_view word, double last, const std::string& ahead);

    FIELD(Handle<Label>, moneyText);
    FIELD(Handle<Label>, forecastText);
    FIELD(Handle<Label>, wealthText);
    FIELD(Handle<Node>, inComeContent);
    FIELD(Handle<Node>, outlayContent);
    FIELD(Handle<Node>, otherContent);
    FIELD(Handle<Node>, line);

    WidgetPools widgets_;
};

}  // namespace Vellmoor
