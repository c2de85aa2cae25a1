// An effect as a row of the unit's details: what it is, what it does, and whose it is.
#pragma once
#include "Screens/Battle/UI/Unit/BattleBuffUIBuffIconItem.h"

class BattleBuffUIBuffDetailItem : public BattleBuffUIBuffIconItem {
 public:
  HAS_FIELDS
  void Init(const BaseBasicEffect& basicEffect) override;

 private:
  Engine::Color _colorAdmin, _colorPlayer, _colorEnemy;
  Engine::Ptr<Engine::Image> _imgOwnerUnitBg, _imgOwnerUnitIcon;
  Engine::Ptr<Engine::Label> _txtLabel, _txtDesc;
};
