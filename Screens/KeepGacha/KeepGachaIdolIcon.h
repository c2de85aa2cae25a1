// An idol as the keep gacha shows her everywhere: in the highest frame, without a level.
#pragma once
#include "Engine/Engine.h"

class UnitListIcon;

class KeepGachaIdolIcon : public Engine::Component {
 public:
  void Show(int unitID, bool isGrey = false);  // as large as this object; 0: nobody

 private:
  Engine::Ptr<UnitListIcon> _icon;
};
