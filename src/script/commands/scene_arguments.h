// What only lines of scenes have as arguments.
#pragma once

#include "script/arguments.h"
#include "story/scenes/scene_view.h"
#include "story/scenes/spoken.h"

namespace Vellmoor {

// What is seen above the line; may be empty.
using PictureName = Written<"({BuildSource/GameUI/storyCarPicture/~.png})?">;

// What follows: a scene, or one of a set.
struct SceneKey : std::string {};
template <>
struct ArgumentType<SceneKey> {
    static std::string Form() {
        return "Over|ReturnMenu|[集合]{ElementSets of StoryEventConstruction}|{StoryEventConstruction}";
    }
    static SceneKey Read(const std::string& text) { return {text}; }
};

template <>
struct ArgumentType<Spoken> {
    static std::string Form() { return "(〔{FaceTable}〕)?{speech}"; }
    static Spoken Read(const std::string& text) { return Spoken::Read(text); }
};

NAMED_ENUM(SceneEnd, Over, ReturnMenu);
NAMED_ENUM(LeaveFor, EnterGuanLi, EnterXingXia);

// An unknown one is the usual one.
struct BackgroundName {
    SceneBackground type;
};
template <>
struct ArgumentType<BackgroundName> {
    static std::string Form() { return "Black|Whit|BlackTranslucent|WhitTranslucent|Color|Custom"; }
    static BackgroundName Read(const std::string& text) {
        return {EnumFrom<SceneBackground>(text).value_or(SceneBackground::BlackTranslucent)};
    }
};

}  // namespace Vellmoor
