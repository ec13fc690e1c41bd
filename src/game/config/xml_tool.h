// Records as XML files, for the tools that edit maps and figures. It never raises an error: what can't be
// written or read is logged. A file that can't be written stays as it was.
//     XmlTool::XmlSerialize(path, map);
//     auto map = XmlTool::XmlDeserialize<XXMapConfig>(path);
#pragma once

#include "resource/bundles/asset_types.h"
#include "util/common/xml_record.h"

namespace Vellmoor {

class XmlTool {
  public:
    template <class T>
    static bool XmlSerialize(const std::string& path, const T& record) {
        return Write(path, FieldsOf<T>(), &record);
    }
    // Empty where there is no such file, or it holds something else.
    template <class T>
    static Shared<T> XmlDeserialize(const std::string& path) {
        auto record = MakeShared<T>();
        return Read(path, FieldsOf<T>(), record.Get()) ? record : Shared<T>();
    }
    template <class T>
    static Shared<T> XmlDeserialize(const TextAsset& asset) {
        return ReadXmlOrReport<T>(asset.text, &Report);
    }

  private:
    static bool Write(const std::string& path, const Fields& fields, const void* record);
    static bool Read(const std::string& path, const Fields& fields, void* record);
    static void Report(std::string_view source, const std::exception& error);
};

}  // namespace Vellmoor
