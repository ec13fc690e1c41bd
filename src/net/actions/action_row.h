// A numbered action as data. All actions of the game are rows of one table that one class reads:
//     {104, {{"key"}, {"password"}, {"type", ActionField::Int}}, {{"result", ActionField::Int}, {"token"}}}
#pragma once

#include <cstdint>
#include <string>
#include <vector>

namespace Vellmoor {

struct ActionField {
    enum Type { Text, Int, DateTime };

    std::string name;
    Type type = Text;
};

struct ActionRow {
    int32_t id = 0;
    // In the order in which they are written and read. A text that is absent from the request is left out.
    std::vector<ActionField> parameters, reply;
    // Once the connection has a key. A plain one brings it, so the client sends nothing else meanwhile.
    bool encrypted = true;
};

}  // namespace Vellmoor
