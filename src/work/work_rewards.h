// What a day of work is worth, by the level of the job, the worker's skill and his attribute. "adjust" is the
// factor that the line of content gives.
#pragma once

namespace Vellmoor::WorkRewards {

int ComputeBehaviorWorkMoney(int chaishiLv, int skillLv, float attr, float adjust);
int ComputeBehaviorWorkShengWang(int chaishiLv, int skillLv, float attr, int swLv, float adjust);
int ComputeBehaviorWorkAttrExp(int chaishiLv, int skillLv, float attr, int swLv, float adjust);
// The art or skill wants so much of the attribute; a need below 1 counts as 1.
int ComputeBehaviorWorkWuXueSkillExp(int chaishiLv, int skillLv, float needAttr, float attr, int swLv,
                                     float adjust);
// Of materials of that level, 1 to 5; no other brings any.
float ComputeBehaviorWorkGainMaterials(int chaishiLv, int skillLv, float attr, float adjust, int lv);

}  // namespace Vellmoor::WorkRewards
