// Names under which the engine's side registers its services, for callers that must not know the classes.
#pragma once

#include <string_view>

namespace Vellmoor::KTCommonStringEngine {

constexpr std::string_view MainThreadPoster = "KTFrameWork.Common.Engine.MainThreadPoster";

}  // namespace Vellmoor::KTCommonStringEngine
