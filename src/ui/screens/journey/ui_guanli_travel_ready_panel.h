// The journeys that are on offer, and the strength that the horses have for one. The player picks one, and
// then who goes.
#pragma once

#include "ui/framework/windows/window.h"

namespace Vellmoor {

class RoleSP;
class TravelGlobalConfig;
class TravelGlobalSP;

class TravelCardItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(TravelCardItem);

    void Bind(const TravelGlobalConfig& travel, const TravelGlobalSP& offer);

    FIELD(Handle<Button>, ReadyBtn);

  private:
    FIELD(Handle<Label>, Title);
    FIELD(Handle<Label>, Desc);
    FIELD(Handle<Label>, AttrDesc);
    FIELD(Handle<Label>, AttrExtraDesc);
    FIELD(Handle<Image>, Icon);
    FIELD(Handle<Label>, readyText);
};

class UIGuanliTravelReadyPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIGuanliTravelReadyPanel);

  private:
    void OnOpen() override;
    void ShowHorseInfo();
    void AddCard(const Shared<TravelGlobalSP>& offer);
    engine::Routine Choose(std::string key);

    FIELD(Handle<Label>, horseText);
    FIELD(Handle<Node>, cardContent);
    FIELD(Handle<Node>, card);
    FIELD(Handle<Node>, noTravel);
    FIELD(Handle<Button>, closeBtn);
};

}  // namespace Vellmoor
