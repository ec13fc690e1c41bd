/*
 * Gives the framework's variants of vertical text and of the XML error report.
 */
#include "util/common/tools_shared.h"

#include "util/container/kt_utils.h"

namespace Vellmoor {

std::string ToolsShared::ToVertical(std::string_view text) {
    auto vertical = TextTools::ToVertical(text);
    while (vertical.ends_with('\n')) vertical.pop_back();
    return vertical;
}

void ToolsShared::ReportToFramework(std::string_view xml, const std::exception& /*error*/) {
    // This works because ReadXmlOrReport calls the report inside its catch block, where the
    // exception is still current.
    KTUtils::LogException(std::current_exception());
    KTUtils::LogError("xml 解析错误: {0}", {xml});
}

}  // namespace Vellmoor
