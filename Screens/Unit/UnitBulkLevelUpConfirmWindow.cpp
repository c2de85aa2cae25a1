#include "Screens/Unit/UnitBulkLevelUpConfirmWindow.h"

#include "Screens/Unit/UnitLevelUpManager.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/UI/CurrencyFluctuationView.h"

using namespace Engine;
using AppConstData::Item::ItemId;

COMPONENT(UnitBulkLevelUpConfirmWindow)
FIELDS_IN(UnitBulkLevelUpConfirmWindow, VantorWindow, _textTitle, _txt_fromLevel, _txt_toLevel, _goldViewPair,
          _expViewPair, _essenceViewPair, _btn_cancel, _btn_execute)

void UnitBulkLevelUpConfirmWindow::Initialize(int fromLevel, int toLevel, int64_t gold, int64_t exp,
                                              int64_t essence) {
  _textTitle->text = "まとめてレベルアップ";
  _txt_fromLevel->text = Format("<size=34>Lv.{0}</size>　から", fromLevel);
  _txt_toLevel->text = Format("<color=#FF438C><size=56>Lv.{0}</size></color>", toLevel);
  const auto need = UnitLevelUpManager::GetNeedItemToBulkLevelUp(fromLevel, toLevel);
  ShowUseResourceAmount(_goldViewPair, int(ItemId::GOLD), gold, need.gold);
  ShowUseResourceAmount(_expViewPair, int(ItemId::UNIT_EXPERIENCE), exp, need.exp);
  ShowUseResourceAmount(_essenceViewPair, int(ItemId::UNIT_ESSENCE), essence, need.essence);
  _btn_cancel->OnlyOnClick(this, [this] { Close(); });
  _btn_execute->OnlyOnClick(this, [this] { _answer.Set(true); });  // stays until the server has answered
}
void UnitBulkLevelUpConfirmWindow::ShowUseResourceAmount(Ptr<CurrencyFluctuationView> view, int itemId,
                                                         int64_t now, int64_t need) {
  view->object()->SetActive(need >= 1);
  view->SetItemIcon(itemId);
  view->object()->Find("Caption")->Get<Label>()->text = "";  // the icons say it
  view->Output(now, now - need);
}
Task<bool> UnitBulkLevelUpConfirmWindow::WhenAnswered(Token token) {
  auto answer = _answer;  // outlives the window
  co_return co_await answer.With(token);
}
void UnitBulkLevelUpConfirmWindow::Close() {
  _answer.Set(false);
  VantorWindow::Close();
}
