// All that an idol's potential gives up to a level: the sum, and level by level.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class StatusParamView;
class UnitPotentialDetailPartsOnlyText;

class UnitPotentialLevelBuffDescriptionWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static void Create(int grade, int unitId, int potentialLevel);  // or says that her grade has none
  void Init(int unitId, int potentialLevel);

 private:
  Engine::Ptr<StatusParamView> _statusView;
  Engine::Ptr<UnitPotentialDetailPartsOnlyText> _partsTemplate;
  Engine::Ptr<Engine::Button> _buttonClose;
};
