// The faces that people make while they speak.
#include "avatar/head_pieces.h"
#include "avatar/people_looks.h"
#include "game/running_game.h"

namespace Vellmoor {
namespace {

using Faces = RunningGame;

// Maps the name of each piece to the key of its sprite, so two faces can be compared piece by
// piece. A null face gives the calm drawing.
std::map<std::string, std::string> DrawingsOf(const HeadAvataData& portrait, const Row<FaceTable>& face) {
    std::map<std::string, std::string> drawings;
    for (const auto& piece : PiecesOf(portrait, {.face = face})) drawings[piece.name] = piece.sprite->Key();
    return drawings;
}

TEST_F(Faces, AreDrawnForMenWomenAndYouths) {
    for (const char* letter : {"C", "D", "E"}) {
        // One slider value and the ten variants are enough; the sliders left out stay at 0.5.
        auto portrait = HeadAvataData::ParseFromStr(std::string(letter) + "#0.5#1,1,1,1,1,1,1,0,0,0");
        auto calm = DrawingsOf(portrait, nullptr);
        for (const auto& face : ConfigTable::GetAll<FaceTable>()) {
            auto moved = DrawingsOf(portrait, face);
            // Looking up a piece that isn't drawn gives an empty key, so one that is missing from
            // both drawings counts as unchanged.
            auto changes = [&](const char* piece) { return moved[piece] != calm[piece]; };
            EXPECT_EQ(changes("mouth"), !face->mouth.empty()) << letter << face->key;
            // A face that names eyes must change both of them, and the brows likewise. Where the
            // table is empty, the check fails only if both sides changed.
            EXPECT_EQ(changes("leye") && changes("reye"), !face->eye.empty()) << letter << face->key;
            EXPECT_EQ(changes("lbrow") && changes("rbrow"), !face->brow.empty()) << letter << face->key;
            EXPECT_EQ(changes("cheeks"), !face->cheeks.empty()) << letter << face->key;
        }
    }
}

TEST_F(Faces, OpenEyesThatAreClosedForJoy) {
    // The sixth variant is the eye, and each template has its own number for the laughing one: 10,
    // 7 and 6.
    for (const char* laughing :
         {"C#0.5#1,1,1,1,1,10,1,0,0,0", "D#0.5#1,1,1,1,1,7,1,0,0,0", "E#0.5#1,1,1,1,1,6,1,0,0,0"}) {
        auto portrait = HeadAvataData::ParseFromStr(laughing);
        auto calm = DrawingsOf(portrait, nullptr);
        // The portrait's closed eyes must give way to those of the face. One eye is compared, as
        // the pair is covered above.
        for (const char* face : {"愁", "怒", "羞", "惊"})
            EXPECT_NE(DrawingsOf(portrait, ConfigTable::Get<FaceTable>(face))["reye"], calm["reye"])
                << laughing << face;
    }
}

TEST_F(Faces, TakeTheBeardWithThem) {
    // The eighth variant, 4, gives him a beard; a laugh must then draw it differently from the
    // calm one.
    auto portrait = HeadAvataData::ParseFromStr("C#0.5#1,1,1,1,1,1,1,4,0,0");
    EXPECT_NE(DrawingsOf(portrait, ConfigTable::Get<FaceTable>("大笑"))["beard"],
              DrawingsOf(portrait, nullptr)["beard"]);
}

TEST_F(Faces, HaveBolderEyesOnSmallHeads) {
    auto portrait = HeadAvataData::ParseFromStr("D#0.5#1,1,1,1,1,1,1,0,0,0");
    for (const auto& face : ConfigTable::GetAll<FaceTable>()) {
        for (const auto& piece : PiecesOf(portrait, {.isSmall = true, .face = face})) {
            // The endings catch left and right alike, such as "leye" and "reye".
            bool isLookedAtFirst = piece.name.ends_with("eye") || piece.name.ends_with("brow");
            // The check works both ways: eyes and brows must use the "-x" sprites on small heads,
            // and other pieces must not.
            EXPECT_EQ(piece.sprite->Key().ends_with("-x"), isLookedAtFirst) << piece.name << face->key;
        }
    }
}

TEST_F(Faces, GoWithAGesture) {
    const auto& looks = PeopleLooks::Instance();
    // The empty face stands for calm and needs a gesture as well.
    EXPECT_NE(looks.GestureWith("", 0), nullptr) << "whoever is calm";
    for (const auto& face : ConfigTable::GetAll<FaceTable>())
        EXPECT_NE(looks.GestureWith(std::string(face->key), 0), nullptr) << face->key;
    // The other direction: a gesture may name no face, but a name that the table doesn't know
    // would never be used.
    for (const auto& gesture : looks.gestures)
        EXPECT_TRUE(gesture.face.empty() || ConfigTable::Get<FaceTable>(gesture.face)) << gesture.face;
}

}  // namespace
}  // namespace Vellmoor
