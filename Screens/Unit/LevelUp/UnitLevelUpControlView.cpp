/*
 * Drives the level-up panel of one idol: either a button, with costs and a bulk button where they
 * apply, or a reason why levelling is impossible. ShowUnitLevelUpView drops what belonged to the
 * previous idol and picks the case; only an idol that can be levelled here gets a flow. After a
 * level-up the flow calls back, and ShowUnitLevelUpInfo chooses the panel anew from the temporary
 * level and amounts in the level-up manager.
 */
#include "Screens/Unit/LevelUp/UnitLevelUpControlView.h"

#include "Libraries/Orrel/Utils/ButtonOrrel.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Unit/LevelUp/UnitLevelUpFlow.h"
#include "Screens/Unit/UnitNavigation.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UI/CurrencyCostView.h"
#include "Scripts/Common/UI/CurrencyView.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/UserData/UserUnitLevelSync.h"

using namespace Engine;
using AppConstData::Item::ItemId;

COMPONENT(UnitLevelUpControlView)
FIELDS_IN(UnitLevelUpControlView, Component, _levelUpButton, _levelUpButtonText, _invalidLevelUpReasonText,
          _resourceTitle, _objLevelUpGrayout, _needResources, _invalidLevelUpView, _levelUpInterval,
          _initialContinueLevelUpInterval, _bulkLevelUpButton, _needResourcesViews)

static constexpr ItemId MATERIALS[] = {ItemId::GOLD, ItemId::UNIT_EXPERIENCE, ItemId::UNIT_ESSENCE};
// The bulk button appears only if the holdings reach this many levels further: at level 41, level
// 51 must be reachable.
static constexpr int BULK_LEVELS = 10;

void UnitLevelUpControlView::ShowUnitLevelUpView(std::shared_ptr<UserUnit> userUnit, bool isHelpUnit,
                                                 UnitLevelUpManager::Ref levelUpManager,
                                                 Action onUnitLevelUpAction) {
  // Comes first, so that a press still held for the previous idol can't go on levelling.
  _press.Cancel();
  _userUnit = std::move(userUnit);
  _levelUpManager = std::move(levelUpManager);
  _onUnitLevelUp = std::move(onUnitLevelUpAction);
  // The handlers are added, not replaced, further down; without clearing, a tap would also do what
  // it did for the previous idol.
  _levelUpButton->clicked.Clear();
  _levelUpButton->OnLongTapStart.Clear();
  _levelUpButton->OnLongTapEnd.Clear();
  ShowHoldings();
  // A help unit gets no panel at all, but the holdings above have already been refreshed.
  if (isHelpUnit) return Show({});
  const auto lessonRoom = [this] { UnitNavigation::GotoLessonRoom(_userUnit).Forget(); };
  // The order of these cases matters, as each returns: an idol in level sync gets the sync message
  // or the way to it even if a later case fits too. PASCUE idols are sent to the lesson room
  // instead of being levelled here.
  if (_userUnit->IsInLevelSync()) {
    if (UserData::Inst().USER_LEVEL_SYNC_STATUS->IsUnlockReinforce())
      return SwitchWayView("Lv上限解放", [] { UnitNavigation::GotoLevelSync().Forget(); });
    return SwitchInvalidLevelUpView("掲載枠設定中は\nレベルアップできません");
  }
  if (_userUnit->IsGrowthSyncBase())
    return SwitchInvalidLevelUpView("絆を結んでいる間は\nレベルアップできません");
  if (_userUnit->CampId() == AppConstData::Unit::Camp::PASCUE)
    return SwitchWayView("レッスンルームへ", lessonRoom);
  RegisterLevelUpCallback();
  ShowUnitLevelUpInfo();
}
void UnitLevelUpControlView::RegisterLevelUpCallback() {
  // The flow holds the idol and manager it was constructed with, so a new one is made for each
  // idol and the old one removed.
  if (_nowUnitLevelUpFlow) _nowUnitLevelUpFlow->Destroy();
  _nowUnitLevelUpFlow = object()->Add<UnitLevelUpFlow>();
  _nowUnitLevelUpFlow->Construct(_userUnit, _levelUpManager, _levelUpInterval,
                                 _initialContinueLevelUpInterval, [this] {
                                   _onUnitLevelUp();
                                   ShowUnitLevelUpInfo();
                                 });
  _levelUpManager->OnInit.Add(this, [this] { ShowUnitLevelUpInfo(); });
  // In the tutorial step a plain tap starts the flow; otherwise it is the start of a long tap.
  auto& begin = UnitLevelUpFlow::IsTutorialStep() ? _levelUpButton->clicked : _levelUpButton->OnLongTapStart;
  // Each press gets a fresh token, which the end of the long tap cancels; that is how letting go
  // stops the repetition. The bulk flow below takes the component's own token, so releasing a
  // press doesn't end it.
  begin.Add(this, [this] { return _nowUnitLevelUpFlow->TryLevelUpFlow(_press.Renew(token())); });
  _levelUpButton->OnLongTapEnd.Add(this, [this] { _press.Cancel(); });
  _bulkLevelUpButton->OnlyOnClick(this, [this] { return _nowUnitLevelUpFlow->BulkLevelUpFlow(token()); });
}

void UnitLevelUpControlView::ShowHoldings() {
  // Paired with MATERIALS by position, so both must keep the order gold, experience, essence.
  // These are the manager's temporary amounts, which lets the menu follow a level-up in progress.
  const int64_t amounts[] = {_levelUpManager->TempGoldAmount(), _levelUpManager->TempExpAmount(),
                             _levelUpManager->TempEssenceAmount()};
  for (size_t i = 0; i < std::size(MATERIALS); ++i)
    if (auto counter = Common::Inst()->GlobalMenu()->ResourcesView->GetCurrencyView(int(MATERIALS[i])))
      counter->SetAmountText(amounts[i]);
}
void UnitLevelUpControlView::ShowUnitLevelUpInfo() {
  ShowHoldings();
  // Tested before the rank's cap and the materials, so this reason wins when several limits are
  // met.
  if (_levelUpManager->IsReachLevelDifferenceLimitFromRefLevel())
    return SwitchInvalidLevelUpView(
        Format("広報室の選抜メンバーの\nLv差は最大{0}です", AppConstData::Unit::LEVEL_CAP_BY_LEVEL_SYNC));
  const bool hasResource = !_levelUpManager->IsMaterialMissing();
  // At the cap of the current rank the button stays if a higher rank exists, but without costs or
  // bulk levelling. Only at the highest rank does the panel give a reason instead.
  if (_levelUpManager->IsReachMaxLevelInNowRank()) {
    if (_userUnit->IsMaxRank()) return SwitchInvalidLevelUpView("これ以上\nレベルアップできません");
    return SwitchCanLevelUpView(false, false, hasResource);
  }
  const int reachable = _levelUpManager->GetReachableLevelByUsingCurrentItems();
  SwitchCanLevelUpView(true, reachable >= _levelUpManager->TempLevel() + BULK_LEVELS, hasResource);
  auto* need = _levelUpManager->GetNeedItemToLevelUp();
  if (!need) return;
  // _needResourcesViews must hold exactly three views in the order of MATERIALS: these lines use
  // indices 0 to 2, and the loop below reads MATERIALS at the index of each view.
  _needResourcesViews[0]->SetCurrencyText(need->gold, _levelUpManager->TempGoldAmount());
  _needResourcesViews[1]->SetCurrencyText(need->exp, _levelUpManager->TempExpAmount());
  _needResourcesViews[2]->SetCurrencyText(need->essence, _levelUpManager->TempEssenceAmount());
  for (size_t i = 0; i < _needResourcesViews.size(); ++i)
    _needResourcesViews[i]->SetIconImage(int(MATERIALS[i]));
}

// ---------------------------------------------------------------- what it shows
void UnitLevelUpControlView::Show(Parts parts) {
  // Parts not named by the caller are false, so each call also hides what the last case had shown.
  // Costs and bulk alone don't make the panel visible; it needs the button or a reason.
  const auto [button, costs, bulk, reason] = parts;
  object()->SetActive(button || reason);
  _levelUpButton->object()->SetActive(button);
  _needResources->SetActive(costs);
  _resourceTitle->object()->SetActive(costs);
  _bulkLevelUpButton->object()->SetActive(bulk);
  _invalidLevelUpView->SetActive(reason);
}
void UnitLevelUpControlView::SwitchInvalidLevelUpView(std::string reason) {
  // This can happen in the middle of a long press, when a level-up has just reached a limit. The
  // press is ended here, before its button disappears.
  _press.Cancel();
  Show({.reason = true});
  _invalidLevelUpReasonText->text = std::move(reason);
}
void UnitLevelUpControlView::SwitchWayView(std::string caption, Action go) {
  Show({.button = true});
  // Clears the gray that an idol short of materials may have left behind, as this button needs
  // none.
  _objLevelUpGrayout->SetActive(false);
  _levelUpButtonText->text = std::move(caption);
  _levelUpButton->clicked.Add(this, std::move(go));
}
void UnitLevelUpControlView::SwitchCanLevelUpView(bool showNeedResources, bool withBulkLevelUp,
                                                  bool hasResource) {
  Show({.button = true, .costs = showNeedResources, .bulk = withBulkLevelUp});
  // Missing materials only gray the button; its handlers stay attached.
  _objLevelUpGrayout->SetActive(!hasResource);
  _levelUpButtonText->text = "レベルアップ";
}
