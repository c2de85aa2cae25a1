// The HP of a tour boss as a row of bars: the one that is being emptied, and how many there are.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Engine.h"

class LegionBossBattleUIManager : public Engine::Component {
 public:
  HAS_FIELDS
  static int64_t GetGaugeCount(int64_t hp);
  void SetGauge(int64_t hp);
  void ChangeCampIcon(int campId);

 private:
  Engine::Ptr<Engine::Image> _imageGauge, _imageCamp;
  Engine::Ptr<Engine::Label> _textGaugeCount;
};
