// The flags that story content sets and counts, and the switches that open parts of the game one by one.
//     System<GameRecordSystem>().GameFlags().HasGameFlagKey("欠茶钱")
//     System<GameRecordSystem>().SystemFlagActive(GameSystemFlag::SYS_GUANLI_TRAVEL_ENTER)
#pragma once

#include "app/core/systems/zr_game_system.h"
#include "script/flags/record_book.h"
#include "script/flags/record_flag_list.h"

namespace Vellmoor {

NAMED_ENUM(GameSystemFlag, SYS_GUANLI_XINGXIA_ENTER, SYS_GUANLI_DOMAIN_ENTER, SYS_GUANLI_LOG_ENTER,
           SYS_GUANLI_HALLVARWUXUE_ENTER, SYS_GUANLI_REGULATE_ENTER, SYS_GUANLI_ROLELIST_ENTER,
           SYS_GUANLI_WAREHOUSE_ENTER, SYS_GUANLI_LIUPAI_ENTER, SYS_GUANLI_TRAVEL_ENTER,
           SYS_GUANLI_SYSCAIJI_INTERACTION, SYS_INTERACTION_POINT_TO_DESCTIMES, SYS_HALLVAR_POSITION_ACTIVE,
           SYS_GUANLI_OPENING_TOLD);

class GameRecordSystem : public ZRGameSystem {
  public:
    // Those of the whole game; a role has its own list.
    RecordFlagList GameFlags();

    void SetSystemFlag(std::string_view key, bool active);
    // What nobody has switched yet is on.
    bool SystemFlagStateOn(std::string_view key);
    bool SystemFlagActive(GameSystemFlag flag) { return SystemFlagStateOn(NameOf(flag)); }

    // Something has happened: counts on the flags of the game and of all roles that wait for it, and takes
    // out those that are done.
    void ReadRecordBookToCheackAllFlagFinish(const RecordBook& book);
    // The same for the notes that remind the player of open stories. None is closed here.
    void ReadRecordBookToCheackStoryNoteFlag(const RecordBook& book);
    // One list. Without a book, chances and conditions are tried.
    void ReadRecordBookToCheackFlagFinish(const RecordBook* book,
                                          const std::vector<Shared<GameRecordFlagSP>>& flags);

    void LogGameFlag();
};

}  // namespace Vellmoor
