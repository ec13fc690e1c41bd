// What a journey tells the windows that show it.
#pragma once

#include <string>

#include "app/core/events/messages.h"
#include "base/enum_names.h"
#include "base/shared.h"

namespace Vellmoor {

class TravelTerrainData;

NAMED_ENUM(TravelPanelControl, Refresh, Desc, Feedback, Pic, BtnAnimationPly, BtnAnimationPause, GoOrPause,
           OnSelectRoad, OnSelectRoadOver, ArriveEnd, ArriveTarget, XXStory, Battle, Transaction, Barrier,
           OverInteractionTag, CheackInteractionBtnEnable, GoOrPauseSetActive, HideInteractionMenu,
           DisplyInteractionMenu, ChangeToExtraRoad, ReturnToMainRoad);

struct UITravelPanelCtr {
    TravelPanelControl control;
    std::string value = {};  // what some of them need
};

// The party stands on another cell, or has left one.
struct TravelEnterTerrain {};
struct TravelExitTerrain {};
// It is on another road: a detour, or the main one again.
struct TravelChangeExtraRoad {};

// It is over, and he has read how it went.
struct TravelExit {};

// What can be done on the cell where it stands.
struct TravelRefreshInteractionMenu {
    Shared<TravelTerrainData> cell;
};

// Supplies, money, time or points are others than before.
struct TravelResChange {};

// A line that rises above the party, and one that the traveller says; an empty one ends what he said.
struct TravelHUDText {
    std::string text;
};
struct TravelDialogueText {
    std::string text;
};

}  // namespace Vellmoor
