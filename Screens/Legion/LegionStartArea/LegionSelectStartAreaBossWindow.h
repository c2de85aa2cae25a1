// A boss of the tour, as the choice of a start area introduces it.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class SkillIcon;
struct MstLegionBoss;

class LegionSelectStartAreaBossWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(const MstLegionBoss& boss, bool isFinalBoss);

 private:
  void ShowSkills(int unitId);

  Engine::Ptr<Engine::Label> _textTitle, _textBossName, _textBossDescription;
  Engine::Ptr<Engine::Image> _imageBoss, _imageBossBG, _imageBossCamp;
  std::vector<Engine::Ptr<SkillIcon>> _skillIconList;
};
