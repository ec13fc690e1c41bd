/*
 * Holds the table that GetConfig() in session.cpp takes from the server, and reads single settings
 * from it. Numbers go by way of text: GetConfigInt() asks GetConfigDouble(), which parses what
 * GetConfig() returns.
 */
#include "online/session/server_config.h"

#include "base/numbers.h"
#include "base/process_wide.h"

namespace Vellmoor {

namespace {

struct CurrentConfig {
    JsonTable table;
};

const JsonValue& Entry(std::string_view key) {
    const auto& values = ServerTools::Config().Get("ServerConfig");
    // Without the part, its own missing value goes on to the caller, who then takes the default.
    return values.IsTable() ? values.AsTable().Get(key) : values;
}

}  // namespace

const JsonTable& ServerTools::Config() {
    return ProcessWide<CurrentConfig>().table;
}

void ServerTools::SetConfig(JsonTable config) {
    ProcessWide<CurrentConfig>().table = std::move(config);
}

std::string ServerTools::GetConfig(std::string_view key, const std::string& defaultValue) {
    const auto& entry = Entry(key);
    return entry.IsMissing() || entry.IsTable() || entry.IsList() ? defaultValue : entry.ToText();
}

int32_t ServerTools::GetConfigInt(std::string_view key, int32_t defaultValue) {
    return TruncateToInt(GetConfigDouble(key, defaultValue));
}

double ServerTools::GetConfigDouble(std::string_view key, double defaultValue) {
    // Text that can't be parsed as a number ends in the default, too.
    return ParseReal(GetConfig(key, "")).value_or(defaultValue);
}

}  // namespace Vellmoor
