// The courtyard of the sect, where the player comes home to. Its places lead on, each with a sign that says
// how things stand there, and his people are about.
#pragma once

#include <set>
#include <string>
#include <vector>

#include "engine/loop/routine.h"
#include "places/territory_messages.h"
#include "role/role_messages.h"
#include "script/script_messages.h"
#include "sect/sect_messages.h"
#include "story/scenes/scene_messages.h"
#include "story/story_notes.h"
#include "ui/framework/windows/window.h"
#include "ui/screens/guan_li/hall/curiosity.h"
#include "ui/screens/guan_li/hall/falling_things.h"
#include "ui/screens/guan_li/hall/people_in_yard.h"
#include "ui/screens/guan_li/hall/place_sign.h"
#include "ui/screens/guan_li/hall/seen_while.h"
#include "ui/screens/land/people_in_picture.h"
#include "world/world_messages.h"

namespace Vellmoor {

// One of the scenes beyond the sect's own.
class SceneItemBtn final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(SceneItemBtn);
    void Bind(const std::string& sceneKey, std::function<void(const std::string& key)> clickCallback);

  private:
    FIELD_AS("Text", Handle<Label>, nameText);
    FIELD(Handle<Button>, button);
};

class UIGamLiHallvarPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIGamLiHallvarPanel);

    static void GoToXingXia();
    static void LookDoMainBuild();
    static void LookGameStoryLog();
    static void LookHallvarWuXue();
    static void LookScene(const std::string& key);
    static void LookLiuPai();
    static void LookTravel();

    const engine::SpriteRef& PictureOfYard() const { return yard->GetSprite(); }

  private:
    void OnCreate() override { ShowYard(); }  // so that the right one can be read ahead
    void OnOpen() override;
    void OnShow() override { RefreshAll(); }
    void RefreshAll();
    void ShowYard();
    void ShowHouses();
    void ShowFortune();
    void ShowLight();

    void CheackSystemFun();
    void RefreshSceneItem();
    void RefreshYard();
    void RefreshSigns();

    void OnSystemFlagChange(const SystemFlagChange&) { CheackSystemFun(); }
    void OnNoteChange(const GameStoryNoteChange&) { RefreshSigns(); }
    void OnMoneyChange(const HallvarMoneyChange&) { ShowFortune(), RefreshSigns(); }
    void OnPointsChange(const LocationInteracionCountChange&) { RefreshSigns(); }
    void OnPeopleChange(const HallvarXiaKeChange&) { RefreshYard(), RefreshSigns(); }
    void OnWorkChange(const TerritoryLocationUIRefresh&) {
        if (GetNode().IsActive()) RefreshYard();
    }
    void OnExitAVG(const ExitAVG&) { RefreshAll(); }
    void OnNewDay(const GameWorldTimeChange& change) {
        if (change.unit == WorldTime::Day) RefreshAll();
    }

    void OnTouch(const Shared<RoleSP>& role);
    void LookAt(const Curiosity& thing);
    engine::Routine TellWhatPeopleDo(std::string first = "");
    engine::Routine TellOnce(const PersonInYard& person, const std::string& what, float delay);
    engine::Routine TellOnce(std::string line, float delay);
    engine::Routine TellLine(std::string line);

    FIELD(Handle<Image>, yard);
    FIELD(std::vector<Handle<Image>>, house);
    FIELD(std::vector<Handle<SeenWhile>>, trace);
    FIELD(std::vector<Handle<Curiosity>>, curiosity);
    FIELD(Handle<FallingThings>, air);
    FIELD(Handle<Image>, light);
    FIELD(Handle<Node>, lamps);
    FIELD(std::vector<engine::Color>,
          lights);  // from the night, when nothing can be done any more, to the morning
    FIELD(Handle<Label>, plaque);
    FIELD(Handle<PeopleInPicture>, people);
    FIELD(Handle<PeopleInPicture>, leader);
    FIELD(Handle<Label>, leaderName);
    FIELD(Handle<Node>, talk);
    FIELD(Handle<Label>, talkText);

    FIELD(Handle<PlaceSign>, buildButton);
    FIELD(Handle<PlaceSign>, xingxiaButton);
    FIELD(Handle<PlaceSign>, logButton);
    FIELD(Handle<PlaceSign>, wuxueButton);
    FIELD(Handle<PlaceSign>, liupaiButton);
    FIELD(Handle<PlaceSign>, travelButton);

    FIELD(Handle<Node>, sceneMenu);
    FIELD(Handle<Node>, sceneRect);
    FIELD(Handle<Node>, sceneBtnPrefab);

    std::vector<PersonInYard> present_;
    int toldOn_ = 0;  // the day
    std::set<std::string> told_;
    bool mayHaveForgotten_ = true;  // he has just come back to a game that was begun another day
    engine::RoutineHandle talking_;
};

}  // namespace Vellmoor
