/*
 * Counts the freezes in force across the process and makes the checks throw while there are any.
 * FrozenOne and WarmOne change the count and the stack of reasons together under the lock; Frozen
 * reads just the atomic count, so a lookup takes no lock. Each FrozenOne needs one WarmOne, which
 * TempFrozen ties to its handle.
 */
#include "persist/tables/run_time_frozen_checker.h"

#include "base/process_wide.h"
#include "util/common/string_ext.h"
#include "util/container/kt_common.h"

namespace Vellmoor {

namespace {

struct Freezes {
    std::atomic<int> count = 0;
    std::mutex lock;
    // Holds as many entries as count says, the latest last.
    std::vector<std::string> reasons;
};

template <class... Arguments>
void Refuse(std::string_view format, const Arguments&... arguments) {
    throw Error(StringExt::EatWithTID(format, arguments...));
}

}  // namespace

bool RunTimeFrozenChecker::Frozen() {
    return ProcessWide<Freezes>().count != 0;
}

DisposeHelper RunTimeFrozenChecker::TempFrozen(std::string reason) {
    FrozenOne(std::move(reason));
    return DisposeHelper(WarmOne);
}

void RunTimeFrozenChecker::FrozenOne(std::string reason) {
    auto& freezes = ProcessWide<Freezes>();
    std::lock_guard guard(freezes.lock);
    freezes.reasons.push_back(reason);
    KTCommon::BasicLog("▦▦RunTimeFrozenChecker.FrozenOne({0}) [{1}]。", {reason, ++freezes.count});
}

void RunTimeFrozenChecker::WarmOne() {
    auto& freezes = ProcessWide<Freezes>();
    std::lock_guard guard(freezes.lock);
    // Comes before back(), which is undefined on an empty vector.
    if (freezes.count == 0) throw Error("程序编写错误：RunTimeFrozenChecker.WarmOne和Frozen不匹配。");
    // Takes the latest reason, whichever freeze ends: after A and B, the first thaw logs B even if
    // A's holder is done. The count is right either way.
    auto reason = std::move(freezes.reasons.back());
    freezes.reasons.pop_back();
    KTCommon::BasicLog("▦▦RunTimeFrozenChecker.WarmOne({0}) [{1}]。", {reason, --freezes.count});
}

void RunTimeFrozenChecker::CheckIfFrozen(std::string_view method) {
    if (Frozen()) Refuse("程序编写错误：运行时数据被临时冻结 {0}()。", method);
}

void RunTimeFrozenChecker::CheckIfFrozen(std::string_view method, std::string_view key,
                                         std::string_view typeName) {
    if (Frozen()) Refuse("程序编写错误：运行时数据被临时冻结 {0}({1}, {2})。", method, typeName, key);
}

void RunTimeFrozenChecker::CheckIfFrozen(std::string_view method, std::string_view typeName) {
    if (Frozen()) Refuse("程序编写错误：运行时数据被临时冻结 {0}<{1}> 函数。", method, typeName);
}

void RunTimeFrozenChecker::CheckRowIfFrozen(std::string_view form, std::string_view method,
                                            std::string_view typeName, const Value& key) {
    // The text is put together only when frozen, so an ordinary lookup costs one atomic read.
    if (Frozen())
        Refuse("程序编写错误：运行时数据被临时冻结 " + std::string(form) + "。", method, typeName, key);
}

}  // namespace Vellmoor
