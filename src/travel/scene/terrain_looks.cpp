/*
 * Maps each terrain to a ground and a list of sights, and picks one of these by the number of the
 * cell. The looks hold only views of the arrays below and are built once, at the first call, so
 * both the map and the arrays last as long as the program.
 */
#include "travel/scene/terrain_looks.h"

#include <array>
#include <map>

namespace Vellmoor {

namespace {

using Sight = std::string_view;

// An empty name is a choice like the others and leaves that cell open, and a name given twice is
// likelier: of the three for the desert, two are the same. No list may be without entries, because
// SightOn divides by its size.
constexpr std::array<Sight, 2> cave{"sight-Cave_RongDong", ""}, caveM{"sight-CaveM_NiTu", "sight-Gorge_NiTu"};
constexpr std::array<Sight, 4> city{"sight-City_ShiBan", "sight-Grocery", "sight-Teahouse", "sight-Inn"};
constexpr std::array<Sight, 3> desert{"sight-Desert_ShaMo", "", "sight-Desert_ShaMo"};
constexpr std::array<Sight, 3> gobi{"sight-Gobi_GeBi", "", "sight-Gravel"};
constexpr std::array<Sight, 2> gorge{"sight-Gorge_NiTu", "sight-Ridge_NiTu"};
constexpr std::array<Sight, 4> grass{"sight-Grass_LvTu", "", "sight-Orchard", "sight-Pine"};
constexpr std::array<Sight, 3> island{"sight-Island_DaoYu", "sight-Gravel", "sight-Marsh_ZhaoZe"};
constexpr std::array<Sight, 2> lakes{"sight-Lakes_HuPo", ""};
constexpr std::array<Sight, 3> marsh{"sight-Marsh_ZhaoZe", "", "sight-Lakes_HuPo"};
constexpr std::array<Sight, 2> ocean{"sight-Ocean_HaiYang", ""};
constexpr std::array<Sight, 6> officeRoad{
    "sight-OfficeRoad_ShiBan", "sight-Grass_LvTu", "sight-Bamboo", "sight-Pine", "", "sight-Orchard"};
constexpr std::array<Sight, 2> relic{"sight-Relic_YiJi", "met-stele"};
constexpr std::array<Sight, 3> ridge{"sight-Ridge_NiTu", "sight-Pine", "sight-Gorge_NiTu"};
constexpr std::array<Sight, 3> river{"sight-River_HeLiu", "", "sight-Gravel"};
constexpr std::array<Sight, 2> ruins{"sight-Ruins_NiTu", "sight-Pine"};
constexpr std::array<Sight, 2> snowfield{"sight-Snowfield_XueDi", ""};
constexpr std::array<Sight, 4> village{"sight-Village_NiTu", "sight-Herbs", "sight-Smithy", "sight-Orchard"};
constexpr std::array<Sight, 3> wood{"sight-Wood_ShuLin", "sight-Bamboo", "sight-Relic_YiJi"};
// With a single entry every cell looks the same; open has one too, an empty name, rather than
// none.
constexpr std::array<Sight, 1> hallvar{"sight-Hallvar_YiJi"}, open{""};

const std::map<TerrainType, TerrainLook>& Looks() {
    using enum TerrainType;
    // Several terrains share a ground, and Shop takes over the whole look of Wood. Ground has to
    // stay in the map, as it stands in for whatever is not found.
    static const std::map<TerrainType, TerrainLook> looks{
        {Cave, {"RongDong", cave}},
        {CaveM, {"NiTu", caveM}},
        {City, {"ShiBan", city}},
        {Desert, {"ShaMo", desert}},
        {Gobi, {"GeBi", gobi}},
        {Gorge, {"NiTu", gorge}},
        {Grass, {"LvTu", grass}},
        {Island, {"DaoYu", island}},
        {Lakes, {"HuPo", lakes}},
        {Marsh, {"ZhaoZe", marsh}},
        {Ocean, {"HaiYang", ocean}},
        {OfficeRoad, {"ShiBan", officeRoad}},
        {Relic, {"YiJi", relic}},
        {Ridge, {"NiTu", ridge}},
        {River, {"HeLiu", river}},
        {Ruins, {"NiTu", ruins}},
        {Snowfield, {"XueDi", snowfield}},
        {Village, {"NiTu", village}},
        {Wood, {"ShuLin", wood}},
        {Shop, {"ShuLin", wood}},
        {Hallvar, {"YiJi", hallvar}},
        {Ground, {"NiTu", open}},
    };
    return looks;
}

}  // namespace

std::string_view TerrainLook::SightOn(int32_t cell) const {
    // Multiplying scatters neighbouring cells, and the unsigned type lets it wrap around without
    // harm, for negative numbers too. Cell 1 gives 40503 after the shift and cell 2 gives 15470;
    // of the four sights of grass these choose number 3, the pines, and number 2, the orchard.
    auto mixed = static_cast<uint32_t>(cell) * 2654435761u >> 16;
    return sights[mixed % sights.size()];
}

const TerrainLook& GetTerrainTypeSprite(TerrainType terrain) {
    auto found = Looks().find(terrain);
    // The reference stays valid, since the map is never changed after it is built.
    return found == Looks().end() ? Looks().at(TerrainType::Ground) : found->second;
}

}  // namespace Vellmoor
