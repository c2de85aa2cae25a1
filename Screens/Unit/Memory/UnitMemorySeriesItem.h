// A series in the memory book: its still, its name and its memories.
#pragma once
#include "Engine/Engine.h"

class MemoryIconRow;
class MemorySeriesIconS;
struct MstMemorySeries;

class UnitMemorySeriesItem : public Engine::Component {
 public:
  HAS_FIELDS
  void Set(const MstMemorySeries& series);
  Engine::Ptr<Engine::Button> BtnDetail() const { return _btnDetail; }

 private:
  Engine::Ptr<Engine::Button> _btnDetail;
  Engine::Ptr<MemorySeriesIconS> _memorySeriesIcon;
  Engine::Ptr<Engine::Label> _textTitle;
  Engine::Ptr<MemoryIconRow> _memoryIcons;
  Engine::Ptr<Engine::SceneObject> _objBadge;
};
