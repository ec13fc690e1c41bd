// Where the lines of each logger go, as an XML text says it:
//     <log layout="{time:HH:mm:ss.fff} {logger,-12} {message}">
//         <console name="console"/>
//         <file name="submits" path="{log_path_ov}/submits.log"/>
//         <rule levels="Info Warn Error Fatal" to="console"/>
//         <rule logger="Submit" levels="Debug" to="submits"/>
//     </log>
// The console is the engine's log, and <cloud name="cloud"/> the log service that the boot has found set;
// where there is none, nothing is written for it. A rule without a logger is for all of them, and every rule
// that fits counts. Servers may send such a text, so its files can lie nowhere but in the log folder, for the
// saves lie beside it, and are called *.log, for the configurations lie there, too.
#pragma once

#include <spdlog/common.h>

#include <bitset>
#include <map>
#include <mutex>
#include <string>
#include <vector>

#include "log/jotwell/log_layout.h"

namespace pugi {
class xml_node;
}

namespace Vellmoor {

using LogLevels = std::bitset<6>;  // by the numbers of KTLogLevel

struct LogRoute {
    spdlog::sink_ptr output;
    LogLevels levels;
};

class JotwellConfig {
  public:
    // Whatever is wrong with the text is a FormatError.
    explicit JotwellConfig(const std::string& xml);

    // From any thread. A file is opened when the first logger writes to it.
    std::vector<LogRoute> RoutesOf(const std::string& logger);

  private:
    enum class Kind { Console, File, Cloud };
    struct Output {
        Kind kind;
        LogLayout layout;
        std::string place;  // a file's path, or the cloud's store
        spdlog::sink_ptr opened;
    };
    struct Rule {
        std::vector<std::string> loggers;
        LogLevels levels;
        std::vector<std::string> outputs;
    };

    void ReadOutputs(const pugi::xml_node& log);
    Rule ReadRule(const pugi::xml_node& node) const;
    static void Open(Output& output);

    std::map<std::string, Output> outputs_;
    std::vector<Rule> rules_;
    std::mutex opening_;
};

}  // namespace Vellmoor
