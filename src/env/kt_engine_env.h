// What the program may know of where it runs: its folders, when it was built, and the flags of a special
// build. A flag is a file of the package whose mere presence switches something.
#pragma once

#include <string>
#include <string_view>

namespace Vellmoor {

class KTEngineEnv {
  public:
    static constexpr const char* ProductName = "Vellmoor";
    static constexpr const char* PlatformShortName = "Linux";
    static constexpr bool NeedElegantDispose = true;  // a phone just stops the program
    static constexpr bool RunInPureClient = !NeedElegantDispose;

    static constexpr const char* GameStartCount = "KTEngineEnv.GameStartCount";  // the key of a setting

    // Where tools put what the game reads from its package.
    static constexpr const char* CEValuesPath = "Assets/StreamingAssets/ktframework_cevalues.bytes";
    static constexpr const char* ResourceOutputFolder = "Assets/BuildSource/NO_SVN_Brindlcove";
    static constexpr const char* ResourceABIndexFile =
        "Assets/BuildSource/NO_SVN_Brindlcove/resourceindex.bytes";
    static constexpr const char* ResourceABIndexABName = "ktframework_resourceabindex.bundle";

    // The place of a file in one of the folders, whether or not its name begins with a separator.
    static std::string InPersistentDataFolder(std::string_view file);
    static std::string InStreamingAssetsFolder(std::string_view file);
    static std::string InHotPatchFolder(std::string_view file);

    static std::string CurrentBuildSysInfo();  // "NA" where the build has left none
    static std::string CurrentBuildMMDD();

    static bool IsRuntimeConfig(std::string_view key);
    static std::string GetRuntimeConfig(std::string_view key);  // its text, empty without such a flag

    // What is special about this build, put together at boot: "内部测试|禁用热更". Mostly empty.
    static const std::string& DevelopMsg();
    static void ColdBind();
};

}  // namespace Vellmoor
