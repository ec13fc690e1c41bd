// The windows of the sect at home: each has its line here.
#pragma once

namespace Vellmoor {

void AddGuanLiWindows();

}  // namespace Vellmoor
