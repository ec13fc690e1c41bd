// Sends a record of the back end and brings home the one that answers it:
//     auto rooms = co_await RequestHelperExtensions::Post(url, GameService::GetRoomList{...});
// What goes wrong comes out of the co_await.
#pragma once

#include "backend/service_attrs.h"
#include "engine/loop/completion.h"
#include "net/rest/rest_request.h"
#include "util/json/kt_smart_json_extensions.h"

namespace Vellmoor {

class RequestHelperExtensions {
  public:
    template <class Body>
    static auto Post(const std::string& uri, const Body& body) {
        return Post(engine::HttpRequest{.url = uri}, body);
    }
    // A prepared request carries headers, such as a bearer token. A body that asks for no record brings the
    // plain answer home.
    template <class Body>
    static auto Post(engine::HttpRequest request, const Body& body) {
        request = WithJson(std::move(request), KTSmartJsonExtensions::KTSmartToJson(body));
        if constexpr (std::derived_from<Body, IReturnVoid>) {
            return Send<engine::HttpAnswer>(std::move(request), [](const auto& answer) { return answer; });
        } else {
            return Send<typename Body::Response>(std::move(request), [](const auto& answer) {
                return KTSmartJsonExtensions::KTSmartFromJson<typename Body::Response>(answer.body);
            });
        }
    }

  private:
    template <class Result, class Read>
    static engine::CompletionOf<Result> Send(engine::HttpRequest request, Read read) {
        engine::CompletionOf<Result> home;
        SendRestRequest(
            std::move(request), [home, read](const auto& answer) { home.Finish(read(answer)); },
            [home](std::exception_ptr error) { home.Fail(std::move(error)); });
        return home;
    }
};

}  // namespace Vellmoor
