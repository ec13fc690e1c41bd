// The processes that a process has started and not outlived.
#pragma once

#include <signal.h>
#include <sys/types.h>

#include <filesystem>
#include <fstream>
#include <string>
#include <vector>

namespace Vellmoor {

inline std::vector<pid_t> ChildrenOf(const std::string& process = "self") {
    std::vector<pid_t> children;
    for (const auto& task : std::filesystem::directory_iterator("/proc/" + process + "/task")) {
        std::ifstream ids(task.path() / "children");
        for (pid_t id; ids >> id;) children.push_back(id);
    }
    return children;
}

}  // namespace Vellmoor
