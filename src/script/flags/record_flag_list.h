// The flags of the game, or of one role, under the keys by which story content sets and tests them:
//     RecordFlagList(role->GameRecordFlagList, "角色").AddGameFlagNormal("欠茶钱", 1);
#pragma once

#include "persist/save/saved.h"
#include "script/records/game_record_flag_sp.h"

namespace Vellmoor {

class RecordFlagList {
  public:
    using Flags = SavedList<Shared<GameRecordFlagSP>>;

    // The owner stands in the log.
    RecordFlagList(Flags& flags, std::string_view owner) : flags_(flags), owner_(owner) {}

    // The first of that key, whatever its state, or none.
    Shared<GameRecordFlagSP> GetGameFlagKey(std::string_view key) const;
    bool HasGameFlagKey(std::string_view key) const;
    // What conditions compare: 0 for one that isn't there, and never 0 while a countdown runs.
    int32_t CountOf(std::string_view key) const;

    void AddGameFlag(const Shared<GameRecordFlagSP>& flag);
    // Raises the count of the flag that is there already.
    void AddGameFlagNormal(std::string_view key, int32_t count);
    // These go by themselves, and several may have the same key.
    void AddGameFlagAfterMonth(std::string_view key, int32_t count);
    void AddGameFlagAfterDay(std::string_view key, int32_t count);

    // Lowers the count, and takes out what has none left. A count of -1 takes the flag out at once.
    void RemoveGameFlagKey(std::string_view key, int32_t count);
    void RemoveGameFlagKey(const Shared<GameRecordFlagSP>& flag);

  private:
    Flags& flags_;
    std::string owner_;
};

}  // namespace Vellmoor
