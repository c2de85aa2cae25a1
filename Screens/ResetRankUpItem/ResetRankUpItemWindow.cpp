#include "Screens/ResetRankUpItem/ResetRankUpItemWindow.h"

#include "Screens/ResetRankUpItem/ResetRankUpItemAPI.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Reward/RewardListView.h"
#include "Scripts/Common/UI/CurrencyFluctuationView.h"
#include "Scripts/Common/Unit/UtilRankUp.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(ResetRankUpItemWindow)
FIELDS_IN(ResetRankUpItemWindow, VantorWindow, _textDescription, _returnItems, _useCostView, _btnOK)

void ResetRankUpItemWindow::Create(int targetItemId, std::function<void()> onReset) {
  using namespace AppConstData::Unit;
  if (Rank(UtilRankUp::ItemUnitRank(targetItemId)) < Rank::ELITE_PLUS)
    return void(Tell(Format(TEXT_CANT_RESET_BY_RANK, RankTextDict.GetOrDefault(Rank::ELITE_PLUS, ""))));
  ShowWindow<ResetRankUpItemWindow>(targetItemId, onReset);
}
void ResetRankUpItemWindow::Init(int targetItemId, std::function<void()> onReset) {
  _targetItemId = targetItemId;
  _onReset = onReset;
}
Task<> ResetRankUpItemWindow::Prepare(Token token) {
  const auto terms = co_await ResetRankUpItemAPI::GetRankResetReturnGifts(_targetItemId).With(token);
  const int64_t owned = UserItemManager::GetAmount(terms.costItemId, true);
  _returnItems->Init(terms.returned, IconSize::GIFT);
  _textDescription->text = Format(TEXT_DESCRIPTION, terms.cost);
  _useCostView->SetItemIcon(terms.costItemId);
  _useCostView->Output(owned, owned - terms.cost);
  _btnOK->interactable = owned >= terms.cost;
  _btnOK->OnlyOnClick(this, [this] {
    AskYesNo({.Title = "分解確認", .Message = TEXT_CONFIRM_RANK_RESET})
        .IfYes(this, &ResetRankUpItemWindow::RankReset);
  });
}
Task<> ResetRankUpItemWindow::RankReset() {
  co_await ResetRankUpItemAPI::ResetRankUpItem(_targetItemId).With(token());
  if (_onReset) _onReset();
  IsPlayCloseSE = false;
  Close();
}
