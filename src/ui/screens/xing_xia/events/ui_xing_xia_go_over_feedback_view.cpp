/*
 * Lists the records of what is over and guards the way home with them. Whenever the records change
 * the list is built anew, and the text on the button and the note below it follow from how many
 * are left. Reading a record takes it off the map system's list and holds the clock. OfferWayHome
 * must be called before the button appears, and its reply goes out only on a click that finds no
 * record.
 */
#include "ui/screens/xing_xia/events/ui_xing_xia_go_over_feedback_view.h"

#include "adventure/map/map_clock.h"
#include "adventure/map/map_interactions.h"
#include "adventure/records/xx_map_interaction_sp.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "game/records/game_runtime_data.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/utility/ui_utility.h"
#include "ui/screens/land/pages/ui_repor_list_pop_up_win_a.h"

namespace Vellmoor {

namespace {

const auto& Records() {
    return GameRuntimeData::Instance()->XXMapInteracionOverFeedbackRecordList;
}

// What will be over when he comes back. Empty where nothing is.
std::string WhatWaitsNoLonger() {
    constexpr int lastDay = 1;
    for (const auto& interaction : System<XingXiaGoSystem>().GetXXMapInteractions()) {
        bool isOnItsLastDay = interaction->InteractionState == XXMapInteractionState::Running &&
                              interaction->RemainingTime == lastDay &&
                              TypeOf(*interaction) == XXMapInteractionType::Event;
        // An interaction without a table row has no title to show, so the search goes on to the
        // next one.
        auto row = isOnItsLastDay ? TableOf(*interaction) : nullptr;
        if (row) return Format("「{0}」只等到今天。", {row->title});
    }
    return "";
}

}  // namespace

void UIXingXiaGoOverFeedbackView::OnOpen() {
    // The button has nothing to answer until OfferWayHome brings a reply.
    overBtn->GetNode().SetActive(false);
    WhileInUse(&UIXingXiaGoOverFeedbackView::OnRecordChange);
    WhileInUse(&UIXingXiaGoOverFeedbackView::OnInteractionChange);
    RefreshList();
}

void UIXingXiaGoOverFeedbackView::RefreshList() {
    DestroyAllWidget<UIOverFeedbackItem>();
    for (const auto& record : Records()) {
        auto& item = AddWidget<UIOverFeedbackItem>(itemPrefab, itemRect);
        item.title->SetText(record->Title.Get());
        // The row keeps a copy of the key, not the record, so a click looks the record up afresh
        // and does nothing if it has gone.
        WhileInUse(item.clickBtn->clicked, [this, key = std::string(record->Key.Get())] { Read(key); });
    }
    ShowWayHome();
}

void UIXingXiaGoOverFeedbackView::ShowWayHome() const {
    size_t unread = Records().size();
    // With two records the button says 先看2件事 and the note names the first of them; with none it
    // says 回山, and the note warns of an event on its last day, if there is one.
    overText->SetText(unread == 0 ? "回山" : Format("先看{0}件事", {unread}));
    auto note = unread == 0 ? WhatWaitsNoLonger()
                            : Format("先看「{0}」。都看过了，就能回山。", {Records()[0]->Title.Get()});
    noteText->SetText(note);
    wayHomeNote->SetActive(overBtn->GetNode().IsActiveSelf() && !note.empty());
}

void UIXingXiaGoOverFeedbackView::Read(const std::string& key) {
    auto& map = System<XingXiaGoSystem>();
    auto record = map.GetXXMapInteractionRecord(key);
    if (!record) return;
    // The clock is held before the report opens, and the callback given to the report lets it go.
    // OnClose does the same, should this view go first.
    hold_ = System<MapClock>().Hold();
    ZRUIManager::Instance().OpenUI<UIReporListPopUpWinA>().Bind({record->Desc.Get()},
                                                                [this] { hold_ = nullptr; });
    // Comes last, since the report needs the record's text.
    map.RemoveXXMapInteractionRecord(key);
}

void UIXingXiaGoOverFeedbackView::OfferWayHome(const ReplyTo<Vellmoor::OfferWayHome>& reply) {
    overBtn->GetNode().SetActive(true);
    ShowWayHome();
    WhileInUse(overBtn->clicked, [this, reply] {
        // Counted at the click and not at the offer, so a record that arrives in between still has
        // to be read first.
        if (Records().empty()) return reply.Send();
        UIUtility::DisplyPopUpText("还有事反馈未查看！");
        Read(std::string(Records()[0]->Key.Get()));
    });
}

}  // namespace Vellmoor
