// One hexagon of the map: its ground, whether it is open, and what stands on it. Places on the map are in its
// own units, right and up from the first cell.
#pragma once
#include "Screens/Dungeon/Event/DungeonEvent.h"
#include "Screens/Dungeon/Event/DungeonEvent_ADV.h"
#include "Screens/Dungeon/MasterData/MstDungeonMap.h"
#include "Scripts/Common/UserData/UserDungeonCell.h"
#include "Scripts/Const/DungeonConst.h"

class DungeonMapManager;
class DungeonObjectBase;

class DungeonEvent_ADV;
class BaseCell : public Engine::Component {
 public:
  HAS_FIELDS
  using IfType = DungeonEvent::IfType;
  using SubCategory = DungeonConst::DungeonObjSubCategory;
  static constexpr float PIXELS_PER_UNIT = 100;
  static constexpr int STATE_USED = 1;  // or switched on, or taken away
  static constexpr float RELEASE_TIME = 0.2f;

  // What the search for a path knows of a cell.
  struct Node {
    enum class Status { None, Open, Close };
    int x = 0, y = 0;
    Status status = Status::None;
    int costC = 0, costH = 0;  // steps from the start; the estimate of the rest, with penalties
    const Node* parent = nullptr;

    int Score() const { return costC + costH; }
    void Reset() { *this = {x, y}; }
    void Open(const Node* parentNode, UserDungeonPoint goal, int cost);
    int GetDirectionIndex(const Node& prevNode) const;  // 0 when they are no neighbours
  };

  Node node;
  float Width = 2, Height = 1.5f;  // from centre to centre in a row; from row to row
  DungeonCell CellData;
  Engine::Ptr<DungeonObjectBase> DungeonObj;
  bool IsEmpty = true, IsRelease = false, IsReleaseTorch = false, IsReleaseDayOpen = false;
  // Its records in the model's lists. An empty cell has none, and without iron balls no cell has a position.
  UserDungeonCellState* UserDungeonCell = nullptr;
  ::UserDungeonCellPosition* UserDungeonCellPosition = nullptr;

  void Init(Engine::Ptr<DungeonMapManager> manager, const DungeonCell& cellData,
            UserDungeonCellState& cellState, ::UserDungeonCellPosition& cellPosition);
  void Init(Engine::Ptr<DungeonMapManager> manager, int x, int y);  // an empty one
  DungeonMapManager& Manager() const;
  int X() const { return CellData.x; }
  int Y() const { return CellData.y; }
  UserDungeonPoint Point() const { return {X(), Y()}; }
  Engine::Ptr<Engine::SceneObject> TrfGround() const { return _spGround->object(); }
  bool HasGround() const { return bool(_spGround->sprite); }

  Engine::Vector2 CalcGlobalPosition(bool isSecondFloor) const;
  static Engine::Vector2 CalcSecondFloorDiff() { return {0, DungeonConst::SECOND_FLOOR_UP_DIR_DIFF}; }
  Engine::Vector2 Position() const { return _position; }
  void SetPosition(Engine::Vector2 position);
  bool Contains(Engine::Vector2 place) const;

  void OnClick();
  void Free();  // it becomes plain ground that can be walked on
  void ReleaseCell(float duration = RELEASE_TIME);
  void ReleaseCellDay(float duration);
  void ReleaseCellOnce(float duration);  // by a torch: for good
  void CloseCell(float duration);

  Engine::Ptr<DungeonObjectBase> RefDungeonObj() const;  // what stands here now, wherever it came from
  bool CheckCategory(DungeonConst::DungeonObjCategory category) const;
  bool CheckGimmickSubCategory(SubCategory subCategory) const;
  bool CheckRefGimmickSubCategory(SubCategory subCategory) const;

  std::shared_ptr<DungeonEvent> GetEvent(IfType ifType) const;
  std::shared_ptr<DungeonEvent> GetSubEvent(IfType ifType) const;  // its story then counts as read
  std::shared_ptr<DungeonEvent_ADV> GetStartAdvEvent() const;

 private:
  void SetGround();
  void ShowOpen(bool isOpen, float duration);
  bool HasMovedAway() const;

  Engine::Ptr<Engine::Image> _mist, _spGround;
  Engine::Ptr<Engine::SceneObject> _objPedestal;  // below an upper floor
  Engine::Color _dimColor;
  Engine::Ptr<DungeonMapManager> _manager;
  Engine::Vector2 _position;
  Engine::Tween _fade;
};
