// The hints that a stage brings along. The way out shows once every page has been seen.
#pragma once
#include "Screens/PartyEdit/Tutorial/PartyEditHintWindow.h"
#include "Scripts/Common/MasterData/MstPartyBonus.h"

class PartyEditTutorialWindow : public PartyEditHintWindow {
 public:
  static Showing<> Create(MstPartyEditTutorial tutorial);

 protected:
  void OnPageSet(int index) override;
};
