// The path keys of what stands in the world. Those of windows follow from their class: see WindowPath().
#pragma once

#include <string>

#define TEMPLATE_AS(name, folder, file) \
    inline constexpr const char* name = "Assets/BuildSource/Prefabs/" folder "/" file ".prefab"
#define TEMPLATE(folder, name) TEMPLATE_AS(name, folder, #name)

namespace Vellmoor::ConStr {

// A window lies in the folder of its group, under the name of its class: WindowPath("Common", "UIInnWin").
inline std::string WindowPath(const std::string& group, const std::string& name) {
    return "Assets/BuildSource/Prefabs/UI/" + group + "/" + name + ".prefab";
}

TEMPLATE("Travel", TravelElementObj);
TEMPLATE_AS(TravailRoot, "Travel", "TravelRoot");
TEMPLATE_AS(TravailTerrain, "Travel", "TravelTerrain");

TEMPLATE("XingXiaGo", MapRoleItem);

TEMPLATE("StoryCar", DialogueCarItemLeft);
TEMPLATE("StoryCar", DialogueCarItemRight);
TEMPLATE("StoryCar", StoryCompetitionDic);

TEMPLATE_AS(BattleArrorObj, "Battle", "Arrow");
TEMPLATE("Battle", BattleScene);
TEMPLATE("Battle", BattleUnit);

}  // namespace Vellmoor::ConStr

// The windows that come with the application itself: they can be shown before the index is read.
namespace Vellmoor::UIResourcesPath {

inline constexpr const char* UIStartAnimationPanel = "UIPrefabs/UIStartAnimationPanel";
inline constexpr const char* UIStartLoadingPanel = "UIPrefabs/UIStartLoadingPanel";
inline constexpr const char* UIHotFixPanel = "UIPrefabs/UIHotFixPanel";
inline constexpr const char* UISystemPopUpTipsPanelLocalRes = "UIPrefabs/UISystemPopUpTipsPanelLocalRes";

}  // namespace Vellmoor::UIResourcesPath

#undef TEMPLATE
#undef TEMPLATE_AS
