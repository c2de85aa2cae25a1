// Who a boss is: her name and label, some words about her, and her skills.
#pragma once
#include "Engine/Engine.h"

class GuildBossSkillIcon;
struct MstGuildBoss;

class GuildBossView : public Engine::Component {
 public:
  HAS_FIELDS
  enum class LastIcon { OWN_SKILL, PASSIVE_SKILL };
  void Show(const MstGuildBoss& boss, LastIcon lastIcon = LastIcon::OWN_SKILL);

 private:
  void ShowSkills(int bossId, LastIcon lastIcon);

  Engine::Ptr<Engine::Label> _textBossName, _textBossDescription;
  Engine::Ptr<Engine::Image> _imageBossCamp;
  std::vector<Engine::Ptr<GuildBossSkillIcon>> _btn_skills;
};
