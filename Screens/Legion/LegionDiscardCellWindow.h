// Asks whether to withdraw from a venue.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class LegionCell;
class LegionTileIcon;

class LegionDiscardCellWindow : public VantorWindow {
 public:
  HAS_FIELDS
  // Every way out but the withdraw button is a no.
  static Showing<bool> Ask(const LegionCell* cell);
  void Init(const LegionCell& cell);

 private:
  Engine::Ptr<LegionTileIcon> icon;
  Engine::Ptr<Engine::Label> _txtCellLevel, _txtAreaName;
  Engine::Ptr<Engine::Button> _btnCancel, _btnDiscard;
  bool _isDiscarded = false;
};
