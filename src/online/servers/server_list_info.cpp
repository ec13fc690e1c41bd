/*
 * Reads the index server's XML into a list, holds the one in use for the whole process and answers
 * questions about it.
 */
#include "online/servers/server_list_info.h"

#include <algorithm>

#include "base/process_wide.h"
#include "engine/platform/settings.h"
#include "env/game_settings.h"
#include "util/common/tools_shared.h"

namespace Vellmoor {

namespace {

struct CurrentList {
    Shared<ServerListInfo> list = MakeShared<ServerListInfo>();
};

std::string UrlOr(const Text& url, const char* setting) {
    // The list's own link wins; if the setting is empty too, so is the result.
    return url.empty() ? Text(engine::Settings().GetText(setting)) : url;
}

}  // namespace

Shared<ServerListInfo> ServerListInfo::Create(std::string_view xml) {
    return ToolsShared::DeserializeXML<ServerListInfo>(xml);
}

// Hands out the holder itself, so assigning to it replaces the list for all later callers. Copy
// the pointer to keep the present one alive.
Shared<ServerListInfo>& ServerListInfo::instance() {
    return ProcessWide<CurrentList>().list;
}

// The first server whose suggest is exactly 1. The pointer leads into servers and lasts no longer
// than that list.
const ServerInfo* ServerListInfo::getSuggestServer() const {
    auto found = std::ranges::find(servers, 1, &ServerInfo::suggest);
    return found == servers.end() ? nullptr : &*found;
}

std::string ServerListInfo::GetVersionAndPatch() const {
    auto own = std::ranges::find(gameVersions, GameSettings::GAME_VERSION, &GameVersionInfo::version);
    int32_t patch = own != gameVersions.end() && own->patches ? own->patches->version : 0;
    return GameSettings::GAME_VERSION + ("." + std::to_string(patch));
}

std::string ServerListInfo::getForumUrl() const {
    return UrlOr(forum_url, "FORUM_URL");
}
std::string ServerListInfo::getHomepage() const {
    return UrlOr(home_page, "HOME_PAGE");
}
std::string ServerListInfo::getDownloadUrl() const {
    return UrlOr(download_url, "GAME_DOWNLOAD_URL");
}

}  // namespace Vellmoor
