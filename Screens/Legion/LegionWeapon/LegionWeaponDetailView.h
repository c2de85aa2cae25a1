// The head of a weapon core: the picture of its job, its level and its skills.
#pragma once
#include "Engine/Engine.h"

class LegionWeaponSkillIcon;
struct MstLegionWeaponCore;
struct UserLegionWeaponCore;

class LegionWeaponDetailView : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr const char* JOB_IMAGE_PATH =
      "ScreenPrefab/UnitRankUp/Texture/ui_lesson_role.png[lesson_img_roll{0:D2}]";
  void Set(const UserLegionWeaponCore& core, const MstLegionWeaponCore& master);
  Engine::Vector2 JobIconPosition() const { return _imageJobIcon->element()->worldPosition(); }
  // Switches the effect object on when the tween starts and leaves it on; DestroyEffect turns it
  // off.
  Engine::Tween LevelUpEffect();
  // Only deactivates the object, so a later level-up can show it again.
  void DestroyEffect() { _objEffect->SetActive(false); }

 private:
  void SetSkills(const UserLegionWeaponCore& core, const MstLegionWeaponCore& master);

  Engine::Ptr<Engine::Image> _imageJobIcon;
  Engine::Ptr<Engine::Label> _textLevel, _textJobName;
  // Index 0 belongs to skill slot 1. There must be at least as many icons as the core has skills.
  std::vector<Engine::Ptr<LegionWeaponSkillIcon>> _skillIconList;
  Engine::Ptr<Engine::Button> _buttonStatusDetail;
  Engine::Ptr<Engine::SceneObject> _objEffect;
};
