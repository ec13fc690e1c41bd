// Amounts that content writes as effort, so that they grow with the sect's fame: "x,1.5" is one and a half
// times the money of as many action points as the story costs.
#pragma once

#include <string>

#include "script/arguments.h"

namespace Vellmoor {

// Action points, or "x" for those of the story that is under way.
struct Executions {
    int32_t number;
};
template <>
struct ArgumentType<Executions> {
    static std::string Form() { return "{number}|x"; }
    static Executions Read(const std::string& text);
};

// Liang, as a number or a range, or with wen: "12.50".
struct MoneyText {
    std::string text;
    int32_t liang = 0;
    bool hasWen = false;
};
template <>
struct ArgumentType<MoneyText> {
    static std::string Form() { return "{number}|{real}"; }
    static MoneyText Read(const std::string& text);
};

// What a share of the whole stack is worth, in liang. The line fails when there is no such article.
int32_t WorthOf(const Something& article, float share);

int32_t RewardMoney(Executions executions, float factor);
int32_t RewardShengWang(Executions executions, float factor);
int32_t RewardExp(Executions executions, float factor);

}  // namespace Vellmoor
