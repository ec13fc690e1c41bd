// What a scene asks of the panel that shows it: who speaks, what he says, and what the player can answer.
// Whoever lets something be read, or decided, waits for the answer.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "base/enum_names.h"
#include "base/shared.h"

namespace Vellmoor {

class RoleSP;

NAMED_ENUM(SceneBackground, Black, Whit, BlackTranslucent, WhitTranslucent, Color, Custom);

// The panel, with nothing on it yet. The answer comes when it can be seen.
struct OpenScene {
    using Answer = void;
};
struct CloseScene {
    using Answer = void;
};

struct DisplayBackground {
    using Answer = void;
    SceneBackground type = SceneBackground::BlackTranslucent;
};

// Who speaks.
struct DisplayRoleHead {
    using Answer = void;
    std::string portrait, name;
    std::string face = {};  // see spoken.h
};
struct HideRoleHead {
    using Answer = void;
};

// What is said, and what is told. The answer comes when it is read: after so many seconds, or by the player's
// touch.
struct DisplayDialogue {
    using Answer = void;
    std::string text;
    std::optional<float> seconds = {};
};
struct HideDialogue {
    using Answer = void;
    bool fades = false;  // else it is gone at once
};
struct DisplayDesc {
    using Answer = void;
    std::string text;
    std::string picture;  // see GetStoryCarPicture(); may be empty
    std::optional<float> seconds = {};
};
struct HideDesc {
    using Answer = void;
    bool fades = false;
    bool keepsPicture = false;  // only the line goes: what the player is asked is about what he sees
};
struct ReadNoMore {  // what waits there is read
    using Answer = void;
};
struct HideForeground {  // all of the above, and every choice
    using Answer = void;
};

// One thing that the player can answer.
struct AddSelectItem {
    using Answer = void;
    std::string text;
    std::string key;          // what follows it, see GameAVGSystem::SetNextStoryKey()
    std::string action = {};  // somebody or something has to be chosen first: "AVGSelectWorkerToDo:1"
    bool once = false;        // in this scene
    int32_t cost = 0;         // interaction points
    int32_t price = 0;        // liang of the sect
    std::optional<int32_t> chance = {};  // in percent, where it is a contest
    bool isEnabled = true;
};

struct ClearSelectItems {  // one was chosen
    using Answer = void;
};

// What can be done with whoever is met, or at a place. Each action is a line of script.
struct OfferActions {
    using Answer = void;
    struct Item {
        std::string text, action;
        bool isEnabled = true;
        bool isNew = false;  // it couldn't be done before, and hasn't been since
    };
    std::vector<Item> items;
    std::string greeting = {};  // what is said first
    std::string changes = {};   // by the last one: "心情+3"
};
struct HideActions {
    using Answer = void;
};

// Views that take the scene's place for a moment.
struct DisplaySceneBattle {  // both leaders, before it begins, and what all are worth who stand there
    using Answer = bool;     // whether it begins
    Shared<RoleSP> ours, theirs;
    int32_t ourStrength = 0, theirStrength = 0;
    bool canRetreat = false;
};
struct SimpleSelectRole {  // one of them joins, or none
    using Answer = void;
    std::vector<Shared<RoleSP>> roles;
};
struct CustomSelectXiaKe {
    using Answer = std::string;  // the key that follows
    std::string count;
    std::string giveUpKey, overKey;
    std::string tags, selectConfig;
};
struct OpenSceneCompetition {
    using Answer = std::string;  // what follows the result; empty where its row names nothing
    // The rounds that ComCompetitionSystem holds, in their order, each with the key that follows it.
    struct Round {
        std::string key, value;
    };
    std::vector<Round> rounds;
};

}  // namespace Vellmoor
