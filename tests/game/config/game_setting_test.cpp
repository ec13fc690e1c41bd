/*
 * Checks that build switches stay on unless the settings file turns them off, and that XML files
 * survive failed reads and writes.
 */
#include "game/config/game_setting.h"

#include "game/config/xml_tool.h"
#include "resource/packed_game.h"

namespace Vellmoor {
namespace {

class BuildSettings : public PackedGame {
  protected:
    BuildSettings() : PackedGame({{"Assets/GameSetting.xml", "<GameSetting IS_SILENCE='false'/>"}}) {}
};

TEST_F(BuildSettings, SwitchOffOnlyWhatTheyName) {
    EXPECT_FALSE(GameSetting::Setting().IS_SILENCE);
    EXPECT_TRUE(GameSetting::Setting().GAME_AUTO_SAVE);
}

class Settings : public PackedGame {};

TEST_F(Settings, AreAllOnInABuildWithoutThem) {
    EXPECT_TRUE(GameSetting::Setting().IS_SILENCE);
    EXPECT_THAT(Errors(), testing::ElementsAre("there is no GameSetting"));
}

// The type's name is also that of the root element, which is why "<Bridge/>" is refused below.
struct Road {
    FIELD(Text, name);
};

TEST_F(Settings, XmlFilesAreWrittenWholeOrNotAtAll) {
    std::string file = folder + "/road.xml";
    Road road;
    road.name = "官道";
    EXPECT_TRUE(XmlTool::XmlSerialize(file, road));
    EXPECT_EQ(XmlTool::XmlDeserialize<Road>(file)->name, "官道");
    EXPECT_EQ(XmlTool::XmlDeserialize<Road>(TextAsset{"road", *engine::ReadFile(file)})->name, "官道");
    EXPECT_TRUE(Errors().empty());

    // The path leads through a regular file as if it were a folder, so the write must fail.
    EXPECT_FALSE(XmlTool::XmlSerialize(file + "/below", road));
    EXPECT_FALSE(XmlTool::XmlDeserialize<Road>(folder + "/none.xml"));
    EXPECT_FALSE(XmlTool::XmlDeserialize<Road>(TextAsset{"none", "<Bridge/>"}));
    // Each of the three failures logs one error and throws nothing.
    EXPECT_EQ(Errors().size(), 3);
    EXPECT_EQ(XmlTool::XmlDeserialize<Road>(file)->name, "官道");
}

}  // namespace
}  // namespace Vellmoor
