// What the game calls its attributes, relations, terrains and kinds of places. Scripts and tables name them
// by the same words, so no two of one kind may be equal.
#pragma once

#include "game/config/settings_record.h"

namespace Vellmoor {

struct GameStringKeyConfig : SettingsRecord {
    // Of the running game.
    static const GameStringKeyConfig& StringKey();

    // The five base attributes, and the grade of their aptitude
    FIELD(Text, ZhiHui);
    FIELD(Text, GuanLi);
    FIELD(Text, WaiGong);
    FIELD(Text, NeiGong);
    FIELD(Text, QingGong);
    FIELD(Text, ZhiHuiAptitudeLevel);
    FIELD(Text, GuanLiAptitudeLevel);
    FIELD(Text, WaiGongAptitudeLevel);
    FIELD(Text, NeiGongAptitudeLevel);
    FIELD(Text, QingGongAptitudeLevel);
    FIELD(Text, SumAptitudeLevel);

    // A role's other numbers
    FIELD(Text, WuLi);
    FIELD(Text, Exection);
    FIELD(Text, MaxExection);
    FIELD(Text, CurrentCD);
    FIELD(Text, Hp);
    FIELD(Text, MaxHp);
    FIELD(Text, HpPrecent);
    FIELD(Text, XiaYi);
    FIELD(Text, Mood);
    FIELD(Text, PersonalMoney);
    FIELD(Text, MoneyWen);
    FIELD(Text, FixWage);
    FIELD(Text, Age);
    FIELD(Text, HallvarContribution);
    FIELD(Text, RoleIdentityLevel);
    FIELD(Text, ZhangMenRelation);
    FIELD(Text, TiZhi);
    FIELD(Text, XingYun);
    FIELD(Text, YinYuan);
    FIELD(Text, Satiation);
    FIELD(Text, DrugResistance);

    // What two roles are to each other
    FIELD(Text, Relation_Parent);
    FIELD(Text, Relation_Child);
    FIELD(Text, Relation_Sibling);
    FIELD(Text, Relation_Couples);
    FIELD(Text, Relation_Lover);
    FIELD(Text, Relation_Friend);
    FIELD(Text, Relation_Met);
    FIELD(Text, Relation_Enemy);
    FIELD(Text, Relation_RivalInlove);

    // Terrains, and whose land it is
    FIELD(Text, Plain);
    FIELD(Text, Wood);
    FIELD(Text, Hill);
    FIELD(Text, Ridge);
    FIELD(Text, Gorge);
    FIELD(Text, Marsh);
    FIELD(Text, WaterArea);
    FIELD(Text, Hallvar);
    FIELD(Text, HouShan);
    FIELD(Text, ZhouBian);

    // Buildings and the sect
    FIELD(Text, BuildAttr_Scale);
    FIELD(Text, BuildEarnings_ShengWang);
    FIELD(Text, BuildEarnings_Money);
    FIELD(Text, BuildEarnings_Cost);
    FIELD(Text, BuildPlanAttr_KuoJianCiShu);
    FIELD(Text, FunctionAttr_Experience);
    FIELD(Text, HallvarAttr_BaseWenDing);
    FIELD(Text, HallvarAttr_WenDingChange);
    FIELD(Text, HallvarAttr_RenCaiPoint);

    // Battle
    FIELD(Text, BattleAttr_MaxHp);
    FIELD(Text, BattleAttr_WaiJin);
    FIELD(Text, BattleAttr_HuTi);
    FIELD(Text, BattleAttr_NeiJin);
    FIELD(Text, BattleAttr_GangJia);
    FIELD(Text, BattleAttr_ShenShou);
    FIELD(Text, BattleAttr_ShenFa);
    FIELD(Text, BattleAttr_MoveSpeed);
    FIELD(Text, BattleAttr_GuDinJianShang);
    FIELD(Text, BattleAttr_AttackSpeed);
    FIELD(Text, BattleAttr_AttackStrength);
    FIELD(Text, BattleAttr_BaoJiDamage);
    FIELD(Text, BattleAttr_KangBaoJiDamage);
    FIELD(Text, BattleAttr_AttackDistance);
    FIELD(Text, BattleAttr_BaoJiProb);
    FIELD(Text, BattleAttr_ShanBiProb);
    FIELD(Text, BattleAttr_MingZhonProb);
    FIELD(Text, BattleAttr_LianJiProb);
    FIELD(Text, BattleAttr_HuanZhanProb);
    FIELD(Text, BattleAttr_GeDangProb);
    FIELD(Text, BattleAttr_DaDuanProb);
    FIELD(Text, BattleAttr_JiTuiProb);
    FIELD(Text, BattleAttr_JiYunProb);
    FIELD(Text, BattleAttr_DinShenProb);
    FIELD(Text, BattleAttr_JianSuProb);
    FIELD(Text, BattleAttr_ZhonDuProb);
    FIELD(Text, BattleAttr_KangBaoJiProb);
    FIELD(Text, BattleAttr_KangDaDuanProb);
    FIELD(Text, BattleAttr_KangLianJiProb);
    FIELD(Text, BattleAttr_KangHuanZhanProb);
    FIELD(Text, BattleAttr_KangGeDangProb);
    FIELD(Text, BattleAttr_KangJiTuiProb);
    FIELD(Text, BattleAttr_KangJiYunProb);
    FIELD(Text, BattleAttr_KangDinShenProb);
    FIELD(Text, BattleAttr_KangJianSuProb);
    FIELD(Text, BattleAttr_KangZhonDuProb);
    FIELD(Text, BattleAttr_DamagePer);
    FIELD(Text, BattleAttr_WarriorDamagePer);
    FIELD(Text, BattleAttr_ShooterDamagePer);
    FIELD(Text, BattleAttr_AoYiDamagePer);
    FIELD(Text, BattleAttr_HitDamagePer);
    FIELD(Text, BattleAttr_HitWarriorDamagePer);
    FIELD(Text, BattleAttr_HitShooterDamagePer);
    FIELD(Text, BattleAttr_HitAoYiDamagePer);

    // How much a god favours a role, in nine words from the least to the most
    FIELD(std::vector<Text>, Luck_Levels);
    FIELD(std::vector<Text>, Habitus_Levels);
    FIELD(std::vector<Text>, Marriage_Levels);
};

}  // namespace Vellmoor
