// A lever that raises and lowers the moving floors of its number.
#pragma once
#include "Screens/Dungeon/MasterData/DungeonRecords.h"
#include "Screens/Dungeon/Object/DungeonObjectBase.h"

class TP_switch;

class DungeonSwitchObj : public DungeonObjectBase {
 public:
  bool IsStopFront() const override { return true; }
  void OnClick() override;
  bool IsSecurityGuard() const {
    return MstDungeonObj.object_id >= 13100 && MstDungeonObj.object_id <= 13199;
  }

 protected:
  void OnInit() override;

 private:
  Engine::Task<> SwitchGround();

  Engine::Ptr<TP_switch> _tpSwitch;
};
