/*
 * Flags menu items that were seen disabled earlier and are enabled now, until they are tried; the
 * marks go by the item's action, not its text.
 */
#include "story/scenes/newly_open.h"

#include "game/records/game_runtime_data.h"
#include "script/flags/happen_marks.h"

namespace Vellmoor {

namespace {

HappenMarks SeenClosed() {
    return {*GameRuntimeData::Instance()->XXStoryHappenMark, "MenuItem"};
}

bool IsNew(const std::string& action) {
    return SeenClosed().TimesShown(action) > 0 && SeenClosed().TimesDone(action) == 0;
}

}  // namespace

void MarkWhatIsNew(std::vector<OfferActions::Item>& menu) {
    for (auto& item : menu) {
        item.isNew = item.isEnabled && IsNew(item.action);
        // One mark is enough, as IsNew only asks for more than zero.
        if (!item.isEnabled && SeenClosed().TimesShown(item.action) == 0) SeenClosed().MarkShown(item.action);
    }
}

void RememberAsTried(const std::string& action) {
    if (IsNew(action)) SeenClosed().MarkDone(action);
}

}  // namespace Vellmoor
