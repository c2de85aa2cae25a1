// The qualifying of the grand prix: the best three, the player's rank and points, and the day's battles.
#pragma once
#include "Engine/Engine.h"

class PanelValueView;
class PvpExtraRankIconView;
class PvpExtraSceneManager;
class RankingInfoTop;
class RichTextWithUpDownButton;

class PvpExtraQualifyView : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(Engine::Ptr<PvpExtraSceneManager> screen);
  // The two ranks are those before and after a battle that has just ended.
  void UpdateUIQualify(int beforeRankID, int afterRankID);
  void UpdateQualifyRewardBadge();

 private:
  bool IsInTime() const;
  bool AdmitInTime() const;
  void ShowTopThree();
  void ShowNextReward();
  void ShowStanding(int rankId);
  void ShowPowers();
  void ShowBattles();
  void OnEditQualifyParty(bool isAttack);
  void OnClickButtonBattle();
  void ChangeSceneToBattle();
  Engine::Task<> LoadAndOpenQualifyRanking();
  Engine::Task<> LoadAndOpenQualifyHistory();

  std::vector<Engine::Ptr<RankingInfoTop>> _rankingInfoTop;
  Engine::Ptr<Engine::SceneObject> _noRanking, _noReward, _rootNextReward, _rootGemIcon, _rootCoinIcon,
      _rootPlace, _notJoined, _streakBonus, _badgeReward, _badgeHistory, _badgeBattle;
  Engine::Ptr<Engine::Label> _textRestTime, _textNextReward, _textPlace, _textPoint, _textRankName,
      _textNextRankName, _textGaugeStart, _textGaugePoint, _textGaugeEnd, _textBattlesLeft, _textBattlesMax,
      _textPrice;
  Engine::Ptr<PanelValueView> _attackPower, _defensePower;
  Engine::Ptr<Engine::Button> _buttonBattle, _buttonEditAttack, _buttonEditDefense, _buttonReward,
      _buttonRanking, _buttonHistory;
  Engine::Ptr<PvpExtraRankIconView> _rankIcon;
  Engine::Ptr<Engine::Image> _gauge;
  Engine::Ptr<RichTextWithUpDownButton> _usePoint;
  Engine::Ptr<PvpExtraSceneManager> _screen;
};
