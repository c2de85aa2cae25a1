// Base of all that stands on a cell. By itself it is plain ground: a tap walks there.
#pragma once
#include "Screens/Dungeon/Map/BaseCell.h"
#include "Screens/Dungeon/MasterData/DungeonRecords.h"
#include "Scripts/Common/UserData/UserDungeonCell.h"
#include "Scripts/Const/DungeonConst.h"

class DungeonCameraController;
class DungeonMap;
class DungeonMapManager;
class DungeonPlayerUnit;

class DungeonObjectBase : public Engine::Component {
 public:
  ::MstDungeonObj MstDungeonObj;

  void Init(Engine::Ptr<BaseCell> cell, const ::MstDungeonObj& mstDungeonObj);
  Engine::Ptr<BaseCell> Cell() const { return _cell; }
  int DetailID() const { return _cell->CellData.detail_id; }
  int DropID() const { return _cell->CellData.drop_id; }

  virtual bool IsStopFront() const { return false; }  // it is used from the cell before it
  virtual float OffsetPosBackward() const { return DungeonConst::ObjectBackwardDiff::BASE_OBJECT; }
  virtual bool IsStop() const { return false; }  // walks end on it; `OnReached` must then stop the unit
  virtual void OnReached() {}
  virtual void OnClick();
  void OnDayCellClick();
  static std::string GetDayCellText(Engine::TimeSpan remaining);
  Engine::Task<> ScaleDown();  // its look shrinks away

 protected:
  // What a gimmick asks before it is used. Texts that are left empty are those of its record.
  struct Prompt {
    std::string Header, Message, YesText = "使用";
    Engine::Action<> OnArrived;  // in front of it; without this the window only tells
    bool IsUsable = true, IsSave = true;
  };
  static constexpr auto TEXT_UNUSABLE = "使用不可";

  virtual void OnInit() {}
  DungeonMapManager& Manager() const { return _cell->Manager(); }
  DungeonMap& Map() const;
  DungeonPlayerUnit& PlayerUnit() const;
  DungeonCameraController& CameraController() const;
  int& State() const { return _cell->UserDungeonCell->state; }
  bool IsUsed() const { return State() >= BaseCell::STATE_USED; }
  void SetPass(bool canPass) { _cell->CellData.is_pass = canPass; }

  void CreateLook(int objectId);  // a copy of that gimmick's template, in place of the look before
  void CreateLook() { CreateLook(MstDungeonObj.object_id); }
  template <class Visual>
  Engine::Ptr<Visual> CreateLookWith() {
    CreateLook();
    if (auto visual = _look->Get<Visual>()) return visual;
    throw std::runtime_error(Engine::Format("gimmick {0} is no {1}", MstDungeonObj.object_id,
                                            std::string(Engine::TypeName<Visual>())));
  }
  void ChangeLookByDetail();  // for looks that come in several colours

  std::vector<Engine::Ptr<BaseCell>> GetPathToFront() const;
  bool WalkToFront(Engine::Action<> onArrived);  // false when there is no way
  void OpenPrompt(Prompt prompt);
  void ShowGroundFrame();
  Engine::Task<> Tell(std::string message);  // until it is closed
  Engine::Task<> SaveAsUsed();               // it stays unused when the request is given up
  Engine::Task<> LoadAdvSub();               // the next story of a gimmick that has been used
  Engine::Value::Map CellParameters() const { return {{"x", _cell->X()}, {"y", _cell->Y()}}; }

  Engine::Ptr<BaseCell> _cell;
  Engine::Ptr<Engine::SceneObject> _look;
};
