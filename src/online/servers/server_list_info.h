// What the index server says of the game's world: its servers, the versions that they let in with their
// patches, an announcement and links.
#pragma once

#include <string>
#include <vector>

#include "backend/patches.h"
#include "persist/tables/base_bean.h"

namespace Vellmoor {

struct AnnouncementInfo {
    static constexpr XmlForm xmlForm{.attributes = true};

    FIELD(Text, time);
    FIELD(int32_t, status);
    FIELD(Text, content);

    bool IsForceShow() const { return status == 2; }
};

struct ServerInfo {
    static constexpr XmlForm xmlForm{.attributes = true};

    FIELD(Text, name);
    FIELD(Text, addr);  // "host:port", for ServerTools::SelectServer()
    FIELD(Text, gameversion);
    FIELD(int32_t, status);
    FIELD(int32_t, suggest);
    FIELD(Text, tag);
    FIELD(Text, color);
};

class ServerListInfo : public BasePojo {
  public:
    static constexpr XmlForm xmlForm{.attributes = true, .root = "serverlist"};

    FIELD(Text, config);
    FIELD(Text, gonggao_url);
    FIELD(Text, gonglue_url);
    FIELD(Text, forum_url);
    FIELD(Text, download_url);
    FIELD(Text, home_page);
    FIELD(Text, stop_word);
    FIELD(Text, share_url);
    FIELD(Text, share_image_url);
    FIELD(Text, share_word);
    FIELD(Text, share_title);
    FIELD(Shared<AnnouncementInfo>, announcement);
    FIELD_AS("gameversion", std::vector<GameVersionInfo>, gameVersions);
    FIELD_AS("server", std::vector<ServerInfo>, servers);

    // Empty, with the reason in the log, when the text is no server list.
    static Shared<ServerListInfo> Create(std::string_view xml);
    // The list in use; the start replaces it. At first it is an empty one.
    static Shared<ServerListInfo>& instance();
    // What servers that check it must name as "VersionMD5". Nothing sets it yet.
    static inline const std::string MD5;

    const ServerInfo* getSuggestServer() const;  // null when none is suggested
    std::string GetVersionAndPatch() const;      // "1.2.0.3"

    // Where the list names none, the device's settings may.
    std::string getForumUrl() const;
    std::string getHomepage() const;
    std::string getDownloadUrl() const;
};

}  // namespace Vellmoor
