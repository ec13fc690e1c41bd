// A journey under way: what he meets, what he can do about it, whether his supplies last, and how far it is.
// The land itself turns behind it.
#pragma once

#include "engine/loop/tween.h"
#include "travel/travel_messages.h"
#include "travel/travel_requests.h"
#include "ui/screens/journey/road_map.h"

namespace Vellmoor {

class TravelSystem;
struct ElementInteractionItem;

// Something that can be done here, or the way on.
class TravelChoice final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(TravelChoice);

    struct Offer {
        std::string title;
        int32_t supply = 0, time = 0;
        bool isAffordable = true;
        bool leadsOn = false;
    };
    void Bind(const Offer& offer, std::function<bool()> choose);
    engine::Routine Shake();

  private:
    FIELD(Handle<Label>, TitleText);
    FIELD(Handle<Node>, supplyGo);
    FIELD(Handle<Label>, SpendText);
    FIELD(Handle<Node>, timeGo);
    FIELD(Handle<Label>, TimeSpendText);
    FIELD(Handle<Button>, button);
};

class UIXingXiaTravelPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIXingXiaTravelPanel);

    Handle<Node> Party() const;  // where it stands in the land

  private:
    void OnOpen() override;
    void OnClose() override;

    void OnControl(const UITravelPanelCtr& told);
    void OnRefreshMenu(const TravelRefreshInteractionMenu& told);
    void OnResChange(const TravelResChange&) { ShowNumbers(); }
    void OnEnterTerrain(const TravelEnterTerrain&);
    void OnExitTerrain(const TravelExitTerrain&) { HideMenu(); }
    void OnOtherRoad(const TravelChangeExtraRoad&) { ShowRoad(); }

    void ShowRoad();
    void ShowNumbers();
    void Describe(const std::string& text);
    void ShowPicture(const std::string& name);
    void OfferRoads();
    void OfferMenu();
    void NameWhoWaits();
    void HideMenu();
    void KeepSides(bool canChangeRoad);
    void AddChoice(const TravelChoice::Offer& offer, std::function<bool()> choose);
    void AddInteraction(const ElementInteractionItem& item, size_t number);
    void LeavePlaceEmpty();

    FIELD(Handle<Node>, nameTag);  // these hang in the land
    FIELD(Handle<Node>, goalTag);
    FIELD(Handle<RoadMap>, roadMap);
    FIELD(Handle<Label>, descText);
    FIELD(Handle<Label>, effectText);  // what has come of it
    FIELD(Handle<Node>, pic);
    FIELD(Handle<Image>, picImage);
    FIELD(Handle<Label>, supplyText);
    FIELD(engine::Color, enoughColor);  // of the supplies, where they last to the end of the road
    FIELD(engine::Color, tooLittleColor);
    FIELD(Handle<Label>, timeText);
    FIELD(Handle<Label>, moneyText);
    FIELD(Handle<Label>, distanceTitle);
    FIELD(Handle<Label>, distanceText);
    FIELD(Handle<Node>, choice);
    FIELD(Handle<Node>, choices);
    FIELD(Handle<Node>, noChoice);  // an empty place among them

    Handle<Node> scene_;
    std::vector<Handle<Node>> tags_;
    std::vector<Handle<Node>> left_;  // by what was done here
    engine::Tween typing_;
    std::string effects_;
};

}  // namespace Vellmoor
