/*
 * Posts a JSON text or a list of files and gives the caller just the body of the answer. Both
 * methods end in Send, which takes the body out and passes the error callback on as it is.
 */
#include "net/rest/kt_restful_client.h"

#include "net/rest/rest_request.h"

namespace Vellmoor {

static void Send(engine::HttpRequest request, std::function<void(const std::string&)> answered,
                 IKTRestful::ErrorCallback errorCallback) {
    SendRestRequest(
        std::move(request), [answered = std::move(answered)](const auto& answer) { answered(answer.body); },
        std::move(errorCallback));
}

void KTRestfulClient::PostJson(const std::string& url, std::string json, Answered answered,
                               ErrorCallback errorCallback) {
    Send(WithJson({.url = url}, std::move(json)), std::move(answered), std::move(errorCallback));
}

void KTRestfulClient::PostFiles(const std::string& url, const std::vector<UploadFileCmd>& cmds,
                                Answered answered, ErrorCallback errorCallback) {
    engine::HttpRequest request{.url = url, .method = "POST"};
    // Each file becomes one part, in the order of the list; an empty list still posts, without
    // parts.
    for (const auto& cmd : cmds) request.parts.push_back({cmd.Field, cmd.File, cmd.Data});
    Send(std::move(request), std::move(answered), std::move(errorCallback));
}

}  // namespace Vellmoor
