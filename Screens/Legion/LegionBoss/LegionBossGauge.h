// How much of the score that finishes a boss the community has made.
#pragma once
#include "Engine/Engine.h"

struct LegionEnemyUnitStatus;

class LegionBossGauge : public Engine::Component {
 public:
  HAS_FIELDS
  void Set(const LegionEnemyUnitStatus& boss);

 private:
  Engine::Ptr<Engine::Image> _imageHpBar;
  Engine::Ptr<Engine::Label> _textHp;
};
