// Every idol who can appear in this dungeon, with the HP and SP that she has left.
#pragma once
#include "Screens/Dungeon/MasterData/DungeonRecords.h"
#include "Screens/Labyrinth/UnitListIconAddHpAndSpBar.h"
#include "Scripts/Common/UserData/UserDungeonUnit.h"
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;

class DungeonUnitListWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static void Create(const MstDungeon& dungeon);
  void Init(bool isSampleDungeon, int campId);

 protected:
  void OnOpenCompleted() override;

 private:
  static void ShowMemberInfo(UnitListIconAddHpAndSpBar& item, const UserDungeonUserUnit& member);

  Engine::Ptr<CachedVerticalList> _verticalList;
  Engine::Ptr<Engine::CanvasGroup> _listGroup;
};
