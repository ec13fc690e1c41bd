// Something that somebody says when the player stops by: who, when, and in which words. docs/talks.md tells
// how they are written.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

class RoleTalkTable : public KeyedPojo {
  public:
    FIELD(Text, topic);                                 // what the scene has led to; mostly none
    FORM_FIELD("{condition}\n...", Text, conditions);   // for who speaks
    FORM_FIELD("{RoleStateTable}\n...", Text, states);  // what he is doing; any of them
    FORM_FIELD("{condition}\n...", Text, other);        // for somebody else whom it is about
    FORM_FIELD("{relation}", Text, tie);                // what that one is to him: 恋人
    // How the two stand to each other who act it out: sets of conditions, all of which hold.
    FORM_FIELD("{ElementSets}\n...", Text, between);
    // A story between him and whom it is about, by what comes next in it: "0:线·口渴" where he has begun it,
    // "1:线·口渴" where the other has.
    FORM_FIELD("(0|1):{BehaviorEventTable}\n...", Text, story);
    // For how many days he, and whom it is about, must have been in the sect.
    FIELD(int32_t, daysHere);
    KEY_FIELD(RoleTalkTable, Text, after);  // what he has said before
    FIELD(int32_t, afterDays);              // and how long ago, at least
    FIELD(bool, chapter);                   // of his own story: one in ten days, whoever tells it
    FIELD(int32_t, urgency);                // above 0: before all others, the most urgent first
    FIELD(int32_t, rest);                   // days until an urgent one comes again; 0: never
    FORM_FIELD("{?BuildSource/GameUI/storyCarPicture/~.png}", Text, picture);
    // One thought a line, each with a face (see spoken.h). In () stands what is seen.
    FORM_FIELD("([name]：|客人：)?(〔{FaceTable}〕)?{speech}\n...", Text, says);
    // Who speaks where a line begins with 客人：. The key is his name.
    KEY_FIELD(LiHuiConfigTable, Text, guest);
    // What the player may say to it, what follows, and where that leads if not to the end of the talk.
    FORM_FIELD("{text}#{text}(#{StoryEventConstruction})?\n...", Text, answers);
    KEY_FIELD(StoryEventConstruction, Text, scene);      // what it leads to
    FORM_FIELD("{script}\n...", Text, feedbackScripts);  // what it changes
    FIELD(int32_t, closer);                              // how much better those two like each other then
};

}  // namespace Vellmoor
