// What a role is made from. A fixed one is a person of the story with a name and a face; from any other
// template new people are drawn. The templates of one person for higher levels have its key, # and a number.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

class RoleStructureTable : public KeyedPojo {
  public:
    FORM_FIELD("{int}", Text,
               templateType);   // 3 for a fixed role, 0 for one that may be offered as a recruit
    FIELD(Text, templateTags);  // one a line
    FORM_FIELD("{int},...", Text, diffLevel);  // the levels that this template serves
    FIELD(Text, surname);
    FIELD(Text, suffixName);
    FORM_FIELD("{int}(-{int})?", Text, age);
    FORM_FIELD("{int}#{int}(-{int}#{int})?", Text, birthday);  // month and day
    FORM_FIELD("{int}", Text, gender);  // 1 for a man, 0 for a woman, anything else for either
    FIELD(Text, desc);
    FIELD(Text, defFaction);
    FIELD(Text, defIdentity);
    // A set of sets that three are drawn from, or each one with how much it is liked.
    FORM_FIELD("{ElementSets}|({text}#{int})\n...", Text, hobbys);
    FORM_FIELD("({RoleStructureTable}|主角)#{relation}#{int}\n...", Text, relationTableList);
    FORM_FIELD("{int}", Text, zhihuiAptitude);
    FORM_FIELD("{int}", Text, guanliAptitude);
    FORM_FIELD("{int}", Text, waigongAptitude);
    FORM_FIELD("{int}", Text, neigongAptitude);
    FORM_FIELD("{int}", Text, qinggongAptitude);
    // A number, or for each level one, with a first value after the #.
    FORM_FIELD("{real}(#{real})?", Text, zhihui);
    FORM_FIELD("{real}(#{real})?", Text, guanli);
    FORM_FIELD("{real}(#{real})?", Text, waigong);
    FORM_FIELD("{real}(#{real})?", Text, neigong);
    FORM_FIELD("{real}(#{real})?", Text, qinggong);
    FORM_FIELD("{RoleTrait}#{int}\n...", Text, traits);  // each with its RoleTraitPermission
    FORM_FIELD("{ElementSets of RoleTrait}(@{int})?#{int}(-{int})?", Text, randomTraits);
    FORM_FIELD("{WuXueSPState}:{WuXueTable}\n...", Text, wuxues);
    KEY_FIELD(WuXueFeatureTable, Text, fightsWith);  // whatever he wears: 帚
    FORM_FIELD("{WuXueAoYiTable}#{int}\n...", Text, battleAoYi);
    KEY_FIELD(BattleTeamConfigTable, Text, battleTeam);
    // Slot, how it is made and with what, the article or a set of them; then whether it is private, and the
    // level and chance at which it is dropped.
    FORM_FIELD(
        "{text}:(Random|Level|AffixValue|Custom|None),{text},(Sets,{ElementSets of "
        "ArticleTable}|{text},{ArticleTable})"
        "(,{text}(,{int},{real})?)?\n...",
        Text, equipments);
    FORM_FIELD("{real},...", Text, articleDraw);
    FORM_FIELD("{int}(#{int})?", Text, experiencePoint);
    FORM_FIELD("{int}(#{int})?", Text, experienceNumber);
    // What happened so many days ago.
    FORM_FIELD("{int}:(Event,{SimpleBehaviorEventTable}|Sets,{ElementSets of SimpleBehaviorEventTable})\n...",
               Text, initBehaviorEvents);
    // "Member" for the sect, "NPC" for all others.
    FORM_FIELD("(Member|NPC):{RoleStateLine 【~】}\n...", Text, interactionMachines);
    KEY_FIELD(RoleStructureTable, Text, growth1);
    FORM_FIELD("{condition}\n...", Text, growthConditon1);
    KEY_FIELD(RoleStructureTable, Text, growth2);
    FORM_FIELD("{condition}\n...", Text, growthConditon2);
    KEY_FIELD(RoleStructureTable, Text, growth3);
    FORM_FIELD("{condition}\n...", Text, growthConditon3);
    FIELD(Text, fixLiHui1);
    FIELD(Text, fixLiHui2);
    FIELD(Text, fixBattleModel);
    // What a drawn portrait is put together from: hair, with back hair after the #; the fine adjustments and,
    // after the #, all other parts of the face; the body.
    FORM_FIELD("({ElementSets of int}[集合]|{int}(#{int})?)\n...", Text, lihuiManHead);
    FORM_FIELD("({ElementSets of real}[集合]|({real},...)#((E*)?{int},...))\n...", Text, lihuiManFace);
    FORM_FIELD("({ElementSets of int}[集合]|{int})\n...", Text, lihuiManBody);
    FORM_FIELD("({ElementSets of int}[集合]|{int}(#{int})?)\n...", Text, lihuiFelmaleHead);
    FORM_FIELD("({ElementSets of real}[集合]|({real},...)#((E*)?{int},...))\n...", Text, lihuiFelmaleFace);
    FORM_FIELD("({ElementSets of int}[集合]|{int})\n...", Text, lihuiFelmaleBody);
    // What people of this calling carry on their backs, from the men's things or from the women's: "C*8".
    FORM_FIELD("(C|D)*{int}", Text, burden);
    FIELD(Text, battleModel_LaoXiaKe_Nan);
    FIELD(Text, battleModel_LaoXiaKe_Nv);

    // 1 where the column is empty or grows by level.
    float ZhiHuiNumber() const { return NumberIn(zhihui); }
    float GuanLiNumber() const { return NumberIn(guanli); }
    float WaiGongNumber() const { return NumberIn(waigong); }
    float NeiGongNumber() const { return NumberIn(neigong); }
    float QingGongNumber() const { return NumberIn(qinggong); }

    bool EnableSelect() const { return templateType == "0"; }
    bool HasLabel(std::string_view label) const;
    int32_t GetXiaKeAptitudeLeve() const;  // a grade from 1 to 5

    // A face of somebody new, put together from what the columns offer. Empty where they offer none.
    std::string GetRandomLihuiDataStr(int sex, bool isTE = false) const;

    static Row<RoleStructureTable> GetTable(std::string_view key) {
        return ConfigTable::GetOrLog<RoleStructureTable>(key, GameDebug::Log, "RoleStructureTable为空：");
    }

  private:
    static float NumberIn(const Text& column);
};

}  // namespace Vellmoor
