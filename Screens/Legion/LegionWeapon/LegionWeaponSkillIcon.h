// A skill of a weapon core; while it is locked, with the level that opens it.
#pragma once
#include "Engine/Engine.h"

class SkillIcon;
struct MstSkill;

struct LegionWeaponSkill {
  const MstSkill* MstSkill = nullptr;
  int UnlockLevel = 0;
  bool IsUnlocked = false;
};

class LegionWeaponSkillIcon : public Engine::Component {
 public:
  HAS_FIELDS
  void SetSkill(const LegionWeaponSkill& skill, Engine::Action<> onClick);  // hidden without its record
  void SetSelectedActive(bool isActive);

 private:
  Engine::Ptr<SkillIcon> _skillIcon;
  Engine::Ptr<Engine::Label> _textUnlockLevel;
  Engine::Ptr<Engine::SceneObject> _rootUnlock;
};
