// Whether the player may do something, and if not, the words that tell him why. A domain gives it, a window
// shows it, and the operation itself asks again before it acts:
//     Verdict CanBuild(const Plan& plan) {
//         if (plan.cost > Money()) return Verdict::No("银两不足！");
//         return Verdict::Yes();
//     }
#pragma once

#include <string>
#include <utility>

namespace Vellmoor {

class [[nodiscard]] Verdict {
  public:
    static Verdict Yes() { return {true, {}}; }
    static Verdict No(std::string why) { return {false, std::move(why)}; }

    explicit operator bool() const { return isAllowed_; }
    const std::string& Why() const { return why_; }

  private:
    Verdict(bool isAllowed, std::string why) : isAllowed_(isAllowed), why_(std::move(why)) {}

    bool isAllowed_;
    std::string why_;
};

}  // namespace Vellmoor
