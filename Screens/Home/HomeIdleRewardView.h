// What the main quest earns while the player is away, as far as the home screen shows it: the lesson room
// with its clock, and the button that collects some hours at once.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Home/UserHomeSetting.h"
#include "Scripts/Common/MasterData/MstEventTop.h"
#include "Scripts/Common/MasterData/Table.h"

class APIResult;
class HomeLessonWindowView;
class IntervalEvent;

class HomeIdleRewardView : public Engine::Component {
 public:
  HAS_FIELDS
  HomeIdleRewardView();
  ~HomeIdleRewardView() override;
  void Init(const APIResult& reply, const UserHomeSetting& setting);
  void SetHomeSetting(const UserHomeSetting& setting) { _userHomeSettingData = setting; }
  void SetQuickRewardUp(const Table<MstEventRewardUp>& rewardUps);
  // Owned idols in any order, each character once, and nobody who stands on the home screen.
  static std::vector<int> ChooseLessonUnitIds(const UserHomeSetting& setting);

 private:
  void StartAutoBattleTimer();
  void UpdateTimer();
  void ShowLessonWindow(bool isReceive);
  void OpenAutoBattleRewardWindow();
  void OnReceived();
  void OnClickQuickReceive();
  void ShowQuickMarks();

  Engine::Ptr<HomeLessonWindowView> _lessonRoomView;
  Engine::Ptr<Engine::Button> _buttonQuick;
  Engine::Ptr<Engine::SceneObject> _objQuickAttention;
  Engine::Ptr<Engine::Animator> _animQuickRewardUpBalloon;

  std::unique_ptr<IntervalEvent> _intervalTimerEvent;
  std::vector<int> _canShowLessonListIds;
  UserHomeSetting _userHomeSettingData;
  bool _hasQuickRewardUp = false;
};
