// The cell of one idol, who lends her costume when she is beaten.
#pragma once
#include "Screens/Labyrinth/Window/LabyrinthBattleCellWindow.h"

class LabyrinthCursedCrystalWindow : public LabyrinthBattleCellWindow {
 public:
  HAS_FIELDS

 protected:
  void SetRewardView() override;

 private:
  Engine::Ptr<Engine::Label> _textDressName, _warningText;
};
