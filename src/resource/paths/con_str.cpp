#include "resource/paths/con_str.h"

#include "persist/tables/pack_key.h"

namespace Vellmoor {

const std::vector<ConStr::BundleFolder>& ConStr::ABFolderDict() {
    static const std::vector<BundleFolder> folders{
        {"gameui_guanli", "Assets/BuildSource/GameUI/GuanLi/"},
        {"gameui_start", "Assets/BuildSource/GameUI/Start/"},
        {"gameui_xingxia", "Assets/BuildSource/GameUI/XingXia/"},
        {"gameui_normal", "Assets/BuildSource/GameUI/Normal/"},
        {"gameui_bigimage", "Assets/BuildSource/GameUI/BigImage/"},
        {"gameui_imageFont", "Assets/BuildSource/GameUI/ImageFont/"},
        {"gameui_imageFont_aoyiRed", "Assets/BuildSource/GameUI/ImageFontAoYiRed/"},
        {"gameui_travel", "Assets/BuildSource/GameUI/Travel/"},
        {"headavata_bodys", "Assets/BuildSource/headavata/bodys/"},
        {"headavata", "Assets/BuildSource/headavata/details/"},
        {"headpic", "Assets/BuildSource/GameUI/headpic/"},
        {"articleIcons", "Assets/BuildSource/GameUI/articleIcons/"},
        {"interactionIcon", "Assets/BuildSource/GameUI/InteractionIcon/"},
        {"TheaterIcon", "Assets/BuildSource/GameUI/TheaterIcon/"},
        {"LocationImagePic", "Assets/BuildSource/GameUI/LocationImagePic/"},
        {"LocationSmallIcon", "Assets/BuildSource/GameUI/LocationSmallIcon/"},
        {"BuildGroupPicPath", "Assets/BuildSource/GameUI/BuildGroupPic/"},
        {"music", "Assets/BuildSource/Music/"},
        {"filtertext", "Assets/BuildSource/filtertext.txt"},
        {"names", "Assets/BuildSource/names.txt"},
        {"names2", "Assets/BuildSource/names2.txt"},
        {"names3", "Assets/BuildSource/names3.txt"},
        {"pointexchangeicons", "Assets/BuildSource/GameUI/pointExchangeIcons/"},
        {"preparestorypic", "Assets/BuildSource/GameUI/PrepareStoryPic/"},
        {"storycarpicture", "Assets/BuildSource/GameUI/storyCarPicture/"},
        {"wuxueicons", "Assets/BuildSource/GameUI/wuxueIcons/"},
        {"scriptobject_configs", "Assets/BuildSource/ScriptObject/Configs/"},
        {"scriptobject_gamescreenplayconfig", "Assets/BuildSource/ScriptObject/GameScreenPlayConfig/"},
        {"scriptobject_vellmoorgameconfig", "Assets/BuildSource/ScriptObject/VellmoorGameConfig/"},
        {"scriptobject_animation2DAssets", "Assets/BuildSource/ScriptObject/Animation2DAssets/"},
        {"scriptobject_xxmap", "Assets/BuildSource/ScriptObject/XXMap"},
        {"jotwelldefault", "Assets/BuildSource/JotwellDefault.xml"},
        {"malecontroller", "Assets/3D/Animation/controllers/male.controller"},
        {"maleavata", "Assets/3D/Model/NanModel/nan_body1.FBX"},
        {"femalecontroller", "Assets/3D/Animation/controllers/female.controller"},
        {"femaleavata", "Assets/3D/Model/NvModel/nv_body5.FBX"},
        {"ModelDescXmls", "Assets/3D/XML"},
        {"travelArt", "Assets/BuildSource/Sprite/TravelArt/"},
        {"xingXiaGo", "Assets/BuildSource/Sprite/XingXia/"},
        {"shader", "Assets/BuildSource/Shader"},
    };
    return folders;
}

const std::map<int, std::string>& ConStr::ActionNameDict() {
    static const std::map<int, std::string> names{
        {1, "心跳包"},
        {101, "GetKey 密钥交换"},
        {102, "GetServerList 取回服务列表"},
        {103, "Register 注册"},
        {104, "Login 登录"},
        {105, "LoginByYiJie 异界登录"},
        {108, "LoginByToken Token登录"},
        {109, "ChangePassword 修改密码"},
        {110, "ServerTime 服务器时间"},
        {112, "GetConfig 取回配置信息"},
        {114, "GetUserInfo 取回用户信息"},
        {116, "LoginByDeviceId 游客登录"},
        {118, "CanBindUserName 是否可以绑定用户名"},
        {210, "GetCheckInList 获取签到列表"},
        {301, "SelectRole 选择角色"},
        {401, "SubmitRuntime 存储当前角色的数据"},
        {402, "SyncDataNew 取回当前角色的数据"},
        {403, "DeleteKeyvaluesNew 删除服务器上多余的KEY"},
        {404, "SyncSummaryInfo 同步角色索引"},
        {406, "SaveBuildFile"},
        {407, "GetBuildFile"},
        {501, "InitMyFriendInfo 初始化好友信息"},
        {504, "GetFriendList 获取好友信息"},
        {511, "UploadTeam 上传队伍"},
        {513, "ChatBaseFunction 通用聊天接口"},
        {708, "RefreshBanghuiStatus 刷新帮会状态"},
        {840, "GetLuaAction"},
        {901, "DT_getList 取得日常任务列表"},
    };
    return names;
}

const std::vector<std::string>& ConStr::AdditionalABs() {
    static const std::vector<std::string> bundles{
        "tileres.caoshuituhunhe",
        "tileres.chengshidixing",
        "tileres.chengshijianzhu",
        "tileres.chengshijianzhu2",
        "tileres.chengshishulin",
        "tileres.chengshishulin2",
        "tileres.dixiachengdituheji",
        "tileres.dixiachengwupin",
        "tileres.dixiachengwupin2",
        "tileres.dixiachengzhuanshitudi",
        "tileres.jianzhu",
        "tileres.jianzhu2",
        "tileres.juese",
        "tileres.shanmaichengshi",
        "tileres.shibanwenli",
        "tileres.shineidixing",
        "tileres.shineiwupin",
        "tileres.shulin",
        "tileres.teshudixing",
        "tileres.tudiheji",
    };
    return bundles;
}

const std::vector<std::string>& ConStr::TemplateSearchPaths() {
    static const std::vector<std::string> folders{
        "Assets/BuildSource/Prefabs", "Assets/3D/Prefabs",      "Assets/Effects/Prefabs",
        "Assets/3D/Animation/Nan",    "Assets/3D/Animation/Nv",
    };
    return folders;
}

std::string ConStr::GLOBAL_DESKEY() {
    return PackKey();
}

}  // namespace Vellmoor
