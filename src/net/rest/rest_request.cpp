/*
 * Sends a request and makes sure that a failed answer and an exception from the reader end in the
 * same callback. WithJson prepares a request for it.
 */
#include "net/rest/rest_request.h"

namespace Vellmoor {

void SendRestRequest(engine::HttpRequest request, std::function<void(const engine::HttpAnswer&)> answered,
                     std::function<void(std::exception_ptr)> failed) {
    engine::SendHttp(std::move(request), [answered = std::move(answered),
                                          failed = std::move(failed)](const engine::HttpAnswer& answer) {
        try {
            if (!answer.Succeeded()) throw RestError(answer.error);
            // Stays inside the try: a body that cannot be read throws here and must reach
            // `failed`.
            answered(answer);
        } catch (...) {
            failed(std::current_exception());
        }
    });
}

engine::HttpRequest WithJson(engine::HttpRequest request, std::string json) {
    request.method = "POST";
    request.headers.push_back("Content-Type: application/json");
    request.headers.push_back("Accept: application/json");
    request.body = std::move(json);
    return request;
}

}  // namespace Vellmoor
