// One memory: its icon and rank, its bonus, and its piece of the still of its series.
#pragma once
#include "Engine/Engine.h"

class MemoryIcon;
class MemorySeriesIconL;
class StatusParamView;

class MemoryInfoPanel : public Engine::Component {
 public:
  HAS_FIELDS
  void SetUI(int memoryId);

 private:
  Engine::Ptr<MemorySeriesIconL> _memorySeriesIcon;
  Engine::Ptr<Engine::Image> _imgRank;
  Engine::Ptr<MemoryIcon> _memoryIcon;
  Engine::Ptr<Engine::Label> _textTotalPower;
  Engine::Ptr<StatusParamView> _statusParamView;
};
