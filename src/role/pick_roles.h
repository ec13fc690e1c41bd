// Lets the player pick some roles, for whatever he is about to do with them.
//     auto workers = co_await Ask(PickRoles{.selectRoles = idle, .maxSelectCount = 3});
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "app/core/requests/request.h"
#include "base/enum_names.h"
#include "base/shared.h"

namespace Vellmoor {

class RoleSP;

// What is told of the one that the player looks at.
NAMED_ENUM(PickRolesInfo, None, LearnWuXue, XiuLianWuXue, Interaction, Custom);

struct PickRoles {
    using Answer = std::vector<Shared<RoleSP>>;  // at least one; no answer when the player chose nobody
    std::vector<Shared<RoleSP>> selectRoles;
    int maxSelectCount = 1;
    PickRolesInfo infoType = PickRolesInfo::None;
    std::string infoScript;           // a martial art, or lines such as "A智慧"
    bool countsOnlyTraining = false;  // what traits and arms add to an attribute is no help there
    bool isSortable = false;          // by attributes, in place of the filter by post
    std::string title;
    std::string whoIsBusy;  // "已有差事：宋守拙（迎客）": he isn't among them, or has to be called away
    Answer suggestions = {};     // stand first, and are ticked: who agrees only has to say so
    bool endsTheirWork = false;  // the player reads what stops, before he confirms it
    // "在这里每旬约挣6两": what comes of it if he does it. Nothing where it's empty.
    std::function<std::string(const Shared<RoleSP>&)> whatHeBrings = {};
};

}  // namespace Vellmoor
