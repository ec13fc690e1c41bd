/*
 * Fills the switches from the GameSetting asset while LoadedSetting is being constructed. If the
 * read fails, an error is logged and the defaults declared with the fields stay in force.
 */
#include "game/config/game_setting.h"

#include "base/process_wide.h"
#include "engine/pictures/sprite.h"
#include "engine/platform/log.h"
#include "util/common/xml_record.h"

namespace Vellmoor {

namespace {

struct LoadedSetting {
    LoadedSetting() {
        std::string xml;
        if (engine::Assets().Read("GameSetting", xml))
            ReadXml(xml, FieldsOf<GameSetting>(), &setting);
        else
            engine::LogError("there is no GameSetting");
    }
    GameSetting setting;
};

}  // namespace

GameSetting& GameSetting::Setting() {
    return ProcessWide<LoadedSetting>().setting;
}

}  // namespace Vellmoor
