// What the game server told of itself when the session with it began.
#pragma once

#include <string>

#include "util/json/json_value.h"

namespace Vellmoor::ServerTools {

const JsonTable& Config();  // empty before there is any
void SetConfig(JsonTable config);

// Values of its part "ServerConfig". The default stands for one that is missing or of another kind.
std::string GetConfig(std::string_view key, const std::string& defaultValue);
int32_t GetConfigInt(std::string_view key, int32_t defaultValue);
double GetConfigDouble(std::string_view key, double defaultValue);

}  // namespace Vellmoor::ServerTools
