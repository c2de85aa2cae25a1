// The missions of the player's class. When all of them are completed, the class rises.
#pragma once
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/UserData/LegionMission.h"
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;
class LegionClassMissionItem;

class LegionClassWindow : public VantorWindow {
 public:
  HAS_FIELDS

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  using Missions = std::vector<UserLegionClassMission>;
  // Replaces the missions only; the caller redraws.
  void SetAPIResult(const APIResult& reply);
  void UpdateView();
  void SetClassView();
  void ShowMissions();
  int CountCompleted() const;
  float Progress() const;

  // Called from a row's button, with that button's place as the start of the sparks.
  Engine::Task<> UpdateMissionComplete(int missionType, Engine::Vector2 position);
  Engine::Task<> UpdateAllMissionComplete();
  Engine::Task<> Complete(Engine::Task<APIResult> request, Engine::Vector2 position);
  // Leaves `missions` in _userClassMissionList, so the caller has to put its own list back
  // afterwards.
  Engine::Task<> StartMissionClearAnim(Engine::Vector2 position, Missions missions);

  Engine::Ptr<Engine::Image> _imgCurrentIcon, _imgNextIcon, _imgProgressGauge;
  Engine::Ptr<Engine::Label> _txtCurrentClass, _txtNextClass;
  Engine::Ptr<CachedVerticalList> _verticalList;
  Engine::Ptr<LegionClassMissionItem> _itemTemplate;
  Engine::Ptr<Engine::Button> _btnAllComplete;
  Engine::Ptr<Engine::SceneObject> _objRootClassMax;
  std::vector<Engine::Ptr<Engine::SceneObject>> _classDetail;  // what the top class has no use for
  // In seconds. The list's start time counts from the beginning of the gauge's fill.
  float _missionGaugeFillTime = 0, _missionListUpdateStartTime = 0;

  // While the clear animation runs after a rise, this holds the missions of the class that was
  // left.
  Missions _userClassMissionList;
  // Complete raises it by one on a rise, before the animation; the icons follow at the next
  // UpdateView.
  int _classId = 0;
};
