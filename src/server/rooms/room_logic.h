// What happens in a room, for each who comes in: random messages, or files.
#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <string_view>

namespace Vellmoor::server {

class RoomLink;

class RoomLogic {
  public:
    virtual ~RoomLogic() = default;
    virtual void Hear(RoomLink& link, std::string_view message) = 0;  // an error ends the link
    // Whenever the link may take more.
    virtual void Go(RoomLink& link, int64_t now) = 0;

    // By the name that a room's maker gives, and what it tells. Raises an error for what isn't known here.
    // Files for download lie in the folder.
    static std::unique_ptr<RoomLogic> Make(std::string_view logicPK, std::string_view setup,
                                           const std::string& folder);
};

}  // namespace Vellmoor::server
