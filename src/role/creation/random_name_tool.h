// Names for people and sects whom nobody has named. They come from three lists of content/BuildSource: the
// everyday ones of names.txt, the rarer ones of names2.txt and the splendid ones of names3.txt. Each has five
// lines: surnames, names for men, names for women, and the two parts of a sect's name.
#pragma once

#include <string>
#include <string_view>

namespace Vellmoor {

struct RandomName {
    std::string first, last;  // the surname and the given name
};

class RandomNameTool {
  public:
    static std::string NextFirst();
    static std::string NextLastMale();
    static std::string NextLastFemale();
    static std::string NextHallvarName();
    static std::string NextHallvarLast();

    // Whether somebody new may be called so: no character twice, no forbidden word, and nobody else's name.
    static bool CheackNameEnable(std::string_view first, std::string_view last);
    // 1 for a man. Nobody else has the given name, as long as there are others. When hardly a name is left,
    // it may be one that is taken.
    static RandomName GetRandomNames(int sex);
};

}  // namespace Vellmoor
