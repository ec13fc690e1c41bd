// A body that is still to be written says so: NotBuilt("HallvarSystem.EnterLineage").
// The first call of each name is logged, and all are counted, so that no gap can pass for a success. What it
// was called with may follow: a test can then tell that everything around the gap is right.
#pragma once

#include <functional>
#include <map>
#include <string>

#include "base/value.h"

namespace Vellmoor {

class NotBuiltList {
  public:
    void Report(const std::string& operation, const Values& arguments);
    // Operation and how often it was called.
    const std::map<std::string, int>& Called() const { return called_; }

    // Where the first call of each name is written; the error stream until a log takes over.
    std::function<void(const std::string& line)> output;
    // Hears every call: "HallvarSystem.ChangeHallvarMoney(=, 0)".
    std::function<void(const std::string& call)> listener;

  private:
    std::map<std::string, int> called_;
};

void NotBuilt(const std::string& operation, const Values& arguments = {});

// Where going on without the body would be taken for a success, it ends whoever reached it: while one of
// these lives, NotBuilt() raises the error, on this thread.
class NotBuiltError : public Error {
  public:
    using Error::Error;
};
class EndAtNotBuilt {
  public:
    EndAtNotBuilt() { ++count_; }
    ~EndAtNotBuilt() { --count_; }
    EndAtNotBuilt(const EndAtNotBuilt&) = delete;
    static bool IsWanted() { return count_ > 0; }

  private:
    static inline thread_local int count_ = 0;
};

}  // namespace Vellmoor
