// Tells of a boss of the tour.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

struct MstLegionBoss;

class LegionBossDetailWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(const MstLegionBoss& mstLegionBoss);

 private:
  Engine::Ptr<Engine::Label> _textName, _textDescription;
  Engine::Ptr<Engine::Image> _imageCamp;
};
