/*
 * Turns effort and shares written in script lines into whole amounts. The Read methods parse the
 * text of an argument; the Reward functions multiply action points by the rate for the sect's
 * current fame and by a factor, and WorthOf prices a stack.
 */
#include "script/commands/rewards.h"

#include "adventure/stories/xingxia_system.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_facts.h"
#include "articles/records/article_instance_sp.h"
#include "base/numbers.h"
#include "game/config/running_config.h"
#include "script/script_call.h"

namespace Vellmoor {

namespace {

// Points and rate are multiplied as integers before the factor applies, and the fraction is cut
// off at the end: 3 points at 25 with factor 1.5 give 112, not 112.5.
int32_t Reward(Executions executions, int32_t each, float factor) {
    return TruncateToInt(factor * static_cast<float>(executions.number * each));
}

}  // namespace

Executions ArgumentType<Executions>::Read(const std::string& text) {
    return {text == "x" ? System<XingXiaSystem>().storyHeadConfigExecution : GetScriptNumberVlueInt(text)};
}

MoneyText ArgumentType<MoneyText>::Read(const std::string& text) {
    // With a decimal point liang stays 0 and the amount is kept in text alone, so hasWen has to be
    // looked at before liang is used.
    if (text.find('.') == text.npos) return {text, GetScriptNumberVlueInt(text)};
    ReadReal(text);
    return {.text = text, .hasWen = true};
}

int32_t RewardMoney(Executions executions, float factor) {
    return Reward(executions, ComputeCurrentShengWangLevelEveryExectionRewardMoney(), factor);
}

int32_t RewardShengWang(Executions executions, float factor) {
    return Reward(executions, ComputeCurrentShengWangLevelEveryExectionRewardShengWang(), factor);
}

int32_t RewardExp(Executions executions, float factor) {
    return Reward(executions, ComputeCurrentShengWangLevelEveryExectionRewardExp(), factor);
}

int32_t WorthOf(const Something& article, float share) {
    if (!article) FailLine("调用的物品为空：" + article.key);
    int32_t worth = ArticleFacts::Worth(*article.article) * article.article->ArticleCount();
    // Halves go to the even neighbour: half of 5 is 2, half of 7 is 4.
    return TruncateToInt(RoundHalfToEven(share * static_cast<float>(worth)));
}

}  // namespace Vellmoor
