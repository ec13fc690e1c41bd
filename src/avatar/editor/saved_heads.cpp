/*
 * Stores each head and its name as two texts in the settings, under keys made of the group and the
 * place number.
 */
#include "avatar/editor/saved_heads.h"

#include <algorithm>

#include "base/format.h"
#include "engine/platform/settings.h"

namespace Vellmoor {

namespace {

// Group "C" and place 0 give UserLiHui_C_0. With another form, heads already kept would no longer
// be found.
std::string HeadKey(std::string_view group, int index) {
    return Format("UserLiHui_{0}_{1}", {std::string(group), index});
}

std::string NameKey(std::string_view group, int index) {
    return Format("UserLiHuiName_{0}_{1}", {std::string(group), index});
}

}  // namespace

std::string SavedHeads::Head(std::string_view group, int index) {
    auto head = engine::Settings().GetText(HeadKey(group, index));
    // Changes only the copy; the settings hold the old text until the next Save to that place.
    std::replace(head.begin(), head.end(), '|', '#');  // as they were once written
    return head;
}

std::string SavedHeads::Name(std::string_view group, int index, std::string_view otherwise) {
    return engine::Settings().GetText(NameKey(group, index), otherwise);
}

void SavedHeads::Save(std::string_view group, int index, std::string_view head, std::string_view name) {
    // Both go into one change, so that head and name are committed together.
    engine::SettingsChange change(engine::Settings());
    change.Set(HeadKey(group, index), head);
    change.Set(NameKey(group, index), name);
    change.Commit();
}

}  // namespace Vellmoor
