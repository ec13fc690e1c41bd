// What a hero did on its own, as told to the player.
#pragma once

#include "persist/save/saveable_pojo.h"

namespace Vellmoor {

NAMED_ENUM(XiaKeBehavior, Init = -1, Common, Rest, XingXia, XiWu, XiuWen, Work, Social, Transaction,
           Recreation, MoodBreakdown, Inspiration, BirthdayParty, Imprison);

class XiaKeBehaviorReport : public SaveablePojo<XiaKeBehaviorReport> {
  public:
    XiaKeBehaviorReport();

    SAVED_AS("BehaviorType", XiaKeBehavior, XiaKeBehaviorType);
    SAVED(Text, StartTime);  // year/month/day
    SAVED(Text, EndTime);
    SAVED(Text, Desc);
    SAVED_AS("ImportantTag", bool, IsImportant);
    SAVED(Text, Event);       // its row; empty in old saves
    SAVED(bool, IsGreatDay);  // he would still tell his friends of it years later
};

}  // namespace Vellmoor
