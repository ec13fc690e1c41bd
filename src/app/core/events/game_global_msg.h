// What the parts of the game tell each other through ZRGlobalEvent. The numbers count the members from 0, ten
// to a paragraph; they are known to content and must not move.
#pragma once

#include "base/enum_names.h"

namespace Vellmoor {

// clang-format off
NAMED_ENUM(GameGlobalMsg,
    OnUserLogin = 0, OnUserRegister, OnLogoutUserAccount, OnResetUserAccount, OnEnterGameMenu,
    OnSynBackUpEnter, OnEnterNewGame, OnEnterContinueGame, OnNewGameConfirmLevelSelect,
    OnNewGameConfirmStorySelect,

    OnNewGameConfirmYSSelect = 10, OnNewGameRefreshPointShopSpend, OnNewGameConfirmPointShopSelect,
    OnNewGameConfirmHeadAvataEditor, OnNewGameSettingConfirm, OnRoleDetailPanelSecondTypeToggleIndex,
    OnAutoDisplyHallvarStateWin, OnSystemFlagChange, OnCarManagerPopuCar, OnStoryCarSelectResult,

    OnStoryWorkerConfirmDoing = 20, OnStoryWorkerCancelDoing, OnStoryWorkerSelectRefresh,
    OnStoryWorkerDialogue, OnStoryWorkerDoingOver, OnRunOneTestStory, OnTravelEnterTerrain,
    OnTravelExitTerrain, OnTravelTransactionOver, OnUITravelPanelCtr,

    OnTravelResChange = 30, OnTravelChangeExtraRoad, OnTravelOver, OnTravelExit,
    OnTravelRefreshInteractionMenu, OnRunMultiBranchStory, OnXingXiaTimeProgressPass,
    OnXingXiaTimeProgressGo, OnXingXiaTimeProgressPause, OnXingXiaStoryDayLineChange,

    OnRunPrepareStory = 40, OnInitUIPrepareBoxs, OnRefreshUIPrepareBoxs, OnXXMapInteractionCancel,
    OnXXMapInteractionConfirmSelect, OnXXMapInteracionDataChange, OnXingXiaGoTimeProgressChange,
    OnXingXiaOverFeedbackRecordChange, OnDisplyXingXiaGoOver, OnXingXiaGoOver,

    OnGameWorldTimeChange = 50, OnGameStoryNoteChange, OnHallvarMoneyChange, OnHallvarShengWangChange,
    OnHallvarWenDingChange, OnHallvarXiaKeChange, OnLocationInteracionCountChange, OnRoleExecutionChange,
    OnRoleCdChange, OnRoleXiaYiChange,

    OnRoleHpChange = 60, OnRoleMoodChange, OnRoleBaseAttributeChange, OnRoleResAttributeChange,
    OnRoleAttributeChange, OnRemoveInteractionTable, OnTerritoryLocationDisplyStateChange,
    OnTerritoryLocationUIRefresh, OnTerritoryLocationMapUIRefresh, OnEnterAVG,

    OnExitAVG = 70, OnComCompetitionOver);
// clang-format on

}  // namespace Vellmoor
