// The short window of a boss's skill.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

struct MstSkill;

class BossSkillDescriptionWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static void Create(const MstSkill* mstSkill);  // nothing without one
  void Init(const MstSkill& skill);

 private:
  Engine::Ptr<Engine::Label> _txt_skillName, _txt_skillDescription;
  Engine::Ptr<Engine::Button> _buttonClose;
};
