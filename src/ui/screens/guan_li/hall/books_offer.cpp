/*
 * Turns one way to earn or to spend into the texts, icon and colour of a line in the books. Both
 * Bind overloads gather their strings from the helpers or from the record itself and hand them to
 * Write, which fills the widgets; the colour of the number is set after it, since Write doesn't
 * know gains from costs. WhatToDo stands outside the class, so the same wording can be used
 * without a widget.
 */
#include "ui/screens/guan_li/hall/books_offer.h"

#include "base/format.h"
#include "role/records/role_sp.h"
#include "territory/building/plan_results.h"
#include "territory/economy/location_services.h"
#include "territory/economy/ways_to_earn.h"
#include "territory/economy/ways_to_spend.h"
#include "territory/records/building_plan_sp.h"
#include "territory/records/territory_location_sp.h"
#include "territory/records/work_project_sp.h"
#include "territory/tables/territory_build_extension_table.h"
#include "territory/tables/work_project_table.h"

namespace Vellmoor {

namespace {

std::string WhatItTakes(const WayToEarn& way) {
    // A price comes before the kind: whatever costs silver shows the sum and how long it takes to
    // pay back, so the switch below sees free ways alone.
    if (way.cost > 0) return Format("花{0}两，{1}旬回本", {way.cost, way.PeriodsToPayBack()});
    switch (way.by) {
        case EarningBy::Job:
            // Without somebody to take over from, the exchange has no `who`, and the man counts as
            // idle.
            return (way.exchange.who ? way.exchange.WhoFollowsHim() : "眼下闲着") + "　" +
                   way.place->ShowName();
        case EarningBy::Collecting:
            return Format("{0}处，一处一个沙漏", {RoundFrom(way.place).size()});
        case EarningBy::Selling:
            return "多出来的，每样留一件";
        default:
            // Whatever has no case of its own lands here, and the place alone decides between the
            // two remarks.
            return IsInTown(*way.place) ? "镇上托人照看，不误别的差事" : "不误别的差事";
    }
}

const char* GainOf(EarningBy by) {
    // The {0} is left open for Bind, which puts way.gain in. Selling and collecting bring a single
    // sum, the rest so much each period.
    switch (by) {
        case EarningBy::Selling:
            return "得约{0}两";
        case EarningBy::Collecting:
            return "值约{0}两";  // it still has to be sold
        default:
            return "每旬约+{0}";
    }
}

const char* IconOf(EarningBy by) {
    switch (by) {
        case EarningBy::Job:
            return "person";
        case EarningBy::Steward:
            return "key";
        case EarningBy::Repair:
            return "house";
        case EarningBy::House:
            return "scroll";
        case EarningBy::Extension:
            return "upgrade";
        case EarningBy::Selling:
            return "chest";
        case EarningBy::Collecting:
            return "herb";
    }
    return "";
}

const char* IconOf(SpendingOn on) {
    switch (on) {
        case SpendingOn::Repair:
            return "house";
        case SpendingOn::House:
            return "scroll";
        case SpendingOn::Step:
            return "upgrade";
        case SpendingOn::Deed:
            return "heart";
    }
    return "";
}

}  // namespace

std::string WhatToDo(const WayToEarn& way) {
    // The place is read before the kind is known, so every way needs one, even where the text
    // doesn't name it. Beyond that a job needs `who` and `project`, a steward `who`, a new house
    // `house` and an extension `step`.
    auto place = way.place->ShowName();
    switch (way.by) {
        case EarningBy::Job:
            return Format("派{0}去{1}", {way.who->Name(), way.project->Table()->name});
        case EarningBy::Steward:
            return Format(IsInTown(*way.place) ? "派{0}去{1}收账" : "让{0}管{1}", {way.who->Name(), place});
        case EarningBy::Repair:
            return "修好" + place;
        case EarningBy::House:
            return Format("照图纸盖{0}", {NameOfNewBuilding(*way.house)});
        case EarningBy::Extension:
            return Format("扩建{0}·{1}", {place, way.step->name});
        case EarningBy::Collecting:
            return "走一圈，采集帮工";
        case EarningBy::Selling:
            return "去" + place + "卖存货";
    }
    return "";
}

void BooksOffer::Bind(const WayToEarn& way) {
    Write(IconOf(way.by), WhatToDo(way), WhatItTakes(way), Format(GainOf(way.by), {way.gain}),
          way.by == EarningBy::Collecting);
    numberText->SetColor(gains);
}

void BooksOffer::Bind(const WayToSpend& way) {
    // Upkeep is added only where there is some: 5 each period appends "往后每旬5两" to what was seen, 0
    // appends nothing.
    auto keep = way.everyTenDays > 0 ? Format("　往后每旬{0}两", {way.everyTenDays}) : "";
    Write(IconOf(way.on), way.what, way.seen + keep, Format("花{0}两", {way.cost}), false);
    numberText->SetColor(costs);
}

void BooksOffer::Write(const std::string& icon, const std::string& what, const std::string& more,
                       const std::string& number, bool isPaidByPoint) {
    kindImage->SetSprite("Assets/art/icons/" + icon + ".svg");
    whatText->SetText(what);
    moreText->SetText(more);
    numberText->SetText(number);
    pointMark->SetActive(isPaidByPoint);
}

}  // namespace Vellmoor
