/*
 * Carries one role's crafting from the choice of a recipe to the finished piece: materials are
 * taken from the stock into two places, and Make() uses them up and adds the product to the same
 * stock. The known recipes are worked out once, in the constructor. Level, worth and charge are
 * computed anew at each call from the recipe and what lies in the places. Make() also keeps the
 * source keys of what it used, so that LayAgain() can repeat the work until Choose() clears them.
 */
#include "sect/workshop/workbench.h"

#include <algorithm>
#include <set>

#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_facts.h"
#include "articles/records/article_instance_sp.h"
#include "base/errors.h"
#include "base/lines.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "game/config/game_config_system.h"
#include "game/texts/gs_text.h"
#include "game/texts/gs_text_key.h"
#include "log/game_debug.h"
#include "role/identity/identity.h"
#include "role/records/role_sp.h"
#include "role/records/role_trait_sp.h"
#include "role/tables/role_trait.h"
#include "role/traits/skills.h"
#include "role/traits/traits.h"
#include "sect/hallvar_system.h"
#include "sect/spending_points.h"
#include "sect/workshop/known_recipes.h"

namespace Vellmoor {

using namespace XiaKeExtension;

namespace {

std::string SkillOf(ArticleCompositionTableType craft) {
    const auto& config = GameConfigSystem::Instance().GameConfig();
    switch (craft) {
        case ArticleCompositionTableType::Cooking:
            return config.BaseCookingSkillKey;
        case ArticleCompositionTableType::Smithing:
            return config.BaseSmithingSkillKey;
        case ArticleCompositionTableType::Pharmacy:
            return config.BasePharmacySkillKey;
        case ArticleCompositionTableType::Dressmaker:
            return config.BaseDressmakerSkillKey;
        default:
            return "";
    }
}

// A demand that names a skill ends in its level, "锻造L2". Its row names it for the player.
std::string NameOfDemand(const RoleSP& maker, const std::string& demand) {
    // "锻造L2" is cut to the key "锻造", and the level plays no part in the name. A demand without an
    // 'L' comes back as it is, and a key for which the maker has no skill, or the skill no row,
    // stands for itself.
    auto level = demand.find('L');
    if (level == std::string::npos) return demand;
    auto skill = GetSkillMatchSkillKey(maker, demand.substr(0, level));
    auto row = skill ? TraitData(*skill) : nullptr;
    return row ? std::string(row->name) : demand.substr(0, level);
}

}  // namespace

// The members are set in the order in which the header declares them. The later ones must read
// stock_ and maker_, since both parameters have been moved from by then. A stock with an owner
// marks the work as his own.
Workbench::Workbench(Shared<RoleSP> maker, ArticleCompositionTableType craft, ArticleStock stock)
    : maker_(std::move(maker)),
      craft_(craft),
      stock_(std::move(stock)),
      isForHimself_(stock_.Owner() != nullptr),
      known_(GetMatchCompositionTable(*maker_, craft)) {}

Recipes Workbench::Possible() const {
    return FiltrateEnableCompositionTables(stock_.Articles(), known_);
}

Recipes Workbench::StillToLearn() const {
    auto others = GetAllCompositionTables();
    // Drops the recipes of other crafts and those already in known_, so what stays is this craft's
    // remainder.
    std::erase_if(others, [&](const auto& recipe) {
        return TableTypeOf(*recipe) != craft_ || std::ranges::find(known_, recipe) != known_.end();
    });
    return others;
}

std::string Workbench::DemandsOf(const ArticleCompositionTable& recipe) {
    std::vector<std::string> names;
    for (const auto& demand : Lines(recipe.matchTag)) {
        // A demand without a trait row is left out of the text.
        if (auto row = RoleTrait::GetTrait(demand)) names.emplace_back(row->name);
    }
    return Join(names, "、");
}

std::string Workbench::Mastered() const {
    std::set<std::string> told;
    std::string text;
    for (const auto& recipe : known_) {
        for (const auto& demand : Split(recipe->matchTag, "\n")) {
            auto name = demand.empty() ? "" : NameOfDemand(*maker_, demand);
            // The set lets each name in once, though many recipes may share a demand; insert()
            // tells whether it was new. The separator goes before every name but the first.
            if (!name.empty() && told.insert(name).second) text += (text.empty() ? "" : "、") + name;
        }
    }
    return text;
}

// --- What lies on it ---

void Workbench::Choose(const Recipe& recipe) {
    for (auto& material : materials_) material.GiveBack();
    // With the keys gone, LikeLast() finds nothing until Make() has run for the new choice.
    last_ = {};
    chosen_ = recipe;
}

std::string Workbench::TagOf(size_t place) const {
    return place == 0 ? chosen_->material1 : chosen_->material2;
}

std::vector<Shared<ArticleInstanceSP>> Workbench::Candidates(size_t place) const {
    return GetCompositionMaterial(stock_.Articles(), TagOf(place));
}

void Workbench::Put(size_t place, const Article& material) {
    // The new piece is taken from the stock before the holder in this place is replaced. A place
    // outside 0 and 1 throws.
    materials_.at(place) = TakenArticle(stock_, material);
}

void Workbench::LayCheapest() {
    for (size_t place = 0; place < materialCount; ++place) {
        // Asked again for each place, because the first Put() has changed the stock by the time
        // the second is filled. A place for which nothing fits keeps what it had.
        auto fitting = Candidates(place);
        auto worth = [](const Article& article) { return ArticleFacts::Worth(*article); };
        if (!fitting.empty()) Put(place, *std::ranges::min_element(fitting, {}, worth));
    }
}

int Workbench::CountOf(size_t place) const {
    // Something must already lie in this place, as its material is read without a check. One piece
    // there and a stack of 4 with the same source key make 5.
    int count = Material(place)->ArticleCount();
    for (const auto& article : stock_.Articles())
        if (article->SourceKey() == Material(place)->SourceKey()) count += article->ArticleCount();
    return count;
}

// --- What becomes of it ---

int Workbench::SkillLevel() const {
    auto skill = GetSkillMatchSkillKey(*maker_, SkillOf(craft_));
    return skill ? XiaKeExtension::SkillLevel(*skill) : 0;
}

int Workbench::Level() const {
    if (!IsReady()) return 0;
    return ComputeCompositionLv(ArticleFacts::Level(*Material(0)), ArticleFacts::Level(*Material(1)),
                                SkillLevel());
}

int Workbench::WorthOf(const ArticleCompositionTable& recipe, int level) {
    const auto& worth = GameConfigSystem::Instance().GameConfig().ManufactureLevelWorth;
    // Levels 1 to 5 pick entries 0 to 4 of the table. Others are clamped: level 0 reads the first
    // entry and level 7 the fifth. A worth that can't be parsed counts as 0.
    return static_cast<int>(RoundHalfToEven(ParseReal(recipe.worth).value_or(0) *
                                            worth.at(static_cast<size_t>(std::clamp(level - 1, 0, 4)))));
}

int Workbench::Worth() const {
    return IsReady() ? WorthOf(*chosen_, Level()) + ArticleFacts::Worth(*Material(0)) +
                           ArticleFacts::Worth(*Material(1))
                     : 0;
}

// Members of the sect work for their keep.
int Workbench::Charge() const {
    auto type = GetRoleCtrlType(*maker_);
    // These roles cost nothing, and neither does anybody while a material is missing or the factor
    // isn't positive.
    if (!IsReady() || moneyFactor <= 0 || type == RoleControlType::Member ||
        type == RoleControlType::UserRole)
        return 0;
    const auto& worth = GameConfigSystem::Instance().GameConfig().ManufactureLevelWorth;
    auto level = static_cast<size_t>(std::clamp(Level() - 1, 0, 4));
    double factor = moneyFactor * ParseReal(chosen_->worth).value_or(0);
    // Rounded once, at the end. With a factor of 0.5, a recipe worth 100 and a level entry of 2,
    // the charge is 100. The worth of the materials isn't part of it.
    return static_cast<int>(RoundHalfToEven(factor * worth.at(level)));
}

Verdict Workbench::CanMake() const {
    if (!IsReady()) return Verdict::No("材料还没有备齐。");
    if (Charge() > System<HallvarSystem>().GetHallvarMoney().liang)
        return Verdict::No(GSText::GetText(GSTextKey::MoneyLimit));
    // Only asks for the points; Make() is where they are spent.
    return HasInteractionPoints(interactionPoints);
}

Shared<ArticleInstanceSP> Workbench::Make() {
    if (auto verdict = CanMake(); !verdict) throw Error(verdict.Why());
    // Has to be read before the materials are used, since Charge() gives 0 unless both lie there.
    int charge = Charge();
    // The exchange leaves 0 behind, so further pieces from this bench cost no more points.
    SpendInteractionPoints(std::exchange(interactionPoints, 0));
    auto first = materials_[0].Use(), second = materials_[1].Use();
    last_ = {first->SourceKey(), second->SourceKey()};
    auto product = GenerateCompositionAriticle(*chosen_, *first, *second, SkillLevel());
    GameDebug::Log(product->AffixKey() + ArticleFacts::Name(*product));
    // What is made from somebody's own stock stays his: it is marked private before it goes back
    // there.
    if (isForHimself_) product->SetIsPrivate(true);
    stock_.Add(product);
    if (charge > 0) System<HallvarSystem>().ChangeHallvarMoney(Sign::Minus, charge);
    return product;
}

Workbench::Article Workbench::LikeLast(size_t place) const {
    if (last_.at(place).empty()) return nullptr;
    for (const auto& article : Candidates(place)) {
        if (article->SourceKey() == last_[place]) return article;
    }
    return nullptr;
}

bool Workbench::CanLayAgain() const {
    auto first = LikeLast(0), second = LikeLast(1);
    // If both places find the same piece, it must count at least 2, because a stack of 1 could
    // fill only one of them.
    return first && second && (first != second || first->ArticleCount() > 1);
}

bool Workbench::LayAgain() {
    // Both materials are checked before either is laid, so a missing second one leaves the places
    // untouched.
    if (!CanLayAgain()) return false;
    // LikeLast() is asked again after the first Put(), when the stock is no longer what the check
    // saw.
    for (size_t place = 0; place < materialCount; ++place) Put(place, LikeLast(place));
    return true;
}

}  // namespace Vellmoor
