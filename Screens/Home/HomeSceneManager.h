// The home screen: the player's idols, who live and talk there, the way into the main quest, and what it has
// earned meanwhile. On its way in it tells everything that is new.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Home/HomeUnitSettingDataTable.h"
#include "Screens/Home/UserHomeSetting.h"
#include "Scripts/Common/MasterData/MstTopic.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Puppet/PuppetImageEventHandler.h"
#include "Scripts/Screens/Main/BaseLoadWaitScreen.h"

class AutoBattleWindow;
class HomeLessonWindowView;
class HomeMainQuestButton;
class HomeMessageController;
class IntervalEvent;
class QuickBattleWindow;
class UnitListVisualView;
class MstGiftPack;
struct MstVipLevel;
struct UserAreaStage;
struct UserEventStatus;

class HomeSceneManager : public BaseLoadWaitScreen {
 public:
  HAS_FIELDS
  using Next = std::function<void()>;
  static constexpr float HomeUnitDistanceShortOffset = 3.2f;
  static constexpr const char *NEWS_DAY_KEY = "news_window_open_day",
                              *ITEM_CHECK_KEY = "ITEM_LIMITED_CHECK_LAST_TIME_{0}";

  void Construct(Engine::Ptr<ScreenInstance> hostScene, SceneParametersPtr parameters) override;
  void SetActiveGlobalMenu();
  void ShowUIList(bool isShow);
  void PlayHomeBGM();
  void SetNotPlayingUnitVoice(bool on) { _isNotPlayUnitVoice = on; }
  bool IsNotPlayUnitVoice() const { return _isNotPlayUnitVoice; }
  void DisposeUnitTouchEvent() { _imagePuppetEventHandler.DisposeUnitTouchEvent(); }
  Engine::Ptr<::HomeMainQuestButton> HomeMainQuestButton() const { return homeMainQuestbutton; }

  // One release after the other; `onFinish` runs when none is left or the player has gone elsewhere.
  Engine::Task<> OpenContentReleaseAndTutorial(Next onFinish);
  static bool IsOpenContentReleaseWindow(int contentId);
  static void NotifyTimeSale(std::vector<MstGiftPack> packs, Next onFinish);  // offers of the shop
  static void OpenTimeSaleGiftPack(std::vector<MstGiftPack> packs, size_t index, Next onFinish);
  void LoadLoginBonus(const UserEventStatus& status);
  static void Build(Engine::Ptr<HomeSceneManager> screen);

 protected:
  Engine::Task<> Init(SceneParametersPtr parameters) override;
  void OnDestroy() override;

 private:
  // ---- data
  Engine::Task<> LoadData();
  void ShowMarks(const APIResult& reply);
  Engine::Task<> LoadDataSeparatedAsync();

  // ---- idols and background
  Engine::Task<> ShowHomeBg(std::string address);
  Engine::Task<> UpdateHomeSetting(UserHomeSetting setting, bool isLoadBg);
  Engine::Task<> CreateHomeUnit(int distanceMode, Engine::Ptr<PuppetImage> image, UserHomeSetting setting);
  void OnTouchUnit(const std::string& area, int unitId);
  void Subscribe();

  // ---- idle rewards
  void StartAutoBattleTimer();
  void OpenAutoBattleRewardWindow();
  void OnClickQuickReceive();
  void ShowQuickMarks();
  Engine::Task<> ShowLessonWindow(UserHomeSetting setting, bool isReceive);

  // ---- notices
  Engine::Task<> FadeInOnce();
  Engine::Task<> PlayFirstVisit();
  Engine::Task<bool> NarrowAndOpenTopic();
  Engine::Task<> NotifyNews();
  Engine::Task<bool> OpenLoginBonus();
  Engine::Task<> NotifyContentRelease();
  Engine::Task<> PlayContentReleaseAdv(int contentId, Next onFinish);
  bool IsTopScreen() const;

  Engine::Ptr<Engine::Image> homeBg, unitIllustBg;
  Engine::Ptr<Engine::SceneObject> firstVisitBgObj;
  Engine::Ptr<Engine::Button> buttonQuick;
  Engine::Ptr<Engine::SceneObject> objQuickAttention, animQuickRewardUpBalloon;
  Engine::Ptr<UnitListVisualView> unitListVisualView;
  std::vector<Engine::Ptr<Engine::SceneObject>> switchShowUiList;
  Engine::Ptr<HomeMessageController> homeMessageController;
  Engine::Ptr<HomeLessonWindowView> lessonRoomView;
  Engine::Ptr<::HomeMainQuestButton> homeMainQuestbutton;
  Engine::Ptr<Engine::CanvasGroup> canvasGroupHomeScreen;
  static const HomeUnitSettingDataTable homeUnitSettingDataTable;

  Engine::Ptr<ScreenInstance> HostScene;
  Engine::Ptr<Engine::Camera> cameraPuppet;
  std::unique_ptr<IntervalEvent> intervalTimerEvent;
  Engine::TimeSpan diffTime, maxTime;
  const MstVipLevel* mstVipLevel = nullptr;
  APIResult apiResult;
  std::shared_ptr<UserAreaStage> userAreaStage;
  float resultMainQuestRewardRate = 0;
  bool isBGInited = false, _isNotPlayUnitVoice = false, _hasQuickRewardUp = false;
  std::vector<int> canShowLessonListIds;
  std::string firstVisitADVScript;
  PuppetImageEventHandler _imagePuppetEventHandler;
  std::vector<MstTopic> mstTopicList;
  std::vector<MstTopicGroup> mstTopicGroupList;
  std::vector<int> alreadyReadTopicIdList;
  UserHomeSetting userHomeSettingData;
  int _settings = 0;  // counts the settings shown: of two that load at once the later wins
};
