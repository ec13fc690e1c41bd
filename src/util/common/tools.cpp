/*
 * Connects the tool collections to the engine, the packing code, the digests and the console. The
 * two report functions share a signature because ReadXmlOrReport takes either as a function
 * pointer, and so the collection a caller picks decides where a failed XML text is told.
 */
#include "util/common/tools.h"

#include <iostream>

#include "engine/pictures/sprite.h"
#include "engine/platform/log.h"
#include "engine/widgets/image.h"
#include "util/pack/digests.h"
#include "util/pack/kt_pack_tool_ex.h"

namespace Vellmoor {

std::string CRC16_C(std::string_view bytes) {
    uint16_t crc = 0xFFFF;
    for (unsigned char byte : bytes) {
        crc ^= byte;
        // The lowest bit goes first, hence the shift to the right and the mirrored polynomial
        // 0xA001.
        for (int bit = 0; bit < 8; ++bit) crc = static_cast<uint16_t>(crc & 1 ? crc >> 1 ^ 0xA001 : crc >> 1);
    }
    // The high byte comes first and neither is padded: 0x0105 gives "15", and empty input leaves
    // the start value, "255255".
    return std::to_string(crc >> 8) + std::to_string(crc & 0xFF);
}

void DunFramework::Tools::SetAlpha(engine::Image& image, float alpha) {
    image.SetColor(image.GetColor().WithAlpha(alpha));
}

void DunFramework::Tools::CompressFile(const std::string& input, const std::string& output) {
    KTPackToolEx::IonicZip_EasyDes(input, output);
}

std::string DunFramework::Tools::TextAsset(const std::string& key) {
    std::string text;
    engine::Assets().Read(key, text);
    return text;
}

void DunFramework::Tools::ReportToLog(std::string_view xml, const std::exception& error) {
    engine::LogError(error.what());
    engine::LogError("xml 解析错误:" + std::string(xml));
}

void Tallowmere::Tools::ReportToOutput(std::string_view /*xml*/, const std::exception& error) {
    std::cout << error.what() << std::endl;
}

std::string Tallowmere::Tools::Md5Encrypt(std::string_view bytes) {
    return MD5Utils::Encrypt(bytes);
}

}  // namespace Vellmoor
