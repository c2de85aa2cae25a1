// Asks whether to withdraw from a venue.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class LegionCell;
class LegionTileIcon;

class LegionDiscardCellWindow : public VantorWindow {
 public:
  HAS_FIELDS
  // Every way out but the withdraw button is a no.
  static Engine::Task<bool> Ask(const LegionCell* cell, Engine::Token cancel);
  void Close() override;

 private:
  using VantorWindow::Init;
  void Init(const LegionCell& cell);

  Engine::Ptr<LegionTileIcon> icon;
  Engine::Ptr<Engine::Label> _txtCellLevel, _txtAreaName;
  Engine::Ptr<Engine::Button> _btnCancel, _btnDiscard;
  Engine::Completion<bool> onResult{this};
};
