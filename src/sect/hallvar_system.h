// The player's sect as a whole: its name, money and fame, the martial arts that it holds, and how much can
// still be done in its places. It keeps nothing itself; all of it lies in the run's data.
#pragma once

#include "app/core/systems/zr_game_system.h"
#include "base/shared.h"
#include "base/sign.h"
#include "game/money.h"

namespace Vellmoor {

class HallvarWuXueSP;
enum class WuXueType : int32_t;

class HallvarSystem : public ZRGameSystem {
  public:
    static constexpr char mainScene[] = "HallvarScene";

    void OnCreate() override;

    std::string GetHallvarName();
    void SetHallvarName(std::string_view nameA, std::string_view nameB);

    // --- Money. As a text it may have wen: "12.50". It has no floor. ---

    Money GetHallvarMoney();
    std::string GetHallvarMoneyChinese();  // 12两50文
    // What comes and goes is booked, in whole liang. A text that is no money changes nothing, and is an
    // error.
    void ChangeHallvarMoney(Sign sign, std::string_view money);
    void ChangeHallvarMoney(Sign sign, int liang);
    void ChangeHallvarMoney(std::string_view money);  // "-3.20" takes it

    // --- Fame, and the level that it once reached: 1 to 10 ---

    int GetShengWang();
    int GetShengWangLv();
    int GetXXStoryEventShengWangLv();  // as it is stored, where it may be out of that range
    void ChangeShengWang(int shengwang, bool isSet, bool feedbackUI);
    void ChangeShengWang(Sign sign, int shengwang, bool feedbackUI);
    // Earned in a settlement, and granted when the player comes home.
    int GetAfterRewardShengWang() const;
    void SetAfterRewardShengWang(int value);
    void AddAfterRewardShengWang(int value);
    void GrantAfterRewardShengWang(bool feedbackUI);

    int GetRenCaiPoint();
    void ChangeRenCaiPoint(Sign sign, int point);
    int GetFactionRange() const { return 5; }

    // By the name that players read, such as 平均侠义. 0 for any other.
    int GetHallvarAttributeForChinese(std::string_view name);

    // --- Martial arts of the sect, which its members practise in boxes ---

    // False when the sect knows it already.
    bool GainHallvarWuXue(std::string_view key);
    void RemoveHallvarWuXue(std::string_view key);
    Shared<HallvarWuXueSP> GetHallvarWuXue(std::string_view key) const;
    bool HasHallvarWuXue(std::string_view key) const;
    const std::vector<Shared<HallvarWuXueSP>>& GetAllHallvarWuXue() const;
    void SetHallvarWuXueXiuLianBoxIndex(int index, std::string_view key);  // 0: in none
    Shared<HallvarWuXueSP> GetXiuLianBoxHallvarWuXue(int index, WuXueType type) const;
    bool HasHallvarWuXueInXiuLianBox(std::string_view key) const;

    // --- How often something may still be done in a scene. What is done takes an hour for each point. ---

    int GetLocationInteracionCount(std::string_view scene = mainScene);
    int GetMaxLocationInteracionCount(std::string_view scene);
    void ChangeLocationInteracionCount(std::string_view scene, Sign sign, int number);
    void RestoreLocationInteraction(std::string_view scene);
};

}  // namespace Vellmoor
