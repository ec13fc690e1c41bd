#include "server/web/patch_routes.h"

#include <algorithm>
#include <filesystem>

namespace Vellmoor::server {

namespace fs = std::filesystem;

namespace {

// The real place of a file, once all links and ".." are followed. Empty when it lies outside of the folder.
std::string FileIn(const fs::path& folder, std::string_view name) {
    std::error_code error;
    auto root = fs::canonical(folder, error);
    auto file = fs::canonical(folder / fs::path(name).relative_path(), error);
    if (error) return "";
    auto [end, behind] = std::ranges::mismatch(root, file);
    return end == root.end() ? file.string() : "";
}

WebRoute Serve(const std::string& path, const std::string& folder) {
    return {"GET", path, [path, folder](const WebRequest& request) {
                auto file = FileIn(folder, std::string_view(request.path).substr(path.size()));
                if (file.empty()) return WebAnswer{.body = "not found", .status = 404, .type = "text/plain"};
                return WebAnswer{.type = "application/octet-stream", .file = file};
            }};
}

}  // namespace

std::vector<WebRoute> PatchRoutes(const std::string& folder) {
    return {
        Serve("/static/", folder),
        // Where development builds try the way of a patch.
        Serve("/ktframeworkdevtest/hotpatch/static/", folder),
        Serve("/ktframeworkdevtesterror/hotpatch/static/", folder),
    };
}

}  // namespace Vellmoor::server
