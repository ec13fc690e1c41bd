// What a line in the cloud says of the program that wrote it.
#pragma once

#include <string>

namespace Vellmoor {

class IALiCloudLogSourceAgent {
  public:
    virtual ~IALiCloudLogSourceAgent() = default;
    virtual std::string OS() const = 0;
    virtual std::string UserName() const = 0;
    virtual std::string ApplicationName() const = 0;
};

// The game.
class EngineALiCloudLogSourceAgent final : public IALiCloudLogSourceAgent {
  public:
    // Texts that may be registered under these names stand before and behind the system's.
    static constexpr const char* OSExtraKey = "EngineALiCloudLogSourceAgent.OS.Extra";
    static constexpr const char* AppVersionKey = "EngineALiCloudLogSourceAgent.OS.AppVersion";

    EngineALiCloudLogSourceAgent();

    std::string OS() const override { return os_; }
    std::string UserName() const override { return ""; }
    std::string ApplicationName() const override;

  private:
    std::string os_;
};

// A tool that says it all itself.
class FixedAliCloudLogSourceAgent final : public IALiCloudLogSourceAgent {
  public:
    explicit FixedAliCloudLogSourceAgent(std::string source = "", std::string gameName = "",
                                         std::string os = "Unix")
        : source_(std::move(source)), gameName_(std::move(gameName)), os_(std::move(os)) {}

    std::string OS() const override { return os_; }
    std::string UserName() const override { return source_; }
    std::string ApplicationName() const override { return gameName_; }

  private:
    std::string source_, gameName_, os_;
};

}  // namespace Vellmoor
