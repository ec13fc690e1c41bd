// One request to a web service, and its one end: `answered`, or `failed` with a RestError or with whatever
// `answered` raised. Both come on the main thread.
#pragma once

#include <exception>
#include <functional>

#include "base/errors.h"
#include "engine/platform/http.h"

namespace Vellmoor {

// No answer came, or one that says that the request failed.
class RestError : public Error {
  public:
    using Error::Error;
};

void SendRestRequest(engine::HttpRequest request, std::function<void(const engine::HttpAnswer&)> answered,
                     std::function<void(std::exception_ptr)> failed);

// The request with that JSON as what it posts.
engine::HttpRequest WithJson(engine::HttpRequest request, std::string json);

}  // namespace Vellmoor
