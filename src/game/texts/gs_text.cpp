/*
 * Finds the text for a key, in the config table first and in a small built-in map after that, and
 * fills its placeholders with the arguments.
 */
#include "game/texts/gs_text.h"

#include "base/format.h"
#include "game/tables/game_key_value_config_table.h"
#include "game/texts/gs_text_key.h"

namespace Vellmoor {

namespace {

// A row of the table with the same key comes before these.
std::string DefaultText(const std::string& key) {
    static const std::map<std::string, std::string> texts = {
        {GSTextKey::BuyGoods, "花费{0}{1}购买了{2}X{3}"},
        {GSTextKey::SaleGoods, "出售物品获得{0}银两"},
        {GSTextKey::TerritoryBuildTeamChangNengLimit, "{0}工匠队产能不足"},
    };
    auto found = texts.find(key);
    return found == texts.end() ? "" : found->second;
}

}  // namespace

std::string GSText::GetText(const std::string& key, const Values& args) {
    auto row = GameKeyValueConfigTable::GetConfigTable(key);
    // A row wins as soon as it exists, even if its value is empty; the defaults serve only keys
    // without a row.
    std::string text = row ? std::string(row->value) : DefaultText(key);
    if (args.empty()) return text;
    try {
        return Format(text, args);
    } catch (const FormatError&) {
        return "";
    }
}

}  // namespace Vellmoor
