// Makes a text fit to stand in a web address. A service, so that whoever builds addresses needn't know the
// engine.
#pragma once

#include <string>
#include <string_view>

#include "engine/platform/http.h"

namespace Vellmoor {

class IEscapeURL {
  public:
    virtual ~IEscapeURL() = default;
    virtual std::string Escape(std::string_view text) const = 0;
};

class EscapeURLEngine : public IEscapeURL {
  public:
    std::string Escape(std::string_view text) const override { return engine::EscapeUrl(text); }
};

}  // namespace Vellmoor
