// What became of things that ran out of time on the adventure map: one line each, until the player has read
// it. On the last day the way home opens, once there is nothing left to read. Until then its button leads to
// the next one.
#pragma once

#include "adventure/map/map_requests.h"
#include "adventure/map/xingxia_go_system.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

class UIOverFeedbackItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UIOverFeedbackItem);

    FIELD(Handle<Label>, title);
    FIELD(Handle<Button>, clickBtn);
};

class UIXingXiaGoOverFeedbackView final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIXingXiaGoOverFeedbackView);

    void OfferWayHome(const ReplyTo<Vellmoor::OfferWayHome>& reply);

  private:
    void OnOpen() override;
    void OnClose() override { hold_ = nullptr; }
    void OnRecordChange(const XingXiaOverFeedbackRecordChange&) { RefreshList(); }
    void OnInteractionChange(const XXMapInteracionDataChange&) { ShowWayHome(); }
    void RefreshList();
    void ShowWayHome() const;
    void Read(const std::string& key);

    FIELD(Handle<Node>, itemRect);
    FIELD(Handle<Node>, itemPrefab);
    FIELD(Handle<Button>, overBtn);
    FIELD(Handle<Label>, overText);
    FIELD(Handle<Node>, wayHomeNote);  // why he can't go yet, or had better not
    FIELD(Handle<Label>, noteText);

    std::shared_ptr<void> hold_;  // the map waits while he reads
};

}  // namespace Vellmoor
