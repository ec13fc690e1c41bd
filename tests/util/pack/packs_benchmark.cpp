// A save of 100 MB and a table file of 50,000 rows, beside the bare work of the libraries on the same bytes.
#include <benchmark/benchmark.h>
#include <zlib.h>

#include "util/pack/direct_proto_buf_tools.h"
#include "util/pack/kt_pack_tool.h"
#include "util/pack/tdes.h"
#include "util/pack/zip.h"

namespace Vellmoor {
namespace {

// Built on the first call and kept for all benchmarks. The size is tested before each entry, so
// the text ends slightly above 100,000,000 bytes.
const std::string& Save() {
    static const std::string text = [] {
        std::string made;
        for (uint32_t i = 0, chance = 1; made.size() < 100'000'000; ++i) {
            // Unsigned arithmetic wraps at 32 bits, so the numbers look mixed but are the same in
            // each run, and so are the results to compare.
            chance = chance * 1664525 + 1013904223;
            made += "{\"_id\":\"" + std::to_string(i) + "\",\"Name\":\"侠客" + std::to_string(chance % 5000) +
                    "\",\"Hp\":\"" + std::to_string(chance >> 20) + "\"},";
        }
        return made;
    }();
    return text;
}

const std::string& Packed() {
    static const std::string packed = Deflate(Save(), ZipForm::Zlib, 6);
    return packed;
}

void InflateBare(benchmark::State& state) {
    // Asked for before the loop, so that making and deflating the text is not timed.
    const auto& packed = Packed();
    for (auto _ : state) {
        // A new buffer in each round belongs to the measured work, as DeIonicZip has to return a
        // new string too.
        std::string data(Save().size(), '\0');
        // uncompress reads the room from size and writes the length back to it, so it is set anew
        // in each round.
        uLongf size = data.size();
        uncompress(reinterpret_cast<Bytef*>(data.data()), &size,
                   reinterpret_cast<const Bytef*>(packed.data()), packed.size());
        benchmark::DoNotOptimize(data.data());
    }
}
BENCHMARK(InflateBare)->Unit(benchmark::kMillisecond);

void UnpackSave(benchmark::State& state) {
    // EasyDes and DeEasyDes work with this shared instance, so the key has to be set before the
    // pack is made.
    TDES::LocalInstance().Init("wuxia-key");
    std::string content;
    // The zip layer is put together by hand from a header and Packed(), so both benchmarks inflate
    // the same deflated bytes and differ by the cipher, the headers and the handling around them.
    KTPackTool::WriteFileFormat(content, KTFileFormat::IONICZIP);
    auto pack = KTPackTool::EasyDes(content + Packed());
    for (auto _ : state) benchmark::DoNotOptimize(KTPackTool::DeIonicZip(KTPackTool::DeEasyDes(pack)).data());
}
BENCHMARK(UnpackSave)->Unit(benchmark::kMillisecond);

struct Row {
    FIELD(Text, key);
    FIELD(Text, name);
    FIELD(Text, desc);
    FIELD(int32_t, weight, 7);
    FIELD(Text, a);
    FIELD(Text, b);
    FIELD(Text, c);
    FIELD(Text, d);
};

struct Table {
    FIELD(std::vector<Row>, rows);
};

// Gives the same table each time, with keys from article_0 to article_49999, so that copying and
// reading handle equal rows.
Table Rows() {
    Table table;
    table.rows.resize(50'000);
    for (size_t i = 0; i < table.rows.size(); ++i) {
        auto& row = table.rows[i];
        row.key = "article_" + std::to_string(i);
        row.name = "青霜剑";
        row.desc = "剑身如霜，出鞘时满室生寒，据说曾为前朝名匠所铸，辗转流落江湖。";
        row.a = row.b = row.c = row.d = "role:hp>10";
    }
    return table;
}

// What any reader must do: make each row and copy its texts.
void CopyRows(benchmark::State& state) {
    auto table = Rows();
    for (auto _ : state) {
        Table copy = table;
        benchmark::DoNotOptimize(copy.rows.data());
    }
}
BENCHMARK(CopyRows)->Unit(benchmark::kMillisecond);

void ReadRows(benchmark::State& state) {
    // Serialized once outside the loop; what is timed is reading alone, to be held against
    // CopyRows.
    auto bytes = DirectProtoBufTools::Serialize(Rows());
    for (auto _ : state) {
        benchmark::DoNotOptimize(DirectProtoBufTools::Deserialize<Table>(bytes).rows.data());
    }
}
BENCHMARK(ReadRows)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace Vellmoor

BENCHMARK_MAIN();
