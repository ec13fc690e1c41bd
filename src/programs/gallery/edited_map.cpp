/*
 * Holds one adventure map in memory and changes it from typed texts. Create and Open fill map_,
 * and the other methods work on that. An edit first parses its numbers, then looks for a clash of
 * keys or coordinates, and touches the map only when all of that has passed. Edits stay in memory
 * until Save, while Create writes its new file at once.
 */
#include "programs/gallery/edited_map.h"

#include <algorithm>
#include <optional>
#include <span>

#include "adventure/tables/map_ways.h"
#include "base/errors.h"
#include "base/format.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "engine/platform/files.h"
#include "game/config/xml_tool.h"
#include "log/game_debug.h"
#include "util/common/tools.h"

namespace Vellmoor {

namespace {

constexpr char folder[] = "/BuildSource/ScriptObject/XXMap/", wrongInput[] = "当前输入有误！",
               nothingOpen[] = "还没打开地图！";

std::string PathOf(std::string_view fileName) {
    return engine::DataFolder() + folder + std::string(fileName) + ".xml";
}

// Of a file, and not a way out of the folder.
bool IsName(std::string_view text) {
    // Refusing a leading dot rules out \"..\" as well as hidden files, and refusing both slashes
    // rules out subfolders: \"town.old\" passes, \"../town\" and \"a/b\" don't. Create and Open
    // check this before they build a path from what was typed.
    return !text.empty() && !text.starts_with('.') && text.find_first_of("/\\") == std::string_view::npos;
}

// All or nothing: \"3\" and \" 4 \" give 3 and 4, but \"3\" and \"x\" give no list at all, so
// callers needn't look at single numbers.
std::optional<std::vector<int>> Numbers(std::span<const std::string> texts) {
    std::vector<int> numbers;
    for (const auto& text : texts) {
        auto number = ParseInt(Trim(text));
        if (!number) return {};
        numbers.push_back(*number);
    }
    return numbers;
}

// "3#4"
std::optional<engine::Vector3> PointFrom(const std::string& text) {
    auto parts = Split(text, "#");
    // The size is checked first because first(2) on a shorter span is undefined. Parts after the
    // second are ignored.
    auto numbers = parts.size() < 2 ? std::nullopt : Numbers(std::span(parts).first(2));
    if (!numbers) return {};
    return engine::Vector3(static_cast<float>((*numbers)[0]), static_cast<float>((*numbers)[1]));
}

template <class Items>
auto& Of(Items& items, std::string_view key) {
    // The key must be in the list: the result of the search is dereferenced at once, and for an
    // unknown key that would be the end iterator.
    return *std::ranges::find(items, key, [](const auto& item) { return std::string_view(item.key); });
}

}  // namespace

std::string EditedMap::Information() const {
    if (!map_) return "";
    return Format("【地图：{0}】\nKEY：{1}\n地点：{2}\n路径：{3}",
                  {map_->fileName, map_->key, static_cast<int>(map_->GetLocationCount()),
                   static_cast<int>(map_->GetPathCount())});
}

// --- The file ---

void EditedMap::Create(const std::string& fileName, const std::string& key) {
    if (!IsName(fileName) || key.empty()) return GameDebug::LogWarning("创建失败，请确定有效填写！");
    // The file is read only to see whether it exists. Both checks come before map_ is replaced, so
    // a refused name leaves the map that was open as it is.
    if (engine::ReadFile(PathOf(fileName)))
        return GameDebug::LogWarning("创建失败，已经有这个文件：" + fileName);
    map_ = MakeShared<XXMapConfig>();
    map_->key = Text(key);
    map_->fileName = Text(fileName);
    if (Write()) GameDebug::Log("创建成功！");
}

void EditedMap::Open(const std::string& fileName) {
    if (!IsName(fileName)) return GameDebug::LogWarning("打开失败，请确定有效填写！");
    // A file in the data folder wins over the game's own map of the same name, so saved edits are
    // what opens next time.
    if (engine::ReadFile(PathOf(fileName)))
        map_ = XmlTool::XmlDeserialize<XXMapConfig>(PathOf(fileName));
    else
        map_ = DunFramework::Tools::LoadObjectFromUrl<XXMapConfig>("Assets" + std::string(folder) + fileName +
                                                                   ".xml");
    // map_ has been replaced by now, so a load that gives nothing leaves no map open.
    if (map_) GameDebug::Log("打开地图配置成功@" + map_->fileName + "  Key：" + map_->key);
}

bool EditedMap::Write() const {
    // The target comes from the file name stored in the map, not from the one typed when it was
    // opened. A map must be open.
    return XmlTool::XmlSerialize(PathOf(map_->fileName), *map_);
}

void EditedMap::Save() const {
    // Without an open map this does nothing and says nothing.
    if (map_ && Write()) GameDebug::Log("保存地图配置成功@" + map_->fileName + "  Key：" + map_->key);
}

void EditedMap::BuildNavigation(const XXMapGuides& guides) {
    if (!map_) return GameDebug::LogWarning("没有打开地图！");
    GameDebug::Log("=====开始计算寻路路径====");
    // An Error from the calculation ends up in the log instead of leaving the editor, and the
    // closing line is logged either way.
    try {
        BuildNav(*map_, guides);
    } catch (const Error& error) {
        GameDebug::LogError(std::string("出错了：") + error.what());
    }
    GameDebug::Log("=====开始计算寻路路径End====");
}

// --- Places ---

bool EditedMap::MayStandAt(const Texts& typed, int x, int y) const {
    // The texts serve only for the message, but it reads three of them: key, x and y.
    bool isTaken = map_->HasLocationXY(x, y);
    if (isTaken)
        GameDebug::LogWarning(Format("已经存在相同坐标的地点：{0}@{1}:{2}", {typed[0], typed[1], typed[2]}));
    return !isTaken;
}

void EditedMap::CreateLocation(const Texts& typed) {
    if (!map_) return GameDebug::LogWarning("当前没有打开任务地图文件！");
    // Expects at least three texts, key first: \"inn\", \"3\", \"4\" gives the place 3, 4. A
    // shorter list would make subspan undefined.
    auto place = Numbers(std::span(typed).subspan(1, 2));
    if (!place) return GameDebug::LogWarning(wrongInput + Join(typed, "："));
    if (map_->HasLocationKey(typed[0])) return GameDebug::LogWarning("已经存在相同的地点：" + typed[0]);
    if (MayStandAt(typed, (*place)[0], (*place)[1])) map_->AddLocation(typed[0], (*place)[0], (*place)[1]);
}

void EditedMap::RemoveLocation(const std::string& key) {
    if (!map_) return GameDebug::LogWarning(nothingOpen);
    if (key.empty()) return;
    if (!map_->RemoveLocation(key)) return GameDebug::LogWarning("没有要删除地点：" + key);
    GameDebug::Log("成功删除地点：" + key);
}

bool EditedMap::ModifyLocation(const std::string& key, const Texts& typed) {
    // Unlike the methods that create and remove, this one needs an open map and a key that exists.
    auto& location = Of(map_->locations, key);
    auto place = Numbers(std::span(typed).subspan(1, 2));
    if (!place) return GameDebug::LogWarning(wrongInput + Join(typed, "：")), false;
    // Only a new key is looked up. The old one is still in the map and would be found as its own
    // duplicate.
    if (typed[0] != key && map_->HasLocationKey(typed[0]))
        return GameDebug::LogWarning("已经存在相同的地点：" + typed[0]), false;
    int x = (*place)[0], y = (*place)[1];
    // The same goes for the place: a location that stays where it is would otherwise be in its own
    // way.
    bool isMoved = x != location.x || y != location.y;
    if (isMoved && !MayStandAt(typed, x, y)) return false;
    // Nothing can be refused from here on, so an edit is made whole or not at all. Afterwards the
    // location is found only under the new key.
    location.key = Text(typed[0]);
    location.x = x;
    location.y = y;
    GameDebug::Log("修改成功！" + typed[0]);
    return true;
}

// --- Roads ---

void EditedMap::CreatePath(const Texts& typed) {
    if (!map_) return GameDebug::LogWarning(nothingOpen);
    const std::string wrong = "创建失败@填写有误，请检查";
    // Five texts: the key, both ends as \"x#y\", then two numbers. \"road\", \"0#0\", \"3#4\",
    // \"2\", \"1\" makes a road from 0, 0 to 3, 4, with 2 and 1 passed on to AddPath.
    auto start = PointFrom(typed[1]), end = PointFrom(typed[2]);
    auto numbers = Numbers(std::span(typed).subspan(3, 2));
    if (!start || !end || !numbers) return GameDebug::LogWarning(wrong);
    if (typed[0].empty()) return GameDebug::LogWarning(wrong + "@" + typed[0]);
    if (map_->HasPath(typed[0])) return GameDebug::LogWarning("创建失败@已有相同KEY的路径" + typed[0]);
    constexpr int vertexCount = 20;
    map_->AddPath(typed[0], (*numbers)[0], *start, *end, vertexCount, (*numbers)[1]);
}

void EditedMap::RemovePath(const std::string& key) {
    if (!map_) return GameDebug::LogWarning(nothingOpen);
    if (key.empty()) return;
    if (!map_->RemovePath(key)) return GameDebug::LogWarning("没有要删除路径：" + key);
    GameDebug::Log("成功删除路径：" + key);
}

bool EditedMap::ModifyPath(const std::string& key, const Texts& typed, int vertexCount) {
    // Six texts, and here the coordinates come singly: \"road\", \"0\", \"0\", \"3\", \"4\", \"2\"
    // sets the start to 0, 0, the end to 3, 4 and spendTimes to 2. As with ModifyLocation, a map
    // must be open and the key must exist.
    auto numbers = Numbers(std::span(typed).subspan(1, 5));
    if (!numbers) return GameDebug::LogWarning(wrongInput), false;
    if (typed[0] != key && map_->HasPath(typed[0]))
        return GameDebug::LogWarning("已经存在相同的路径：" + typed[0]), false;
    auto& path = Of(map_->paths, key);
    auto at = [&](size_t i) { return static_cast<float>((*numbers)[i]); };
    path.key = Text(typed[0]);
    path.startPoint = engine::Vector3(at(0), at(1));
    path.endPoint = engine::Vector3(at(2), at(3));
    path.spendTimes = (*numbers)[4];
    path.vertexCount = vertexCount;
    GameDebug::Log("修改成功！" + typed[0]);
    return true;
}

void EditedMap::BendPath(const std::string& key, const std::vector<engine::Vector3>& anchors) {
    // Replaces the whole list, so an empty one takes all anchors away.
    Of(map_->paths, key).anchorPoints.assign(anchors.begin(), anchors.end());
}

}  // namespace Vellmoor
