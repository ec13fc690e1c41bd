// The land that the player walks through: the strip of its places, and below it a page about the one that he
// looks at. He chooses the page; which ones there are depends on the place.
#pragma once

#include "avatar/head_avata.h"
#include "places/territory_messages.h"
#include "role/role_messages.h"
#include "sect/sect_messages.h"
#include "story/scenes/scene_messages.h"
#include "story/story_notes.h"
#include "ui/framework/utility/detail_view_requests.h"
#include "ui/framework/windows/window.h"
#include "ui/screens/land/strip/place_strip.h"

namespace Vellmoor {

class PlacePage;

class UITerritoryBuildToolBarPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UITerritoryBuildToolBarPanel);
    using Location = Shared<TerritoryLocationSP>;

    void Bind(const LookAtBuild& asked);
    const Location& LookedAt() const { return strip->LookedAt(); }

  private:
    using enum LookAtBuild::Page;
    using Page = LookAtBuild::Page;

    void OnCreate() override;
    void OnOpen() override;
    void OnShow() override {
        RefreshVisitor();
        RefreshPurse();
    }
    void OnClose() override;
    void OnFrame() override;

    void OnSelectLookTerritory(const Location& location);
    void OfferPages();
    void TurnTo(Page page);
    void OpenPage(Page page);
    std::string NameOf(Page page) const;
    void LookOnPage();

    void BindVisitor(const Shared<RoleSP>& role);
    void RefreshVisitor();
    void RefreshPurse();
    void RefreshNoteBtn();
    void ReturnUI();
    void LookNote();

    void OnDisplyStateChange(const TerritoryLocationDisplyStateChange&) { strip->RefreshShown(); }
    void OnPlaceChange(const TerritoryLocationUIRefresh&);
    void OnMapChange(const TerritoryLocationMapUIRefresh&);
    void OnExitAVG(const ExitAVG&);
    void OnEventsSeen(const EventsSeen&) { strip->RefreshNews(); }
    void OnNoteChange(const GameStoryNoteChange&) { RefreshNoteBtn(); }
    void OnHpChange(const RoleHpChange&) { RefreshVisitor(); }
    void OnMoneyChange(const RoleResAttributeChange&) { RefreshVisitor(); }
    void OnPurseChange(const HallvarMoneyChange&) { RefreshPurse(); }

    FIELD(Handle<PlaceStrip>, strip);
    FIELD_AS("detailToggle", std::vector<Handle<Toggle>>, detailToggles);  // in the order of the pages
    FIELD(Handle<Node>, returnGo);
    FIELD(Handle<Button>, returnBtn);
    FIELD(Handle<Node>, visitorGo);
    FIELD(Handle<HeadAvata>, visitorHead);
    FIELD(Handle<Slider>, visitorHp);
    FIELD(Handle<Label>, visitorName);
    FIELD(Handle<Label>, visitorMoney);
    FIELD(Handle<Button>, visitorDetailBtn);
    FIELD(std::vector<Handle<Button>>, wayBtn);  // to what is out of sight on the left and on the right
    FIELD(std::vector<Handle<Label>>, wayText);
    FIELD(Handle<Node>, purseGo);  // of the sect, where nobody visits
    FIELD(Handle<Label>, purseText);
    FIELD(Handle<Button>, noteBtn);
    FIELD(Handle<Node>, noteNewTag);
    FIELD(Handle<Button>, bagBtn);
    FIELD(Handle<Button>, systemBtn);

    std::string sceneKey_;
    Shared<RoleSP> visitorRole_;
    Page wantedPage_ = Interaction;  // the one that the player chose last
    Handle<PlacePage> currentOpenDetailPanel_;
};

}  // namespace Vellmoor
