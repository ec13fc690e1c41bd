/*
 * Checks the rules of the templates, then the content itself: that there is a drawing for whatever
 * the rules, the presets and the tables can ask for. Small made-up rules come first; HeadContent
 * then uses the real templates and sprites. The later tests search the tables as plain text with
 * patterns, compare them with the heads that founders can get, and count the matches so that a
 * pattern which finds nothing can't pass.
 */
#include "avatar/head_avata_templates.h"

#include <gmock/gmock.h>

#include <filesystem>
#include <map>
#include <regex>
#include <sstream>

#include "avatar/editor/head_draft.h"
#include "avatar/head_pieces.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "engine/on_screen.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

TEST(HeadAvataPartBindTest, HoldsWhileAllOtherPartsAreAsItSays) {
    // Nose, eye and the others are left out on purpose; a part that the map lacks counts as 0.
    HeadPartMap parts{{HeadPart::hair, 9}, {HeadPart::body, 7}};
    auto holds = [&](const char* condition) {
        HeadAvataPartBind bind;
        bind.condition = condition;
        return bind.IsConditionTrue(parts);
    };
    EXPECT_TRUE(holds(""));
    EXPECT_TRUE(holds("hair=9"));
    // '#' joins conditions, and all of them must hold.
    EXPECT_TRUE(holds("hair=9#body=7"));
    EXPECT_FALSE(holds("hair=9#body=6"));
    EXPECT_TRUE(holds("eye=0")) << "nothing was chosen yet";
    EXPECT_EQ(HeadAvataPartBind::getPart("moustache"), HeadPart::beard);
}

TEST(HeadAvataTemplateTest, KnowsWhatAPartMayBe) {
    HeadAvataTemplate rules;
    // Counts go by the order of HeadPart: no hair and three heads. The nose lies beyond the list
    // and so has none.
    rules.partnumber = {0, 3};
    HeadPartMap parts{{HeadPart::head, 3}};
    // The last argument allows hiding, which puts a 0 before the variants 1 to 3.
    EXPECT_THAT(rules.VariantsOf(HeadPart::head, parts, true), ElementsAre(0, 1, 2, 3));
    EXPECT_THAT(rules.VariantsOf(HeadPart::nose, parts, false), IsEmpty()) << "there is none to choose";

    // Mode 1 for the head lets the binds say what is allowed instead of the count. The bind with 8
    // needs hair 1 and drops out; the others are joined in their order and the second 3 is left
    // out, which gives 5, 3, 7 after the 0.
    rules.bindmode = {0, 1};
    rules.binds = {
        *ReadXml<HeadAvataPartBind>(R"(<HeadAvataPartBind part="head" index="5 3"/>)"),
        *ReadXml<HeadAvataPartBind>(R"(<HeadAvataPartBind part="head" index="8" condition="hair=1"/>)"),
        *ReadXml<HeadAvataPartBind>(R"(<HeadAvataPartBind part="head" index="3 7"/>)")};
    EXPECT_THAT(rules.VariantsOf(HeadPart::head, parts, true), ElementsAre(0, 5, 3, 7));
}

// The heads that the game comes with.
class HeadContent : public engine::OnScreen {
  protected:
    // One piece for each part, in the order of HeadPart. If it has a sprite, the part counts as
    // drawn.
    static constexpr std::array<const char*, 10> firstPieces{"fhair", "head",  "body",  "mouth", "nose",
                                                             "leye",  "lbrow", "beard", "fitem", "bitem"};
    const HeadAvataTemplates& all = HeadAvataTemplates::Instance();

    bool IsDrawn(const Text& letter, int variant, size_t part) {
        // Builds a key such as "Avata-C12-leye".
        return FindHeadSprite("Avata-" + letter + std::to_string(variant) + "-" + firstPieces[part]) !=
               nullptr;
    }
    // An ASSERT leaves the function it stands in and needs it to return nothing, so a bad text
    // ends this check but not the caller's loop. Variant 0 means that the part is absent and needs
    // no drawing.
    void ExpectWhole(const std::string& text) {
        auto data = HeadAvataData::ParseFromStr(text);
        for (size_t i = 0; i < PART_COUNT; ++i) {
            auto part = static_cast<HeadPart>(i);
            auto variant = ParseInt(data.GetPart(part));
            ASSERT_TRUE(variant) << text;
            EXPECT_TRUE(*variant == 0 || IsDrawn(data.GetPartT(part), *variant, i))
                << text << " has no " << firstPieces[i];
        }
    }
};

TEST_F(HeadContent, HasADrawingForEveryVariant) {
    for (const auto& one : all.templates) {
        for (size_t part = 0; part < PART_COUNT; ++part) {
            // Variants start at 1, since 0 draws nothing.
            for (int variant = 1; variant <= one.CountOf(static_cast<HeadPart>(part)); ++variant)
                EXPECT_TRUE(IsDrawn(one.name, variant, part))
                    << one.name << variant << " " << firstPieces[part];
        }
    }
    EXPECT_THAT(errors, IsEmpty());
}

TEST_F(HeadContent, OffersWhoeverDrawsAWholeHeadAndOnlyWhatIsThere) {
    for (const auto& one : all.templates) {
        for (int hair : one.VariantsOf(HeadPart::hair, {}, false)) {
            // Starts after the hair, which the outer loop has fixed. Any hair on offer must leave
            // something to choose for each other part, and no bind may name a variant beyond the
            // count.
            for (size_t i = 1; i < PART_COUNT; ++i) {
                auto part = static_cast<HeadPart>(i);
                auto variants = one.VariantsOf(part, {{HeadPart::hair, hair}}, one.CanHide(part));
                EXPECT_THAT(variants, testing::Not(IsEmpty())) << one.name << hair << " " << firstPieces[i];
                EXPECT_THAT(variants, testing::Each(testing::Le(one.CountOf(part)))) << one.name << hair;
            }
        }
        for (const auto& rule : one.bhairs) {
            // Back hair has its own piece, which firstPieces doesn't cover.
            for (int other : rule.support)
                EXPECT_TRUE(FindHeadSprite("Avata-" + one.name + std::to_string(other) + "-bhair"))
                    << one.name << other;
        }
    }
}

TEST_F(HeadContent, DrawsEveryPresetWhole) {
    for (const auto& one : all.templates) {
        EXPECT_THAT(one.preset, testing::Not(IsEmpty()));
        for (const auto& preset : one.preset) ExpectWhole(preset);
    }
}

// Ready-made ones, and some hundred that the random button gives.
std::vector<HeadAvataData> HeadsOfFounders() {
    std::vector<HeadAvataData> heads;
    for (const auto& one : HeadAvataTemplates::Instance().templates) {
        for (const auto& preset : one.preset) heads.push_back(HeadAvataData::ParseFromStr(preset));
        HeadDraft draft;
        // Loads the last preset just added, so a template must have at least one. The draft then
        // gives 300 random heads of that template.
        draft.Load(heads.back());
        for (int i = 0; i < 300; ++i) {
            draft.ChooseAll();
            heads.push_back(draft.Compose());
        }
    }
    return heads;
}

TEST_F(HeadContent, NobodyFoundsASectWithTheFaceOfSomebodyKnown) {
    std::string rows = *engine::ReadFile("content/tables/role_structure_table.xml") +
                       *engine::ReadFile("content/tables/lihui_config_table.xml");
    for (const char* folder : {"role_structure_table", "lihui_config_table"}) {
        // A table may be spread over a folder, so its files are added to the text of the main
        // ones.
        for (const auto& file : std::filesystem::directory_iterator("content/tables/" + std::string(folder)))
            rows += *engine::ReadFile(file.path().string());
    }
    auto looksLike = [](const HeadAvataData& one, const HeadAvataData& other) {
        // Number and letter must both agree: C*3 and D*3 are different drawings.
        auto share = [&](HeadPart part) {
            return one.GetPart(part) == other.GetPart(part) && one.GetPartT(part) == other.GetPartT(part);
        };
        // Hair alone may be shared; together with the same head or the same clothes it makes
        // somebody recognisable.
        return share(HeadPart::hair) && (share(HeadPart::head) || share(HeadPart::body));
    };
    auto founders = HeadsOfFounders();
    // Takes the portraits that begin with C, D or E; attributes with other values are passed over.
    std::regex fixed("(?:fixLiHui1|lihui)=\"([CDE]#[^\"]+)\"");
    int count = 0;
    for (std::sregex_iterator it(rows.begin(), rows.end(), fixed), end; it != end; ++it, ++count) {
        auto known = HeadAvataData::ParseFromStr((*it)[1].str());
        auto same = std::ranges::find_if(founders, [&](const auto& one) { return looksLike(one, known); });
        // The message is built only when the check fails, and then same points to a head, so the
        // end is not dereferenced.
        EXPECT_EQ(same, founders.end()) << same->ToStr() << " is " << (*it)[1];
    }
    // Guards against a renamed attribute, which would leave nothing to compare and let the test
    // pass.
    EXPECT_GT(count, 30);
}

// They are there before the leader has a face, so none of them can keep away from his.
TEST_F(HeadContent, ChanceGivesTheLeaderNobodysHairFromTheFirstYard) {
    auto rows = *engine::ReadFile("content/tables/role_structure_table.xml");
    std::map<std::string, std::string> columns{{"C", "lihuiManHead"}, {"D", "lihuiFelmaleHead"}};
    int count = 0;
    for (const std::string key : {"山里少年", "采药人", "落第书生", "卖艺姑娘"}) {
        auto start = rows.find("key=\"" + key + "\"");
        ASSERT_NE(start, rows.npos) << key;
        // Cut at the closing tag, so a column that this row lacks isn't found in the next one.
        auto row = rows.substr(start, rows.find("</role_structure_table>", start) - start);
        for (const auto& one : all.templates) {
            // A template without a column gets an empty name here; "<>" is not in the row and the
            // template is skipped.
            auto column = "<" + columns[std::string(one.name)] + ">";
            auto place = row.find(column);
            if (place == row.npos) continue;
            std::istringstream styles(row.substr(place + column.size()));
            // Reading numbers stops by itself at the '<' of the closing tag. Each style found must
            // be missing from what chance may choose.
            for (int hair; styles >> hair; ++count)
                EXPECT_THAT(one.VariantsOf(HeadPart::hair, {}, false), testing::Not(testing::Contains(hair)))
                    << key;
        }
    }
    EXPECT_GT(count, 8);
}

TEST_F(HeadContent, DrawsEveryHeadOfTheTables) {
    auto rows = *engine::ReadFile("content/tables/role_structure_table.xml");
    auto sets = *engine::ReadFile("content/tables/element_sets.xml");
    std::smatch found;
    // The first pattern finds whole portraits, the second the sets of faces, and the third a face
    // inside a set: slider values, '#' and its variants.
    std::regex fixed("fixLiHui1=\"([^\"]+)\""), set("key=\"面相·([^\"]+)\""),
        face("[0-9.,]+#([0-9]+,[0-9,]+)");
    int count = 0;
    for (std::sregex_iterator it(rows.begin(), rows.end(), fixed), end; it != end; ++it, ++count)
        ExpectWhole((*it)[1]);
    for (std::sregex_iterator it(sets.begin(), sets.end(), set), end; it != end; ++it) {
        // The sets name their group after the dot; the one for women uses template D and the
        // others C.
        std::string letter = (*it)[1] == "女" ? "D" : "C";
        // Limits the search for faces to this set, from its key to its closing tag.
        auto lines = sets.substr(static_cast<size_t>(it->position()),
                                 sets.find("</element_sets>", it->position()) - it->position());
        for (std::sregex_iterator line(lines.begin(), lines.end(), face); line != end; ++line, ++count) {
            auto parts = Split((*line)[1].str(), ",");
            // The variants in a set lack body and hair. From "3,1,2" this makes "3,1,1,2", and the
            // next line puts hair 1 in front: hair 1, head 3, body 1, then the rest.
            parts.insert(parts.begin() + 1, "1");  // the clothes come from elsewhere, and so does the hair
            ExpectWhole(letter + "#0.5#1," + Join(parts, ","));
        }
    }
    // Both loops add to one count, so the test fails if the patterns find too little to check.
    EXPECT_GT(count, 100);
}

}  // namespace
}  // namespace Vellmoor
