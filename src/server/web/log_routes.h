// Takes log lines and gives them back, to whoever has the key. Each request is signed.
#pragma once

#include <vector>

#include "backend/request_signature.h"
#include "server/data/log_lines.h"
#include "server/web/web_server.h"

namespace Vellmoor::server {

std::vector<WebRoute> LogRoutes(LogLines& lines, const AccessKey& key);

}  // namespace Vellmoor::server
