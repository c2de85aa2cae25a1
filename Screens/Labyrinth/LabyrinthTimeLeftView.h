// The countdown to the end of the season, as the battery of a camera: a cell goes with every third.
#pragma once
#include "Engine/Engine.h"

class LabyrinthRecords;

class LabyrinthTimeLeftView : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Task<> InitTimeLeftView();
  static int ElapsedThirds(int seasonMinutes, float minutesLeft);

 private:
  void UpdateTimeLeftView(const LabyrinthRecords& run);

  Engine::Ptr<Engine::Label> _txtLeftTime;
  std::vector<Engine::Ptr<Engine::Image>> _imgBattery;
};
