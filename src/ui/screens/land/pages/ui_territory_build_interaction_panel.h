// What can be done at a place, and what that costs of the day. An entry belongs to its record: it goes when
// that is gone, and several can have one row.
#pragma once

#include "avatar/head_avata.h"
#include "places/territory_messages.h"
#include "sect/sect_messages.h"
#include "story/scenes/scene_messages.h"
#include "ui/screens/land/pages/place_page.h"

namespace Vellmoor {

class TerritoryLocationInteractionSP;

class UITerritoryBuildInteractionItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UITerritoryBuildInteractionItem);

    void Bind(const Shared<TerritoryLocationInteractionSP>& interaction, std::function<void()> chosen);
    void BindCollect(TerritoryLocationSP& location, std::function<void()> chosen);
    void Describe(const std::string& text) { descText->SetText(text); }
    // What has had its turn says so, and waits for the next ten days. Anything else tells how far it has
    // come.
    void ShowTurn();

    const Shared<TerritoryLocationInteractionSP>& Interaction() const {
        return interaction_;
    }  // none: collecting

  private:
    void OnDespawn() override { interaction_ = nullptr; }
    void ShowTag(int index);
    void ShowSpend(int points);

    FIELD(Handle<Button>, clickBtn);
    FIELD(Handle<Label>, titleText);
    FIELD(Handle<Label>, descText);
    FIELD(Handle<Image>, picImage);
    FIELD(Handle<HeadAvata>, headAvata);
    FIELD(std::vector<Handle<Node>>, typeTag);
    FIELD(std::vector<Handle<Node>>, spendMark);
    FIELD(Handle<Node>, workerIcon);
    FIELD(Handle<Node>, workersIcon);

    Shared<TerritoryLocationInteractionSP> interaction_;
};

class UITerritoryBuildInteractionPanel final : public PlacePage {
  public:
    COMPONENT_FIELDS(UITerritoryBuildInteractionPanel);

  private:
    using Interaction = Shared<TerritoryLocationInteractionSP>;
    using Item = UITerritoryBuildInteractionItem;

    void OnCreate() override;
    void OnOpen() override;
    void ShowPlace() override;
    void AddCollect();
    void Add(const Interaction& interaction);
    void AddNew();
    void Arrange();
    void JudgeConditions();
    void RefreshPoints();

    void Choose(Item& item);
    void Meet(const Shared<RoleSP>& role);
    void Collect();
    void TakeAway(Item& item);

    void OnCountChange(const LocationInteracionCountChange&) { RefreshPoints(); }
    void OnRemove(const RemoveInteractionTable& removed);
    void OnExitAVG(const ExitAVG&);
    void OnPointedOut(const HappeningPointedOut& happening);

    FIELD(Handle<Node>, itemContent);
    FIELD(Handle<Label>, countText);
    FIELD(Handle<Label>, timeBarText);
    FIELD(Handle<Label>, refillText);
};

}  // namespace Vellmoor
