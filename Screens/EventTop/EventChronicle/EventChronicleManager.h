// The page of a chronicle event: its picture, the time left, and the ways to its map, boss, missions,
// stories, pass, exchange and shop. The first visit plays the prologue.
#pragma once
#include "Screens/EventTop/EventChronicle/ChronicleRecords.h"
#include "Screens/EventTop/EventContentsBase.h"
#include "Scripts/Common/MasterData/MstSkill.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/UserData/UserPartyVantor.h"

class Countdown;
class ItemIcon;

class EventChronicleManager : public EventContentsBase {
 public:
  HAS_FIELDS
  static constexpr auto CONTROLLER = "EventChronicle";
  static constexpr int BOSS_ID = 1;

  ::MstEventChronicle MstEventChronicle;
  Table<MstEventChronicleBoss> MstEventChronicleBossList;
  Table<MstEventChronicleBossRanking> MstEventChronicleBossRankingList;
  Table<MstEventChronicleBossRankingReward> MstEventChronicleBossRankingRewardList;
  MstSkill MstEventChronicleBossPassiveSkill;
  ::UserEventChronicleStatus UserEventChronicleStatus;
  std::shared_ptr<UserPartyVantor> UserEventChronicleBossParty = std::make_shared<UserPartyVantor>();
  ::UserEventChronicleBossRanking UserEventChronicleBossRanking;
  Table<EventChronicleBossRanking> EventChronicleBossRankingList;
  Engine::DateTime DungeonClose;  // map and boss end before the event does

  static Engine::Ptr<EventChronicleManager> Shown();  // none on another page or screen
  static std::string RemainingTimeText(Engine::TimeSpan left);

  void Init() override;
  Engine::Task<APIResult> Request(std::string operation);  // behind the touch guard; the reply is read
  bool IsDungeonOpen() const;
  Engine::Task<> OpenEventChronicleBossWindow();
  void ChangeSceneToBossBattle();

 protected:
  void OnCreate() override;

 private:
  Engine::Task<> InitAsync();
  Engine::Task<APIResult> SetUp();
  void ReadAPIResult(const APIResult& reply);
  void InitHelpButton();
  void UpdateUI();
  void UpdatePeriod();
  Engine::Task<> ShowTutorial(MstContentTutorial tutorial);
  Engine::Task<> PlayPrologueADV(std::string script);

  Engine::Ptr<Engine::SceneObject> _content, _objEventFinished, _rootRecommendedReward;
  Engine::Ptr<Engine::Image> _imageKeyArt;
  Engine::Ptr<Engine::Button> _buttonMap, _buttonBoss, _buttonStory, _maskStory, _buttonReward,
      _buttonMission, _buttonExchange, _buttonShop;
  Engine::Ptr<Engine::SceneObject> _badgeMap, _badgeBoss, _badgeStory, _badgeReward, _badgeMission;
  Engine::Ptr<ItemIcon> _iconRecommendedReward;
  Engine::Ptr<Engine::Label> _textReleasedEpisode, _textEpisodeMax;
  Engine::Ptr<Countdown> _remainingTime;

  int _episodeMax = 0, _releasedEpisodeCount = 0;
  bool _hasUnreadEpisode = false, _canChallengeMission = false;
};
