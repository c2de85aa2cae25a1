// The screen of the fan meeting, a board game. The server rolls the dice and decides what every space brings;
// the screen keeps copies of its records, plays the outcomes back and offers what else can be done here.
#pragma once
#include "Screens/Sugoroku/SugorokuData.h"
#include "Scripts/Common/SceneTemplates/BaseLoadWaitScreen.h"

class SugorokuBoard;
class SugorokuMapScroller;
class SugorokuStatusView;
class SugorokuTurn;

class SugorokuSceneManager : public BaseLoadWaitScreen {
 public:
  HAS_FIELDS
  using SpaceType = Sugoroku::SpaceType;
  static constexpr const char *StringRewardKeep = "報酬キープ", *StringKeepingReward = "キープしている報酬",
                              *StringCanGetRewardAroundMap = "1周すると以下の報酬を入手できます";

  void Construct(Engine::Ptr<ScreenInstance> hostScene, SceneParametersPtr parameters) override;
  SugorokuData& Data() const { return *_data; }
  bool IsEnableControl() const { return _isEnableControl; }
  bool IsAuto() const { return _imageAutoEnable->active(); }
  void UpdateUI();
  void UpdateDiceText();
  void ReadResultAndSetAchievementBadgeActive(const APIResult& userData);
  void SetAchievementBadgeActive(bool on) { _rootAchievementBadge->SetActive(on); }

  // ---- what a turn leads to. Each ends when its windows are closed.
  Engine::Task<> CreateMessageWindow(std::string title, std::string detail);
  Engine::Task<> OpenReceiveWindow(std::vector<GiftData> giftList, std::string title,
                                   std::string message = {}, bool isGrouping = true);
  Engine::Task<> OpenMarketWindow();
  Engine::Task<> OfferRepair(SpaceType spaceType);
  Engine::Task<> AnswerQuiz(SugorokuQuiz quiz);
  Engine::Task<> LotOtherMap(bool isRevenge);
  Engine::Task<> SelectOnCaptured();
  Engine::Task<> ShowVisitRewards(APIResult reply);
  Engine::Task<> ReturnSelfMap();

 protected:
  Engine::Task<> Init(SceneParametersPtr parameters) override;

 private:
  // Switches the controls off for as long as it lives.
  [[nodiscard]] auto HoldControls() {
    return Engine::Finally([this, was = std::exchange(_isEnableControl, false)] { _isEnableControl = was; });
  }
  // The reply to a request of this screen. Automatic play does not go on after one that was dropped.
  Engine::Task<APIResult> Await(Engine::Task<APIResult> request);

  void BindButtons();
  template <class F>
  void Bind(Engine::Ptr<Engine::Button> button, F action);
  void BindAutoButton();
  Engine::Task<> ShowNews(APIResult opening);
  bool CheckChangedDate();
  Engine::Task<> GoBack();

  // ---- turns
  Engine::Task<> OnClickPlay();
  Engine::Task<> RollDice();
  void SetAuto(bool on);
  Engine::Task<> StartAutoPlay(Engine::Token cancel);
  Engine::Task<int> ChooseQuizAnswer(SugorokuQuiz quiz);
  Engine::Task<> SendQuizAnswer(int answerId);

  // ---- the own map
  Engine::Task<> OnClickSpace(SpaceType spaceType);
  Engine::Task<> RepairSpace(SpaceType spaceType);
  Engine::Task<> LevelUpSpace(SpaceType spaceType);
  Engine::Task<> OpenMapLevelDetail(int level, int64_t exp);
  Engine::Task<> OnClickBuyDice();
  Engine::Task<> BuyDice(int count);
  Engine::Task<> OpenRewardScoreWindow();

  // ---- other maps
  Engine::Task<> OnClickVisit(bool isRevenge);
  Engine::Task<> VisitOtherUserMap(int64_t selectedUserID, bool isRevenge);
  Engine::Task<> SendVisit(int64_t selectedUserID, bool isRevenge);
  Engine::Task<> VisitSpecialMap(APIResult reply);
  Engine::Task<> ChangeMap(Engine::Task<> loading = {});
  Engine::Task<> OpenUseCamouflageItemWindow();
  Engine::Task<> OpenKeepRewardWindow();
  Engine::Task<> PayPenalty();
  Engine::Task<> GiveUpVisit();

  Engine::Ptr<SugorokuBoard> _board;
  Engine::Ptr<SugorokuMapScroller> _scroller;
  Engine::Ptr<SugorokuStatusView> _statusView;
  Engine::Ptr<SugorokuTurn> _turn;
  Engine::Ptr<Engine::Button> _buttonBack, _buttonPass, _buttonGem, _buttonShop, _buttonMarket, _buttonLog,
      _buttonAchievement, _buttonRewardScore, _buttonKeepReward, _buttonVisitOtherMap,
      _buttonVisitOtherMapRevenge, _buttonReleaseItem, _buttonFreeVisitItem, _buttonBuyDice, _buttonPlay,
      _buttonAuto, _buttonAutoLock;
  Engine::Ptr<Engine::SceneObject> _rootAchievementBadge, _imageAutoEnable, _rootOtherMap;

  std::shared_ptr<SugorokuData> _data = std::make_shared<SugorokuData>();
  std::optional<SugorokuQuiz> _pendingQuiz;  // until the server has taken an answer
  Engine::Event<> _quizResumed;
  bool _isEnableControl = false;
  Engine::DateTime _startTime;
  Engine::CancelSource _autoPlay;
};
