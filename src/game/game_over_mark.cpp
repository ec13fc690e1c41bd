/*
 * Keeps one mark for the whole process, which SetGameOverTag replaces as a whole; the texts are
 * handed out by reference, so a later call changes what an earlier caller still holds.
 */
#include "game/game_over_mark.h"

#include "base/process_wide.h"

namespace Vellmoor {

namespace {

struct Mark {
    bool isOver = false;
    std::string desc, pic;
};

Mark& TheMark() {
    return ProcessWide<Mark>();
}

}  // namespace

bool isGameOver() {
    return TheMark().isOver;
}
const std::string& GameOverDesc() {
    return TheMark().desc;
}
const std::string& GameOverPic() {
    return TheMark().pic;
}
void SetGameOverTag(bool value, const std::string& desc, const std::string& pic) {
    TheMark() = {value, desc, pic};
}

}  // namespace Vellmoor
