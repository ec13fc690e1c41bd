// Of what figures can be put together: bodies, hair, weapons, and those that are ready-made. Each set is a
// file in content/3D/XML, and is read when somebody first needs it.
#pragma once

#include <map>

#include "base/enum_names.h"
#include "util/common/xml_record.h"

namespace Vellmoor {

namespace PathConst {
inline constexpr char WeaponSetPath[] = "Assets/3D/XML/AllWeapon.xml",
                      BodySetPath[] = "Assets/3D/XML/AllBody.xml",
                      HairSetPath[] = "Assets/3D/XML/AllHair.xml",
                      OldXiakePath[] = "Assets/3D/XML/AllXiake.xml";
}

NAMED_ENUM(WeaponType, None, Left, Right, Double);  // how it is held
NAMED_ENUM(WeaponEnum, TakeOff = -1, BigSword, Bow, Dagger, DouKinf, Cudgel, Gun, Vorn, HidWea, Leg, Lute,
           Palm, Scourge, Shield, SinKnif, SinSword, Spear);

// `Sex` is 0 for a man.
class BodyData {
  public:
    static constexpr XmlForm xmlForm{.attributes = true};
    FIELD(Text, BodyName);  // clothes of people.xml
    FIELD(int32_t, Sex);
};

class HairData {
  public:
    static constexpr XmlForm xmlForm{.attributes = true};
    FIELD(Text, HairName);  // a model of people.xml, whose head it is
    FIELD(int32_t, Sex);
};

class XiakeNode {
  public:
    static constexpr XmlForm xmlForm{.attributes = true};
    FIELD(Text, FilePath);  // a model of people.xml
    FIELD(Text, GameName);
    FIELD(Text, Skin);
    FIELD(int32_t, Sex);
};

class WeaponData {
  public:
    static constexpr XmlForm xmlForm{.attributes = true};
    FIELD(int32_t, ID);
    FIELD(Text, Name);
    FIELD(WeaponEnum, WeaponType);
    FIELD(Text, LeftName);  // rows of WuXueFeatureTable
    FIELD(Text, RightName);
    FIELD(int32_t, Sex);
    FIELD(Vellmoor::WeaponType, Type);
};

class BodySet {
  public:
    static constexpr XmlForm xmlForm{.attributes = true, .root = "root"};
    FIELD_AS("BodyNode", std::vector<BodyData>, List);
};
class HairSet {
  public:
    static constexpr XmlForm xmlForm{.attributes = true, .root = "root"};
    FIELD_AS("HairNode", std::vector<HairData>, List);
};

class OldXiakeSet {
  public:
    static constexpr XmlForm xmlForm{.attributes = true, .root = "root"};
    FIELD_AS("XiakeNode", std::vector<XiakeNode>, List);
    Text GetByGameName(std::string_view name) const;  // its file; empty where there is none
};

class WeaponSet {
  public:
    static constexpr XmlForm xmlForm{.attributes = true, .root = "root"};
    FIELD_AS("WeaponNode", std::vector<WeaponData>, List);
    const WeaponData* GetById(int32_t id) const;
    const WeaponData* GetByName(std::string_view name, int32_t sex) const;
    const WeaponData* GetByWeaponTypeAndSex(WeaponEnum kind, int32_t sex) const;
};

}  // namespace Vellmoor
