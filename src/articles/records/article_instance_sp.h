// One article, or a stack of one material. It stores what it was made from and where it is; all else follows
// from the rows of its keys.
#pragma once

#include "persist/save/saveable_dictionary.h"
#include "persist/save/saveable_pojo.h"

namespace Vellmoor {

class ArticleRows;

NAMED_ENUM(AticleComeFormType, Native, Composition);
NAMED_ENUM(AticlePermission, Public, Private, Secret);

class ArticleInstanceSP : public SaveablePojo<ArticleInstanceSP> {
  public:
    ArticleInstanceSP();

    SAVED(int32_t, ArticleDrawLv);  // what its bearer's defeat may yield
    SAVED(float, ArticleDrawProb);
    SAVED_CHILD(SaveableStringDictionary, KeyValues);

    // What it is
    KEY_VALUE_AS("[SourceKey]:", Text, SourceKey, "");  // of an article or a recipe
    KEY_VALUE_AS("[AffixKey]:", Text, AffixKey, "");
    KEY_VALUE_AS("[AticleComeFormType]:", AticleComeFormType, ComeFormType, AticleComeFormType::Native);
    KEY_VALUE_AS("[IsTreasure]", bool, IsTreasure, false);
    KEY_VALUE_AS("[CompositionMaterial1]:", Text, CompositionMaterial1, "");
    KEY_VALUE_AS("[CompositionMaterial2]:", Text, CompositionMaterial2, "");
    KEY_VALUE_AS("[ProducerLevel]:", int32_t, ProducerLevel, 1);
    KEY_VALUE_AS("[ProducerName]:", Text, ProducerName, "");

    // How much of it is left
    KEY_VALUE_AS("[MaxUseCount]", int32_t, MaxUseCount, 0);
    KEY_VALUE_AS("[CurrentUseCount]", int32_t, CurrentUseCount, 0);
    KEY_VALUE_AS("[ArticleCount]", int32_t, ArticleCount, 1);  // only materials stack

    // Whose it is and where
    KEY_VALUE_AS("[IsPrivate]", bool, IsPrivate, false);  // never handed to the warehouse
    KEY_VALUE_AS("[AticlePermissionValue]", AticlePermission, Permission, AticlePermission::Public);
    KEY_VALUE_AS("[IsSecret]", bool, IsSecret, false);
    KEY_VALUE_AS("[InBackpack]", bool, InBackpack, false);
    KEY_VALUE_AS("[IsEquiped]", bool, IsEquiped, false);
    KEY_VALUE(bool, IsPresent, false);   // of the leader: nobody gives it away
    KEY_VALUE(bool, Equiped, false);     // a horse that the sect uses
    KEY_VALUE(bool, CanUnEquip, false);  // and may put back

    // What its keys stand for, once that was asked. Never saved.
    std::shared_ptr<ArticleRows> rows;
};

}  // namespace Vellmoor
