// The sect's books: what it earned and spent by its reasons, in this ten-day period and in the one before.
//     AddHallvarOutlay(HallvarBook::XIAKE_WAGE_OUTLAY, 12);
// What no reason explains is told as other income and outlay.
#pragma once

#include <string_view>

namespace Vellmoor {

namespace HallvarBook {

constexpr std::string_view BUILD_IN_COME = "建筑收入";
constexpr std::string_view WORK_IN_COME = "差事收入";
constexpr std::string_view ROAD_IN_COME = "行侠所得";  // part of the other income
constexpr std::string_view SUM_IN_COME = "门派总收入";

constexpr std::string_view BUILD_OUTLAY = "建筑维护";
constexpr std::string_view XIAKE_WAGE_OUTLAY = "侠客俸禄";
constexpr std::string_view XIAKE_TANWU_OUTLAY = "侠客贪墨";
constexpr std::string_view WAIMEN_DEAD_OUTLAY = "外门抚恤金";
constexpr std::string_view SUM_OUTLAY = "门派总支出";

// Not money, but told beside it
constexpr std::string_view PREXUN_SHENGWANG = "上旬声望";
constexpr std::string_view NOW_SHENGWANG = "本旬声望";
constexpr std::string_view WAIMEN_DEAD_COUNT = "外门弟子阵亡";

// Fame since the leader last set out: all of it, and what of it has a name
constexpr std::string_view SUM_FAME = "近来声望";
constexpr std::string_view ROAD_FAME = "行侠声望";
constexpr std::string_view HOUSE_FAME = "屋舍声望";
constexpr std::string_view WORK_FAME = "差事声望";

}  // namespace HallvarBook

// The entries that are still open (isNow), and those of the period before. The change of money books the
// sums itself.
void AddHallvarInCome(std::string_view tag, int number, bool isNow = true);
void AddHallvarOutlay(std::string_view tag, int number, bool isNow = true);
double GetHallvarInCome(std::string_view tag, bool isNow);
double GetHallvarOutlay(std::string_view tag, bool isNow);
void ClearInComeScore(std::string_view tag, bool isNow);
void ClearOutlayScore(std::string_view tag, bool isNow);

// As the last settlement closed them
double GetHallvarDataScore(std::string_view tag);
void SetHallvarDataScore(std::string_view tag, double number);
int GetHallvarOtherScore(std::string_view tag);
void SetHallvarOtherScore(std::string_view tag, int number);
int GetOtherHallvarInCome(bool isNow);
int GetOtherHallvarOutlay(bool isNow);

// The change of fame books the sum itself.
void AddFame(std::string_view tag, int fame);
int GetFame(std::string_view tag);
int GetOtherFame();

// What the leader earns between the two is told by its own name.
void BeginRoadBook();
void EndRoadBook();

// The settlement closes the open entries; the next adventure makes them those of the period before.
void MarkNowScore();
void MarkPreScore();

}  // namespace Vellmoor
