// Patches on their way to the player's device, from a small server and to a player who answers by the test.
#include "engine/platform/small_web_server.h"
#include "packed_game.h"
#include "resource/patches/hot_patch.h"
#include "resource/patches/resource_syncer.h"
#include "util/common/string_ext_files.h"
#include "util/pack/digests.h"
#include "util/pack/direct_proto_buf_tools.h"

namespace Vellmoor {
namespace {

using engine::SmallWebServer;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::UnorderedElementsAre;

// Lists, checksum files and server data here all use this capital form. HotPatch's JSON dictionary
// keeps the form that Encrypt returns, which is why the first test calls Encrypt directly.
std::string Md5(std::string_view bytes) {
    return MD5Utils::InCapitals(MD5Utils::Encrypt(bytes));
}

// Stands in for the game's dialogs. Whatever is shown is appended to told, so a growing told means
// that the syncer has said something and may be waiting. The newest confirm action is kept in
// offer and is run only when a test calls it.
struct Player : IResourceSynerContext {
    void ShowHotFixPanel(const HotFixOffer& offered) override {
        told.push_back(offered.message);
        offer = offered;
    }
    void ShowConfirmPanel(const std::string& message, Action confirm, Action, const std::string&,
                          const std::string&) override {
        told.push_back(message);
        // Only the action behind the prompt changes, the rest of the offer stays. The next
        // Confirm() therefore continues from the latest question, such as a retry after a failed
        // download. The refusing action is dropped.
        offer.confirm = std::move(confirm);
    }
    void ShowMessageBox(const std::string& title, const std::string& message, engine::Color, Action,
                        const std::string&) override {
        told.push_back(title + message);
    }
    void StartRoutine(engine::Routine routine) override {
        running = engine::StartRoutine(std::move(routine));
    }
    int32_t LocalPatchVersion() const override { return version; }
    void SetLocalPatchVersion(int32_t number) override { version = number; }
    // Formats the text passed in and ignores the first argument, so the sentences expected below
    // are the ones written in the code.
    std::string LoadText(std::string_view, std::string_view text,
                         std::initializer_list<Value> values) override {
        return Format(text, values);
    }

    std::vector<std::string> told;
    HotFixOffer offer;
    engine::RoutineHandle running;
    int32_t version = -1;
};

struct Syncing : PackedGame {
    explicit Syncing(Assets builtIn = {}) : PackedGame(std::move(builtIn)) {
        // The checksum list of the files that ship with the game: one good line ending in CRLF, an
        // empty line, and a line without a slash. Reading it must survive the last two and still
        // recognise "packed".
        engine::WriteFile(folder + "/ABMD5.txt", "packed/" + Md5("packed") + "\r\n\nno checksum\n");
        engine::WriteFile(folder + "/packed", "packed");
    }
    ~Syncing() override {
        std::filesystem::remove_all(patchFolder);
        // The environment belongs to the whole process, so what SelfTest sets there would
        // otherwise reach later tests.
        unsetenv("VELLMOOR_PATCH_TEST");
    }

    std::string Serve(const std::string& request) {
        // Skips the five characters of "GET /" and reads up to the next space: "GET /a HTTP/1.1"
        // gives "a".
        auto name = request.substr(5, request.find(' ', 5) - 5);
        std::lock_guard guard(lock);
        // Noted before the lookup, so requests that end in a 404 count as well.
        asked.push_back(name);
        auto file = served.find(name);
        if (file == served.end()) return SmallWebServer::Answer("", "404 Not Found");
        return SmallWebServer::Answer(file->second);
    }

    // A file that the server has, and that the list names with what it should be.
    void Offer(const std::string& name, const std::string& bytes, const std::string& expected = "") {
        served[name] = bytes;
        auto& patch = List().files.emplace_back();
        patch.name = name;
        patch.url = server.Url() + "/" + name;
        patch.platform = "linux";
        // With expected given, the list promises the checksum of other bytes than the server
        // sends.
        patch.md5 = Md5(expected.empty() ? bytes : expected);
        // Sizes in the list are in KB, so 1,300,000 bytes become about 1269.5.
        patch.size = static_cast<float>(bytes.size()) / 1024;
    }
    Patches& List() {
        // The list comes into being with the first file offered. A test that offers nothing, or
        // resets patches to null, runs without any list.
        if (!version.patches) {
            version.patches = MakeShared<Patches>();
            version.patches->version = 7;
        }
        return *version.patches;
    }

    void Start() {
        asked.clear();
        isDone = false;
        // A new syncer each time, as if the game were started again. What carries over is the
        // patch folder, the player and the version info.
        syncer = std::make_unique<ResourceSyncer>();
        bool isPrepared = false;
        auto preparing = engine::StartRoutine(
            syncer->SmartModifyGameVersionInfo(player, version, [&] { isPrepared = true; }));
        // isPrepared is a local that the routine refers to, so the routine has to end before
        // Start() returns.
        WaitWhile([&] { return preparing.IsRunning(); });
        if (!isPrepared) return;
        // HotPatch has to know the prepared list before the work on it begins.
        HotPatch::ColdInit(version);
        syncer->DoWork(player, version, [this] { isDone = true; });
    }
    // The player says yes to whatever he is asked.
    void Confirm() {
        // Counted before the action runs, because the action may show its next message at once.
        auto asked = player.told.size();
        player.offer.confirm();
        WaitWhile([&] { return !isDone && player.told.size() == asked; });
    }
    // Keeps the game passing while the server and the downloads get time to work. The condition
    // has to turn false for each way a run can end, which is why Confirm() watches for a new
    // message as well as for isDone.
    void WaitWhile(const std::function<bool()>& goesOn) {
        while (goesOn()) {
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
            Pass(0);
        }
    }
    std::vector<std::string> Installed() const { return engine::ListFiles(patchFolder); }

    const std::string patchFolder = engine::DataFolder() + "/brindlcove_hotpatch";
    std::mutex lock;
    std::map<std::string, std::string> served;
    std::vector<std::string> asked;
    // Declared after lock, served and asked, so it is built after them and destroyed before them:
    // its handler uses all three.
    SmallWebServer server{[this](const std::string& request) { return Serve(request); }};
    GameVersionInfo version;
    Player player;
    std::unique_ptr<ResourceSyncer> syncer;
    bool isDone = false;
};

TEST_F(Syncing, WhatIsMissingIsOfferedFetchedAndUsed) {
    Offer("a", std::string(1'300'000, '\0'));
    Offer("packed", "packed");
    Start();
    // 1,300,000 / 1024 / 1024 is 1.2398, shown as 1.24.
    EXPECT_THAT(player.told, ElementsAre("有更新补丁，大小为（1.24MB）"));
    EXPECT_FALSE(isDone);
    Confirm();
    EXPECT_TRUE(isDone);
    EXPECT_EQ(syncer->Message(), "更新补丁下载完成。");
    EXPECT_EQ(player.version, 7);
    // "packed" is on the list too, but the game already ships it with the same checksum, so it is
    // not requested.
    EXPECT_THAT(asked, ElementsAre("a"));
    EXPECT_THAT(Installed(), ElementsAre("a", "a.md5"));
    EXPECT_EQ(HotPatch::GetABFilePath("a"), patchFolder + "/a");
    EXPECT_EQ(HotPatch::GetHotPatchFileMd5DictJson(),
              R"({"a_linux":")" + MD5Utils::Encrypt(std::string(1'300'000, '\0')) + "\"}");

    player.told.clear();
    // The second start finds "a" installed with the right checksum and finishes without a request
    // or a question.
    Start();
    EXPECT_TRUE(isDone);
    EXPECT_THAT(asked, IsEmpty());

    // Without a list, the patches installed earlier are removed and the local version falls back
    // to 0.
    version.patches = nullptr;
    Start();
    EXPECT_TRUE(isDone);
    EXPECT_THAT(player.told, IsEmpty());
    EXPECT_THAT(Installed(), IsEmpty());
    EXPECT_EQ(player.version, 0);
}

TEST_F(Syncing, AFailedFileIsAskedForAgainAndTheOthersAreKept) {
    for (auto name : {"first", "second", "third"}) Offer(name, name);
    served.erase("second");
    Start();
    Confirm();
    EXPECT_THAT(player.told.back(), testing::HasSubstr("下载资源错误，请检查网络"));
    // Files are fetched from the end of the list: "third" arrives, "second" fails, and the run
    // stops before "first". The retry goes on with "second" and does not fetch "third" again.
    EXPECT_THAT(Installed(), ElementsAre("third", "third.md5"));
    served["second"] = "second";
    asked.clear();
    Confirm();
    EXPECT_TRUE(isDone);
    EXPECT_THAT(asked, ElementsAre("second", "first"));
    EXPECT_EQ(Errors().size(), 1u);
}

TEST_F(Syncing, OtherBytesThanTheListNamesAreNeverInstalled) {
    // Both words have six letters, so the size matches and only the checksum can tell them apart.
    Offer("forged", "script", "sketch");
    Start();
    Confirm();
    EXPECT_FALSE(isDone);
    EXPECT_THAT(Installed(), IsEmpty());

    served["forged"] = std::string(100'000, 'x');  // one that never ends would fill the disk
    Confirm();
    EXPECT_FALSE(isDone);
    EXPECT_THAT(Installed(), IsEmpty());
    served["forged"] = "sketch";
    Confirm();
    EXPECT_TRUE(isDone);
    // One error for each of the two refused downloads. Each refusal leaves a retry open, and the
    // third attempt succeeds.
    EXPECT_EQ(Errors().size(), 2u);
}

TEST_F(Syncing, NoNameLeadsOutOfTheFolder) {
    Offer("good", "good");
    // The old checksum differs from the listed one, so "good" is fetched again and both of its
    // files are replaced.
    engine::WriteFile(patchFolder + "/good", "old");
    engine::WriteFile(patchFolder + "/good.md5", "old");
    for (auto name : {"../a", "..", ".", "", "a/b", "a\\b", "good.md5", "good.MD5"}) {
        EXPECT_FALSE(HotPatch::IsPatchName(name)) << name;
        Offer(name, "bad");
        // Deleting by such a name must do nothing. With "good.md5" it would otherwise take away
        // the checksum file of a real patch.
        HotPatch::DelThisPatch(name);
    }
    EXPECT_THAT(Installed(), ElementsAre("good", "good.md5"));
    Start();
    Confirm();
    EXPECT_THAT(asked, ElementsAre("good"));
    EXPECT_EQ(engine::ReadFile(patchFolder + "/good.md5"), Md5("good"));
}

TEST_F(Syncing, ASilentPatchAsksNobody) {
    Offer("a", "a");
    // The same file listed for another platform must not cause a second request.
    List().files.emplace_back(List().files[0]).platform = "android";
    List().kickofftype = "silent";
    Start();
    EXPECT_EQ(syncer->Progress(), 0);
    WaitWhile([&] { return !isDone; });
    EXPECT_THAT(player.told, IsEmpty());
    EXPECT_THAT(asked, ElementsAre("a"));
}

TEST_F(Syncing, FilesThatTheListNoLongerNamesAreDeleted) {
    Offer("a.bundle", "a");
    Offer("b.bundle", "b");
    // Deletion goes by name and not by content: "x" matches no listed checksum, yet "a.bundle"
    // stays. "B.BUNDLE" stays too, because it matches "b.bundle" apart from case. Only "c.bundle"
    // and its checksum file go.
    for (auto name : {"a.bundle", "a.bundle.md5", "c.bundle", "c.bundle.md5", "B.BUNDLE"})
        engine::WriteFile(patchFolder + "/" + name, "x");
    HotPatch::ColdInit(version);
    HotPatch::DeleteAllWastePatches(*version.patches);
    EXPECT_THAT(Installed(), UnorderedElementsAre("a.bundle", "a.bundle.md5", "B.BUNDLE"));
}

// A development build that tries itself out against a folder of the test server.
struct SelfTest : Syncing {
    SelfTest() : Syncing({{"Assets/KTFrameWork/hotpatchtestinapp.txt", "normal\n"}}) {
        setenv("VELLMOOR_PATCH_TEST", server.Url().c_str(), 1);
        // The index names two cases, with an empty line between them that must not count as a
        // third.
        served[root + "index.txt"] = "12/\r\n\r\n13/\r\n";
        for (const std::string number : {"12/", "13/"}) {
            // The case number carries its slash, so it serves as a piece of the path and also
            // marks the content: case "12/" holds "new12/".
            served[root + number + "android/new"] = "new" + number;
            served[root + number + "ios&android_patches.txt"] =
                "<patches v=\"12\"><patch platform=\"android\" name=\"new\" md5=\"" + Md5("new" + number) +
                "\" size=\"0.01\" url=\"" + server.Url() + "/" + root + number + "android/new\"/></patches>";
            // The server's view of all files after patching, the shipped "packed" included.
            Checksums(number, {{"new", Md5("new" + number)}, {"packed", Md5("packed")}});
        }
    }
    void Checksums(const std::string& number, const std::map<std::string, std::string>& all) {
        Md5Dict dict;
        for (const auto& [name, md5] : all) {
            auto& file = dict.files.emplace_back();
            file.name = name;
            file.md5 = md5;
        }
        // A second call for the same case replaces the first, which is how the failing test
        // changes what the server claims.
        served[root + number + "android_patches.bin"] = DirectProtoBufTools::Serialize(dict);
    }
    std::string Run() {
        player.told.clear();
        // The list has to come from the self-test's own case, not from the run before.
        version.patches = nullptr;
        Start();
        WaitWhile([&] { return !isDone && player.told.empty(); });
        // If the run is not done here, the wait ended because something was said, so told[0]
        // exists. Only an offer of patches is confirmed; any other first message is already the
        // failure.
        if (!isDone && player.told[0].starts_with("有更新补丁")) Confirm();
        return isDone ? "passed" : player.told.back();
    }

    const std::string root = "ktframeworkdevtest/hotpatch/static/";
};

TEST_F(SelfTest, PassesCaseByCaseAndLeavesTheGameWithoutPatches) {
    EXPECT_EQ(Run(), "passed");
    EXPECT_EQ(engine::ReadFile(patchFolder + "/new"), "new12/");
    // After a pass the file is still on the disk, but neither the version info nor HotPatch names
    // it any more.
    EXPECT_FALSE(version.patches);
    EXPECT_FALSE(HotPatch::ExistInPatchConfig("new"));
    EXPECT_EQ(Run(), "passed");
    EXPECT_EQ(engine::ReadFile(patchFolder + "/new"), "new13/");
    // After the last case the index starts over, so the third run is case 12 again.
    EXPECT_EQ(Run(), "passed");
    EXPECT_EQ(engine::ReadFile(patchFolder + "/new"), "new12/");
    // This folder lies beside patchFolder, so the fixture's destructor does not remove it.
    std::filesystem::remove_all(engine::DataFolder() + "/_KTFrameWorkDevTest");
}

TEST_F(SelfTest, FailsWhereTheServerSaysOtherwise) {
    Checksums("12/", {{"new", Md5("other")}});
    EXPECT_EQ(Run(),
              "严重错误[自测错误。new 和服务端不一致。]: HotFix自测失败，请联系程序员。按确定键退出游戏。");
    // A failed case is not left behind: this run tries case 12 again. "new" now agrees, so the
    // check gets as far as "packed".
    Checksums("12/", {{"new", Md5("new12/")}, {"packed", Md5("other")}});
    EXPECT_THAT(Run(), testing::HasSubstr("自测错误。packed加载的期望的不一致。"));
    Checksums("12/", {});
    EXPECT_THAT(Run(), testing::HasSubstr("自测错误。本地多了 new"));
    served.erase(root + "index.txt");
    EXPECT_THAT(Run(),
                testing::HasSubstr("[测试无法进行：无法取得索引文件。]: HotFix自测失败，请联系程序员OV。"));
    EXPECT_GE(Errors().size(), 4u);
}

}  // namespace
}  // namespace Vellmoor
