/*
 * Shows the hourly coin, the coin held against its limit, and the button that collects it. The
 * owner supplies the collecting action through Init and must set CoinMax before UpdateView, which
 * reads it.
 */
#include "Screens/Pvp/High/PvpHighRewardView.h"

#include "Screens/Global/GlobalReceiveAnimationCanvas.h"
#include "Screens/Pvp/Shared/PvpRows.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"

using namespace Engine;

FIELDS_IN(PvpHighRewardView, Component, _coinIconRoot, _rootBadgeReceiveCoin, _textCoinAddPerHour,
          _textCurrentCoin, _buttonReceiveCoin)

static constexpr int COIN = AppConstData::Item::ItemId::ARENA_COIN;

void PvpHighRewardView::Init(Action<> onReceiveReward) {
  PvpRows::ShowItem(_coinIconRoot, COIN, 0, IconSize::TILE);
  _buttonReceiveCoin->OnlyOnClick(this, onReceiveReward);
}
void PvpHighRewardView::UpdateView(int64_t coinAddAmount, int64_t currentCoinAmount, bool showBadge,
                                   bool canReceive) {
  _textCoinAddPerHour->text = Format("{0}/ｈ", coinAddAmount);
  // The amount changes colour on reaching the limit: with a CoinMax of 100, 99 has the first
  // colour and 100 the second. The limit itself has its own size and colour.
  _textCurrentCoin->text =
      Format("{0}{1}<size=24><color=#6e647dbf>/{2}",
             currentCoinAmount < CoinMax ? "<color=#6e647d>" : "<color=#ff8228>", currentCoinAmount, CoinMax);
  _rootBadgeReceiveCoin->SetActive(showBadge);
  _buttonReceiveCoin->interactable = canReceive;
}
void PvpHighRewardView::FlyToHeader() {
  // The animation starts at the coin icon, of which only x and y are passed.
  const Vector3 start = _coinIconRoot->worldPosition();
  Common::Inst()->GlobalReceiveAnimationCanvas->MoveRewardEndPoint(COIN, {start.x, start.y});
}
