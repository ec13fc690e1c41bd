// Which text configures the loggers of this run, and where the text for the next one lies. It is read once,
// at the start: whatever is written to the file later counts from the next start on.
#pragma once

#include <string>
#include <string_view>

namespace Vellmoor {

class JotwellConfig;

class JotwellConfigFile {
  public:
    static const std::string_view DefaultJotwellConfig;

    static std::string ConfigFile();
    static const std::string& CurrentConfigText();
    // An error where none can be used, as without a folder for log files.
    static JotwellConfig& CurrentConfig();
    // The configuration that came with the program; empty when there is none.
    static std::string BuiltInConfigText();
    static constexpr const char* BuiltInConfigPath = "JotwellDefault.xml";  // among the assets
};

}  // namespace Vellmoor
