// The player's sect as a whole: its name, money, fame and martial arts, and how much can still be done in it.
#pragma once

#include "app/core/systems/zr_game_system.h"
#include "base/sign.h"
#include "game/money.h"

namespace Vellmoor {

class HallvarSystem : public ZRGameSystem {
  public:
    static constexpr char mainScene[] = "HallvarScene";

    std::string GetHallvarName();
    void SetHallvarName(std::string_view nameA, std::string_view nameB);

    Money GetHallvarMoney();
    // As a text the money may have wen: "12.50".
    void ChangeHallvarMoney(Sign sign, std::string_view money);
    void ChangeHallvarMoney(Sign sign, int liang);

    int GetShengWangLv();  // 1 to 10
    void ChangeShengWang(int shengwang, bool isSet, bool feedbackUI);
    // Earned in a settlement, and granted when the player comes home.
    int GetAfterRewardShengWang() const;
    void SetAfterRewardShengWang(int value);
    int GetRenCaiPoint();
    // By the name that players read, such as 平均侠义.
    int GetHallvarAttributeForChinese(std::string_view name);

    // False when the sect knows it already.
    bool GainHallvarWuXue(std::string_view key);

    // How often something may still be done in a scene.
    int GetLocationInteracionCount(std::string_view scene = mainScene);
    void ChangeLocationInteracionCount(std::string_view scene, Sign sign, int number);
    void RestoreLocationInteraction(std::string_view scene);
};

}  // namespace Vellmoor
