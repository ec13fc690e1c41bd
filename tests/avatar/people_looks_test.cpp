/*
 * Holds the looks of people against the content they refer to: the drawings in the sheet, the
 * bodies of the portraits and the activities in the tables. Most tests walk through all entries of
 * PeopleLooks, so a new pose or new clothes are checked without a change here. The others cover a
 * drawing that can't be read and a body that moves on the screen.
 */
#include "avatar/people_looks.h"

#include <gmock/gmock.h>

#include <filesystem>

#include "avatar/clothed_body.h"
#include "avatar/dressed_body.h"
#include "avatar/head_avata_templates.h"
#include "engine/layout/component_names.h"
#include "engine/logged_errors.h"
#include "engine/on_screen.h"

namespace Vellmoor {
namespace {

class PeopleContent : public engine::OnScreen {
  protected:
    const PeopleLooks& looks = PeopleLooks::Instance();
};

// Looks for frames such as "stand1-jacket": the first drawing of each pose, in the cut of each set
// of clothes.
TEST_F(PeopleContent, DrawsEveryPoseInEveryCut) {
    auto frames = engine::SpriteKeysOf("Assets/art/people/people.sheet");
    for (const auto& pose : looks.poses) {
        for (const auto& clothes : looks.clothes)
            EXPECT_THAT(frames, testing::Contains("Assets/art/people/people.sheet#" + pose.name + "1-" +
                                                  clothes.cut));
    }
}

// A painted body is named by its template and number, like "D2", and needs clothes of that name.
// Otherwise ClothesWith would fall back to the first entry, as it does for "blackman", and nobody
// would notice.
TEST_F(PeopleContent, DressesEveryPortraitAsItIsPainted) {
    for (const auto& heads : HeadAvataTemplates::Instance().templates) {
        for (int body = 1; body <= heads.CountOf(HeadPart::body); ++body) {
            auto worn = heads.name + std::to_string(body);
            EXPECT_NE(std::ranges::find(looks.clothes, worn, &Clothes::with), looks.clothes.end()) << worn;
        }
    }
    HeadAvataData portrait;
    portrait.templateName = "E";
    portrait.partValues.assign(PART_COUNT, "2");
    // Each part may come from a template of its own, and that one counts: the portrait is an E,
    // but its body is D2.
    portrait.partValuesT.assign(PART_COUNT, "D");
    EXPECT_EQ(looks.ClothesWith(portrait.ToStr()).with, "D2");
    EXPECT_EQ(&looks.ClothesWith("blackman"), &looks.clothes.front());
}

// Whose jacket was damaged on the disk is seen without it, and everybody else as before.
TEST_F(PeopleContent, LeavesOutWhatCannotBeRead) {
    // Serves the real content, turning "Assets/art/x" into "content/art/x", but cuts each jacket
    // drawing down to "<svg". Such a file is found and yet can't be parsed, which is different
    // from a missing one.
    struct Damaged : engine::AssetSource {
        bool Read(std::string_view key, std::string& bytes) override {
            auto file = engine::ReadFile("content/" + std::string(key.substr(key.find('/') + 1)));
            if (file) bytes = key.ends_with("-jacket.svg") ? "<svg" : *file;
            return file.has_value();
        }
    };
    engine::LoggedErrors errors;
    engine::SetAssetSource(std::make_unique<Damaged>());
    Clothes jacket{.with = "damaged", .cut = "jacket"}, robe{.with = "whole", .cut = "robe"};
    EXPECT_TRUE(DressedBody("stand", jacket).empty());
    EXPECT_FALSE(DressedBody("stand", robe).empty());
    EXPECT_THAT(errors.Take(), testing::Contains(testing::HasSubstr("stand1-jacket")));
    // Takes the damaged source away again, or later tests would read from it.
    engine::SetAssetSource(nullptr);
}

// The tables are joined into one text and searched for key="...". The quotes belong to the search,
// so an activity can't match a longer key that merely begins with it. PoseDuring must lead back to
// the same pose, which fails when two poses claim one activity.
TEST_F(PeopleContent, KnowsOnlyWhatSomebodyCanDo) {
    std::string rows = *engine::ReadFile("content/tables/work_project_table.xml") +
                       *engine::ReadFile("content/tables/role_state_table.xml");
    for (const auto& file : std::filesystem::directory_iterator("content/tables/role_state_table"))
        rows += *engine::ReadFile(file.path().string());
    for (const auto& pose : looks.poses) {
        for (const auto& activity : pose.during) {
            EXPECT_THAT(rows, testing::HasSubstr("key=\"" + activity + "\""));
            EXPECT_EQ(looks.PoseDuring(activity).name, pose.name) << "two poses for " << activity;
        }
    }
}

// Move tells whether the figure changed. After a change the neck lies elsewhere, so whoever places
// a head on it has to ask Neck again. A standing figure reports false.
TEST_F(PeopleContent, SweepsWithTheWholeBodyAndStandsStill) {
    engine::AddToLayouts<ClothedBody>();
    Show("<ClothedBody name='body' width='430' height='360'/>");
    auto& body = The<ClothedBody>("body");
    body.Show("sweep", looks.clothes.front());
    auto neck = body.Neck();
    EXPECT_TRUE(body.Move());
    EXPECT_NE(body.Neck(), neck) << "the head has to follow";
    body.Show("stand", looks.clothes.front());
    EXPECT_FALSE(body.Move());
    EXPECT_THAT(errors, testing::IsEmpty());
}

}  // namespace
}  // namespace Vellmoor
