// What a journey tells the panel that shows it.
#pragma once

#include <string>

#include "app/core/events/messages.h"
#include "base/enum_names.h"

namespace Vellmoor {

NAMED_ENUM(TravelPanelControl, Refresh, Desc, Feedback, Pic, BtnAnimationPly, BtnAnimationPause, GoOrPause,
           OnSelectRoad, OnSelectRoadOver, ArriveEnd, ArriveTarget, XXStory, Battle, Transaction, Barrier,
           OverInteractionTag, CheackInteractionBtnEnable, GoOrPauseSetActive, HideInteractionMenu,
           DisplyInteractionMenu, ChangeToExtraRoad, ReturnToMainRoad);

struct UITravelPanelCtr {
    TravelPanelControl control;
    std::string value = {};  // what some of them need
};

}  // namespace Vellmoor
