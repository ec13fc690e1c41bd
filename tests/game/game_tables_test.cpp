// The game's tables as a whole: which there are, and how they stand in a file.
#include <gtest/gtest.h>

#include "game/tables/game_key_value_config_table.h"
#include "game/tables/kt_config_table_init_helper.h"
#include "persist/tables/bean_node_map.h"
#include "persist/tables/ct_proto_buf_tools.h"
#include "story/tables/game_story_note_table.h"
#include "story/tables/li_hui_config_table.h"

namespace Vellmoor {
namespace {

TEST(GameTables, KeepTheFormOfTheFile) {
    CTProtoBufTools::Reset(KTConfigTableInitHelper().ProtoBufTypes());
    auto row = MakeShared<GameKeyValueConfigTable>();
    row->key = "K";
    row->value = "V";
    BeanDict tables;
    tables.Add("Vellmoor.GameKeyValueConfigTable", {}).Add("K", row);
    EXPECT_EQ(CTProtoBufTools::Serialize(tables),
              "\x0a\x32\x0a\x20"
              "Vellmoor.GameKeyValueConfigTable"
              "\x12\x0e\x0a\x01\x4b\x12\x09\xe2\x01\x06\x0a\x01\x4b\x12\x01\x56");
}

// A file that was packed before there was a table stays readable.
TEST(GameTables, KeepTheirNumbersInTheFile) {
    CTProtoBufTools::Reset(KTConfigTableInitHelper().ProtoBufTypes());
    auto numberOf = [](const Shared<BaseBean>& row) {
        BeanDict tables;
        tables.Add("T", {}).Add("K", row);
        // After the table's head, its name, the row's head and its key: a tag of two bytes.
        auto file = CTProtoBufTools::Serialize(tables);
        auto low = static_cast<uint8_t>(file[12]), high = static_cast<uint8_t>(file[13]);
        return ((low & 0x7f) | high << 7) >> 3;
    };
    EXPECT_EQ(numberOf(MakeShared<GameStoryNoteTable>()), 42);
    EXPECT_EQ(numberOf(MakeShared<LiHuiConfigTable>()), 56);
}

TEST(GameTables, RefuseAFileOfAnotherVersion) {
    CTProtoBufTools::Reset(KTConfigTableInitHelper().ProtoBufTypes());
    using namespace std::string_view_literals;
    // A number where the tables, the name of one, its rows, the key of one or its columns belong.
    for (auto file : {"\x08\x01"sv, "\x0a\x02\x08\x01"sv, "\x0a\x02\x10\x01"sv, "\x0a\x04\x12\x02\x08\x01"sv,
                      "\x0a\x06\x12\x04\x12\x02\x08\x01"sv}) {
        EXPECT_THROW(CTProtoBufTools::DeserializeBeanDict(file), FormatError) << file.size();
    }
}

TEST(GameTables, AreKnownByOneNameEach) {
    BeanNodeMap::ColdBind(KTConfigTableInitHelper().XMLBeanMaps());
    EXPECT_EQ(BeanNodeMap::Get("TRAVEL_terrainelement").name, "Vellmoor.TravelTerrainElement");
    EXPECT_EQ(BeanNodeMap::Get("battlefield_config_table").name, "BattleFieldConfigTable");
    BeanNodeMap::Reset();
}

}  // namespace
}  // namespace Vellmoor
