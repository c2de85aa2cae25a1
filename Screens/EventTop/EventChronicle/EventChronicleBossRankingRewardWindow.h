// What each band of the boss ranking earns, and what the player's present rank would.
#pragma once
#include "Screens/EventTop/EventChronicle/ChronicleRecords.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Window/VantorWindow.h"

class EventChronicleManager;
class RewardListView;

class EventChronicleBossRankingRewardParts : public Engine::Component {
 public:
  HAS_FIELDS
  static std::string RanksText(const MstEventChronicleBossRanking& band, bool isLast);
  void Init(const MstEventChronicleBossRanking& band, const std::vector<GiftData>& rewards, bool isLast);

 private:
  std::vector<Engine::Ptr<Engine::SceneObject>> _plates;  // the plain one, then the medals
  Engine::Ptr<Engine::Label> _textRank;
  Engine::Ptr<RewardListView> _rewards;
};

class EventChronicleBossRankingRewardWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(Engine::Ptr<EventChronicleManager> manager);

 private:
  Engine::Ptr<Engine::SceneObject> _rootUserRank, _rootNotRanked;
  Engine::Ptr<Engine::Label> _textUserRank;
  Engine::Ptr<RewardListView> _userRewards;
  Engine::Ptr<EventChronicleBossRankingRewardParts> _bandTemplate;
};
