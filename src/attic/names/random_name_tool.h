// Draws a whole name from one text with three lines: surnames, names for men, names for women. The game has a
// tool of its own for that, with lists of several rarities: role/creation/random_name_tool.h.
#pragma once

#include <string>
#include <vector>

#include "base/random.h"

class RandomNameTool {
  public:
    // Raises a FormatError where the text lacks a line.
    RandomNameTool();

    // Read once for all tools, until Close.
    static const std::string& LoadNames();
    static void Close();

    std::string NextMale();
    std::string NextFemale();
    std::string Next();  // either

  private:
    std::vector<std::string> first_, lastMale_, lastFemale_;
    Vellmoor::Random r_;
};
