/*
 * Builds two POST routes over one LogLines: one adds lines, the other looks them up and answers
 * with JSON. Both go through the same wrapper, which compares the signature before it parses the
 * body, so a handler gets a parsed request whose signature has matched. The key is copied into the
 * routes, but `lines` is held by reference and has to outlive them.
 */
#include "server/web/log_routes.h"

#include "util/common/clocks.h"
#include "util/json/kt_smart_json_extensions.h"

namespace Vellmoor::server {

namespace {

constexpr size_t largestBatch = 32 << 20;

template <class Request, class Answer>
WebRoute ForKeyHolders(const AccessKey& key, size_t largestBody, Answer answer) {
    return {"POST", std::string(Request::route.Path),
            [=](const WebRequest& request) {
                auto signature = request.Header(RequestSignature::header);
                // Takes the body's raw bytes, for JSON written anew from the parsed request
                // needn't equal what was signed.
                if (!RequestSignature::IsGood(signature, key, UtcNow(), request.path, request.body))
                    return WebAnswer{.body = "wrong signature", .status = 403, .type = "text/plain"};
                return answer(KTSmartJsonExtensions::KTSmartFromJson<Request>(request.body));
            },
            largestBody};
}

}  // namespace

std::vector<WebRoute> LogRoutes(LogLines& lines, const AccessKey& key) {
    return {
        ForKeyHolders<LogService::PutLogs>(key, largestBatch,
                                           [&lines](const LogService::PutLogs& request) {
                                               lines.Add(request);
                                               return WebAnswer{"{}"};
                                           }),
        ForKeyHolders<LogService::GetLogs>(key, 64 << 10,
                                           [&lines](const LogService::GetLogs& request) {
                                               return WebAnswer{
                                                   KTSmartJsonExtensions::KTSmartToJson(lines.Find(request))};
                                           }),
    };
}

}  // namespace Vellmoor::server
