/*
 * Takes reports as JSON and records as forms, and writes both into one folder through Keep, which
 * makes up the name and then clears away the oldest files. The lock spans the counting, writing
 * and clearing, so that threads which answer at the same time do this one after the other.
 */
#include "server/web/upload_routes.h"

#include <algorithm>
#include <filesystem>

#include "backend/id_service.h"
#include "engine/platform/files.h"
#include "rdt/reports/upload_records.h"
#include "util/common/clocks.h"
#include "util/common/string_ext.h"
#include "util/json/kt_smart_json_extensions.h"
#include "util/pack/kt_pack_tool.h"

namespace Vellmoor::server {

namespace {

constexpr size_t largestUpload = 16 << 20, largestFile = 16 << 20;

// The files that a link leaves; their names end so.
constexpr std::string_view kinds[] = {"App.bin",    "SegDel.bin", "Seg.bin",
                                      "AppZip.csv", "UdpSnd.bin", "UdpRcv.bin"};

// Gives a view of the constant in `kinds` and not of the client's text, so the view outlasts the
// request, and nothing else of the sent name gets into the file's name by this way.
std::string_view KindOf(std::string_view name) {
    for (auto kind : kinds) {
        if (name.ends_with(kind)) return kind;
    }
    throw FormatError("不认识的文件");
}

// The link's session, four digits that stand before the file's kind: "..._00AB_CSeg.bin".
std::string SessionIn(std::string_view name, std::string_view kind) {
    constexpr std::string_view digits = "0123456789ABCDEF";
    name.remove_suffix(kind.size());
    // "x_00AB_CSeg.bin" without its kind is "x_00AB_C", 8 characters long: the session is the 4
    // from place 2 on, and "_C" stays behind it. Small letters don't count as digits and give
    // "0000".
    if (name.size() < 6) return "0000";
    auto session = name.substr(name.size() - 6, 4);
    return session.find_first_not_of(digits) == session.npos ? std::string(session) : "0000";
}

}  // namespace

std::vector<WebRoute> Reports::Routes() {
    using namespace IDService;
    return {{"POST", std::string(UploadRDTSummayAsGuest::route.Path),
             [this](const WebRequest& request) { return TakeReport(request); }},
            {"POST", std::string(UploadFilesAsGuest::route.Path),
             [this](const WebRequest& request) { return TakeFiles(request); }, largestUpload}};
}

WebAnswer Reports::TakeReport(const WebRequest& request) {
    auto report = KTSmartJsonExtensions::KTSmartFromJson<IDService::UploadRDTSummayAsGuest>(request.body);
    // The low 16 bits, in the same four digits that SessionIn gives: 0x100AB becomes "00AB".
    auto session = StringExt::f("{0:X4}", report.ServerSessionId & 0xFFFF);
    Keep(request.clientHost, session, "Report.json", KTSmartJsonExtensions::KTSmartToJson(report));
    return {};
}

WebAnswer Reports::TakeFiles(const WebRequest& request) {
    IDService::UploadFilesResult result;
    size_t size = 0;
    for (const auto& part : request.parts) {
        auto kind = KindOf(part.file);
        // The route's limit has counted packed bytes only, so unpacking gets a limit of its own.
        auto bytes =
            part.field.starts_with("zipped") ? KTPackTool::DeIonicZip(part.bytes, largestFile) : part.bytes;
        size += bytes.size();
        // More than the folder's room would make DropOldest remove files of this very form. With
        // 64 MB, four files of 16 MB just fit and a fifth raises the error; those before it have
        // been kept by then.
        if (size > room_) throw FormatError("文件太大");
        result.Files.emplace_back(Keep(request.clientHost, SessionIn(part.file, kind), kind, bytes));
    }
    return {KTSmartJsonExtensions::KTSmartToJson(result)};
}

// Gives the file's name: by it they lie in the order in which they came.
std::string Reports::Keep(std::string_view host, std::string_view session, std::string_view kind,
                          std::string_view bytes) {
    std::lock_guard guard(lock_);
    auto name = StringExt::f("{0}_{1:D6}_{2}_{3}_{4}", UtcNow().ToText("yyyyMMdd-HHmmss"), ++count_, host,
                             session, kind);
    engine::WriteFile(folder_ + "/" + name, bytes);
    DropOldest();
    return name;
}

// Runs under Keep's lock and relies on ListFiles giving the names in ascending order. With room
// for 64, sizes of 30, 30 and 10 from the newest on add up to 30, 60 and 70, so the third goes.
// Its size stays in the sum, so whatever is older goes too.
void Reports::DropOldest() const {
    auto names = engine::ListFiles(folder_);
    size_t size = 0;
    for (auto name = names.rbegin(); name != names.rend(); ++name) {
        auto path = folder_ + "/" + *name;
        std::error_code error;
        auto its = std::filesystem::file_size(path, error);
        if (!error) size += its;
        if (size > room_) engine::RemoveFile(path);
    }
}

}  // namespace Vellmoor::server
