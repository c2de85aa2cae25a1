// What the main quest has earned while the player was away, and the button that collects it.
#pragma once
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Window/VantorWindow.h"

class APIResult;
class GiftIcon;

class AutoBattleWindow : public VantorWindow {
 public:
  HAS_FIELDS
  using Next = std::function<void()>;
  static constexpr double LEAST_SECONDS = 10;  // before there is anything to collect

  void Init(Next onClickReceive, Next openContentReleaseAndTutorial);
  Engine::Ptr<Engine::Button> ButtonYes() const { return _buttonYes; }
  bool IsLoadedAutoReward() const { return _isLoadedAutoReward; }  // it is known what can be collected

  struct AutoBattleReward {
    int Type = 0, Id = 0;
    int64_t Amount = 0;
    bool IsRare = false;
    int DetailId1 = 0, DetailId2 = 0;
    explicit AutoBattleReward(const Engine::Value& record);
    std::string GroupKey() const;
    bool IsDispatchItem() const;
    GiftData ToGiftData() const { return {GiftData::GiftType(Type), Id, Amount, DetailId1, DetailId2}; }
  };
  // Equal rewards as one, except idols.
  static std::vector<AutoBattleReward> MergeReward(const Engine::Value& records);

 private:
  void ShowStage();
  void SetDispatchMissionItemUI();
  Engine::Task<> UpdateTime();
  Engine::Task<> SaveAutoReward();
  void GiveUp();
  void ShowReward(const AutoBattleReward& reward);
  void AskToReceive(int64_t dispatchItemAmount);
  Engine::Task<> ReceiveCoroutine();

  Engine::Ptr<Engine::Label> _titleText, _textTime, _maxTimeText;
  std::vector<Engine::Ptr<Engine::Label>> _textRewardPerMinutes;  // gold, idol experience, player experience
  Engine::Ptr<Engine::Label> _textDispatchItemCount, _textDispatchItemCountMax;
  Engine::Ptr<Engine::SceneObject> _rootIconParent, _objNoExistIndicator, _rareEffectBack, _rareEffectFront;
  Engine::Ptr<Engine::Button> _buttonYes, _buttonCancel;

  Next _onClickReceive, _openContentReleaseAndTutorial;
  bool _isLoadedAutoReward = false;
};
