// What the idols' lessons have earned since the last collection, and the button that collects it.
#pragma once
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Window/VantorWindow.h"

class PreregisterSceneManager;
struct UserPreregisterStatus;

class PreregisterAutoBattleWindow : public VantorWindow {
 public:
  HAS_FIELDS
  using OnReceive = Engine::Action<Engine::Vector2>;  // with the place from which the rewards fly
  void Init(Engine::Ptr<PreregisterSceneManager> scene, OnReceive onClickReceive);
  static std::vector<GiftData> RewardsFor(const UserPreregisterStatus& status, int64_t seconds);

 private:
  void ShowTime(Engine::TimeSpan accrued);
  Engine::Task<> ReceiveAutoBattle(Engine::Ptr<PreregisterSceneManager> scene, OnReceive onClickReceive);

  Engine::Ptr<Engine::Label> _titleText, _textTime, _maxTimeText;
  std::vector<Engine::Ptr<Engine::Label>> _textRewardPerHours;
  Engine::Ptr<Engine::SceneObject> _rootIconParent, _objNoExistIndicator;
  Engine::Ptr<Engine::Button> _buttonYes, _buttonCancel;
};
