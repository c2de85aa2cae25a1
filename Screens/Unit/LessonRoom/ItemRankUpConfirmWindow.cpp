#include "Screens/Unit/LessonRoom/ItemRankUpConfirmWindow.h"

#include "Screens/Unit/LessonRoom/ItemRankUpResultWindow.h"
#include "Screens/Unit/LessonRoom/RankUpAPI.h"
#include "Screens/Unit/RankUp/RankUpUsedMaterialsView.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/Unit/UnitRarityView.h"
#include "Scripts/Common/Unit/UtilRankUp.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(ItemRankUpConfirmWindow)
FIELDS_IN(ItemRankUpConfirmWindow, VantorWindow, _itemIconBefore, _itemIconAfter, _beforeRarityView,
          _afterRarityView, _materialsView, _btnExcute)

static void ShowCrystal(ItemIcon& icon, UnitRarityView& rarity, int unitId, int rank) {
  icon.Init(UtilRankUp::GetRankUpItemId(unitId, rank), 0);
  icon.SetDescriptionEvent();
  rarity.Show(rank, UnitRarityView::FrameType::LEFT, true, UnitRarityView::SCALE_CONFIRM).Forget();
}

void ItemRankUpConfirmWindow::Init(int targetId, std::vector<int> selectedMaterialItemList,
                                   Action<> onCloseEvent) {
  _targetId = targetId;
  _materials = std::move(selectedMaterialItemList);
  _onCloseEvent = std::move(onCloseEvent);
  const int unitId = UtilRankUp::ItemUnitId(targetId), baseRank = UtilRankUp::ItemUnitRank(targetId);
  ShowCrystal(*_itemIconBefore, *_beforeRarityView, unitId, baseRank);
  ShowCrystal(*_itemIconAfter, *_afterRarityView, unitId, baseRank + 1);
  _materialsView->Show(_materials);
  _btnExcute->OnlyOnClick(this, &ItemRankUpConfirmWindow::OnClickExecute);
}
void ItemRankUpConfirmWindow::OnClickExecute() {
  const Action<> execute(this, &ItemRankUpConfirmWindow::ExecuteItemRankUp);
  if (UtilRankUp::ItemUnitRank(_targetId) + 1 < int(AppConstData::Unit::Rank::EPIC)) return execute();
  AskYesNo({.Title = "確認", .Message = WARNING_MESSAGE_CONFIRM_ITEM_RANK_UP}).IfYes(execute);
}
Task<> ItemRankUpConfirmWindow::ExecuteItemRankUp() {
  const auto obtained = co_await RankUpAPI::RankUpItems({{_targetId, _materials}}).With(token());
  if (!obtained.empty()) ShowWindow<ItemRankUpResultWindow>(obtained.front(), "ランクアップ完了");
  _onCloseEvent();
  Close();
}
