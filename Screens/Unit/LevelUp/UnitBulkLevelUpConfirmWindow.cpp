/*
 * Shows the level span and, for each material, the amount before and after, then delivers a yes or
 * no to whoever awaits WhenAnswered. Both buttons answer through _answer: execute sets yes and
 * leaves the window open, so the caller has to close it, while cancel goes through Close, which
 * sets no.
 */
#include "Screens/Unit/LevelUp/UnitBulkLevelUpConfirmWindow.h"

#include "Screens/Unit/LevelUp/UnitLevelUpManager.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/UI/CurrencyFluctuationView.h"

using namespace Engine;
using AppConstData::Item::ItemId;

COMPONENT(UnitBulkLevelUpConfirmWindow)
FIELDS_IN(UnitBulkLevelUpConfirmWindow, VantorWindow, _txt_fromLevel, _txt_toLevel, _goldViewPair,
          _expViewPair, _essenceViewPair, _btn_cancel, _btn_execute)

void UnitBulkLevelUpConfirmWindow::Init(int fromLevel, int toLevel, int64_t gold, int64_t exp,
                                        int64_t essence) {
  _txt_fromLevel->text = std::to_string(fromLevel);
  _txt_toLevel->text = std::to_string(toLevel);
  // The cost of the whole span from fromLevel to toLevel, not of a single level.
  const auto need = UnitLevelUpManager::GetNeedItemToBulkLevelUp(fromLevel, toLevel);
  ShowUseResourceAmount(_goldViewPair, ItemId::GOLD, gold, need.gold);
  ShowUseResourceAmount(_expViewPair, ItemId::UNIT_EXPERIENCE, exp, need.exp);
  ShowUseResourceAmount(_essenceViewPair, ItemId::UNIT_ESSENCE, essence, need.essence);
  _btn_cancel->OnlyOnClick(this, [this] { Close(); });
  _btn_execute->OnlyOnClick(this, [this] { _answer.Set(true); });  // stays until the server has answered
}
void UnitBulkLevelUpConfirmWindow::ShowUseResourceAmount(Ptr<CurrencyFluctuationView> view, int itemId,
                                                         int64_t now, int64_t need) {
  // A material that isn't needed is hidden. With 500 held and 120 needed, the view shows 500 going
  // to 380.
  view->object()->SetActive(need >= 1);
  view->SetItemIcon(itemId);
  view->Output(now, now - need);
}
Task<bool> UnitBulkLevelUpConfirmWindow::WhenAnswered(Token token) {
  auto answer = _answer;  // outlives the window
  co_return co_await answer.With(token);
}
void UnitBulkLevelUpConfirmWindow::Close() {
  // Answers before the window goes away, so that a caller waiting for the decision isn't left
  // hanging when it is closed without one.
  _answer.Set(false);
  VantorWindow::Close();
}
