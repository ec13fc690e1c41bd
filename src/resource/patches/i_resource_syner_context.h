// Whoever lets patches be fetched: he asks the player, and runs what takes several frames.
#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "base/value.h"
#include "engine/geometry.h"
#include "engine/loop/routine.h"

namespace Vellmoor {

struct HotFixOffer {
    using Action = std::function<void()>;

    std::string message;  // how much there is to fetch
    std::string content;  // what is new
    std::string confirmText, cancelText, newContentText, oldContentText;
    Action confirm, cancel;
};

class IResourceSynerContext {
  public:
    using Action = std::function<void()>;

    virtual ~IResourceSynerContext() = default;

    virtual void ShowHotFixPanel(const HotFixOffer& offer) = 0;
    virtual void ShowConfirmPanel(const std::string& message, Action confirm, Action cancel,
                                  const std::string& confirmText, const std::string& cancelText) = 0;
    virtual void ShowMessageBox(const std::string& title, const std::string& message, engine::Color color,
                                Action action, const std::string& buttonText) = 0;
    virtual void StartRoutine(engine::Routine routine) = 0;

    // Of the patches that this device has.
    virtual int32_t LocalPatchVersion() const = 0;
    virtual void SetLocalPatchVersion(int32_t version) = 0;

    // The text of that key, or else the default one, with the values in their places.
    virtual std::string LoadText(std::string_view key, std::string_view defaultText,
                                 std::initializer_list<Value> values = {}) = 0;
};

}  // namespace Vellmoor
