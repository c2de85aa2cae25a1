// The tile of a venue, as windows and lists show it.
#pragma once
#include "Engine/Engine.h"

class LegionCell;

class LegionTileIcon : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const LegionCell& cell);

 private:
  void SetOffset(const LegionCell& cell);

  Engine::Ptr<Engine::Image> _imgIcon;
  Engine::Ptr<Engine::Element> _trfIcon;
  float _defaultOffsetValue = 0, _singleCellObjectOffsetValue = 0, _threeCellObjectOffsetValue = 0,
        _sixCellObjectOffsetValue = 0;
};
