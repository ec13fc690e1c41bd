// A game of 5,000 roles with some 500,000 attributes, for whoever measures what saves cost.
#pragma once

#include "articles/records/article_instance_sp.h"
#include "arts/records/wu_xue_sp.h"
#include "base/random.h"
#include "game/records/runtime_data.h"
#include "role/records/role_relation_table_sp.h"
#include "role/records/role_sp.h"
#include "role/records/role_trait_sp.h"

namespace Vellmoor {

// Builds a large game tree in memory for measuring. FillWithRoles appends manyRoles roles to the
// NPC list of a root, MakeRole fills one role with levels, texts and lists of nested records, and
// MakeArticle makes the articles it carries. The list lengths are fixed and many numbers come from
// SharedRandom, so runs can differ in values. The same constant bounds the role numbers that
// relations point to.
inline constexpr int manyRoles = 5000;

inline Shared<ArticleInstanceSP> MakeArticle() {
    auto article = MakeShared<ArticleInstanceSP>();
    article->SetSourceKey("青锋剑");
    article->SetArticleCount(SharedRandom().Integer(1, 9));
    article->SetInBackpack(true);
    article->SetIsEquiped(false);
    article->ArticleDrawLv = 3;
    return article;
}

// As a role is after some months of play: half of its attributes were read or written, and it has met people.
inline Shared<RoleSP> MakeRole(int number) {
    auto role = MakeShared<RoleSP>();
    role->Key = "侠客" + std::to_string(number);
    role->XmlRoleKey = "江湖散人模板";
    role->SurName = "李";
    role->SuffixName = "青山";
    role->Birthday = "3/12";
    role->LiHuiData = "body_01#face_12#hair_07#eyes_03#mouth_05#beard_00#clothes_22#colour_3";
    role->GlobalPos = "HallvarScene#HallvarGroup#演武场";
    // The loop takes addresses, so the draws land in the role itself. The braced list works
    // because all sixteen fields have one type; a field of another type would not compile here.
    // One range serves them all, so Age can come out as 2000.
    for (auto* level :
         {&role->ZhiHuiLv, &role->GuanLiLv, &role->WaiGongLv, &role->NeiGongLv, &role->QingGongLv,
          &role->ZhiHuiAptitude, &role->GuanLiAptitude, &role->WaiGongAptitude, &role->NeiGongAptitude,
          &role->QingGongAptitude, &role->Age, &role->Hp, &role->Exection, &role->MoodValue,
          &role->XiaYiValue, &role->GenderValue}) {
        *level = SharedRandom().Integer(1, 2000);
    }
    role->WaiGongExp = static_cast<float>(SharedRandom().Real(0, 1000));
    role->NeiGongExp = static_cast<float>(SharedRandom().Real(0, 1000));
    role->KeyValues->Set("HobbyTags", "酒#3,剑#2");
    role->KeyValues->Set("[OccupyExection]:Sum", 3);
    // Six traits and six relations, then four arts and four articles below: 20 list entries for a
    // role, 100,000 for 5,000 roles.
    for (int i = 0; i < 6; ++i) {
        auto trait = MakeShared<RoleTraitSP>();
        trait->Key = "剑法L" + std::to_string(i);
        trait->Exp = 10 * i;
        role->RoleTraitList.push_back(trait);
        auto relation = MakeShared<RoleRelationTableSP>();
        // The target is named by key text, so that role need not exist yet, and one role can be
        // drawn twice.
        relation->TargerRoleKey = "侠客" + std::to_string(SharedRandom().Integer(1, manyRoles));
        relation->RelationNumber = SharedRandom().Integer(-100, 100);
        relation->FriendRelationShipsType = FriendRelationShips::Met;
        role->RelationTableList.push_back(relation);
    }
    for (int i = 0; i < 4; ++i) {
        auto art = MakeShared<WuXueSP>();
        art->Key = "落英掌";
        art->WuXueState = WuXueSPState::Idle;
        role->WuXueList.push_back(art);
        role->ArticleList.push_back(MakeArticle());
    }
    return role;
}

// Appends without clearing, so a second call would add the same keys again, from 侠客0 to 侠客4999.
inline void FillWithRoles(RuntimeData& root) {
    for (int i = 0; i < manyRoles; ++i) root.GameRuntimeData->NPCRoles.push_back(MakeRole(i));
}

}  // namespace Vellmoor
