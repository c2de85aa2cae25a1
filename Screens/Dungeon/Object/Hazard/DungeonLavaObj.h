// Lava, which blocks its cell until it has cooled. Its detail is the direction in which the cold runs on.
#pragma once
#include "Screens/Dungeon/Gimmick/TP_Lava.h"
#include "Screens/Dungeon/Object/DungeonObjectBase.h"

class DungeonLavaObj : public DungeonObjectBase {
 public:
  static constexpr int OBJECT_ID = 3171;
  bool IsStopFront() const override { return true; }
  // Cracks, and cools the line of lava behind it: before the player's eyes, or at once.
  Engine::Task<> CreateIceCrack();
  void CreatedIceCrack();

 protected:
  void OnInit() override;

 private:
  Engine::Ptr<DungeonLavaObj> Next(const DungeonLavaObj& lava) const;  // on this one's line
  void ChangeState(TP_Lava::ObjectState state, bool isFaded);

  Engine::Ptr<TP_Lava> _tpLava;
};
