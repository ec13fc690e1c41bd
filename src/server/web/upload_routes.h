// Takes the reports of fast lines and their records, so that whoever runs the server can read why it was slow
// for somebody. Strangers send them: the server names the files itself, and keeps the newest ones only.
#pragma once

#include <mutex>
#include <string>
#include <string_view>
#include <vector>

#include "server/web/web_server.h"

namespace Vellmoor::server {

class Reports {
  public:
    explicit Reports(std::string folder, size_t room = 64 << 20) : folder_(std::move(folder)), room_(room) {}

    // They last as long as this.
    std::vector<WebRoute> Routes();

  private:
    WebAnswer TakeReport(const WebRequest& request);
    WebAnswer TakeFiles(const WebRequest& request);
    std::string Keep(std::string_view host, std::string_view session, std::string_view kind,
                     std::string_view bytes);
    void DropOldest() const;

    const std::string folder_;
    const size_t room_;  // bytes
    std::mutex lock_;
    int count_ = 0;
};

}  // namespace Vellmoor::server
