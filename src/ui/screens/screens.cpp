/*
 * Adds the game's windows by calling one function for each group of screens, the cards first. A
 * new group needs its header included here and its own call in AddScreens, or its windows won't be
 * added with the rest.
 */
#include "ui/screens/screens.h"

#include "avatar/avatar_windows.h"
#include "ui/screens/battle/battle_scene_manager.h"
#include "ui/screens/cards/cards.h"
#include "ui/screens/guan_li/guan_li_windows.h"
#include "ui/screens/heroes/heroes_windows.h"
#include "ui/screens/journey/journey_windows.h"
#include "ui/screens/land/land_windows.h"
#include "ui/screens/start/start_windows.h"
#include "ui/screens/story/story_windows.h"
#include "ui/screens/system/system_windows.h"
#include "ui/screens/xing_xia/xing_xia_windows.h"

namespace Vellmoor {

void AddScreens() {
    AddCards();
    AddAvatarWindows();
    AddSystemWindows();
    AddStartWindows();
    AddGuanLiWindows();
    AddHeroWindows();
    AddLandWindows();
    AddStoryWindows();
    AddXingXiaWindows();
    AddBattleWindows();
    AddJourneyWindows();
}

}  // namespace Vellmoor
