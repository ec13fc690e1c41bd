// What can be done with somebody, or at a place, as tables write it, one a line:
//     [MenuItem]#请教剑法#RunAVGStory:顾长亭论剑
//     [ConditionMenuItem]#问起旧事#RunAVGStory:鹤鸣观旧事#CDTShengWangLevel:>=,2#他笑了笑，继续扫地
#pragma once

#include "story/scenes/scene_view.h"

namespace Vellmoor {

std::vector<OfferActions::Item> ReadInteractionMenu(std::string_view menuScripts);

}  // namespace Vellmoor
