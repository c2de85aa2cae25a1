// The pictures that stand over a unit for its state effects, and those that flash up when something hits it.
#pragma once
#include <string>

#include "Engine/Core/Fields.h"
#include "Engine/Data/Vector.h"

struct StateEffectObjectSettings {
  ENUM_IN_CLASS(ObjectRootType, UI, WORLD)  // over the unit's panel, or on its figure on the stage
  struct ObjectTemplateInfo {
    std::string Template;  // the address of a picture; without one only places are kept
    Engine::Vector3 Offset, Scale{1, 1, 1};
    int MaxStack = 1;
    ObjectRootType RootType{};
    FIELDS(Template, Offset, Scale, MaxStack, RootType)
  };
  ObjectTemplateInfo Stun, Buff, Debuff, Shield, NoDamage, DotDamage, DotRecovery;
  FIELDS(Stun, Buff, Debuff, Shield, NoDamage, DotDamage, DotRecovery)
};

struct StateEffectOneShotObjectSettings {
  struct ObjectTemplateInfo {
    std::string Template, BackTemplate;  // in front of the unit and behind it
    Engine::Vector3 Offset;
    int MaxStack = 1;  // of these many it shows the next one, again and again
    float Duration = 2;
    bool IsFrontSolo = false;  // of all such ones only the latest is seen
    std::string SoundPath;
    FIELDS(Template, BackTemplate, Offset, MaxStack, Duration, IsFrontSolo, SoundPath)
  };
  ObjectTemplateInfo Hit, HitEx, Heal, Buff, Debuff, Cc;
  FIELDS(Hit, HitEx, Heal, Buff, Debuff, Cc)
};
