// The numbers round the board: whose map it is and its level, currencies, dice, tickets and the reward score.
#pragma once
#include "Screens/Sugoroku/SugorokuData.h"

class CurrencyView;
class FavoriteIcon;

class SugorokuStatusView : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr int RecievableRewardScore = 100;  // one present takes so much
  static constexpr int64_t UNKNOWN_EXP = -1;         // of another player's map
  Engine::Event<int, int64_t> OnClickOwner;          // the level and the experience of the map

  void Show(const SugorokuData& data);
  void ShowDice(const UserSugoroku& player);

 private:
  void ShowOwner(const SugorokuData& data);
  void ShowGoal(const UserSugoroku& player);  // away from home
  void ShowRewardScore(int score);

  std::vector<Engine::Ptr<CurrencyView>> _currencyViews;
  Engine::Ptr<FavoriteIcon> _iconOwner;
  Engine::Ptr<Engine::Label> _textName, _textLevel, _textExp, _textExpNext;
  Engine::Ptr<Engine::Image> _imageExpGauge, _imageScoreGauge;
  Engine::Ptr<Engine::SceneObject> _rootExp, _rootScoreBadge, _rootGoal;
  Engine::Ptr<Engine::Label> _textDice, _textRewardScore, _textScoreBadge, _textVisitCount, _textRevengeCount,
      _textReleaseItem, _textFreeVisitItem, _textPlace, _textGoal;
};
