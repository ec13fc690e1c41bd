#include "util/pack/kt_pack_tool.h"

#include <gtest/gtest.h>

#include "util/pack/digests.h"
#include "util/pack/tdes.h"

namespace Vellmoor {
namespace {
std::string Sample(size_t size) {
    std::string bytes;
    for (size_t i = 0; i < size; ++i) bytes += static_cast<char>(7 * i + 3);
    return bytes;
}
TEST(Pack, X) {
    TDES::LocalInstance().Init("wuxia-key");
    auto p = KTPackTool::EasyDes(Sample(20000));
    EXPECT_EQ(p.size(), 20057);
    EXPECT_EQ(MD5Utils::Encrypt(p), "4a6ce4b18b9bae7f60236bf17044f0e2");
}
}  // namespace
}  // namespace Vellmoor
