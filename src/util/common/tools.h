// The tools of the framework's engine side, and the two collections that the game's own code uses. All stand
// for the same work; they differ in where they tell that a text is no XML record, and in what only one of
// them has.
#pragma once

#include <algorithm>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "util/common/colors.h"
#include "util/common/game_days.h"
#include "util/common/tools_shared.h"
#include "util/common/web_tools.h"

namespace Vellmoor {

namespace engine {
class Image;
}

// The CRC-16 that serial devices use, its two bytes as decimal numbers one behind the other.
std::string CRC16_C(std::string_view bytes);

namespace KTFrameWork::Common::Tools {

using namespace Plane;
using namespace ToolsShared;
using namespace WebTools;
using Colors::GetColor;

}  // namespace KTFrameWork::Common::Tools

namespace DunFramework::Tools {

using namespace CalendarTexts;
using namespace Draws;
using namespace TextTools;
using Colors::GetColor;
using Plane::Angle;
using ToolsShared::SerializeXML;
using Vellmoor::CRC16_C;

void SetAlpha(engine::Image& image, float alpha);
// Packs a file the way the table file is packed.
void CompressFile(const std::string& input, const std::string& output);
inline constexpr auto& ServerRequest = WebTools::HttpGet;

std::string TextAsset(const std::string& key);  // empty where there is none
void ReportToLog(std::string_view xml, const std::exception& error);

template <class T>
Shared<T> DeserializeXML(std::string_view xml) {
    return ReadXmlOrReport<T>(xml, ReportToLog);
}
template <class T>
Shared<T> LoadObjectFromXML(std::string_view xml) {
    return DeserializeXML<T>(xml);
}
template <class T>
Shared<T> LoadObjectFromUrl(const std::string& key) {
    return DeserializeXML<T>(TextAsset(key));
}

}  // namespace DunFramework::Tools

namespace Tallowmere::Tools {

using namespace CalendarTexts;
using namespace Draws;
using namespace GameDays;
using namespace TextTools;
using ToolsShared::SerializeXML;
using Vellmoor::CRC16_C;

std::string Md5Encrypt(std::string_view bytes);  // 32 small hexadecimal digits

void ReportToOutput(std::string_view xml, const std::exception& error);

template <class T>
Shared<T> DeserializeXML(std::string_view xml) {
    return ReadXmlOrReport<T>(xml, ReportToOutput);
}
template <class T>
Shared<T> LoadObjectFromXML(std::string_view xml) {
    return DeserializeXML<T>(xml);
}

// A dictionary that keeps an order is a list of pairs.
template <class Key, class Value>
void OrderDictionByValue(std::vector<std::pair<Key, Value>>& dictionary) {
    std::sort(dictionary.begin(), dictionary.end(), [](auto& a, auto& b) { return a.second < b.second; });
}
template <class Key, class Value>
void DesOrderDictionByValue(std::vector<std::pair<Key, Value>>& dictionary) {
    std::sort(dictionary.begin(), dictionary.end(), [](auto& a, auto& b) { return b.second < a.second; });
}

}  // namespace Tallowmere::Tools

}  // namespace Vellmoor
