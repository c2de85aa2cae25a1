// The memories of a series side by side; those that the player lacks are grey.
#pragma once
#include "Scripts/Common/UI/ViewPool.h"

class MemoryIcon;

class MemoryIconRow : public Engine::Component {
 public:
  HAS_FIELDS
  void SetMemoryIcons(int seriesId, Engine::Action<int> onClickMemory = {});

 private:
  Engine::Ptr<MemoryIcon> _iconTemplate;
  ViewPool<MemoryIcon> _memoryIconList;
};
