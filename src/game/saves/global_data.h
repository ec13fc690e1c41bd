// What this device keeps beside all saves: the last server, the version of its patches, and free texts by
// key.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

namespace Vellmoor {

class GlobalData {
  public:
    static constexpr char SHARE_KEY[] = "share_key";
    static constexpr char LAST_SERVER_NAME[] = "last_server";

    // Stored at once.
    static int32_t LocalPatchVersion() { return GetParam("LocalPatchVersion"); }
    static void SetLocalPatchVersion(int32_t version) { SetAndSave("LocalPatchVersion", version); }
    static std::string CurrentServerName() { return GetParamString(LAST_SERVER_NAME); }
    static void SetCurrentServerName(const std::string& name);
    static int32_t ShareTag() { return GetParam(SHARE_KEY); }
    static void SetShareTag(int32_t tag) { SetAndSave(SHARE_KEY, tag); }
    static int32_t ParamAdd(std::string_view key, int32_t value);  // gives the sum
    static void ClearAll();

    // Stored with the next Save(). 0 and an empty text stand for what is missing; a text that is no number
    // raises a FormatError.
    static int32_t GetParam(std::string_view key);
    static void SetParam(std::string_view key, int32_t value);
    static std::string GetParamString(std::string_view key);
    static void SetParamString(std::string_view key, const std::string& value);
    static void Save();
    static void Load();  // happens by itself when anything is first asked for

  private:
    static void SetAndSave(std::string_view key, int32_t value);
};

}  // namespace Vellmoor
