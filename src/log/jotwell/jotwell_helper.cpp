#include "log/jotwell/jotwell_helper.h"

#include "base/format.h"
#include "base/process_wide.h"
#include "base/utf8.h"
#include "engine/pictures/sprite.h"
#include "engine/platform/files.h"
#include "engine/platform/log.h"
#include "log/jotwell/jotwell_config_file.h"
#include "log/jotwell/layout_renderers.h"
#include "log/kt_log_manager.h"

namespace Vellmoor {

namespace {

constexpr const char* DevThisPC = "data/JotwellDevThisPC.xml";  // below the folder where the game was started

std::string DefaultConfig0() {
    return engine::DataFolder() + "/Jotwell/JotwellDefault0.xml";
}
std::string DefaultConfig1() {
    return engine::DataFolder() + "/Jotwell/JotwellDefault.xml";
}
std::string LocalConfig() {
    return engine::DataFolder() + "/Jotwell/JotwellLocal.xml";
}

struct LastRefresh {
    std::string assetPath;
};

// Hardly anything changes from start to start, and a write waits for the disk.
void Update(const std::string& file, std::string_view text) {
    if (engine::ReadFile(file) != text) engine::WriteFile(file, text);
}

// Where there is no text any more, no older copy stays behind.
void Copy(const std::string& text, const std::string& file) {
    if (text.empty()) {
        engine::RemoveFile(file);
    } else {
        Update(file, text);
    }
}

std::string TextOfAsset(const std::string& key) {
    std::string text;
    if (!key.empty()) engine::Assets().Read(key, text);
    return text;
}

struct Source {
    std::string text, label;
};

Source ChooseSource(const std::string& assetPath) {
    const std::pair<std::string, std::string> files[] = {
        {DevThisPC, "当前主机开发者的配置"},
        {LocalConfig(), "当前实例指定的配置"},
        {DefaultConfig1(), Format("动态资源中的配置:{0}", {assetPath})},
        {DefaultConfig0(), Format("静态资源中的配置:{0}", {JotwellConfigFile::BuiltInConfigPath})},
    };
    for (const auto& [file, label] : files) {
        if (auto text = engine::ReadFile(file)) return {*text, label};
    }
    return {std::string(JotwellConfigFile::DefaultJotwellConfig), "程序内置的配置"};
}

void PrepareNextStart(const std::string& assetPath) {
    Copy(TextOfAsset(assetPath), DefaultConfig1());
    Copy(JotwellConfigFile::BuiltInConfigText(), DefaultConfig0());

    auto source = ChooseSource(assetPath);
    Update(JotwellConfigFile::ConfigFile(), source.text);
    bool isInForce = TrimUnicodeBOM(source.text) == TrimUnicodeBOM(JotwellConfigFile::CurrentConfigText());
    if (isInForce) {
        KTLogManager::GetLogger("Booter")->Info("当前的Jotwell配置是：{0}", {source.label});
    } else {
        KTLogManager::GetLogger("Booter")->Warn("Jotwell配置文件已换成：{0}，重启程序后生效。",
                                                {source.label});
    }
}

void RefreshAgain() {
    const auto& last = ProcessWide<LastRefresh>().assetPath;
    if (!last.empty()) JotwellHelper::AutoRefreshJotwellConfig(last);
}

}  // namespace

void JotwellHelper::AutoRefreshJotwellConfig(const std::string& jotwellConfigAssetPath) {
    ProcessWide<LastRefresh>().assetPath = jotwellConfigAssetPath;
    LogPathLayoutRendererOV::ClearLogFile(std::chrono::days(JotwellHelperConfig::LogFileAutoDeleteAfterDays));
    // A full disk is no reason not to play.
    engine::Guarded("JotwellHelper", [&] { PrepareNextStart(jotwellConfigAssetPath); });
}

void JotwellHelper::SaveJotwellConfigLocal(std::string_view context) {
    context = TrimUnicodeBOM(context);
    if (Trim(context).empty()) return DeleteJotwellConfigLocal();
    if (engine::ReadFile(LocalConfig()) == context) {
        KTLogManager::GetLogger("Booter")->Info("本机特定的Jotwell配置与服务器发来的一致，不再更新。");
        return;
    }
    KTLogManager::GetLogger("Booter")->Warn("保存了本机特定的Jotwell配置。");
    engine::WriteFile(LocalConfig(), context);
    RefreshAgain();
}

void JotwellHelper::DeleteJotwellConfigLocal() {
    if (!engine::ReadFile(LocalConfig())) return;
    KTLogManager::GetLogger("Booter")->Warn("删除了本机特定的Jotwell配置，下次启动游戏时生效。");
    engine::RemoveFile(LocalConfig());
    RefreshAgain();
}

}  // namespace Vellmoor
