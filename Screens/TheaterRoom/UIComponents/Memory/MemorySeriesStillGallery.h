// The still of a series over the whole screen, until it is tapped.
#pragma once
#include "Engine/Engine.h"

class MemorySeriesStillGallery : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Task<> SetStill(int seriesId);
  void Hide();  // a still that is on its way stays away

 private:
  Engine::Ptr<Engine::Image> _imgStill;
  Engine::Ptr<Engine::Button> _btnSelf;
  Engine::CancelSource _latest;
};
