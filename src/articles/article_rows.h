// The rows behind the keys of an article, and what follows from them alone. Each article looks them up once;
// whoever changes a key lets them go.
#pragma once

#include <optional>

#include "articles/tables/article_affix_table.h"
#include "articles/tables/article_composition_table.h"
#include "articles/tables/article_table.h"
#include "script/effects/game_script_trigger_machine.h"

namespace Vellmoor {

class ArticleInstanceSP;
enum class AticleComeFormType : int32_t;

class ArticleRows {
  public:
    static ArticleRows& Of(ArticleInstanceSP& article);
    explicit ArticleRows(ArticleInstanceSP& article);

    // Of these, one is there: what it was made from. Using the other one is an error.
    Row<ArticleTable> native;
    Row<ArticleCompositionTable> recipe;
    Row<ArticleTable> material1, material2;
    Row<ArticleAffixTable> affix;  // empty without one, and for a treasure

    bool isTreasure;
    std::string affixKey;
    int producerLevel;

    // The same column of whichever row it has.
    const Text& Cell(Text ArticleTable::*ofNative, Text ArticleCompositionTable::*ofRecipe) const {
        return recipe ? (*recipe).*ofRecipe : (*native).*ofNative;
    }
    int Level() const;

    std::string baseEffects, descEffects;  // lines
    std::vector<std::string> effects;      // of all its rows, those of one kind added up
    GameScriptTriggerMachine& Machine();

  private:
    void SortEffects(std::string_view text);
    void GatherEffects();

    std::optional<GameScriptTriggerMachine> machine_;
};

}  // namespace Vellmoor
