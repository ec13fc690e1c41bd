/*
 * Reads portraits from their text and writes them back, as text, as XML and as a description for
 * people. The short form gives one template letter for all, while the written form gives each part
 * its own. Going through a form and back must lose nothing, back hair included.
 */
#include "avatar/head_avata_data.h"

#include <gmock/gmock.h>

#include "base/errors.h"

namespace Vellmoor {
namespace {

using testing::Each;
using testing::ElementsAre;

const std::string shortForm =
    "C#0.50,0.50,0.50,0.50,0.50,0.50,0.50,0.50,0.50,0.50,0.50,0.50,0.50,0.50#1,8,23,4,22,12,7,29,0,0";

TEST(HeadAvataDataTest, WritesEveryPartWithItsTemplate) {
    auto data = HeadAvataData::ParseFromStr(shortForm);
    EXPECT_THAT(data.partValuesT, Each(Text("C")));
    EXPECT_EQ(data.GetPart(HeadPart::eye), "12");
    // What follows the last '#' are the parts, since this head has no field for back hair.
    EXPECT_EQ(data.ToStr().substr(data.ToStr().rfind('#') + 1),
              "C*1,C*8,C*23,C*4,C*22,C*12,C*7,C*29,C*0,C*0");
    EXPECT_EQ(HeadAvataData::ParseFromStr(data.ToStr()).ToStr(), data.ToStr());
}

TEST(HeadAvataDataTest, KeepsPartsOfOtherTemplatesAndOtherBackHair) {
    // The bare 2 belongs to the leading letter E, and 1 is written as 1.00.
    auto data = HeadAvataData::ParseFromStr("E#0.25,1#D*4,2,C*10#D*3");
    EXPECT_THAT(data.partValuesT, ElementsAre("D", "E", "C"));
    EXPECT_EQ(data.ToStr(), "E#0.25,1.00#D*4,E*2,C*10#D*3");
    EXPECT_EQ(data.GetPart(HeadPart::beard), "0") << "what the text leaves out is not there";
    EXPECT_EQ(data.GetValue(HeadSliderValuePart::mouthScale), 0.5f) << "and moves nothing";
}

TEST(HeadAvataDataTest, RefusesWhatIsNoPortrait) {
    // No text, no fields, no parts, a word for a number, a value that is not a number, and one too
    // large for a float.
    for (const char* text : {"", "hero_01", "C#0.50", "C#0.50,big#1", "C#nan#1", "C#1e99#1"})
        EXPECT_THROW(HeadAvataData::ParseFromStr(text), FormatError) << text;
}

TEST(HeadAvataDataTest, IsOneElementAsXml) {
    auto data = HeadAvataData::ParseFromStr("D#0.5,0.25#4,2");
    EXPECT_EQ(data.ToXml(),
              R"(<HeadAvataData template="D" sliderValues="0.5 0.25" partValues="4 2" partValuesT="D D"/>)");
    data = HeadAvataData::ParseFromStr("D#0.5#4#C*3");
    // The third field must survive the way through XML as well.
    EXPECT_EQ(HeadAvataData::Parse(data.ToXml()).ToStr(), data.ToStr());
}

TEST(HeadAvataDataTest, TellsPeopleWhatItIs) {
    auto data = HeadAvataData::ParseFromStr("D#0.5,0.5#4,2,10,3,1,5,6,0,0,0#D*3");
    // Sorted by meaning and not by place: the first variant, 4, is the hair with its back hair,
    // the third, 10, is the body, and the other eight make up the face.
    EXPECT_EQ(data.ToTipsStr(), "脸:0.50,0.50#D*2,D*3,D*1,D*5,D*6,D*0,D*0,D*0\n头:D*4#D*3\n身体:D*10");
}

}  // namespace
}  // namespace Vellmoor
