// What the main quest has earned while the player was away, and the button that collects it.
#pragma once
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Window/VantorWindow.h"

class APIResult;
struct MstAreaStage;
class MstGiftPack;
struct MstVipLevel;

class AutoBattleWindow : public VantorWindow {
 public:
  HAS_FIELDS
  using Next = std::function<void()>;
  using OpenContentRelease = std::function<void(Next onFinish)>;
  static constexpr double LEAST_SECONDS = 10;  // before there is anything to collect

  void Init(std::function<void(Engine::Ptr<AutoBattleWindow>)> onClickReceive,
            OpenContentRelease openContentReleaseAndTutorial);
  Engine::Ptr<Engine::Button> ButtonYes() const { return _buttonYes; }
  bool IsLoadedAutoReward() const { return _isLoadedAutoReward; }  // it is known what can be collected

  struct AutoBattleReward {
    int Type = 0, Id = 0;
    int64_t Amount = 0;
    bool IsRare = false;
    int DetailId1 = 0, DetailId2 = 0;
    explicit AutoBattleReward(const Engine::Value& record);
    std::string GroupKey() const;
    GiftData ToGiftData() const { return {GiftData::GiftType(Type), Id, Amount, DetailId1, DetailId2}; }
  };
  // Equal rewards as one, except idols.
  static std::vector<AutoBattleReward> MergeReward(const Engine::Value& records);
  // What follows a collection: level-up, released contents, offers. It outlives the window.
  static Engine::Task<> NotifyNews(APIResult reply, OpenContentRelease openContentReleaseAndTutorial);
  static void Build(Engine::Ptr<Engine::SceneObject> root);

 protected:
  Engine::Task<> OnWindowClosed(Engine::Token token) override;

 private:
  using VantorWindow::Init;
  Engine::TimeSpan AccruedTime() const;
  Engine::Task<> SaveAutoReward();
  Engine::Task<> UpdateTime(Engine::Token token);
  void AskToReceive(int64_t stock, int64_t amount, int64_t max);
  Engine::Task<> ReceiveCoroutine();
  void SetDispatchMissionItemUI();
  void ShowRewards(const std::vector<AutoBattleReward>& rewards);

  Engine::Ptr<Engine::Label> _titleText, _textTime, _maxTimeText;
  std::vector<Engine::Ptr<Engine::Label>> _textRewardPerMinutes;  // gold, idol experience, player experience
  Engine::Ptr<Engine::Label> _textDispatchItemCount, _textDispatchItemCountMax;
  Engine::Ptr<Engine::SceneObject> _rootIconParent, _objNoExistIndicator, _objNotReceive;
  Engine::Ptr<Engine::Button> _buttonYes, _buttonCancel;

  Engine::TimeSpan _diffTime, _maxTime = Engine::TimeSpan::FromHours(12);
  std::function<void(Engine::Ptr<AutoBattleWindow>)> _onClickReceive;
  OpenContentRelease _openContentReleaseAndTutorial;
  Engine::CancelSource _updateTimeCancellation;
  bool _isLoadedAutoReward = false;
};
