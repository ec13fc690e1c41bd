#include "util/pack/convert_file.h"

#include "util/common/string_ext_files.h"

namespace Vellmoor {

void ConvertFile(const std::string& source, const std::string& destination, const Converter& convert) {
    StringExt::WriteAllBytes(destination, convert(StringExt::ReadAllBytes(source)));
}

}  // namespace Vellmoor
