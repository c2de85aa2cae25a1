// A cannon that fires once at the lava in front of it.
#pragma once
#include "Screens/Dungeon/Object/DungeonObjectBase.h"

class DungeonLavaObj;
class TP_IceCanon;

class DungeonIceCanonObj : public DungeonObjectBase {
 public:
  bool IsStopFront() const override { return true; }
  void OnClick() override;
  void usedIceCanon();  // shows again what it did on an earlier visit

 protected:
  void OnInit() override;

 private:
  Engine::Ptr<DungeonLavaObj> Target() const;
  Engine::Task<> useIceCanon();

  Engine::Ptr<TP_IceCanon> _tpIceCanon;
};
