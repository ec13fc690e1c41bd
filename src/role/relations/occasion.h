// What is going on while people change their minds of each other: they remember it as the reason. Whoever
// lets something happen says what it is, and what happens within that may be told more exactly:
//     Occasion occasion("涨了俸禄");
//     ChangeRelationNumberWithZhangMen(role, 3);
#pragma once

#include <functional>
#include <string>

namespace Vellmoor {

class RoleSP;

class Occasion {
  public:
    using Told = std::function<std::string(const RoleSP&)>;  // by each of those who were there

    explicit Occasion(std::string told);
    explicit Occasion(Told told);
    ~Occasion();
    Occasion(const Occasion&) = delete;
    Occasion& operator=(const Occasion&) = delete;

    // Empty where nothing is going on that anybody could tell of.
    static std::string ToldBy(const RoleSP& role);

  private:
    Told told_;
    const Occasion* around_;
};

}  // namespace Vellmoor
