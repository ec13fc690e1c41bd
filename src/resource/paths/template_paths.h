// The path keys of all object templates: windows, rows and icons of windows, and what stands in the world.
#pragma once

#define TEMPLATE_AS(name, folder, file) \
    inline constexpr const char* name = "Assets/BuildSource/Prefabs/" folder "/" file ".prefab"
#define TEMPLATE(folder, name) TEMPLATE_AS(name, folder, #name)

namespace Vellmoor::ConStr {

TEMPLATE("UI/Common", UIArticleFeatureTag);
TEMPLATE("UI/Common", UIArticleItem);
TEMPLATE("UI/Common", UIBattleLoadingPanel);
TEMPLATE("UI/Common", UIBattleResultPanel);
TEMPLATE("UI/Common", UICommonBackgroundPanel);
TEMPLATE("UI/Common", UICommonFeedbackPopuWin);
TEMPLATE("UI/Common", UIEffectInfoItem);
TEMPLATE("UI/Common", UIExperienceInfoItem);
TEMPLATE("UI/Common", UIExplorerTreeAutoTriggerWin);
TEMPLATE("UI/Common", UIFlotageTipsWin);
TEMPLATE("UI/Common", UIFormulaItem);
TEMPLATE("UI/Common", UIGameOverPanel);
TEMPLATE("UI/Common", UIHallvarLiuPaiImageSelectPanel);
TEMPLATE("UI/Common", UIHallvarWuXueMenuPanel);
TEMPLATE("UI/Common", UILocationExploreTreePanel);
TEMPLATE("UI/Common", UILookArticleDetailPopUpWin);
TEMPLATE("UI/Common", UILookEquipmentDetailPopUpWin);
TEMPLATE("UI/Common", UILookSoldierDetailPanel);
TEMPLATE("UI/Common", UIManufacturePopUpWin);
TEMPLATE("UI/Common", UIMissionNotePopupWin);
TEMPLATE("UI/Common", UIRelationFormDetailWin);
TEMPLATE("UI/Common", UIRelationInfoItem);
TEMPLATE("UI/Common", UIReporListPopUpWinA);
TEMPLATE("UI/Common", UIReportMessageItem);
TEMPLATE("UI/Common", UIRewardMessageItem);
TEMPLATE("UI/Common", UIRoleAttributeDetailPanel);
TEMPLATE("UI/Common", UIRoleBehaviorDetailPanel);
TEMPLATE("UI/Common", UIRoleDetailBgPanel);
TEMPLATE("UI/Common", UIRoleDetailPanel);
TEMPLATE("UI/Common", UIRoleEquipBackpackDetailPanel);
TEMPLATE("UI/Common", UIRoleFrameItem);
TEMPLATE("UI/Common", UIRoleSelectListHeadItem);
TEMPLATE("UI/Common", UIRoleSoldierLiuPaiSelectPanel);
TEMPLATE("UI/Common", UIRoleSoldierPanel);
TEMPLATE("UI/Common", UIRoleTalentDetailPanel);
TEMPLATE("UI/Common", UIRoleWuXuePanel);
TEMPLATE("UI/Common", UIRunCompetitionWin);
TEMPLATE("UI/Common", UISelectArticlDetailPopuWin);
TEMPLATE("UI/Common", UISelectEquipmentToRolePopUpWin);
TEMPLATE("UI/Common", UISelectRoleToDoPopUpWin);
TEMPLATE("UI/Common", UISelectRoleToEquipPopUpWin);
TEMPLATE("UI/Common", UIShengWangUpgradePopupWin);
TEMPLATE("UI/Common", UIStrategyTreePanel);
TEMPLATE("UI/Common", UISubmitArticles);
TEMPLATE("UI/Common", UISystemMenuWin);
TEMPLATE("UI/Common", UISystemPopUpTipsPanel);
TEMPLATE("UI/Common", UISystemSaveOrLoadWin);
TEMPLATE("UI/Common", UITextInputPopUpWin);
TEMPLATE("UI/Common", UIWaitingLoadingPanel);
TEMPLATE("UI/Common", UIWuXueAoYiSelectPanel);
TEMPLATE("UI/Common", UIWuXueDetailSelectiPopUpWin);
TEMPLATE("UI/Common", UIWuXueFrameItem);
TEMPLATE("UI/Common", UIWuXueMiJiUseMenuPopUpWin);
TEMPLATE("UI/Common", UIWuXueXiuLianPanel);
TEMPLATE("UI/Common", UIXiaKeExperienceSelectWin);
TEMPLATE("UI/Common", UIXiaKesSelectingPanel);

TEMPLATE("UI/Loading", UIGameStateLoadingPanel);

TEMPLATE("UI/Main", UIHeadAvataEditorPanel);
TEMPLATE("UI/Main", UIMainBackgroundPanel);
TEMPLATE("UI/Main", UIMainMenuPanel);
TEMPLATE("UI/Main", UINeiLianMaterialItem);
TEMPLATE("UI/Main", UINeiLianPreSetItem);
TEMPLATE("UI/Main", UINewGameInfoSettingPanel);
TEMPLATE("UI/Main", UINewGameLevelSelectPanel);
TEMPLATE("UI/Main", UINewGamePointSelectPanel);
TEMPLATE("UI/Main", UINewGameStorySelectPanel);
TEMPLATE("UI/Main", UINewGameYSSelectPanel);
TEMPLATE("UI/Main", UIPointSelectItem);
TEMPLATE("UI/Main", UIUserLoginPanel);

TEMPLATE("UI/GuanLi", UIBuildConstructionFeaturePopUpWin);
TEMPLATE("UI/GuanLi", UIBuildPlanConstructionPopUpWin);
TEMPLATE("UI/GuanLi", UIBuildTeamDetailPopUpWin);
TEMPLATE("UI/GuanLi", UICarriagePopUpWin);
TEMPLATE("UI/GuanLi", UICollectResourcesPanel);
TEMPLATE("UI/GuanLi", UIConstructionTeamSelectPopUpWin);
TEMPLATE("UI/GuanLi", UIGamLiHallvarPanel);
TEMPLATE("UI/GuanLi", UIGameStoryLogPanel);
TEMPLATE("UI/GuanLi", UIGuanLiArticleListPanel);
TEMPLATE("UI/GuanLi", UIGuanLiHallvarLiuPaiPanel);
TEMPLATE("UI/GuanLi", UIGuanLiHallvarMenuBarPanel);
TEMPLATE("UI/GuanLi", UIGuanLiHallvarTopBarPanel);
TEMPLATE("UI/GuanLi", UIGuanLiRegulatorFactionPanel);
TEMPLATE("UI/GuanLi", UIGuanLiRegulatorLocationInvestmentPopUpWin);
TEMPLATE("UI/GuanLi", UIGuanLiRegulatorLocationPanel);
TEMPLATE("UI/GuanLi", UIGuanLiRegulatorMenuPanel);
TEMPLATE("UI/GuanLi", UIGuanLiRegulatorRoleCtrWin);
TEMPLATE("UI/GuanLi", UIGuanLiRegulatorRoleInfoCar);
TEMPLATE("UI/GuanLi", UIGuanLiRegulatorRolePanel);
TEMPLATE("UI/GuanLi", UIGuanLiRegulatorRowInfoItem);
TEMPLATE("UI/GuanLi", UIGuanLiRegulatorSalaryCtrWin);
TEMPLATE("UI/GuanLi", UIGuanLiRegulatoriLocationManagemenWin);
TEMPLATE("UI/GuanLi", UIGuanLiTargetPanel);
TEMPLATE("UI/GuanLi", UIGuanLiTeamPanel);
TEMPLATE("UI/GuanLi", UIGuanLiTeamPosItem);
TEMPLATE("UI/GuanLi", UIGuanLiXiaKesPanel);
TEMPLATE_AS(UIGuanLiTravelReadyPanel, "UI/GuanLi", "UIGuanliTravelReadyPanel");
TEMPLATE("UI/GuanLi", UIHallvarStatePopuWin);
TEMPLATE("UI/GuanLi", UISelectHorsePopUpWin);
TEMPLATE("UI/GuanLi", UISelectLinkLocationPopUpWin);
TEMPLATE("UI/GuanLi", UISelectRoleToLearningSkillPopUpWin);
TEMPLATE("UI/GuanLi", UISelectRoleToSeeMoviePopUpWin);
TEMPLATE("UI/GuanLi", UIStablePopUpWin);
TEMPLATE("UI/GuanLi", UITerritoryBuildBackgroundPanel);
TEMPLATE("UI/GuanLi", UITerritoryBuildConstructionPanel);
TEMPLATE("UI/GuanLi", UITerritoryBuildConstructionTreePanel);
TEMPLATE("UI/GuanLi", UITerritoryBuildFeaturesPanel);
TEMPLATE("UI/GuanLi", UITerritoryBuildInfoPanel);
TEMPLATE("UI/GuanLi", UITerritoryBuildInteractionItem);
TEMPLATE("UI/GuanLi", UITerritoryBuildInteractionPanel);
TEMPLATE("UI/GuanLi", UITerritoryBuildReportPanel);
TEMPLATE("UI/GuanLi", UITerritoryBuildToolBarPanel);
TEMPLATE("UI/GuanLi", UITerritoryBuildWorkProjectPanel);
TEMPLATE("UI/GuanLi", UITheateReportPopUpWin);
TEMPLATE("UI/GuanLi", UITheaterPanel);
TEMPLATE("UI/GuanLi", UITransactionPopUpWin);
TEMPLATE_AS(UITraverOverPanel, "UI/GuanLi", "UITravelOverPopUpWin");
TEMPLATE("UI/GuanLi", UIWorkerReportPopUpWin);
TEMPLATE("UI/GuanLi", UIXiaKeCarItem);

TEMPLATE("UI/XingXia", UIXiaXingSoldierNumberItem);
TEMPLATE("UI/XingXia", UIXingXiaPowerFillItem);
TEMPLATE("UI/XingXia", UIXingXiaPreparePanel);
TEMPLATE("UI/XingXia", UIXingXiaRoleSelectItem);
TEMPLATE("UI/XingXia", UIXingXiaRolesSelectPanel);
TEMPLATE("UI/XingXia", UIXingXiaTimeLinePoint);
TEMPLATE("UI/XingXia", UIXingXiaTopBarPanel);
TEMPLATE("UI/XingXia", UIXingXiaTravelPanel);
TEMPLATE("UI/XingXia", UIXingXiaTravelReadyPanel);
TEMPLATE("UI/XingXia", UIXingXiaTravelSummary);
TEMPLATE("UI/XingXia", UIXingXiaTravelTopBarPanel);
TEMPLATE_AS(TravelExploreInfoPopUpPanel, "UI/XingXia", "UIXingxiaExploreInfoPopUpPanel");
TEMPLATE_AS(TravelExploreRatePopUpPanel, "UI/XingXia", "UIXingxiaExploreRateInfoPopUpPanel");
TEMPLATE("UI/XingXia", UIXingxiaExploreShopPopUpPanel);

TEMPLATE("UI/XingXiaGo", UIXXMapInteractionEventWin);
TEMPLATE("UI/XingXiaGo", UIXXMapInteractionSelectionWin);
TEMPLATE("UI/XingXiaGo", UIXXMapXiJiEventWin);
TEMPLATE("UI/XingXiaGo", UIXingXiaGoMenuBarPanel);
TEMPLATE("UI/XingXiaGo", UIXingXiaGoOverFeedbackView);
TEMPLATE("UI/XingXiaGo", UIXingXiaGoTopBarPanel);

TEMPLATE("UI/AVG", UIAVGPanel);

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
inline constexpr const char* UISystemPopUpTipsPanelLocalRes = "UIPrefabs/UISystemPopUpTipsPanelLocalRes";

}  // namespace Vellmoor::UIResourcesPath

#undef TEMPLATE
#undef TEMPLATE_AS
