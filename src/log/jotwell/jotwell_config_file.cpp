#include "log/jotwell/jotwell_config_file.h"

#include "base/errors.h"
#include "base/format.h"
#include "base/process_wide.h"
#include "engine/pictures/sprite.h"
#include "engine/platform/files.h"
#include "engine/platform/log.h"
#include "log/describe_error.h"
#include "log/jotwell/jotwell_config.h"

namespace Vellmoor {

constexpr std::string_view JotwellConfigFile::DefaultJotwellConfig = R"(<?xml version="1.0" encoding="utf-8"?>
<log layout="{time:HH:mm:ss.fff} F{framecount_ov:D5} @T{thread:D3} {logger,-12} {message}">
    <console name="console"/>
    <file name="file" path="{log_path_ov}/LOG_{appstarttime_ov}_G.log"/>
    <rule levels="Info Warn Error Fatal" to="console file"/>
</log>
)";

namespace {

// The first text that there is and that can be read.
class ConfigInForce {
  public:
    ConfigInForce() {
        Try(JotwellConfigFile::ConfigFile(), engine::ReadFile(JotwellConfigFile::ConfigFile()).value_or(""));
        Try(JotwellConfigFile::BuiltInConfigPath, JotwellConfigFile::BuiltInConfigText());
        Try("DefaultJotwellConfig", std::string(JotwellConfigFile::DefaultJotwellConfig));
    }

    std::string text;
    std::unique_ptr<JotwellConfig> config;

  private:
    void Try(std::string_view source, std::string candidate) {
        if (config || candidate.empty()) return;
        try {
            config = std::make_unique<JotwellConfig>(candidate);
            text = std::move(candidate);
            engine::Log(Format("Jotwell使用的配置：[{0}]", {source}));
        } catch (const std::exception&) {
            engine::LogError(
                Format("Jotwell的配置[{0}]无法使用：{1}", {source, DescribeError(std::current_exception())}));
        }
    }
};

}  // namespace

std::string JotwellConfigFile::ConfigFile() {
    return engine::DataFolder() + "/Jotwell/Jotwell.xml";
}

std::string JotwellConfigFile::BuiltInConfigText() {
    std::string text;
    engine::Assets().Read(std::string("Assets/") + BuiltInConfigPath, text);
    return text;
}

const std::string& JotwellConfigFile::CurrentConfigText() {
    return ProcessWide<ConfigInForce>().text;
}

JotwellConfig& JotwellConfigFile::CurrentConfig() {
    const auto& config = ProcessWide<ConfigInForce>().config;
    if (config == nullptr) throw Error("no log configuration can be used");
    return *config;
}

}  // namespace Vellmoor
