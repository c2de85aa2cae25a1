// The players who have dealt the most damage to the chronicle's boss.
#pragma once
#include "Screens/EventTop/EventChronicle/ChronicleRecords.h"
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;
class EventChronicleManager;
class FavoriteIcon;

class EventChronicleBossRankingParts : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const EventChronicleBossRanking& rankingData);

 private:
  Engine::Task<> OpenBattleStatsWindow(int64_t userID, int eventID);

  std::vector<Engine::Ptr<Engine::SceneObject>> _plates;  // the plain one, then the medals
  Engine::Ptr<Engine::Label> _textRank, _textName, _textPoint;
  Engine::Ptr<FavoriteIcon> _favoriteIcon;
  Engine::Ptr<Engine::Button> _buttonHistory;
};

class EventChronicleBossRankingWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(Engine::Ptr<EventChronicleManager> manager);

 private:
  Engine::Ptr<Engine::SceneObject> _rootUserRank, _rootNotJoined, _objNoEntries, _rowTemplate;
  Engine::Ptr<Engine::Label> _textUserRank, _textUserPoint;
  Engine::Ptr<CachedVerticalList> _list;
  Engine::Ptr<Engine::Button> _buttonReward;

  std::vector<EventChronicleBossRanking> _entries;
};
