// What a battle against a venue's boss, and one against a guard, earns.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

struct MstLegionObject;

class LegionBossBonusWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(const MstLegionObject& venue);

 private:
  Engine::Ptr<Engine::SceneObject> _anchorBossBonus, _anchorGuardBonus;
};
