/*
 * Tests patching inside the running game against a test server. PrepareFakeHotPatch picks a case
 * and makes a patch list from it; once that has been installed, CheckAfterHotPatched compares the
 * folder, and what the loader reads, with the server's checksums. It needs the case_ and caseUrl_
 * that the first call sets, so it must come second and on the same object. A passed case is noted
 * in a file, from which the next run goes on.
 */
#include "resource/patches/hot_patch_test_in_app.h"

#include <cstdlib>

#include "base/numbers.h"
#include "base/utf8.h"
#include "engine/pictures/sprite.h"
#include "engine/platform/files.h"
#include "env/kt_engine_env.h"
#include "log/kt_log_manager.h"
#include "resource/patches/binary_resource_loader.h"
#include "resource/patches/hot_patch.h"
#include "util/common/string_ext_files.h"
#include "util/common/xml_record.h"
#include "util/pack/digests.h"
#include "util/pack/direct_proto_buf_tools.h"

namespace Vellmoor {

namespace {

const LazyLogger logger("HotPatch");

constexpr auto allPatches = "ios&android_patches.txt", checksums = "android_patches.bin";

constexpr const char* contents[] = {"自测一\r\n下载\r\n安装\r\n比较", "自测二\r\n下载\r\n安装\r\n比较"};

std::vector<std::string> VisibleLines(std::string text) {
    text = Replaced(Replaced(text, "\r\n", "\n"), "\r", "\n");
    auto lines = Split(text, "\n");
    // Blank lines are dropped, so a case number counts visible lines.
    std::erase_if(lines, StringExt::InVisible);
    return lines;
}

int NextCase(int count) {
    auto last = engine::ReadFile(HotPatchTestConfig::LastHotPatchTestCase());
    // With 3 cases, a noted 1 gives 2, and a noted 2 gives 3, which is out of range and starts
    // again at 0. No file, or text that is no number, gives 0 as well. The count must be above
    // zero; the caller has turned an empty index away.
    int next = last ? ParseInt(*last).value_or(-1) + 1 : 0;
    return next < 0 || next >= count ? 0 : next;
}

// What the game would read as that file. Gives what is wrong with it.
std::string CheckLoad(const std::string& name, const std::string& md5) {
    // Goes through the loader that the game uses, so it shows which of the patched and the shipped
    // file really wins.
    auto bytes = BinaryResourceLoader::LoadBinary("Assets/StreamingAssets/" + name, true);
    if (!bytes) return StringExt::f("自测错误。客户端无法读取 [{0}]", name);
    // The computed checksum is put in capitals and the expected one is taken as it comes, so that
    // must already be in capitals.
    auto loaded = MD5Utils::InCapitals(MD5Utils::Encrypt(*bytes));
    if (loaded == md5) return "";
    logger->Error("自测错误。{0}加载的和期望不一致：[{1}]VS[{2}]。", {name, loaded, md5});
    return StringExt::f("自测错误。{0}加载的期望的不一致。", name);
}

// What was installed, which leaves the server's checksums; then what is left of those.
std::string CompareWith(std::map<std::string, std::string> server) {
    for (const auto& name : engine::ListFiles(KTEngineEnv::InHotPatchFolder(""))) {
        // Leaves out the checksum files.
        if (!HotPatch::IsPatchName(name)) continue;
        // The local name is lowered and the server's is not, so the server must list its files in
        // lower case.
        auto expected = server.find(ToLower(name));
        if (expected == server.end()) return StringExt::f("自测错误。本地多了 {0}", name);
        auto local = MD5Utils::InCapitals(MD5Utils::GetMD5WithFilePath(KTEngineEnv::InHotPatchFolder(name)));
        if (local != expected->second) {
            logger->Error("自测错误。{0} 和服务端不一致：[{1}]VS[{2}]。", {name, local, expected->second});
            return StringExt::f("自测错误。{0} 和服务端不一致。", name);
        }
        // The file on disk is right at this point; this finds the case where the loader takes
        // another one in its place.
        if (auto fault = CheckLoad(name, local); !fault.empty()) return fault;
        server.erase(expected);
    }
    // These were not installed, so the files that the game came with must already have the
    // server's checksums.
    for (const auto& [name, md5] : server) {
        if (auto fault = CheckLoad(name, md5); !fault.empty()) return fault;
    }
    return "";
}

}  // namespace

bool HotPatchTestConfig::DisableHotPatch() {
    return KTEngineEnv::IsRuntimeConfig("hotpatch_disabled") ||
           StringExt::ExistsAsFile(
               KTEngineEnv::InPersistentDataFolder("_KTFrameWorkDevTest/DisableHotPatch"));
}

std::string HotPatchTestConfig::LastHotPatchTestCase() {
    return KTEngineEnv::InPersistentDataFolder("_KTFrameWorkDevTest/lasthotpatchTestCase.bin");
}

std::optional<std::string> HotPatchTestConfig::ForceHotPatchTestInAppMode() {
    std::string mode;
    // The asset's presence turns the mode on: a blank one gives an empty text, not nothing.
    if (!engine::Assets().Read("KTFrameWork/hotpatchtestinapp", mode)) return std::nullopt;
    return std::string(Trim(mode));
}

HotPatchTestInApp::HotPatchTestInApp(bool isNormal) {
    const char* server = std::getenv("VELLMOOR_PATCH_TEST");
    // The variable may be unset, and a std::string must not be made from a null pointer. The
    // address ends with a slash because file names are appended to it directly.
    baseUrl_ =
        std::string(server == nullptr ? "" : server) +
        (isNormal ? "/ktframeworkdevtest/hotpatch/static/" : "/ktframeworkdevtesterror/hotpatch/static/");
}

// The address is taken by value, since the coroutine still needs it for the log after it has
// waited.
engine::RoutineOf<std::optional<std::string>> HotPatchTestInApp::Fetch(std::string url) {
    engine::HttpCall call({.url = url});
    co_await call.Done();
    if (call.Answer().Succeeded()) co_return call.Answer().body;
    logger->Error("测试无法进行：无法取得 [{0}] [{1}]", {url, call.Answer().error});
    co_return std::nullopt;
}

engine::RoutineOf<HotPatchTestInApp::FakeHotPatch> HotPatchTestInApp::PrepareFakeHotPatch() {
    auto index = co_await Fetch(baseUrl_ + "index.txt");
    if (!index) co_return FakeHotPatch{nullptr, "测试无法进行：无法取得索引文件。"};
    auto cases = VisibleLines(*index);
    if (cases.empty()) co_return FakeHotPatch{nullptr, "测试无法进行，索引文件内容为空"};
    case_ = NextCase(static_cast<int>(cases.size()));
    // File names are appended to this without a separator, so a line of the index has to end with
    // a slash, as in "case1/".
    caseUrl_ = baseUrl_ + cases[static_cast<size_t>(case_)];

    auto list = co_await Fetch(caseUrl_ + allPatches);
    if (!list) co_return FakeHotPatch{nullptr, StringExt::f("测试无法进行：无法取得 {0}。", allPatches)};
    // The server's file holds just the inner part of a version, so it is wrapped in the elements
    // that GameVersions expects; the first version then carries the patches.
    auto versions = ReadXmlOrReport<GameVersions>(
        "<gameversions><gameversion v=\"0.1\">" + *list + "</gameversion></gameversions>",
        [](std::string_view, const std::exception& error) { logger->Error(error.what()); });
    if (!versions || versions->gameVersions.empty() || !versions->gameVersions[0].patches)
        co_return FakeHotPatch{nullptr, StringExt::f("测试无法进行：{0} 无法解析。", allPatches)};
    auto patches = versions->gameVersions[0].patches;
    // Even case numbers take the first text and odd ones the second, so case 2 shows the same as
    // case 0.
    patches->content = contents[case_ % 2];
    co_return FakeHotPatch{patches, "测试所用的GameVersion生成完毕"};
}

engine::RoutineOf<std::string> HotPatchTestInApp::CheckAfterHotPatched() {
    auto bytes = co_await Fetch(caseUrl_ + checksums);
    if (!bytes) co_return StringExt::f("测试无法进行：无法取得 {0}。", checksums);
    std::map<std::string, std::string> server;
    try {
        // If a name comes twice, emplace keeps the first checksum.
        for (const auto& file : DirectProtoBufTools::Deserialize<Md5Dict>(*bytes).files)
            server.emplace(file.name, file.md5);
    } catch (const FormatError&) {
        logger->Error("测试无法进行：无法反序列化 {0}。", {caseUrl_ + checksums});
        co_return "测试无法进行：无法反序列化服务端的MD5Dict。";
    }
    auto fault = CompareWith(std::move(server));
    if (!fault.empty()) {
        logger->Error(fault);
        co_return fault;
    }
    // Reached by a passed case alone: one that fails is not noted, and the next run takes it
    // again.
    engine::WriteFile(HotPatchTestConfig::LastHotPatchTestCase(), std::to_string(case_));
    co_return "";
}

}  // namespace Vellmoor
