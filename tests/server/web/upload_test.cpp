// Reports and records that strangers send: the readers find them again, and nothing lies anywhere else.
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <filesystem>

#include "engine/platform/files.h"
#include "rdt/records/record_files.h"
#include "server/web/raw_web_client.h"
#include "server/web/upload_routes.h"
#include "util/json/json_reader.h"
#include "util/pack/kt_pack_tool.h"

namespace Vellmoor::server {
namespace {

using testing::EndsWith;
using testing::HasSubstr;
using testing::MatchesRegex;
using testing::StartsWith;

// Sends reports and recordings to the upload routes and then looks into the folder where they are
// kept. Post() builds a multipart form with one file by hand, so a test can pick any field and
// file name; the field tells whether the bytes are plain or zipped. Reports names the files itself
// and keeps the folder within its size limit.
class Uploads : public testing::Test {
  protected:
    ~Uploads() override { std::filesystem::remove_all(folder_); }

    std::string Post(const std::string& field, const std::string& file, const std::string& bytes) const {
        return RawWebClient::Ask(web_.Address(), "POST", "/Upload",
                                 "--x\r\nContent-Disposition: form-data; name=\"" + field +
                                     "\"; filename=\"" + file + "\"\r\n\r\n" + bytes + "\r\n--x--\r\n",
                                 "Content-Type: multipart/form-data; boundary=x\r\n");
    }

    const std::string folder_ = engine::DataFolder() + "/reports";
    Reports reports_{folder_, 5000};
    const WebServer web_{"127.0.0.1", 0, reports_.Routes()};
};

TEST_F(Uploads, AreKeptForTheReaders) {
    EXPECT_THAT(RawWebClient::Ask(web_.Address(), "POST", "/RDT/UploadAsGuest",
                                  R"({"UserName":"李","ServerSessionId":171,"Up":"1.0KBps"})"),
                StartsWith("HTTP/1.1 200"));
    const SegRecord record{SegDirection::Send, 81, 1, 30, 2, 3, 4, 5, 6};
    auto dump = RecordFiles::Dump(std::span(&record, 1));
    // Of the sent name only the session and the kind remain: 00AB and Seg, without the folders or
    // the C.
    EXPECT_THAT(Post("plain0", "Room%2F..%2Fx_00AB_CSeg.bin", dump), HasSubstr("_00AB_Seg.bin"));
    EXPECT_THAT(Post("zipped0", "x_00AB_CUdpRcv.bin", KTPackTool::IonicZip(std::string(60, 'x'))),
                HasSubstr("_00AB_UdpRcv.bin"));

    auto names = engine::ListFiles(folder_);
    ASSERT_EQ(names.size(), 3u);
    // The session number 171 is AB in hexadecimal, so the report carries the same 00AB as the
    // recordings of that session.
    EXPECT_THAT(names[0], MatchesRegex("[0-9]+-[0-9]+_000001_127.0.0.1_00AB_Report.json"));
    EXPECT_EQ(RecordFiles::SafeLoad<SegRecord>(folder_ + "/" + names[1]), std::vector{record});
    // The 60 bytes come back unzipped, as two records.
    EXPECT_EQ(RecordFiles::SafeLoad<UDPRecvRecord>(folder_ + "/" + names[2])->size(), 2u);
}

TEST_F(Uploads, NameNothingAndFillNothing) {
    for (const char* name : {"../../x", "/etc/passwd", "", "x.exe", "Seg.bin/"})
        EXPECT_THAT(Post("plain0", name, "1234"), StartsWith("HTTP/1.1 400")) << name;
    // No session can be read from this name, so it becomes 0000, and the path in front is dropped.
    EXPECT_THAT(Post("plain0", "../../_../_CApp.bin", "1234"), HasSubstr("_0000_App.bin"));
    // Any status will do, as long as the server answers at all.
    EXPECT_THAT(Post("zipped0", "App.bin", "no zip"), StartsWith("HTTP/1.1 "));
    // 100 MiB of one letter pack into a small upload, so a limit on the sent bytes alone wouldn't
    // stop it.
    auto bomb = KTPackTool::IonicZip(std::string(100 << 20, 'x'));
    EXPECT_THAT(Post("zipped0", "App.bin", bomb), Not(StartsWith("HTTP/1.1 200")));

    for (int i = 0; i < 20; ++i) Post("plain0", "App.bin", std::string(1500, 'x'));
    // Three files of 1500 bytes make 4500 and fit into the 5000; a fourth would make 6000.
    EXPECT_EQ(engine::ListFiles(folder_).size(), 3u);  // the newest
}

}  // namespace
}  // namespace Vellmoor::server
