// The final tournament of the grand prix, in four tabs: the blocks, the best eight, past champions and the
// ranking of season points.
#pragma once
#include "Screens/Pvp/Shared/PvpMatch.h"
#include "Scripts/Common/Network/APIResult.h"

class PvpExtraBracket;
class PvpExtraPlayerSlot;
class PvpExtraPointRankingItem;
class PvpExtraSceneManager;
class ToggleTab;

class PvpExtraFinalView : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(Engine::Ptr<PvpExtraSceneManager> screen);
  Engine::Task<> OnBest64();
  Engine::Task<> OnBest8();
  Engine::Task<> OnChampion();
  Engine::Task<> OnExtraPointRanking();
  // Whether it has begun. It ends at the tournament again, without a result.
  static Engine::Task<bool> Replay(int seasonID, int roundID, int blockID, int positionID);

 private:
  enum Tab { BEST_64, BEST_8, CHAMPION, POINT_RANKING };
  Engine::Task<> OnChangeTab(int tab);
  void ShowTab(Tab tab);
  Engine::Task<> LoadBlock(int blockId);
  void ShowBracket(Tab tab, const APIResult& reply, bool isJoined);
  Engine::Task<> LoadPastRanking(int seasonId);
  void OnEditParty();

  Engine::Ptr<ToggleTab> _toggleTab;
  Engine::Ptr<Engine::SceneObject> _rootBracket, _rootChampions, _rootPointRanking, _rootJoined,
      _badgeEditParty, _badgeBet, _pointRankingContent;
  Engine::Ptr<PvpExtraBracket> _bracket;
  Engine::Ptr<Engine::Dropdown> _blockDropdown, _seasonDropdown;
  Engine::Ptr<Engine::Label> _textJoined, _textEditDeadline, _textBetDeadline;
  Engine::Ptr<Engine::Button> _buttonEditParty, _buttonBet, _buttonReward;
  std::vector<Engine::Ptr<PvpExtraPlayerSlot>> _rankers;
  Engine::Ptr<PvpExtraPointRankingItem> _pointRankingItem;

  Engine::Ptr<PvpExtraSceneManager> _screen;
  PvpMatch::Parties _party;
  Tab _shownTab = BEST_64;
  int _seasonID = 0, _pastSeasonID = 0, _blockID = 1, _phase = 0;
};
