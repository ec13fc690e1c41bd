/*
 * Runs table files through both layers, zip inside and cipher outside, by way of files, strings
 * and streams. The fixture keys the shared TDES instance and gives each test its own folder.
 * Beyond the round trip, the tests demand that a failed conversion leaves the destination as it
 * was, and that AutoDeFile answers data of another format with nullopt and a log line.
 */
#include "util/pack/kt_pack_tool_ex.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "base/errors.h"
#include "engine/platform/files.h"
#include "engine/platform/log.h"
#include "util/pack/kt_input_stream.h"
#include "util/pack/sample.h"
#include "util/pack/tdes.h"

namespace Vellmoor {
namespace {

class TableFiles : public testing::Test {
  protected:
    TableFiles() { TDES::LocalInstance().Init("wuxia-key"); }

    // Named after the running test, so that the listing of the folder below shows no files of
    // another test.
    std::string folder =
        engine::DataFolder() + "/" + testing::UnitTest::GetInstance()->current_test_info()->name() + "/";
};

TEST_F(TableFiles, HaveTwoLayers) {
    engine::WriteFile(folder + "tables", Sample(300000));
    KTPackToolEx::IonicZip_EasyDes(folder + "tables", folder + "packed");
    auto packed = *engine::ReadFile(folder + "packed");
    EXPECT_EQ(KTPackToolEx::AutoDeFile(packed), Sample(300000));
    KTPackToolEx::DeEasyDes_DeIonicZip(folder + "packed", folder + "unpacked");
    EXPECT_EQ(engine::ReadFile(folder + "unpacked"), Sample(300000));
    // The streams nest in the reverse order of packing: the inner one deciphers, the outer one
    // inflates what it reads from it.
    DeKTIconzipStream stream(std::make_unique<DeEasyDesStream>(StreamOf(packed)));
    EXPECT_EQ(ReadAll(stream), Sample(300000));
}

TEST_F(TableFiles, StayAsTheyWereWhenAConversionFails) {
    engine::WriteFile(folder + "old", "old");
    // The zip is cut before it is enciphered, so the outer layer is whole and the failure comes
    // from the inner one.
    auto damaged = KTPackTool::IonicZip(Sample(300000));
    damaged.resize(damaged.size() / 2);
    engine::WriteFile(folder + "damaged", KTPackTool::EasyDes(damaged));
    EXPECT_THROW(KTPackToolEx::DeEasyDes_DeIonicZip(folder + "damaged", folder + "old"), FormatError);
    EXPECT_THROW(KTPackTool::IonicZip(folder + "missing", folder + "old"), Error);
    EXPECT_EQ(engine::ReadFile(folder + "old"), "old");
    // Neither a half-written file nor an empty "packed" result may remain beside the two files
    // written above.
    EXPECT_EQ(engine::ListFiles(folder), (std::vector<std::string>{"damaged", "old"}));
}

TEST_F(TableFiles, OfAnotherFormatAreRefusedWithALogLine) {
    std::string lastError;
    engine::LogListener listener([&](const engine::LogLine& line) { lastError = line.message; });
    std::string lzma;
    KTPackTool::WriteFileFormat(lzma, KTFileFormat::KTLZMA);
    // The first has no header at all, the second lacks the cipher layer, and the last two are
    // enciphered but hold a zip of the wrong kind or a bare LZMA header.
    std::vector<std::pair<std::string, std::string>> cases = {
        {Sample(100), "当前源码不支持 LEGENCY"},
        {KTPackTool::IonicZip(Sample(100)), "values文件格式错误"},
        {KTPackTool::EasyDes(KTPackTool::SysZip(Sample(100))), "values文件格式错误"},
        {KTPackTool::EasyDes(lzma), "当前源码不支持LZMA"},
    };
    for (const auto& [data, message] : cases) {
        EXPECT_EQ(KTPackToolEx::AutoDeFile(data), std::nullopt);
        EXPECT_THAT(lastError, testing::HasSubstr(message));
    }
}

}  // namespace
}  // namespace Vellmoor
