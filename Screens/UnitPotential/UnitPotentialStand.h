// One level of an idol's potential on its field: what it gives, whether it is taken, whether it comes next.
#pragma once
#include "Engine/Engine.h"

class UIParticle;
struct MstUnitPotential;

class UnitPotentialStand : public Engine::Component {
 public:
  HAS_FIELDS
  // One that can be tapped stands on the field, and sparkles once it is taken.
  void Init(int unitID, const MstUnitPotential& step, bool isUnlocked, Engine::Action<> onClick = {});
  Engine::Task<> PlayLevelUpEffect();
  void DeleteEffectAndSetLockActive() { ShowUnlocked(false); }
  void SetNextActive(bool isActive) { _rootNext->SetActive(isActive); }

 private:
  void ShowIcon(int unitID, int iconID);
  void ShowUnlocked(bool isUnlocked);

  Engine::Ptr<Engine::Button> _button;
  Engine::Ptr<Engine::SceneObject> _rootGold, _rootBlue, _rootLock, _rootNext, _defaultEffect;
  Engine::Ptr<Engine::Image> _imgSkillIcon;
  // By the icon ids from 0; below 0 is her dorm skill.
  std::vector<Engine::Ptr<Engine::SceneObject>> _iconList;
  Engine::Ptr<UIParticle> _levelUpEffect;
  bool _isOnField = false;
};
