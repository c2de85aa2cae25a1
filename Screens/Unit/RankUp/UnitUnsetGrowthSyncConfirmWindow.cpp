#include "Screens/Unit/RankUp/UnitUnsetGrowthSyncConfirmWindow.h"

#include "Screens/Unit/RankUp/GrowthSyncRules.h"
#include "Screens/Unit/RankUp/RankChangeView.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UI/CurrencyFluctuationView.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

COMPONENT(UnitUnsetGrowthSyncConfirmWindow)
FIELDS_IN(UnitUnsetGrowthSyncConfirmWindow, VantorWindow, _changeView, _textDescription, _gemView,
          _buttonExecute, _buttonCancel)

// A guest has no potential of her own, a lent one no rank and level either.
static RankChangeView::Stage Alone(const UserUnit& guest) {
  if (guest.IsSample()) return {int(AppConstData::Unit::Rank::ELITE), 1, guest.interior_skill_level()};
  return {guest.rank, guest.level, guest.interior_skill_level()};
}

void UnitUnsetGrowthSyncConfirmWindow::Init(int64_t refId, int refType, Action<> onExecuteUnsetEvent) {
  constexpr int PRICE = GrowthSyncRules::NEED_GEM_AMOUNT_TO_UNSET_GROWTH_SYNC;
  const int64_t gems = UserItemManager::GetTotalGemAmount();
  _textDescription->text = Format("{0}ジェムを消費して、絆を解除します", PRICE);
  _gemView->SetItemIcon(AppConstData::Item::ItemId::FREE_GEM);
  _gemView->Output(gems, gems - PRICE);
  if (auto guest = UserData::Inst().GetUserUnitContainSample(refId, refType))
    _changeView->Show(*guest, Alone(*guest), RankChangeView::Change::FALL);
  _buttonCancel->OnlyOnClick(this, [this] { Close(); });
  _buttonExecute->OnlyOnClick(this,
                              [=] { return ExecuteUnsetGrowthSync(refId, refType, onExecuteUnsetEvent); });
}
Task<> UnitUnsetGrowthSyncConfirmWindow::ExecuteUnsetGrowthSync(int64_t refId, int refType,
                                                                Action<> onFinishEvent) {
  auto hub = Common::Inst();
  TouchGuardScope guard;
  co_await Server::Change("UnitGrowthSync", "unsetGrowthSyncUsingGem",
                          {{"base_user_unit_ref_id", refId}, {"base_user_unit_ref_type", refType}});
  onFinishEvent();
  co_await hub->WindowManager->CloseAllWindow();
  Tell("絆解除", "アイドルの絆が解除されました");
}
