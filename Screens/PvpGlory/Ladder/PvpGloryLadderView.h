// The ladder of the star stage: the podium, the rivals above the player, and the player's own standing.
#pragma once
#include "Screens/Market/MarketCategories.h"
#include "Screens/Pvp/Shared/PvpMatch.h"
#include "Screens/PvpGlory/PvpGloryRecords.h"
#include "Scripts/Common/Network/APIResult.h"

// Only pointers to these five are held, so the full headers are needed just in the source.
class PanelValueView;
class PvpGloryAutoRewardView;
class PvpGloryRivalContent;
class PvpGlorySceneManager;
class PvpGlorySelectRivalParts;

class PvpGloryLadderView : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(Engine::Ptr<PvpGlorySceneManager> screen);
  // From the reply to "Index", once the screen has read its share.
  void Show(const APIResult& reply);
  // Reloads the rivals alone, though the player's rank may change with them; season, parties and
  // reward stay as last shown.
  Engine::Task<> UpdateRival();

 private:
  void ShowRank(int rank);
  void UpdateDefense(const APIResult& userData);
  void UpdateAttack(const APIResult& userData);
  void UpdateRivalsView(const APIResult& reply);
  Engine::Task<> Refresh();
  // The text is a literal, so no one has to free or copy it.
  const char* RefusalOf(const PvpGloryRival& rival) const;
  Engine::Task<> StartBattle(PvpGloryRival rival);
  void ToEditDefenseParty();
  void OpenBattleHistoryWindow();

  Engine::Ptr<Engine::Label> _textSeason, _textSchedule, _textDescription, _textUserRank;
  Engine::Ptr<Engine::Button> _btnUpdateRivals, _btnPartyEdit, _btnHistory;
  Engine::Ptr<Engine::SceneObject> _rootRanking, _rootUserRank, _rootTextOutOfRank, _maskPartyEditBtn,
      _maskBtnHistory, _rootHistoryBadge;
  // The order matters: the first card stands for rank 1, the next for rank 2.
  std::vector<Engine::Ptr<PvpGloryRivalContent>> _podium;
  Engine::Ptr<PvpGlorySelectRivalParts> _templateSelectRivalParts;
  Engine::Ptr<PanelValueView> _panelUserPower, _defenseTotalPower;
  Engine::Ptr<PvpGloryAutoRewardView> _autoReward;

  // Set by Init and asked by Show and the handlers for the current state, which is not copied
  // here.
  Engine::Ptr<PvpGlorySceneManager> _screen;
  // From the latest reply: the attack goes into a match, the defence into the party editor.
  PvpMatch::Parties _userPartyAttack, _userPartyDefense;
  // A `_userRank` of 0 means that the player has no rank.
  int _seasonId = 0, _userRank = 0;
};
