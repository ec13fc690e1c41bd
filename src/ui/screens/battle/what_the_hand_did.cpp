/*
 * Counts how often each technique was used and tells it in one sentence, with damage, dodges and
 * interruptions behind it. These three are told only if some technique was used, since Told
 * returns early without one.
 */
#include "ui/screens/battle/what_the_hand_did.h"

#include <algorithm>

#include "base/format.h"
#include "base/utf8.h"

namespace Vellmoor {

void WhatTheHandDid::Used(std::string_view technique) {
    auto known = std::ranges::find(techniques_, technique, &std::pair<std::string, int>::first);
    // The iterator is taken from insert, because growing the vector may invalidate the old one.
    if (known == techniques_.end()) known = techniques_.insert(known, {std::string(technique), 0});
    ++known->second;
}

std::string WhatTheHandDid::Told(int rageLeft) const {
    constexpr int enoughForOne = 3;
    // With 2 left nothing is said, with 3 the unused rage is mentioned.
    if (techniques_.empty())
        return rageLeft < enoughForOne ? "" : Format("气势攒到{0}格，一招也没使出来。", {rageLeft});
    std::vector<std::string> told;
    for (const auto& [name, times] : techniques_) told.push_back(Format("{0}{1}回", {name, times}));
    auto text = "使出" + Join(told, "，");
    if (damage_ > 0) text += Format("，共伤{0}", {damage_});
    if (dodged_ > 0) text += Format("，被闪开{0}回", {dodged_});
    return text + (prevented_ > 0 ? Format("，打断对面{0}回。", {prevented_}) : "。");
}

}  // namespace Vellmoor
