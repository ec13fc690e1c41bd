// The web service's own side of IKTRestful: real requests.
#pragma once

#include "net/rest/i_kt_restful.h"

namespace Vellmoor {

class KTRestfulClient : public IKTRestful {
  protected:
    void PostJson(const std::string& url, std::string json, Answered answered,
                  ErrorCallback errorCallback) override;
    void PostFiles(const std::string& url, const std::vector<UploadFileCmd>& cmds, Answered answered,
                   ErrorCallback errorCallback) override;
};

}  // namespace Vellmoor
