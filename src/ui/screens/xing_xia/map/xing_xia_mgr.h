// The adventure map as it is seen: the land in its season, what stands on it, who walks over it, and how far
// the sect's fame has opened it. It shows what the run's data say, and tells what the player touches.
#pragma once

#include "adventure/map/map_requests.h"
#include "adventure/map/xingxia_go_system.h"
#include "adventure/tables/map_squares.h"
#include "engine/loop/tween.h"
#include "engine/stage/camera.h"
#include "engine/stage/line_view.h"
#include "engine/widgets/input.h"
#include "sect/sect_messages.h"
#include "ui/framework/windows/window.h"
#include "ui/screens/xing_xia/map/ferry.h"
#include "ui/screens/xing_xia/map/map_location_group_item.h"
#include "ui/screens/xing_xia/map/map_role_item.h"

namespace Vellmoor {

class XingXiaMgr final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(XingXiaMgr);

    // Until the player touches him again, or nothing at all.
    void ShowWay(const ShowWayOfXXMapInteraction& asked, const ReplyTo<ShowWayOfXXMapInteraction>& reply);

  private:
    void OnOpen() override;
    void OnShow() override;  // a fight may have taken the scene away
    void OnHide() override;  // and has land of its own
    void OnFrame() override;
    void OnClose() override;

    void BuildScene();
    void AddLand();
    void AddPlaces();
    void ReSetMapViewScale();
    void LookAtOpenedLand(const MapViewScale& scale);
    void LookAtOpenedPlaces(const MapViewScale& scale);
    void LayMistOverItsEdges();
    void ShowWalkers();
    void ShowEvents();
    void HidePath();
    void MakeRoomForLabels();
    engine::Area LandInSight() const;

    void OnTouch(engine::Vector2 pixel);
    void TellOfPlace(engine::Vector2 pixel);
    void Decide(bool meets);
    void OnDataChange(const XXMapInteracionDataChange&) { ShowEvents(), ShowWalkers(); }
    void OnFameChange(const HallvarShengWangChange&) { ReSetMapViewScale(); }

    FIELD(Handle<Node>, tags);  // names and slips, over what they belong to
    FIELD(Handle<Node>, nameTag);
    FIELD(Handle<Node>, homeTag);
    FIELD(Handle<Node>, slip);
    FIELD(Handle<Node>, placeTold);  // where nothing waits
    FIELD(Handle<Node>, inSight);    // between the bars
    FIELD(Handle<Node>, walkerSign);
    FIELD(Handle<Image>, rim);  // mist over what isn't opened yet
    FIELD(engine::Color, wayColor);
    FIELD(Handle<Node>, chosenGo);  // whose way is shown, and what one can do
    FIELD(Handle<Label>, chosenText);
    FIELD(Handle<Label>, chosenWay);
    FIELD(float, chosenAbove);  // how much higher that lies where it would hide him
    FIELD(Handle<Button>, meetBtn);
    FIELD(Handle<Button>, leaveBtn);

    Handle<Node> scene_;
    Handle<engine::Camera> camera_;
    Handle<engine::LineView> path_;
    Handle<Ferry> ferry_;
    engine::Vector2 chosenAt_;  // where its layout puts the choice
    float shape_ = 0;           // of the window: its height by its width
    std::vector<MapLocationGroupItem> places_;
    std::vector<MapRoleItem> walkers_;
    MapLabel told_;
    engine::Tween toldFor_;
    Subscription touches_;

    struct Asked {
        std::string key;
        ReplyTo<ShowWayOfXXMapInteraction> reply;
    };
    std::optional<Asked> asked_;
};

}  // namespace Vellmoor
