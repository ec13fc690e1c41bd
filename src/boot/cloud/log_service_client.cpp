/*
 * Carries log lines to the log service and queries back from it as signed JSON over HTTP. Both
 * public calls turn their request into JSON and go through Post; Put drops the answer's body,
 * while Get parses it into a response. The caller's thread is held until the answer is there.
 */
#include "boot/cloud/log_service_client.h"

#include "net/rest/rest_request.h"
#include "util/common/clocks.h"
#include "util/json/kt_smart_json_extensions.h"

namespace Vellmoor {

void LogServiceClient::Put(const LogService::PutLogs& request, const std::atomic<bool>& isGivenUp) const {
    Post(LogService::PutLogs::route.Path, KTSmartJsonExtensions::KTSmartToJson(request), isGivenUp);
}

LogService::GetLogsResponse LogServiceClient::Get(const LogService::GetLogs& request) const {
    // Nothing can set this flag, so a query can't be given up from outside.
    auto answer = Post(LogService::GetLogs::route.Path, KTSmartJsonExtensions::KTSmartToJson(request), false);
    return KTSmartJsonExtensions::KTSmartFromJson<LogService::GetLogsResponse>(answer);
}

std::string LogServiceClient::Post(std::string_view path, std::string body,
                                   const std::atomic<bool>& isGivenUp) const {
    // The signature covers the body, so it must be made before the body is moved into the request.
    auto signature = RequestSignature::Sign(key_, UtcNow(), path, body);
    auto request = WithJson({.url = endPoint_ + std::string(path),
                             .headers = {std::string(RequestSignature::header) + ": " + signature},
                             .timeout = timeout},
                            std::move(body));
    auto answer = engine::FetchHttp(std::move(request), isGivenUp);
    if (!answer.Succeeded()) throw RestError(answer.error);
    return answer.body;
}

}  // namespace Vellmoor
