// A figure in the world that is put together from parts, rather than being somebody:
//     looks.m_BodyName = "nv_body5";
//     looks.m_WeaponName = "双剑";
//     looks.OnChange();
#pragma once

#include "avatar/model_sets.h"
#include "avatar/person.h"

namespace Vellmoor {

class CustomOutlooking final : public engine::Component {
  public:
    COMPONENT_FIELDS(CustomOutlooking);

    FIELD(Text, m_BodyName, "nan_body1");
    FIELD(Text, m_HairName, "nan_hair1");
    FIELD(Text, m_WeaponName, "单剑");
    FIELD(bool, m_IsOldXiake);  // ready-made: body and hair don't count
    FIELD(Text, m_OldXiakeName, "Xia_Vorn");
    FIELD(bool, m_IsMale, true);

    // Builds him anew. Where a part is missing there is nobody.
    void OnChange();
    void LoadWeapon(const WeaponData* weapon);  // null takes away what he has
    void ClearWeapon() { LoadWeapon(nullptr); }
    // He shines through whatever stands before him.
    void SetXRayFactor(float value);
    void OpenXRay() { SetXRayFactor(1); }
    void CloseXRay() { SetXRayFactor(0); }

    engine::Handle<Person> Body() const { return person_; }
    static void ClearXmlSets();

  private:
    engine::Handle<Person> person_;
};

}  // namespace Vellmoor
