// The fixed names of the game's content: folders, settings and texts by their path keys, and the bundles that
// are packed from whole folders. Templates stand in template_paths.h, single pictures in picture_paths.h.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "resource/paths/picture_paths.h"
#include "resource/paths/template_paths.h"
#include "resource/pools/pool_config.h"

namespace Vellmoor::ConStr {

struct BundleFolder {
    const char* bundle;
    const char* source;  // a folder, or a single file
};
const std::vector<BundleFolder>& ABFolderDict();
// What the server's actions are called in logs.
const std::map<int, std::string>& ActionNameDict();
// Bundles of map tiles that are there beside the indexed ones.
const std::vector<std::string>& AdditionalABs();
const std::vector<std::string>& TemplateSearchPaths();
inline const std::vector<KTObjectPoolConfig> TemplatePoolConfig;  // no pool needs settings of its own yet

// The key text of the packed files, which the boot installs too.
std::string GLOBAL_DESKEY();

// --- Settings and texts ---

inline constexpr const char* VellmoorGameConfigSetting =
    "Assets/BuildSource/ScriptObject/Configs/VellmoorGameConfigSetting.asset";
inline constexpr const char* VellmoorGameConfigPathFormat =
    "Assets/BuildSource/ScriptObject/VellmoorGameConfig/{0}.asset";
inline constexpr const char* GameStringKeyConfig =
    "Assets/BuildSource/ScriptObject/Configs/GameStringKeyConfig.asset";
inline constexpr const char* BehaviorSimulatorConfig =
    "Assets/BuildSource/ScriptObject/Configs/BehaviorSimulatorConfig.asset";
inline constexpr const char* Model2DConfig = "Assets/BuildSource/ScriptObject/Configs/Model2DConfig.asset";
inline constexpr const char* Filtertext = "Assets/BuildSource/filtertext.txt";
inline constexpr const char* Names = "Assets/BuildSource/names.txt";
inline constexpr const char* Names2 = "Assets/BuildSource/names2.txt";
inline constexpr const char* Names3 = "Assets/BuildSource/names3.txt";

// --- Folders ---

inline constexpr const char* BigImagePath = "Assets/BuildSource/GameUI/BigImage/";
inline constexpr const char* GuanLiPath = "Assets/BuildSource/GameUI/GuanLi/";
inline constexpr const char* ArticleIconsPath = "Assets/BuildSource/GameUI/articleIcons/";
inline constexpr const char* InteractionIconPath = "Assets/BuildSource/GameUI/InteractionIcon/";
inline constexpr const char* NormalPath = "Assets/BuildSource/GameUI/Normal/";
inline constexpr const char* PointExchangeIconsPath = "Assets/BuildSource/GameUI/pointExchangeIcons/";
inline constexpr const char* PrepareStoryPicPath = "Assets/BuildSource/GameUI/PrepareStoryPic/";
inline constexpr const char* StartPath = "Assets/BuildSource/GameUI/Start/";
inline constexpr const char* StoryCarPicturePath = "Assets/BuildSource/GameUI/storyCarPicture/";
inline constexpr const char* WuxueIconsPath = "Assets/BuildSource/GameUI/wuxueIcons/";
inline constexpr const char* XingXiaPath = "Assets/BuildSource/GameUI/XingXia/";
inline constexpr const char* BodysPath = "Assets/BuildSource/headavata/bodys/";
inline constexpr const char* DetailsPath = "Assets/BuildSource/headavata/details/";
inline constexpr const char* HeadAvataBodys = BodysPath;
inline constexpr const char* HeadAvataDetails = DetailsPath;
inline constexpr const char* HeadPicPath = "Assets/BuildSource/GameUI/headpic/";
inline constexpr const char* ImageFontPath = "Assets/BuildSource/GameUI/ImageFont/";
inline constexpr const char* ImageFontAoYiRed = "Assets/BuildSource/GameUI/ImageFontAoYiRed/";
inline constexpr const char* TravelPath = "Assets/BuildSource/GameUI/Travel/";
inline constexpr const char* TheaterIconPath = "Assets/BuildSource/GameUI/TheaterIcon/";
inline constexpr const char* LocationImagePicPath = "Assets/BuildSource/GameUI/LocationImagePic/";
inline constexpr const char* LocationSmallIconPath = "Assets/BuildSource/GameUI/LocationSmallIcon/";
inline constexpr const char* BuildGroupPicPath = "Assets/BuildSource/GameUI/BuildGroupPic/";
inline constexpr const char* MusicPath = "Assets/BuildSource/Music/";
inline constexpr const char* ScriptObjectConfigsPath = "Assets/BuildSource/ScriptObject/Configs/";
inline constexpr const char* ScriptObjectGameScreenPlayConfigPath =
    "Assets/BuildSource/ScriptObject/GameScreenPlayConfig/";
inline constexpr const char* ScriptObject_VellmoorGameConfig_Path =
    "Assets/BuildSource/ScriptObject/VellmoorGameConfig/";
inline constexpr const char* ScriptObject_Animation2DAssets_Path =
    "Assets/BuildSource/ScriptObject/Animation2DAssets/";
inline constexpr const char* ScriptObject_XXMap_Path = "Assets/BuildSource/ScriptObject/XXMap/";
inline constexpr const char* ShaderPath = "Assets/BuildSource/Shader/";

inline constexpr const char* TravelArt_Path = "Assets/BuildSource/Sprite/TravelArt/";
inline constexpr const char* XingXiaGo_Path = "Assets/BuildSource/Sprite/XingXia/";
inline constexpr const char* BattleModel_Animal_Path = "Assets/BuildSource/Sprite/BattleModel/animal/";
inline constexpr const char* BattleModel_Man_Path = "Assets/BuildSource/Sprite/BattleModel/man/";
inline constexpr const char* BattleModel_Female_Path = "Assets/BuildSource/Sprite/BattleModel/femal/";
inline constexpr const char* W_hanyanPath = "Assets/BuildSource/BattleSprite/Hero/w_hanyan/";
inline constexpr const char* Mb1Path = "Assets/BuildSource/BattleSprite/Soldier/mb1/";
inline constexpr const char* Wb1Path = "Assets/BuildSource/BattleSprite/Soldier/wb1/";
inline constexpr const char* BattleWorldUIPath = "Assets/BuildSource/BattleWorldUI/";
inline constexpr const char* EffectPath = "Assets/Effects/Prefabs/Test/";

// --- Figures ---

inline constexpr const char* ModelDescXmlPath = "Assets/3D/XML";
inline constexpr const char* MaleController = "Assets/3D/Animation/controllers/male.controller";
inline constexpr const char* MaleAvata = "Assets/3D/Model/NanModel/nan_body1.FBX";
inline constexpr const char* FemaleController = "Assets/3D/Animation/controllers/female.controller";
inline constexpr const char* FemaleAvata = "Assets/3D/Model/NvModel/nv_body5.FBX";

}  // namespace Vellmoor::ConStr
