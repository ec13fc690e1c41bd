// Which log service gets the lines. VELLMOOR_LOG_SERVICE holds its address and VELLMOOR_LOG_KEY "id:key":
// they stand in the environment alone, so that no file keeps them and no server can set them.
#pragma once

#include <string>

#include "base/shared.h"

namespace Vellmoor {

class IALiCloudBasicSettings {
  public:
    static Shared<IALiCloudBasicSettings> Current();  // those that are registered, or the default ones

    virtual ~IALiCloudBasicSettings() = default;
    virtual std::string EndPoint() const = 0;
    virtual std::string AccesskeyId() const = 0;
    virtual std::string AccessKey() const = 0;
    virtual std::string Project() const = 0;
    virtual std::string LogStore() const = 0;
};

class DefaultALiCloudBasicSettings : public IALiCloudBasicSettings {
  public:
    static bool AreThere();

    std::string EndPoint() const override;
    std::string AccesskeyId() const override;
    std::string AccessKey() const override;
    std::string Project() const override { return "kt-test"; }
    std::string LogStore() const override { return "orveltest1"; }
};

}  // namespace Vellmoor
