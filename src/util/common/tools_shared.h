// The names that the framework's own code rolls, cuts texts and reads XML by. The game has twins of it in
// tools.h.
#pragma once

#include "util/common/calendar_texts.h"
#include "util/common/draws.h"
#include "util/common/plane.h"
#include "util/common/text_tools.h"
#include "util/common/xml_record.h"

namespace Vellmoor::ToolsShared {

using namespace CalendarTexts;
using namespace Draws;
using namespace TextTools;
using Plane::GetDistance;

std::string ToVertical(std::string_view text);  // unlike its twins without a break behind the last character

template <class T>
std::string SerializeXML(const T& record) {
    return WriteXml(record);
}

void ReportToFramework(std::string_view xml, const std::exception& error);

// Empty, with the reason in the log, where the text is no such record.
template <class T>
Shared<T> DeserializeXML(std::string_view xml) {
    return ReadXmlOrReport<T>(xml, ReportToFramework);
}

}  // namespace Vellmoor::ToolsShared
