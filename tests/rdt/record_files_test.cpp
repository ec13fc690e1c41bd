// The records of a link as files, which other tools read, too.
#include "rdt/records/record_files.h"

#include <gmock/gmock.h>

#include "engine/platform/files.h"
#include "net/wire/wire_bytes.h"

namespace Vellmoor {
namespace {

TEST(RecordFiles, AreTheirFixedBytes) {
    const AppSendRecvRecord app{AppDataDir::RECV, 0x0102, 3, 4, 5};
    const SegRecord seg{SegDirection::Recv, 82, 3, 0x0405, 6, 7, 8, 9, 10};
    const SegRemoveRecord gone{SegRemoveType::ACK, 1, 2, 3};
    // The last two values are given as 0x0102 and 6 but dumped as 6 and 0x0102: the file has an
    // order of its own, which readers depend on.
    const UDPSendRecord sent{0x01020304, 5, 0x0102, 6};
    const UDPRecvRecord got{1, 2, 3, 4, 5, 6, 7, 8};
    auto dump = [](const auto& record) { return RecordFiles::Dump(std::span(&record, 1)); };
    EXPECT_EQ(dump(app), FromHex("02 0102 00000003 00000004 00000005"));
    EXPECT_EQ(dump(seg), FromHex("01 52 03 0405 00000006 00000007 00000008 00000009 0000000A"));
    EXPECT_EQ(dump(gone), FromHex("02 00000001 00000002 00000003"));
    EXPECT_EQ(dump(sent), FromHex("01020304 00000005 00000006 0102"));
    EXPECT_EQ(dump(got), FromHex("0001 00000002 00000003 00000004 00000005 00000006 00000007 00000008"));

    auto file = engine::DataFolder() + "/records.bin";
    engine::WriteFile(file, dump(got) + dump(got));
    EXPECT_EQ(RecordFiles::SafeLoad<UDPRecvRecord>(file), (std::vector{got, got}));
    engine::WriteFile(file, dump(got) + "x");
    // One byte too many refuses the whole file, along with the record before it, while a missing
    // file reads as an empty list below.
    EXPECT_EQ(RecordFiles::SafeLoad<UDPRecvRecord>(file), std::nullopt);
    EXPECT_TRUE(RecordFiles::SafeLoad<UDPRecvRecord>(file + ".none")->empty());
    EXPECT_EQ(RecordFiles::ZipLogCSV({{1000, 19}}), "Org,Zipped\r\n1000,19\r\n");
    // Without entries there is no heading either.
    EXPECT_EQ(RecordFiles::ZipLogCSV({}), "");
}

TEST(RecordTable, KeepsWhatCameFirst) {
    // A dumped SegRecord takes 1 + 1 + 1 + 2 + 5 * 4 = 25 bytes, so 74 have room for two, and
    // MemSize is 2 * 25 = 50.
    auto table = RecordTable<SegRecord>::OfSize(74);
    EXPECT_EQ(table.MemSize(), 50);
    EXPECT_TRUE(table.Add({.SendSN = 1}));
    EXPECT_TRUE(table.Add({.SendSN = 2}));
    // A full table refuses the new record and drops none of the old.
    EXPECT_FALSE(table.Add({.SendSN = 3}));
    EXPECT_EQ(table.Filled().back().SendSN, 2u);
}

}  // namespace
}  // namespace Vellmoor
