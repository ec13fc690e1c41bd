// The server's clock as the client knows it: once compared, it runs on by itself, whatever becomes of the
// machine's own date. Main thread only.
#pragma once

#include <string>

#include "base/date_time.h"

namespace Vellmoor::KTTimeHelper {

void Sync(DateTime syncTime);
bool IsSynced();
DateTime Now();  // an error before the first Sync()

// How long ago that was: "3天前", "2小时前", "59分钟前", "刚刚".
std::string ToSummaryString(DateTime time);

}  // namespace Vellmoor::KTTimeHelper
