// The five base attributes: 外功, 内功, 轻功, 智慧 and 管理. They are named as the player reads them, or
// "waigong", "neigong" and so on. Each has a level, experience toward the next one, and an aptitude.
#pragma once

#include <array>
#include <cstdint>
#include <string_view>
#include <vector>

namespace Vellmoor {
class RoleSP;
enum class XiaKeHallvarPost : int32_t;
}  // namespace Vellmoor

namespace Vellmoor::XiaKeExtension {

constexpr int noWorldLevel = -1;

// 1 for a name that no attribute has.
int32_t GetXiaKeBaseAttributeLv(const RoleSP& role, std::string_view attribute);
int32_t GetXiaKeBaseAttributeAptitude(const RoleSP& role, std::string_view attribute);
float GetXiaKeBaseAttributeExp(const RoleSP& role, std::string_view attribute);
void SetXiaKeBaseAttributeLv(RoleSP& role, std::string_view attribute, int32_t level);
void SetXiaKeBaseAttributeExp(RoleSP& role, std::string_view attribute, float exp);

// Grades from 1 to 5.
int32_t GetXiaKeSumAptitude(const RoleSP& role);
int32_t GetXiaKeBaseAttributeAptitudeLv(const RoleSP& role, std::string_view attribute);
int32_t GetXiaKeAptitudeLeve(const RoleSP& role);

// The level with what is learnt toward the next one. A young world makes its people weaker.
float GetXiaKeBaseAttributeNumber(const RoleSP& role, std::string_view attribute, bool onePoint = true,
                                  int gameWorldLv = noWorldLevel);
// With all that traits, equipment, arts and a post in the sect add.
float GetXiaKBaseAttributeFinalNumber(RoleSP& role, std::string_view attribute);
std::vector<std::string_view> AttributesOfPost(XiaKeHallvarPost post);  // to which it adds
float GetXiaKeBaseAttributeHallvarPositionAddition(const RoleSP& role, std::string_view attribute);
// 武力 is the mean of these.
inline constexpr std::array<std::string_view, 3> madeIntoWuLi{"外功", "内功", "轻功"};
int32_t GetXiaKeWuLi(const RoleSP& role, int gameWorldLv = noWorldLevel);
int32_t GetXiaKeSumBaseAttribute(const RoleSP& role);
int32_t GetXiaKeBaseAttributeSumExp(const RoleSP& role, std::string_view attribute);  // from the first level
int32_t ExpOfOnePoint(const RoleSP& role, std::string_view attribute);                // from where he is now

// What the role gained: more or less than it was given, by its traits.
float ChangeXiaKeBaseAttributeExp(RoleSP& role, std::string_view attribute, float exp);
// Up to the next level. What remains comes back.
float AwardXiaKeBaseAttributeExp(RoleSP& role, std::string_view attribute, float exp);
void ForceSetXiaKeBaseAttribute(RoleSP& role, std::string_view attribute, float number);

}  // namespace Vellmoor::XiaKeExtension
