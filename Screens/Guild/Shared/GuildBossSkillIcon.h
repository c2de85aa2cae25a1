// A skill of a boss as a small icon. A tap tells of it.
#pragma once
#include "Engine/Engine.h"

struct MstSkill;

class GuildBossSkillIcon : public Engine::Component {
 public:
  HAS_FIELDS
  void Set(const MstSkill& skill);
  void SetPassiveSkill();  // the one that the bosses of the hunt share
  void SetPassiveSkillFromData(const MstSkill& skill) { Set(skill); }
  void SetOnClickEvent(Engine::Action<> onClick) { _btn->OnlyOnClick(this, std::move(onClick)); }

 private:
  Engine::Ptr<Engine::Image> _img_icon;
  Engine::Ptr<Engine::Button> _btn;
};
