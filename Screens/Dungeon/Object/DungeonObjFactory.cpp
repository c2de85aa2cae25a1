/*
 * Builds the object for a cell from the record that its object_id names. Create looks the record
 * up, swaps a cleared obstacle for plain ground, and turns down records outside the known
 * categories. It then makes a child scene object, lets AddObject choose the component by category,
 * with AddGimmick choosing by sub-category, and finally calls Init, which gives the component its
 * cell and record. Both choosers fall back to the base class, which behaves as walkable ground.
 */
#include "Screens/Dungeon/Object/DungeonObjFactory.h"

#include "Screens/Dungeon/DungeonMapManager.h"
#include "Screens/Dungeon/Map/BaseCell.h"
#include "Screens/Dungeon/MasterData/DungeonRecords.h"
#include "Screens/Dungeon/Object/DungeonEnemyObj.h"
#include "Screens/Dungeon/Object/DungeonHealObj.h"
#include "Screens/Dungeon/Object/DungeonObjectBase.h"
#include "Screens/Dungeon/Object/DungeonObstacle.h"
#include "Screens/Dungeon/Object/DungeonReviveObj.h"
#include "Screens/Dungeon/Object/DungeonTreasureObj.h"
#include "Screens/Dungeon/Object/DungeonUnitFreeAcquisitionObj.h"
#include "Screens/Dungeon/Object/DungeonUnitObj.h"
#include "Screens/Dungeon/Object/Hazard/DungeonBreakBox.h"
#include "Screens/Dungeon/Object/Hazard/DungeonHammer.h"
#include "Screens/Dungeon/Object/Hazard/DungeonIceCanonObj.h"
#include "Screens/Dungeon/Object/Hazard/DungeonIronBall.h"
#include "Screens/Dungeon/Object/Hazard/DungeonLavaObj.h"
#include "Screens/Dungeon/Object/Hazard/DungeonMagumaObj.h"
#include "Screens/Dungeon/Object/Hazard/DungeonTrapDamageObj.h"
#include "Screens/Dungeon/Object/Passage/DungeonBridgeObj.h"
#include "Screens/Dungeon/Object/Passage/DungeonMoveFloorObj.h"
#include "Screens/Dungeon/Object/Passage/DungeonOnceMoveFloorObj.h"
#include "Screens/Dungeon/Object/Passage/DungeonWarpEndObj.h"
#include "Screens/Dungeon/Object/Passage/DungeonWarpObj.h"
#include "Screens/Dungeon/Object/Switch/DungeonCastleGate.h"
#include "Screens/Dungeon/Object/Switch/DungeonGateObj.h"
#include "Screens/Dungeon/Object/Switch/DungeonOnceSwitchObj.h"
#include "Screens/Dungeon/Object/Switch/DungeonRotationDoorObj.h"
#include "Screens/Dungeon/Object/Switch/DungeonRotationDoorSwitchObj.h"
#include "Screens/Dungeon/Object/Switch/DungeonSwitchObj.h"
#include "Screens/Dungeon/Object/Switch/DungeonTorchObj.h"
#include "Scripts/Common/UserData/UserDungeonCell.h"
#include "Scripts/Const/DungeonConst.h"

using namespace Engine;

using Category = DungeonConst::DungeonObjCategory;

// Picks the class of a gimmick. A new sub-category needs its own case here, or it ends up in the
// default.
static Ptr<DungeonObjectBase> AddGimmick(SceneObject& on, DungeonConst::DungeonObjSubCategory kind) {
  using enum DungeonConst::DungeonObjSubCategory;
  switch (kind) {
    case HEAL:
      return on.Add<DungeonHealObj>();
    case REVIVE:
      return on.Add<DungeonReviveObj>();
    case SWITCH:
      return on.Add<DungeonSwitchObj>();
    case MOVE_FLOOR:
      return on.Add<DungeonMoveFloorObj>();
    case WARP:
      return on.Add<DungeonWarpObj>();
    case WARP_END:
      return on.Add<DungeonWarpEndObj>();
    case HELPER:
      return on.Add<DungeonUnitFreeAcquisitionObj>();
    case GATE:
      return on.Add<DungeonGateObj>();
    case ONCESWITCH:
      return on.Add<DungeonOnceSwitchObj>();
    case ONCEMOVE_FLOOR:
      return on.Add<DungeonOnceMoveFloorObj>();
    case TRAP_DAMAGE:
      return on.Add<DungeonTrapDamageObj>();
    case BRIDGE:
      return on.Add<DungeonBridgeObj>();
    case TORCH:
      return on.Add<DungeonTorchObj>();
    case HAMMER:
      return on.Add<DungeonHammer>();
    case IRON_BALL:
      return on.Add<DungeonIronBall>();
    case BREAK_BOX:
      return on.Add<DungeonBreakBox>();
    case MAGUMA:
      return on.Add<DungeonMagumaObj>();
    case LAVA:
      return on.Add<DungeonLavaObj>();
    case ICE_CANNON:
      return on.Add<DungeonIceCanonObj>();
    case ROTATION_DOOR:
      return on.Add<DungeonRotationDoorObj>();
    case ROTATION_DOOR_SWITCH:
      return on.Add<DungeonRotationDoorSwitchObj>();
    case CASTLE_GATE:
      return on.Add<DungeonCastleGate>();
    // The base class has an empty OnInit, so an unlisted kind gets no look and a tap just tries to
    // walk there.
    default:
      return on.Add<DungeonObjectBase>();
  }
}
// Expects a record whose category Create has already checked.
static Ptr<DungeonObjectBase> AddObject(SceneObject& on, const MstDungeonObj& record) {
  switch (Category(record.category)) {
    case Category::OBJECT:
      return on.Add<DungeonObstacle>();
    case Category::GIMIC:
      return AddGimmick(on, DungeonConst::DungeonObjSubCategory(record.sub_category));
    case Category::ENEMY:
      // One class serves normal, boss and torch enemies alike; it tells them apart by inner_id in
      // its OnInit.
      return on.Add<DungeonEnemyObj>();
    case Category::TREASURE:
      return on.Add<DungeonTreasureObj>();
    case Category::CHARA:
      return on.Add<DungeonUnitObj>();
    default:
      // Reached by GROUND, and by any other value in the accepted range that has no case above.
      return on.Add<DungeonObjectBase>();
  }
}

Ptr<DungeonObjectBase> DungeonObjFactory::Create(Ptr<BaseCell> baseCell) {
  auto& model = baseCell->Manager().Model;
  // May be null, which is why each later use tests it first.
  auto* record = model.FindObj(baseCell->CellData.object_id);
  // Only obstacles are swapped here. Other used objects are still created, and deal with their
  // state themselves, as DungeonRecoveryPoint does.
  if (record && record->Is(Category::OBJECT) && baseCell->UserDungeonCell->state == BaseCell::STATE_USED) {
    baseCell->Free();  // a story has cleared it away
    baseCell->ReleaseCell(0);
    // The new record replaces the obstacle's for the rest of the method, so no sprite is made for
    // it. Should the ground record be missing as well, the next test returns null.
    record = model.FindObj(MstDungeonObj::PLAIN_GROUND);
  }
  // Compares plain numbers, so GROUND and CHARA must stay the lowest and highest of the accepted
  // categories. Returning before the holder is made leaves no empty child on the cell.
  if (!record || record->category < int(Category::GROUND) || record->category > int(Category::CHARA))
    return nullptr;
  const auto holder = SceneObject::Create("Object", baseCell->object());
  // Added before Init, because OnInit may already hang a look under this holder.
  holder->Add<Element>();
  const auto created = AddObject(*holder, *record);
  // Has to follow AddObject at once: until Init has run, _cell is unset, and State() and Manager()
  // both go through it.
  created->Init(baseCell, *record);
  return created;
}
