// The page of the beginner missions: a tab for each day, and a gauge of points with five boxes of rewards.
#pragma once
#include "Screens/EventTop/BeginnerMission/EventBeginnerMissionModel.h"
#include "Screens/EventTop/EventContentsBase.h"
#include "Scripts/Common/MasterData/MstEventBeginnerMission.h"

class CachedVerticalList;
class EventBeginnerMissionItem;
class RewardBox;
class RewardListView;
class ToggleTab;

class EventBeginnerMissionManager : public EventContentsBase {
 public:
  HAS_FIELDS
  void Init() override;

 protected:
  void OnCreate() override;
  void OnUpdate() override;

 private:
  void SetUI();
  void SetProgressReward();
  void ShowDay(int day);
  void OnShowItem(EventBeginnerMissionItem& item, const MstEventBeginnerMission& mission);

  // Operation and post are taken by value, since the coroutine still needs them after the caller
  // has returned.
  Engine::Task<> ReceiveMissions(std::string operation, Engine::Value::Map post, Engine::Vector2 pressedAt);
  Engine::Task<> GetPointReward();
  void MakeBrightEffect(Engine::Vector2 start, int count);

  Engine::Ptr<ToggleTab> _tab;
  // The first badge belongs to day 1, the second to day 2, and so on.
  std::vector<Engine::Ptr<Engine::SceneObject>> _objTabBadgeArray;
  Engine::Ptr<CachedVerticalList> _missionVerticalCache;
  // Serves as the pattern for the rows of _missionVerticalCache.
  Engine::Ptr<EventBeginnerMissionItem> _objMissionItem;
  Engine::Ptr<Engine::SceneObject> _objCloseViewRoot, _objEventClose;
  Engine::Ptr<RewardListView> _closeRewardView;
  Engine::Ptr<Engine::Label> _textNextOpenTimeCount, _textMissionPoint;
  Engine::Ptr<Engine::Image> _imageGaugeMissionPoint;
  // Box i stands for threshold i of the model, so the boxes must be listed in ascending order of
  // points.
  std::vector<Engine::Ptr<RewardBox>> _rewardBoxArray;
  Engine::Ptr<Engine::Button> _btnAllReceive;

  EventBeginnerMissionModel _model;
  // Counts from 1 and has no value until a day is chosen, which lets Init tell a first showing
  // from a later one.
  std::optional<int> _currentSelectDay;
};
