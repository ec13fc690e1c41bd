// What a scene asks of the panel that shows it: who speaks, what he says, and what the player can answer.
// The panel sets ExecuteNext of the scene when a text that was waited for is read.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "base/enum_names.h"
#include "base/shared.h"

namespace Vellmoor {

class RoleSP;

NAMED_ENUM(SceneBackground, Black, Whit, BlackTranslucent, WhitTranslucent, Color, Custom);

struct DisplayBackground {
    using Answer = void;
    SceneBackground type = SceneBackground::BlackTranslucent;
};

// Who speaks.
struct DisplayRoleHead {
    using Answer = void;
    std::string portrait, name;
};
struct HideRoleHead {
    using Answer = void;
};

// What is said, and what is told. Without seconds it stays until the player clicks.
struct DisplayDialogue {
    using Answer = void;
    std::string text;
    std::optional<float> seconds = {};
};
struct HideDialogue {
    using Answer = void;
};
struct DisplayDesc {
    using Answer = void;
    std::string text;
    std::string picture;  // see GetStoryCarPicture(); may be empty
    std::optional<float> seconds = {};
};
struct HideDesc {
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
    bool isEnabled = true;
};

// Views that take the scene's place for a moment.
struct DisplaySceneBattle {  // both leaders, before it begins
    using Answer = void;
    Shared<RoleSP> ours, theirs;
};
struct SimpleSelectRole {  // one of them joins, or none
    using Answer = void;
    std::vector<Shared<RoleSP>> roles;
};
struct CustomSelectXiaKe {
    using Answer = void;
    std::string count;
    std::string giveUpKey, overKey;  // what follows
    std::string tags, selectConfig;
};
struct OpenSceneCompetition {
    using Answer = void;
    // The rounds that ComCompetitionSystem holds, in their order, each with the key that follows it.
    struct Round {
        std::string key, value;
    };
    std::vector<Round> rounds;
};

}  // namespace Vellmoor
