/*
 * Copies streams through DumpTo with a tiny buffer, then makes first the destination and then the
 * source fail, which has to raise Error.
 */
#include "util/pack/stream_ext.h"

#include <gtest/gtest.h>

#include <array>
#include <fstream>
#include <sstream>

#include "base/errors.h"
#include "util/pack/sample.h"

namespace Vellmoor {
namespace {

TEST(Streams, AreCopiedToTheEndOrNotAtAll) {
    std::array<char, 7> buffer;
    for (size_t size : {0, 7, 300000}) {
        std::istringstream source(Sample(size));
        std::ostringstream destination;
        StreamExt::DumpTo(source, destination, buffer);
        EXPECT_EQ(destination.str(), Sample(size));
    }

    std::istringstream source(Sample(10));
    // Ten bytes fit into the stream's own buffer, so the device's refusal shows only once they are
    // flushed.
    std::ofstream full("/dev/full");
    EXPECT_THROW(StreamExt::DumpTo(source, full), Error);
    std::ifstream folder("/");  // it opens, and fails at the first read
    std::ostringstream nothing;
    EXPECT_THROW(StreamExt::DumpTo(folder, nothing), Error);
}

}  // namespace
}  // namespace Vellmoor
