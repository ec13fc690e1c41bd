// Names the code that starts background work, so that a list of what still runs tells who began it.
#pragma once

#include <source_location>
#include <string>

namespace Vellmoor {

// "RDTClient.Connect" when used as the default of an argument and left to the compiler in RDTClient::Connect.
std::string GetCallingClassAndMethodName(std::source_location caller = std::source_location::current());

}  // namespace Vellmoor
