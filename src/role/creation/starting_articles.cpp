// What somebody carries when he comes.
#include "articles/article_facts.h"
#include "articles/article_generation.h"
#include "articles/records/article_instance_sp.h"
#include "articles/tables/article_table.h"
#include "base/field_text.h"
#include "base/utf8.h"
#include "game/random_element_sets.h"
#include "log/game_debug.h"
#include "role/belongings/bag.h"
#include "role/belongings/drop_chances.h"
#include "role/creation/template_steps.h"
#include "role/in_play.h"
#include "role/records/role_sp.h"
#include "role/tables/role_structure_table.h"

namespace Vellmoor {

namespace {

using Article = Shared<ArticleInstanceSP>;

// "Weapon:Level,1,Key,柴刀,Private,3,0.2"
struct ArticleLine {
    // This decides only whether the article is put on; what is made depends on the fields.
    std::string slot;
    std::vector<std::string> fields;  // how it is made and with what, where its key comes from, the key ...

    // A line without a colon throws at the at() call.
    explicit ArticleLine(const std::string& line) {
        auto parts = Split(line, ":");
        slot = parts[0];
        fields = Split(parts.at(1), ",");
    }

    // With "Sets" the fourth field names a set to draw from, and each call draws again, so ask
    // once per article. If nothing can be drawn, the field itself is taken as the key.
    std::string Key() const {
        auto drawn =
            fields.at(2) == "Sets"
                ? RandomElementSets::CreateRandomElementSetsForElementSets(fields.at(3)).PopupElement()
                : nullptr;
        return drawn ? drawn->key : fields.at(3);
    }
    // Anything in another slot is only carried.
    bool IsWorn() const {
        return slot == "Weapon" || slot == "Armor" || slot == "Jewelry" || slot == "Sundrie";
    }
};

// An article that the table doesn't know counts as level 0.
int AffixLevel(const std::string& key, int slv) {
    auto row = ArticleTable::GetArticleTable(key);
    return row ? ComputerArticleAffixGainLv(FromText<int32_t>(row->level), slv) : 0;
}

// Empty for a key or a way that there is not.
Article Make(const ArticleLine& line, int slv) {
    // The key is settled once, before the way is chosen, so a set is drawn from even if the way
    // turns out to be unknown. "Level,1,Key,柴刀" makes a 柴刀 with gain level 1.
    const auto &mode = line.fields[0], &parameter = line.fields.at(1), key = line.Key();
    if (mode == "Random") return GenerateNativeAffixAriticle(key);
    if (mode == "Level") return GenerateNativeAriticleFromGain(key, FromText<int32_t>(parameter));
    // The parameter is not used by this way: the level follows from the article's own level and
    // slv.
    if (mode == "AffixValue") return GenerateNativeAriticleFromGain(key, AffixLevel(key, slv));
    if (mode == "Custom") return GenerateNativeAffixAriticle(parameter, key);
    return mode == "None" ? GenerateNativeAriticle(key) : nullptr;
}

// Whose it is, and what its bearer's defeat may yield.
void Mark(ArticleInstanceSP& article, const std::vector<std::string>& fields) {
    // Without a fifth field the article keeps the privacy it was made with.
    if (fields.size() > 4) article.SetIsPrivate(fields[4] == "Private");
    article.ArticleDrawLv = fields.size() > 5 ? FromText<int32_t>(fields[5]) : 0;
    // Level and chance go together: a line with a sixth field must have a seventh, or at() throws.
    // "Private,3,0.2" gives level 3 and chance 0.2.
    article.ArticleDrawProb = fields.size() > 5 ? FromText<float>(fields.at(6)) : 0;
}

void SetDropChances(RoleSP& role, const Text& chances) {
    GameDebug::Log("角色创建物品掉落配置：" + chances);
    // An empty text leaves the present chances alone; any other replaces them all.
    if (chances.empty()) return;
    auto& probabilities = XiaKeExtension::ArticleDrawProbs(role);
    probabilities.clear();
    for (const auto& each : Split(chances, ",")) probabilities.push_back(FromText<float>(each));
}

}  // namespace

// The list belongs to the running game and not to the record. Callers get the list itself and may
// change it.
std::vector<float>& XiaKeExtension::ArticleDrawProbs(RoleSP& role) {
    return InPlay(role).articleDrawProbs;
}

void InitRoleFromXmlArticle(RoleSP& role, const RoleStructureTable& row, int slv) {
    // Without equipments the function ends here, so the drop chances of such a template aren't
    // read either.
    if (row.equipments.empty()) return;
    GameDebug::Log("角色创建物品配置：" + row.equipments);
    for (const auto& text : Split(row.equipments, "\n")) {
        ArticleLine line(text);
        auto article = Make(line, slv);
        // One line that yields nothing doesn't stop the others.
        if (!article) continue;
        Mark(*article, line.fields);
        XiaKeExtension::AddArticle(role, article);
        GameDebug::Log("角色创建添加物品：" + ArticleFacts::Name(*article));
        // The article is put on only after it has been added to the role's belongings.
        if (line.IsWorn()) XiaKeExtension::SetCurrentEquipment(role, article);
    }
    SetDropChances(role, row.articleDraw);
}

}  // namespace Vellmoor
