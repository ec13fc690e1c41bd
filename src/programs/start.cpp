/*
 * Puts the game together for the programs that run it, and finds the last error when that fails.
 * MakeGame first makes sure that it has the data folder to itself, then prepares the player's
 * server and the packed files, makes the game's classes, commands and windows known, and reads the
 * configuration last. Each failure here is thrown as an Error, so no half-built application is
 * returned.
 */
#include "programs/start.h"

#include "app/core/application/zr_application_manager.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "app/flow/game_flow.h"
#include "base/classes.h"
#include "engine/pictures/sprite.h"
#include "engine/platform/files.h"
#include "engine/platform/folder_lock.h"
#include "engine/platform/log.h"
#include "online/servers/player_server.h"
#include "programs/gallery/battle_test.h"
#include "programs/gallery/gallery.h"
#include "programs/gallery/hillside.h"
#include "programs/gallery/turning_road.h"
#include "programs/gallery/ui_map_editor.h"
#include "programs/gallery/window_samples.h"
#include "resource/resource_loader.h"
#include "round/vellmoor_game.h"
#include "script/commands/all_commands.h"
#include "script/game_script_system.h"
#include "ui/framework/windows/window_list.h"
#include "ui/screens/screens.h"
#include "util/common/xml_record.h"

namespace Vellmoor {

namespace {

void AddClasses() {
    Classes<ZRBaseGame>().Add<VellmoorGame>();
    AddScreens();
    AddGameFlow();
    AddAllCommands(System<GameScriptSystem>().Commands());
    AnswerForNamesInLines();
    AddWindow<Gallery>("Assets/layouts/samples/Gallery.xml");
    AddWindow<WindowSamples>("Assets/layouts/samples/WindowSamples.xml");
    AddWindow<Hillside>("Assets/layouts/samples/Hillside.xml");
    engine::AddToLayouts<EditorSheet>();
    AddWindow<UIMapEditor>("Assets/layouts/samples/UIMapEditor.xml");
    AddWindow<TurningRoad>("Assets/layouts/samples/TurningRoad.xml");
    engine::AddToLayouts<BattleTestItem>();
    AddWindow<BattleTest>("Assets/layouts/samples/BattleTest.xml");
}

ZRApplicationConfig ReadConfig() {
    std::string xml;
    if (!engine::Assets().Read("ZRApplicationConfig", xml)) throw Error("there is no ZRApplicationConfig");
    return *ReadXml<ZRApplicationConfig>(xml);
}

}  // namespace

std::unique_ptr<engine::Application> MakeGame() {
    // Being static, the lock is taken at the first call and held until the process ends, for the
    // folder that was set at that time.
    static const engine::FolderLock lock(engine::DataFolder());
    if (!lock.IsHeld()) throw Error("游戏已经在运行了。\n存档文件夹：" + engine::DataFolder());
    PlayerServer::Prepare();
    ResourceLoader::UsePackedFiles();
    AddClasses();
    return std::make_unique<ZRApplicationManager>(ReadConfig());
}

std::string LastError() {
    // An error with 1000 or more later lines behind it is not found, and the answer is then empty.
    auto lines = engine::LastLogLines(1000);
    auto isError = [](const engine::LogLine& line) { return line.level >= engine::LogLevel::Error; };
    // Searches from the end, so the latest error wins, and levels above Error count as well.
    auto last = std::find_if(lines.rbegin(), lines.rend(), isError);
    return last == lines.rend() ? "" : last->message;
}

}  // namespace Vellmoor
