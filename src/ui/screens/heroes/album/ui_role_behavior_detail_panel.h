// What somebody has lived through, and what he is to others.
#pragma once

#include <deque>

#include "ui/screens/heroes/album/hero_page.h"

namespace Vellmoor {

class XiaKeBehaviorReport;

class UIExperienceInfoItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UIExperienceInfoItem);
    void BindReport(const XiaKeBehaviorReport& report);
    // Among others of them: in one line, without what it brought. What is only kept for now has no stamp.
    void BindGreatDay(const XiaKeBehaviorReport& report);

  private:
    FIELD(Handle<Label>, descText);
    FIELD(Handle<Node>, Tag);  // it was important
    FIELD(float, usualSize);   // of its letters
    FIELD(float, greatSize);
};

class UIRoleBehaviorDetailPanel final : public HeroPage {
  public:
    COMPONENT_FIELDS(UIRoleBehaviorDetailPanel);
    void Bind(const Role& role) override;

  private:
    enum View { AllReports, ImportantReports, Relations };

    void OnOpen() override;
    void OnClose() override;
    void SwitchList(const RoleDetailPanelSecondTypeToggleIndex& chosen);
    void RefreshItemList();
    void QueueReports();
    void AddSomeReports();
    void OnFrame() override { AddSomeReports(); }
    void AddRelations();

    FIELD(Handle<ScrollArea>, list);
    FIELD(Handle<Node>, contentRect);
    FIELD(Handle<Node>, experienceItem);
    FIELD(Handle<Node>, relationInfoItem);

    Role currentBindRole_;
    int currentShowTag_ = AllReports;
    std::deque<Shared<XiaKeBehaviorReport>> waiting_;  // to be shown
};

}  // namespace Vellmoor
