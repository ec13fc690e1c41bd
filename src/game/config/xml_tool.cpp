/*
 * Turns records into XML files and back for the templates in the header, which pass the field
 * table and an untyped record. Exceptions end here as a log line and a false result.
 */
#include "game/config/xml_tool.h"

#include "engine/platform/files.h"
#include "engine/platform/log.h"

namespace Vellmoor {

bool XmlTool::Write(const std::string& path, const Fields& fields, const void* record) {
    constexpr std::string_view byteOrderMark = "\xEF\xBB\xBF";
    try {
        // The whole text is built before WriteFile is entered, so a record that can't be converted
        // leaves the old file alone.
        engine::WriteFile(path, std::string(byteOrderMark) + WriteXml(fields, record, XmlLayout::File));
        return true;
    } catch (const std::exception& error) {
        engine::LogError("此类无法转换成XML：" + fields.Owner() + "," + error.what());
        return false;
    }
}

bool XmlTool::Read(const std::string& path, const Fields& fields, void* record) {
    try {
        auto xml = engine::ReadFile(path);
        // A missing file takes the same way out as unreadable XML.
        if (!xml) throw engine::FileError("there is no such file");
        ReadXml(*xml, fields, record);
        return true;
    } catch (const std::exception& error) {
        Report(path, error);
        return false;
    }
}

void XmlTool::Report(std::string_view source, const std::exception& error) {
    engine::LogError("此xml无法转成二进制: " + std::string(source) + "," + error.what());
}

}  // namespace Vellmoor
