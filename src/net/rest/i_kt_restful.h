// Posts records and files to a web service, for whoever waits with a callback:
//     Container::Resolve<IKTRestful>()->Post("http://host/", "RDT/UploadAsGuest", report, [] {...}, failed);
// The address is the root and the branch as they stand, with no separator between them. One of the two
// callbacks comes, once, on the main thread; what the first one raises goes to the second.
#pragma once

#include <concepts>
#include <exception>
#include <functional>
#include <string>
#include <vector>

#include "backend/service_attrs.h"
#include "util/json/kt_smart_json_extensions.h"

namespace Vellmoor {

struct UploadFileCmd {
    std::string Field;  // the name of the form's part
    std::string File;
    std::string Data;
};

class IKTRestful {
  public:
    using ErrorCallback = std::function<void(std::exception_ptr)>;
    template <class Request>
    using Callback = std::function<void(const typename Request::Response&)>;

    virtual ~IKTRestful() = default;

    template <std::derived_from<IReturnVoid> Request>
    void Post(const std::string& urlRoot, const std::string& urlBranch, const Request& request,
              std::function<void()> callback, ErrorCallback errorCallback) {
        PostJson(
            urlRoot + urlBranch, KTSmartJsonExtensions::KTSmartToJson(request),
            [callback = std::move(callback)](const std::string&) { callback(); }, std::move(errorCallback));
    }
    template <class Request>
    void Post(const std::string& urlRoot, const std::string& urlBranch, const Request& request,
              Callback<Request> callback, ErrorCallback errorCallback) {
        PostJson(urlRoot + urlBranch, KTSmartJsonExtensions::KTSmartToJson(request),
                 Reading<Request>(std::move(callback)), std::move(errorCallback));
    }
    template <class Request>
    void PostWithFiles(const std::string& urlRoot, const std::string& urlBranch,
                       const std::vector<UploadFileCmd>& cmds, Callback<Request> callback,
                       ErrorCallback errorCallback) {
        PostFiles(urlRoot + urlBranch, cmds, Reading<Request>(std::move(callback)), std::move(errorCallback));
    }

  protected:
    using Answered = std::function<void(const std::string& body)>;

    virtual void PostJson(const std::string& url, std::string json, Answered answered,
                          ErrorCallback errorCallback) = 0;
    virtual void PostFiles(const std::string& url, const std::vector<UploadFileCmd>& cmds, Answered answered,
                           ErrorCallback errorCallback) = 0;

  private:
    template <class Request>
    static Answered Reading(Callback<Request> callback) {
        return [callback = std::move(callback)](const std::string& body) {
            callback(KTSmartJsonExtensions::KTSmartFromJson<typename Request::Response>(body));
        };
    }
};

}  // namespace Vellmoor
