// Two collections of names that the game's own code uses. They differ in where they tell that a text is no
// XML record, and each has some helpers that nobody else needs.
#pragma once

#include <algorithm>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "util/common/calendar_texts.h"
#include "util/common/colors.h"
#include "util/common/draws.h"
#include "util/common/game_days.h"
#include "util/common/plane.h"
#include "util/common/text_tools.h"
#include "util/common/xml_record.h"

namespace Vellmoor {

// The CRC-16 that serial devices use, its two bytes as decimal numbers one behind the other.
std::string CRC16_C(std::string_view bytes);

namespace DunFramework::Tools {

using namespace CalendarTexts;
using namespace Draws;
using namespace TextTools;
using Colors::GetColor;
using Plane::Angle;
using Vellmoor::CRC16_C;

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
std::string SerializeXML(const T& record) {
    return WriteXml(record);
}

}  // namespace DunFramework::Tools

namespace Tallowmere::Tools {

using namespace CalendarTexts;
using namespace Draws;
using namespace GameDays;
using namespace TextTools;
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
template <class T>
std::string SerializeXML(const T& record) {
    return WriteXml(record);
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
