/*
 * Turns the records into the labels and gauges round the board. Show refreshes everything from the
 * data it is given, the player's own status and the item amounts, so a change becomes visible only
 * when it is called again. ShowDice also works alone, for when just the dice have changed. A tap
 * on the owner's icon leaves through OnClickOwner with the level and experience of the map last
 * shown.
 */
#include "Screens/Sugoroku/SugorokuStatusView.h"

#include "Scripts/Common/Icon/FavoriteIcon.h"
#include "Scripts/Common/UI/CurrencyViewExtensions.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserItemManager.h"

using namespace Engine;
using AppConstData::Item::ItemId;

FIELDS_IN(SugorokuStatusView, Component, _currencyViews, _iconOwner, _textName, _textLevel, _textExp,
          _textExpNext, _imageExpGauge, _imageScoreGauge, _rootExp, _rootScoreBadge, _textDice,
          _textRewardScore, _textScoreBadge, _textVisitCount, _textRevengeCount, _textReleaseItem,
          _textFreeVisitItem, _rootGoal, _textPlace, _textGoal)

static constexpr ItemId CurrencyItemIDList[] = {ItemId::SUGOROKU_COIN, ItemId::GOLD, ItemId::FREE_GEM};

void SugorokuStatusView::Show(const SugorokuData& data) {
  const UserSugoroku& player = data.UserSugoroku;
  // The views are matched to the items by position, so _currencyViews needs at least three entries
  // in the order of the list; at() throws if one is missing.
  for (size_t i = 0; i < std::size(CurrencyItemIDList); ++i)
    CurrencyViewExtensions::SetupByItem(_currencyViews.at(i), int(CurrencyItemIDList[i]));
  ShowOwner(data);
  ShowGoal(player);
  ShowDice(player);
  ShowRewardScore(player.reward_score);
  _textVisitCount->text = std::to_string(player.visit_other_count);
  _textRevengeCount->text = std::to_string(player.visit_other_revenge_count);
  _textReleaseItem->text =
      std::to_string(UserItemManager::GetAmount(Sugoroku::ReleaseItemIDOnCaptured, true));
  _textFreeVisitItem->text = std::to_string(UserItemManager::GetAmount(Sugoroku::CamouflageItemID, true));
}
void SugorokuStatusView::ShowDice(const UserSugoroku& player) {
  // Rolls away from home don't depend on the dice count, as in OnClickPlay, hence the sign for no
  // limit.
  _textDice->text = player.IsOnOwnMap() ? std::to_string(player.dice) : "∞";
}
void SugorokuStatusView::ShowGoal(const UserSugoroku& player) {
  static const std::map<int64_t, const char*> goals = {
      {Sugoroku::SpecialMapIDGem, "ジェムを集めて1周しよう"},
      {Sugoroku::SpecialMapIDGold, "コインを集めて1周しよう"},
      {Sugoroku::SpecialMapIDMinusGem, "警備員をよけて1周しよう"}};
  // At home the texts below are still written but stay hidden with their root.
  _rootGoal->SetActive(!player.IsOnOwnMap());
  // The special maps are told by their id; any other id gets the texts of a visit, by whether it
  // is a revenge.
  if (auto goal = goals.find(player.other_user_id); goal != goals.end()) {
    _textPlace->text = "特殊マップ";
    _textGoal->text = goal->second;
  } else {
    _textPlace->text = player.is_revenge_other ? "おしのび訪問" : "訪問";
    _textGoal->text = player.is_revenge_other ? "施設に止まっていたずらしよう" : "報酬を集めて1周しよう";
  }
}
// A special map is nobody's: it shows the player.
void SugorokuStatusView::ShowOwner(const SugorokuData& data) {
  // Ids below OtherUserMapIDMin cover the own map and the special ones.
  const bool isOwn = data.UserSugoroku.other_user_id < Sugoroku::OtherUserMapIDMin;
  const UserStatus& owner = isOwn ? *UserData::Inst().USER_STATUS : data.OtherStatus;
  const UserSugoroku& map = isOwn ? data.UserSugoroku : data.OtherSugoroku;
  _iconOwner->Init(owner.favorite_unit_id, owner.favorite_frame_id, 0, owner.favorite_skin_id);
  // Level and experience are captured by value, so a tap reports what was on display. For another
  // player's map the experience is UNKNOWN_EXP.
  _iconOwner->SetClickEvent(
      [this, level = map.level, exp = isOwn ? map.exp : UNKNOWN_EXP] { OnClickOwner(level, exp); });
  _textName->text = owner.name;
  _textLevel->text = std::to_string(map.level);

  const auto gauge = data.MapExpGauge();
  // Hidden for another player's map, though the fields below are filled in any case.
  _rootExp->SetActive(isOwn);
  _imageExpGauge->fillAmount = gauge.fill;
  _textExp->text = std::to_string(map.exp);
  _textExpNext->text = std::to_string(gauge.next);
}
void SugorokuStatusView::ShowRewardScore(int score) {
  constexpr int BADGE_MAX = 99;
  // 250 points make 2 presents and a rest of 50: the label reads 50/100, the gauge is half full
  // and the badge says 2. The badge shows 99 as it is and 99+ from 100 presents, and is hidden at
  // 0.
  const int presents = score / RecievableRewardScore, rest = score % RecievableRewardScore;
  _textRewardScore->text = Format("{0}/{1}", rest, RecievableRewardScore);
  _imageScoreGauge->fillAmount = float(rest) / RecievableRewardScore;
  _textScoreBadge->text = presents > BADGE_MAX ? "99+" : std::to_string(presents);
  _rootScoreBadge->SetActive(presents > 0);
}
