#include "battle/weapon_in_hand.h"

#include "articles/article_facts.h"
#include "articles/article_rows.h"
#include "articles/records/article_instance_sp.h"
#include "articles/tables/article_table.h"
#include "arts/martial_arts.h"
#include "arts/records/wu_xue_sp.h"
#include "base/utf8.h"
#include "role/records/role_sp.h"
#include "role/tables/role_structure_table.h"
#include "role/xiake_extension.h"
#include "story/tables/li_hui_config_table.h"

namespace Vellmoor {

namespace {

constexpr char bareHands[] = "拳";

Shared<WuXueSP> OuterArtOf(const RoleSP& role) {
    return XiaKeExtension::GetWuXue(role, WuXueType::WaiGong, WuXueSPState::FirstPos);
}

std::string KindThatSuitsArtOf(const RoleSP& role) {
    auto art = OuterArtOf(role);
    auto row = art ? ConfigTable::Get<WuXueTable>(art->Key.Get()) : nullptr;
    return row ? FeatureList(*row).front().Key : bareHands;
}

// Of its features, 兵器#剑, the one that arts can have, too.
std::string KindOf(ArticleInstanceSP& weapon) {
    for (const auto& feature : Split(ArticleFacts::Features(weapon), "#")) {
        if (ConfigTable::Get<WuXueFeatureTable>(feature)) return feature;
    }
    return bareHands;
}

// Nobody says in a fight how old it is, or who made it.
std::string NameOf(ArticleInstanceSP& weapon) {
    return ArticleRows::Of(weapon).Cell(&ArticleTable::name,
                                        &ArticleCompositionTable::compositionArticleName);
}

// Those who are known by it, and strangers, who wear nothing that anybody could take off.
std::string KnownWeaponOf(const RoleSP& role) {
    auto key = role.XmlRoleKey.Get();
    auto origin = ConfigTable::Get<RoleStructureTable>(key);
    if (origin) return origin->fightsWith;
    auto stranger = ConfigTable::Get<LiHuiConfigTable>(key);
    return stranger ? stranger->fightsWith : Text();
}

int EdgeOf(ArticleInstanceSP& weapon) {
    constexpr int levelsForOne = 2;
    return ArticleFacts::Level(weapon) / levelsForOne;
}

WeaponInHand WhateverIsThere(const std::string& kind) {
    auto row = ConfigTable::Get<WuXueFeatureTable>(kind);
    return {kind, row ? std::string(row->inHand) : ""};
}

}  // namespace

WeaponInHand WeaponOf(const RoleSP& role) {
    if (auto known = KnownWeaponOf(role); !known.empty()) return WhateverIsThere(known);
    auto worn = XiaKeExtension::GetCurrentEquipment(role, ArticleType::Weapon);
    if (!worn) return WhateverIsThere(KindThatSuitsArtOf(role));
    auto weapon = WhateverIsThere(KindOf(*worn));
    if (!weapon.name.empty()) weapon.name = NameOf(*worn);  // and not what is wound round his hands
    weapon.edge = EdgeOf(*worn);
    return weapon;
}

}  // namespace Vellmoor
