// One series of memories in the list.
#pragma once
#include "Engine/Engine.h"

class MemoryIconRow;
class MemorySeriesIconS;

struct EpisodeCategoryInMemory;

class EpisodeMemoryCategoryItem : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const EpisodeCategoryInMemory& category);
  Engine::Ptr<Engine::Button> Btn() const { return _btnSelf; }

 private:
  Engine::Ptr<Engine::Button> _btnSelf;
  Engine::Ptr<MemorySeriesIconS> _memorySeriesIcon;
  Engine::Ptr<Engine::Label> _textTitle;
  Engine::Ptr<MemoryIconRow> _memoryIcons;
};
