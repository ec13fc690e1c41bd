// The icons and frames that windows choose by a level or a kind.
#pragma once

#define NORMAL_ICON(name, file)         \
    inline constexpr const char* name = \
        "Assets/BuildSource/GameUI/Normal/Icons/normal-icons-" file "-style_0.png"
#define HERO_LIST_PICTURE(name, file)   \
    inline constexpr const char* name = \
        "Assets/BuildSource/GameUI/GuanLi/herolist/guanli-herolist-" file "-style_0.png"
#define NORMAL_FRAME(name, file)        \
    inline constexpr const char* name = \
        "Assets/BuildSource/GameUI/Normal/frames/normal-frames-" file "-style_0.png"

namespace Vellmoor::ConStr {

NORMAL_ICON(ShengWangLevelIconLv1, "ShengWangLv1Icon");
NORMAL_ICON(ShengWangLevelIconLv2, "ShengWangLv2Icon");
NORMAL_ICON(ShengWangLevelIconLv3, "ShengWangLv3Icon");
NORMAL_ICON(ShengWangLevelIconLv4, "ShengWangLv4Icon");
NORMAL_ICON(ShengWangLevelIconLv5, "ShengWangLv5Icon");
NORMAL_ICON(ShengWangLevelIconLv6, "ShengWangLv6Icon");
NORMAL_ICON(ShengWangLevelIconLv7, "ShengWangLv7Icon");
NORMAL_ICON(ShengWangLevelIconLv8, "ShengWangLv8Icon");
NORMAL_ICON(ShengWangLevelIconLv9, "ShengWangLv9Icon");
NORMAL_ICON(ShengWangLevelIconLv10, "ShengWangLv10Icon");

HERO_LIST_PICTURE(XiaKeCarAptitudeLevelKuangLv1, "dingCar");
HERO_LIST_PICTURE(XiaKeCarAptitudeLevelKuangLv2, "bingCar");
HERO_LIST_PICTURE(XiaKeCarAptitudeLevelKuangLv3, "yiCar");
HERO_LIST_PICTURE(XiaKeCarAptitudeLevelKuangLv4, "jiaCar");
HERO_LIST_PICTURE(XiaKeCarAptitudeLevelKuangLv5, "jueCar");
HERO_LIST_PICTURE(XiaKeCarAptitudeLevelIconLv1, "dingText");
HERO_LIST_PICTURE(XiaKeCarAptitudeLevelIconLv2, "bingText");
HERO_LIST_PICTURE(XiaKeCarAptitudeLevelIconLv3, "yiText");
HERO_LIST_PICTURE(XiaKeCarAptitudeLevelIconLv4, "jiaText");
HERO_LIST_PICTURE(XiaKeCarAptitudeLevelIconLv5, "jueText");

NORMAL_ICON(TravelMapCellBarrier, "travel-Barrier");
NORMAL_ICON(TravelMapCellBattle, "travel-Battle");
NORMAL_ICON(TravelMapCellCollect, "travel-Collect");
NORMAL_ICON(TravelMapCellEventTag, "travel-EventTag");
NORMAL_ICON(TravelMapCellHallvar, "travel-Hallvar");
NORMAL_ICON(TravelMapCellTargetEvent, "travel-TargetEvent");
NORMAL_ICON(TravelMapCellTransaction, "travel-Transaction");
NORMAL_ICON(TravelMapCellTreasure, "travel-Treasure");
NORMAL_ICON(TravelMapCellXiaKe, "travel-XiaKe");
NORMAL_ICON(TravelStation, "travel-Station");
NORMAL_ICON(TravelBranch, "travel-Branch");
NORMAL_ICON(TravelExploreShop, "travel-ExploreShop");

NORMAL_FRAME(FeatureTagFramePurple, "featureTagFramePurple");
NORMAL_FRAME(FeatureTagFrameRed, "featureTagFrameRed");
inline constexpr const char* UIStoryLogNodeEndFrame =
    "Assets/BuildSource/GameUI/GuanLi/gamelog/guanli-gamelog-treeRedNode-style_0.png";
inline constexpr const char* UIStoryLogNodeNormalFrame =
    "Assets/BuildSource/GameUI/GuanLi/gamelog/guanli-gamelog-treeNode-style_0.png";
inline constexpr const char* UIBuildTeamIconPath = "Assets/BuildSource/GameUI/GuanLi/build/{0}.png";

}  // namespace Vellmoor::ConStr

// Formats that take a name or a level.
namespace Vellmoor::VellmoorPathSetting {

inline constexpr const char* VELLMOOR_GAME_CONFIG_FILE_PATH =
    "Assets/BuildSource/ScriptObject/VellmoorGameConfig/";
inline constexpr const char* SCREEN_PLAY_CONFIG_FILE_PATH =
    "Assets/BuildSource/ScriptObject/GameScreenPlayConfig/";
inline constexpr const char* ArticleIconPath = "Assets/BuildSource/GameUI/articleIcons/{0}.png";
inline constexpr const char* WuXueIconFilePath = "Assets/BuildSource/GameUI/wuxueIcons/{0}.png";
NORMAL_FRAME(ArticleFrameFileFormat, "ArticleFrames{0}");
NORMAL_FRAME(ArticleLightFrameFileFormat, "ArticleFramesLight{0}");
NORMAL_FRAME(ArticleTreasureFrameFileFormat, "TreasureFrames{0}");
NORMAL_FRAME(ArticleTreasureLightFrameFileFormat, "TreasureFramesLight{0}");
NORMAL_FRAME(HeadFrameFileFormat, "HeadFrames{0}");
NORMAL_FRAME(HeadLightFrameFileFormat, "HeadFramesLight{0}");
NORMAL_FRAME(WuXueFrameFileFormat, "WuXueFrames{0}");
NORMAL_FRAME(WuXueLightFrameFileFormat, "WuXueFramesLight{0}");

}  // namespace Vellmoor::VellmoorPathSetting

#undef NORMAL_ICON
#undef HERO_LIST_PICTURE
#undef NORMAL_FRAME
