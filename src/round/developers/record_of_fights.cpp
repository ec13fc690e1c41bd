/*
 * Adds up the battle reports shown while it exists and puts them into words. News tells only what
 * came since its last call, Sum everything.
 */
#include "round/developers/record_of_fights.h"

#include <algorithm>

#include "base/format.h"
#include "base/utf8.h"
#include "role/records/role_sp.h"
#include "role/xiake_extension.h"

namespace Vellmoor {

void RecordOfFights::Add(const BattleReport& report) {
    constexpr float half = 0.5f;
    ++(report.isWon ? all_.won : all_.lost);
    for (const auto& hero : report.ours) {
        // Exactly half his health is no wound yet.
        if (XiaKeExtension::GetHpPrecent(*hero) < half) ++wounded_[hero->Name()];
    }
    for (const auto& [kind, count] : report.lostSoldiers) deadDisciples_ += count;
}

std::string RecordOfFights::News() {
    // With 5 won and 2 lost now, and 3 and 2 told before, it tells of 2 and 0. Asked again at
    // once, it gives an empty text.
    auto before = std::exchange(told_, all_);
    int won = all_.won - before.won, lost = all_.lost - before.lost;
    return won + lost == 0 ? "" : Format("交手胜{0}负{1}", {won, lost});
}

std::string RecordOfFights::Sum() const {
    std::vector<std::string> wounded;
    for (const auto& [name, times] : wounded_) wounded.push_back(Format("{0}{1}回", {name, times}));
    return Format(
        "交手{0}场，胜{1}场。负伤：{2}。折损弟子{3}人。\n",
        {all_.won + all_.lost, all_.won, wounded.empty() ? "无" : Join(wounded, "，"), deadDisciples_});
}

}  // namespace Vellmoor
