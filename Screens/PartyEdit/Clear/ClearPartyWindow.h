// The parties with which other players have cleared a stage. Whoever opens it has fetched them.
#pragma once
#include "Screens/Battle/Request/BattleStartParams.h"
#include "Scripts/Common/UserData/ClearRecord.h"
#include "Scripts/Common/Window/VantorWindow.h"

class ClearPartyItem;

class ClearPartyWindow : public VantorWindow {
 public:
  HAS_FIELDS
  // `winProc` shows the result of a battle that is watched again.
  void Init(const std::vector<ClearRecord>& records, const BattleStartParams::ResultProc& winProc);

 private:
  Engine::Ptr<Engine::SceneObject> _trfRootItem, _objClearPartyNon;
  Engine::Ptr<Engine::Button> _buttonClose;
};
