/*
 * Looks up the table rows that an article's keys point to and works out its level and effects from
 * them. The constructor does this in one go: rows first, then the sorting of effect lines, then
 * the gathering of what treasure, affix and materials add. The result stays on the article, with
 * copies of the keys it was built from, until someone resets the article's rows.
 */
#include "articles/article_rows.h"

#include "articles/records/article_instance_sp.h"
#include "articles/treasures.h"
#include "base/lines.h"
#include "base/numbers.h"
#include "base/utf8.h"

namespace Vellmoor {

namespace {

constexpr int highestLevel = 5;
constexpr std::string_view description = "[DESC]";

void AddLine(std::string& text, std::string_view line) {
    if (!text.empty()) text += "\n";
    text += line;
}

const std::string& EffectsOf(const ArticleCompositionTable& recipe, int level) {
    static const std::string none;
    const Text* byLevel[] = {&recipe.effects1, &recipe.effects2, &recipe.effects3, &recipe.effects4,
                             &recipe.effects5};
    return level >= 1 && level <= highestLevel ? *byLevel[level - 1] : none;
}

// Old saves have articles that content has no more. Their owners keep them, as things without a name or use.
Row<ArticleTable> Forgotten() {
    auto row = MakeShared<ArticleTable>();
    row->type = Text(NameOf(ArticleType::Erron));
    return row;
}

// An empty key means there is no such material, whereas a key without a row still stands for one.
Row<ArticleTable> Material(const std::string& key) {
    if (key.empty()) return nullptr;
    auto row = ArticleTable::GetArticleTable(key);
    return row ? row : Forgotten();
}

int LevelOf(const Row<ArticleTable>& row) {
    return ParseInt(row->level).value_or(1);
}

// Numeric effects of one kind become one. They follow all others.
std::vector<std::string> AddedUp(const std::vector<std::string>& lines) {
    std::vector<std::string> merged;
    OrderedMap<GameScriptTriggerMachine::Triggers> kinds;
    for (const auto& line : lines) {
        if (line.find("TRGT1") == line.npos) {
            merged.push_back(line);
            continue;
        }
        auto effect = MakeShared<GameScriptTrigger>(line);
        // The condition is part of the kind, so equal changes under different conditions are not
        // added up.
        auto kind = effect->ActiveConditionScript + effect->ScriptName + effect->WhatItChanges();
        auto* same = kinds.Find(kind);
        if (same == nullptr) same = &kinds.Add(kind, {});
        same->push_back(effect);
    }
    for (const auto& [kind, effects] : kinds) {
        if (effects.size() == 1)
            merged.push_back(effects[0]->InitString);
        else if (auto sum = MergeTriggerSame_TRGT1(effects))
            merged.push_back(sum->GameScriptToString());
    }
    return merged;
}

}  // namespace

ArticleRows& ArticleRows::Of(ArticleInstanceSP& article) {
    // The reference is good only while the article keeps these rows, so fetch it anew after a
    // change of affix.
    if (!article.rows) article.rows = std::make_shared<ArticleRows>(article);
    return *article.rows;
}

ArticleRows::ArticleRows(ArticleInstanceSP& article)
    : isTreasure(article.IsTreasure()), affixKey(article.AffixKey()), producerLevel(article.ProducerLevel()) {
    if (article.ComeFormType() == AticleComeFormType::Composition) {
        recipe = ArticleCompositionTable::GetArticleCompositionTable(article.SourceKey());
        material1 = Material(article.CompositionMaterial1());
        material2 = Material(article.CompositionMaterial2());
    } else {
        native = ArticleTable::GetArticleTable(article.SourceKey());
    }
    // Cell and Level turn to native whenever there is no recipe, so a lost recipe is replaced by a
    // forgotten article row too.
    if (!native && !recipe) native = Forgotten();
    if (!affixKey.empty() && !isTreasure) affix = ArticleAffixTable::GetArticleAffixTable(affixKey);
    if (native) SortEffects(native->effects);
    // Level needs both materials and the producer's level, so this has to follow their lookup.
    if (recipe) SortEffects(EffectsOf(*recipe, Level()));
    GatherEffects();
}

int ArticleRows::Level() const {
    if (!recipe) return LevelOf(native);
    // Materials of level 4 and 4 with a producer of 3 give 11 / 3, rounded to 4. With 5, 5 and 9
    // it would be 6 and is held at 5.
    int sum = LevelOf(material1) + LevelOf(material2) + producerLevel;
    return std::min(static_cast<int>(RoundHalfToEven(sum / 3.0)), highestLevel);
}

void ArticleRows::SortEffects(std::string_view text) {
    for (const auto& line : Lines(text)) {
        if (line.starts_with(description))
            AddLine(descEffects, Split(std::string_view(line).substr(description.size()), "]")[0]);
        else
            AddLine(baseEffects, line);
    }
}

void ArticleRows::GatherEffects() {
    std::vector<std::string> lines;
    AddLines(lines, baseEffects);
    if (isTreasure && native) AddLines(lines, FindTreasure(*native, affixKey).effects);
    if (affix) AddLines(lines, affix->effects);
    for (const auto& material : {material1, material2}) {
        if (material) AddLines(lines, material->config);
    }
    effects = AddedUp(lines);
}

GameScriptTriggerMachine& ArticleRows::Machine() {
    // Built at the first call and then kept, so later changes to effects do not reach it.
    if (!machine_) machine_.emplace().AddTriggerLines(effects);
    return *machine_;
}

}  // namespace Vellmoor
