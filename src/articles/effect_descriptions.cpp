/*
 * Turns effect scripts into lines for the player, either as they stand or as the difference
 * between two sets. Plain descriptions parse each line, ask it for its text and leave out those
 * without one. A comparison pairs the effects of both sides by an identity string and words each
 * entry as a change, a loss or a gain. The functions for articles and arts mostly collect scripts
 * and hand them to these two.
 */
#include "articles/effect_descriptions.h"

#include "articles/article_effects.h"
#include "articles/article_facts.h"
#include "articles/records/article_instance_sp.h"
#include "articles/tables/article_table.h"
#include "arts/tables/wu_xue_feature_table.h"
#include "arts/tables/wu_xue_table.h"
#include "base/format.h"
#include "base/lines.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "script/effects/game_script_trigger.h"
#include "script/tables/game_script_format.h"

namespace Vellmoor::VellmoorGameUtility {

namespace {

using Texts = std::vector<std::string>;

constexpr const char* better = "#3F784AFF";
constexpr const char* worse = "#AA716AFF";

bool Holds(std::string_view text, std::string_view part) {
    return text.find(part) != text.npos;
}

// The same effect of two articles, or of one of them alone.
struct ComparedEffect {
    std::string identity;
    std::optional<GameScriptTrigger> first, second;

    bool IsInBoth() const { return first && second; }
    bool Adds() const { return Holds(identity, "Add"); }

    std::string Describe() const {
        // Only TRGT1 effects have an amount to compare. Others found in both sets are told once,
        // in the words of the first.
        if (IsInBoth()) return Holds(identity, "TRGT1") ? DescribeChange() : first->ToDescText();
        return first ? DescribeLoss() : DescribeGain();
    }

  private:
    static std::string NameOf(const GameScriptTrigger& effect) {
        auto name = effect.WhatItChanges();
        auto format = name.empty() ? GameScriptFormat::GetScriptCommandFormat(effect.ScriptName) : nullptr;
        return effect.ConditionDesc() + (format ? std::string(format->showName) : name);
    }
    static double AmountOf(const GameScriptTrigger& effect) {
        return effect.GetParamDouble(effect.AmountAt());
    }

    std::string DescribeChange() const {
        // The new amount is followed by the difference: an adding effect that goes from 5 to 8
        // reads +8(+3), and one from 8 to 5 reads +5(-3) in the worse colour.
        double now = AmountOf(*second), change = now - AmountOf(*first);
        return Format("{0}{1}{2}<color={3}>({4}{5})</color>",
                      {NameOf(*first), Adds() ? "+" : "-", ToText(now), change < 0 ? worse : better,
                       change < 0 ? "-" : "+", ToText(std::abs(change))});
    }

    std::string DescribeLoss() const {
        if (!Holds(first->ScriptName, "TRGT1"))
            return Format("{0}<color={1}>(移除)</color>", {first->ToDescText(), worse});
        // Losing an adding effect of 5 reads 0(-5) and counts as worse; losing one that takes 5
        // away reads 0(+5) and counts as better.
        return Format("{0} 0<color={1}>({2}{3})</color>", {NameOf(*first), Adds() ? worse : better,
                                                           Adds() ? "-" : "+", ToText(AmountOf(*first))});
    }

    std::string DescribeGain() const {
        if (!Holds(second->ScriptName, "TRGT1"))
            return Format("{0}<color={1}>(获得)</color>", {second->ToDescText(), better});
        return Format("{0}<color={1}>({2}{3})</color>", {second->ToDescText(), Adds() ? better : worse,
                                                         Adds() ? "+" : "-", ToText(AmountOf(*second))});
    }
};

class Comparison {
  public:
    void Add(const Texts& effects, std::optional<GameScriptTrigger> ComparedEffect::*side) {
        for (const auto& line : effects) {
            GameScriptTrigger effect(line);
            bool isNumeric = Holds(effect.ScriptName, "TRGT1");
            // The amount is no part of the identity, so 5 and 8 of the same thing meet in one
            // entry. An effect that is not numeric goes by its first parameter instead.
            auto identity = effect.ActiveConditionScript + effect.ScriptName +
                            (isNumeric ? effect.WhatItChanges() : effect.GetParamString(0));
            auto known = std::ranges::find(effects_, identity, &ComparedEffect::identity);
            if (known == effects_.end()) known = effects_.insert(known, {.identity = identity});
            // Of several lines with one identity on the same side, the first stands.
            if (!((*known).*side)) (*known).*side = std::move(effect);
        }
    }

    Texts Describe() const {
        Texts lines;
        // Two passes put shared effects before one-sided ones, each group in the order of first
        // appearance.
        for (bool isInBoth : {true, false}) {
            for (const auto& effect : effects_) {
                if (effect.IsInBoth() == isInBoth) lines.push_back(effect.Describe());
            }
        }
        return lines;
    }

  private:
    std::vector<ComparedEffect> effects_;
};

}  // namespace

Texts DescribeGameScriptTrigger(const Texts& scriptList) {
    Texts told;
    for (const auto& line : scriptList) {
        if (!Holds(line, "TRGT")) continue;
        auto text = GameScriptTrigger(line).ToDescText();
        // Effects without a wording, or with only the fixed text that says so, are left out.
        if (!text.empty() && text != "不可描述") told.push_back(std::move(text));
    }
    return told;
}

Texts ExtractArticleTriggerDesc(ArticleInstanceSP& article) {
    auto told = DescribeGameScriptTrigger(ArticleEffects::GetAllEffectScript(article));
    AddLines(told, ArticleEffects::DescEffects(article));
    if (ArticleFacts::Type(article) != ArticleType::Material) return told;
    auto row = ArticleTable::GetArticleTable(article.SourceKey());
    if (!row || row->config.empty()) return told;
    // The heading comes only with a config, which holds what the material passes on to things made
    // of it.
    told.push_back("材料属性：");
    for (auto& line : DescribeGameScriptTrigger(Lines(row->config))) told.push_back(std::move(line));
    return told;
}

Texts ExtractWuXueTriggerDesc(const WuXueTable& wuxue) {
    Texts effects;
    AddLines(effects, wuxue.effectTrigger);
    auto features = Split(wuxue.additionFeature, ",");
    features.insert(features.begin(), wuxue.mainFeature);
    for (const auto& feature : features) {
        // "abc#3" asks the row abc for its effects at level 3, besides its fixed ones. A feature
        // without a # is skipped, and a level that is no number counts as 1.
        auto keyAndLevel = Split(feature, "#");
        if (keyAndLevel.size() < 2) continue;
        auto row = WuXueFeatureTable::GetTable(keyAndLevel[0]);
        if (!row) continue;
        AddLines(effects, row->fixAttributes);
        AddLines(effects, row->fixBattleEffect);
        AddLines(effects, row->GetEffectTrigger(ParseInt(keyAndLevel[1]).value_or(1)));
    }
    return DescribeGameScriptTrigger(effects);
}

Texts CompareArticleTriggerDesc(ArticleInstanceSP& article1, ArticleInstanceSP& article2) {
    // Changes are told as going from the first article to the second, so swapping the two turns
    // gains into losses.
    return CompareTriggerDesc(ArticleEffects::GetAllEffectScript(article1),
                              ArticleEffects::GetAllEffectScript(article2));
}

Texts CompareTriggerDesc(const Texts& effects1, const Texts& effects2) {
    Comparison comparison;
    comparison.Add(effects1, &ComparedEffect::first);
    comparison.Add(effects2, &ComparedEffect::second);
    return comparison.Describe();
}

}  // namespace Vellmoor::VellmoorGameUtility
