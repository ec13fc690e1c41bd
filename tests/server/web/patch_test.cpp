// Patches that the server hands out, and everything else that it doesn't.
#include <gmock/gmock.h>

#include <filesystem>

#include "engine/platform/files.h"
#include "server/data/patch_folder.h"
#include "server/web/patch_routes.h"
#include "server/web/raw_web_client.h"

namespace Vellmoor::server {
namespace {

using testing::EndsWith;
using testing::StartsWith;

// Serves a folder of patches over HTTP and checks both what can be fetched and what can't. The
// fixture lays out versions 9 and 12, a file beside the folder that must stay unread, and two
// links: one leads out to that file, the other to a version inside. Get() returns the whole reply,
// so tests match its status at the start or its body at the end.
class PatchFolder : public testing::Test {
  protected:
    PatchFolder() {
        engine::WriteFile(folder_ + "/9/linux_patches.txt", "<patches v=\"9\"></patches>");
        engine::WriteFile(folder_ + "/12/linux_patches.txt",
                          "<patches v=\"12\"><patch name=\"a&amp;b\"/></patches>");
        // The same name has three forms: a&amp;b in the XML list, a&b on disk, and a%26b or a&b in
        // a path.
        engine::WriteFile(folder_ + "/12/linux/a&b", "new");
        engine::WriteFile(engine::DataFolder() + "/server.db", "secret");
        std::filesystem::create_symlink(engine::DataFolder() + "/server.db", folder_ + "/link");
        std::filesystem::create_symlink("12", folder_ + "/newest");
    }
    ~PatchFolder() override {
        std::filesystem::remove_all(folder_);
        engine::RemoveFile(engine::DataFolder() + "/server.db");
    }
    std::string Get(const std::string& path) const { return RawWebClient::Ask(web_.Address(), "GET", path); }

    const std::string folder_ = engine::DataFolder() + "/patches";
    // Members are made before the constructor's body runs, so the server is already up when the
    // files are written. It needs folder_, which must stay declared before it.
    const WebServer web_{"127.0.0.1", 0, PatchRoutes(folder_)};
};

TEST_F(PatchFolder, IsReadByEverybody) {
    for (const char* root : {"/static/", "/ktframeworkdevtest/hotpatch/static/"}) {
        EXPECT_THAT(Get(root + std::string("12/linux/a%26b")), StartsWith("HTTP/1.1 200"));
        EXPECT_THAT(Get(root + std::string("newest/linux/a&b")), EndsWith("\r\n\r\nnew"));
    }
    auto newest = NewestPatches(folder_);
    ASSERT_TRUE(newest);
    // Versions compare as numbers; as text, "9" would come after "12".
    EXPECT_EQ(newest->version, 12);
    EXPECT_TRUE(newest->ContainsFile("a&b"));
    // This folder holds a list but no version folders, so there is no newest one.
    EXPECT_FALSE(NewestPatches(folder_ + "/9"));
    EXPECT_FALSE(NewestPatches("/nowhere"));
}

TEST_F(PatchFolder, HasNoWayOut) {
    // Dots and slashes, plain or percent-encoded, a link that leads outside, and folders all get
    // the same 404 as a name that doesn't exist.
    for (const char* path : {"/static/../server.db", "/static/%2e%2e/server.db", "/static/..%2fserver.db",
                             "/static/12/../../server.db", "/static/link", "/static//etc/passwd",
                             "/static/%2fetc%2fpasswd", "/static/", "/static/12", "/static/none"}) {
        EXPECT_THAT(Get(path), StartsWith("HTTP/1.1 404")) << path;
    }
}

}  // namespace
}  // namespace Vellmoor::server
