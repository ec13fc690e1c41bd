// What a martial art is, as its rows tell: its kind, its level, and the features that mark it.
#pragma once

#include "arts/tables/wu_xue_feature_table.h"
#include "arts/tables/wu_xue_table.h"
#include "script/script_modes.h"

namespace Vellmoor {

class RoleSP;
class WuXueSP;

// Written as "剑#3": sword, at level 3.
class WuXueFeature {
  public:
    WuXueFeature(std::string_view text, bool isMainFeature);

    std::string Key;
    int Lv;
    int additionLv = 0;  // what a second art of the same kind adds
    bool IsMainFeature;

    int FinalLv() const { return std::clamp(Lv + additionLv, 1, 5); }
    Row<WuXueFeatureTable> Table() const { return WuXueFeatureTable::GetTable(Key); }
    // Lines of effects for whoever fights with it.
    std::vector<std::string> GetAllEffectTriggers() const;
};

// The main feature first.
std::vector<WuXueFeature> FeatureList(const WuXueTable& art);
std::vector<WuXueFeature> FeatureList(const WuXueSP& art);
// As this role has them: an art in the first position gains from the one of its kind in the second.
std::vector<WuXueFeature> FeatureList(const RoleSP& role, const WuXueSP& art);
std::string GetFeatureListString(const std::vector<WuXueFeature>& features);  // 剑3、掌2
std::string FeatureString(const WuXueTable& art);                             // 剑3，掌2,拳1

std::string NameOfArt(const std::string& key);  // the key itself, where no row has it
int LevelOf(const WuXueTable& art);             // up to 5
WuXueType TypeOf(const WuXueTable& art);
WuXueType TypeOf(const WuXueSP& art);  // None for an art without a row
// What a role must fulfil to study it.
ConditionList PracticeConditions(const WuXueTable& art);

// A small picture of the weapon that it is fought with. Empty for an unknown art.
std::string GetWuXueWeaponIcon(std::string_view wuxueKey);

}  // namespace Vellmoor
