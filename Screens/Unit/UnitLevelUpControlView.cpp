/*
 * Decides what the player can do about an idol's level and shows just that: nothing, a reason why
 * not, a button to another screen, or the level-up button with its costs. ShowUnitLevelUpView is
 * the way in; it clears what the former idol left and picks the case. For an idol that can be
 * raised here, a UnitLevelUpFlow does the work and calls back, upon which the owner is told and
 * the card is drawn again from the manager's temporary values. All holds of the button run under
 * _press, so one Cancel ends them.
 */
#include "Screens/Unit/UnitLevelUpControlView.h"

#include "Engine/Ui/Make.h"
#include "Engine/Ui/TemplateBuilder.h"
#include "Libraries/Orrel/Utils/ButtonOrrel.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Unit/UnitLevelUpFlow.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UI/CurrencyCostView.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/UserData/UserUnitLevelSync.h"

using namespace Engine;
using AppConstData::Item::ItemId;

FIELDS_IN(UnitLevelUpControlView, Component, _levelUpButton, _levelUpButtonText, _invalidLevelUpReasonText,
          _resourceTitle, _objLevelUpGrayout, _needResources, _levelUpInterval,
          _initialContinueLevelUpInterval, _bulkLevelUpButton, _needResourcesViews)

static constexpr ItemId MATERIALS[] = {ItemId::GOLD, ItemId::UNIT_EXPERIENCE, ItemId::UNIT_ESSENCE};
static constexpr int BULK_LEVELS = 10;

// The cases are tried in order and the first match decides. The manager is needed for lent idols,
// too, since the holdings are shown before that check.
void UnitLevelUpControlView::ShowUnitLevelUpView(std::shared_ptr<UserUnit> userUnit, bool isHelpUnit,
                                                 UnitLevelUpManager::Ref levelUpManager,
                                                 Action onUnitLevelUpAction) {
  // A hold that began on the former idol must not run on into the new one.
  _press.Cancel();
  _userUnit = std::move(userUnit);
  _levelUpManager = std::move(levelUpManager);
  _onUnitLevelUp = std::move(onUnitLevelUpAction);
  // The cases below add their handlers to the same button. Without clearing, a button that leads
  // to another screen could also raise the level.
  _levelUpButton->clicked.Clear();
  _levelUpButton->OnLongTapStart.Clear();
  _levelUpButton->OnLongTapEnd.Clear();
  ShowHoldings();
  // Hides the whole card, see Show.
  if (isHelpUnit) return Show(false, false, false, false);
  const auto lessonRoom = [this] { UnitLevelUpFlow::GotoLessonRoom(_userUnit).Forget(); };
  if (_userUnit->IsInLevelSync()) {
    // An idol in level sync gets a way to the LevelSync screen only when reinforcing is unlocked;
    // before that it gets the reason.
    if (UserData::Inst().USER_LEVEL_SYNC_STATUS->IsUnlockReinforce())
      return SwitchWayView("Lv上限解放", [] { GlobalFooter::OpenStacked(ScreenName::LevelSync).Forget(); });
    return SwitchInvalidLevelUpView("掲載枠設定中は\nレベルアップできません");
  }
  if (_userUnit->IsGrowthSyncBase())
    return SwitchInvalidLevelUpView("絆を結んでいる間は\nレベルアップできません");
  // Reached only by idols that are not the base of a growth sync, which have returned with a
  // reason above.
  if (_userUnit->CampId() == AppConstData::Unit::Camp::PASCUE)
    return SwitchWayView("レッスンルームへ", lessonRoom);
  RegisterLevelUpCallback();
  ShowUnitLevelUpInfo();
}
void UnitLevelUpControlView::RegisterLevelUpCallback() {
  // Each call adds a new flow for the current idol and manager, so the former one has to go first.
  if (_nowUnitLevelUpFlow) _nowUnitLevelUpFlow->Destroy();
  _nowUnitLevelUpFlow = object()->Add<UnitLevelUpFlow>();
  _nowUnitLevelUpFlow->Construct(_userUnit, _levelUpManager, _levelUpInterval,
                                 _initialContinueLevelUpInterval, [this] {
                                   // The owner hears of the new level before the card is drawn
                                   // again.
                                   _onUnitLevelUp();
                                   ShowUnitLevelUpInfo();
                                 });
  _levelUpManager->OnInit.Add(this, [this] { ShowUnitLevelUpInfo(); });
  // Each hold gets a fresh token from _press. Letting go, showing another idol or switching to a
  // reason cancels it.
  _levelUpButton->OnLongTapStart.Add(
      this, [this]() -> Task<> { co_await _nowUnitLevelUpFlow->TryLevelUpFlow(_press.Renew(token())); });
  _levelUpButton->OnLongTapEnd.Add(this, [this] { _press.Cancel(); });
  // Runs under the component's token instead of _press, so the end of a hold doesn't stop it.
  _bulkLevelUpButton->OnlyOnClick(this, [this] { return _nowUnitLevelUpFlow->BulkLevelUpFlow(token()); });
}

// Writes the manager's temporary amounts to the counters of the global menu, so these follow the
// levelling. The amounts must stand in the order of MATERIALS. A counter that the menu doesn't
// have at the moment is skipped.
void UnitLevelUpControlView::ShowHoldings() {
  const int64_t amounts[] = {_levelUpManager->TempGoldAmount(), _levelUpManager->TempExpAmount(),
                             _levelUpManager->TempEssenceAmount()};
  for (int i = 0; i < 3; ++i)
    if (auto counter = Common::Inst()->GlobalMenu()->ResourcesView->GetCurrencyView(int(MATERIALS[i])))
      counter->SetAmountText(amounts[i]);
}
// Checks the limits from the strictest on: first the level difference, then the cap of the rank,
// then the costs. It runs after each level, so a limit reached during a hold shows at once.
void UnitLevelUpControlView::ShowUnitLevelUpInfo() {
  ShowHoldings();
  if (_levelUpManager->IsReachLevelDifferenceLimitFromRefLevel())
    return SwitchInvalidLevelUpView(
        Format("広報室の選抜メンバーの\nLv差は最大{0}です", AppConstData::Unit::LEVEL_CAP_BY_LEVEL_SYNC));
  const bool hasResource = !_levelUpManager->IsMaterialMissing();
  // At the cap of a rank that is not the last, the button stays without costs, and a hold still
  // goes to the flow. At the last rank only the reason is left.
  if (_levelUpManager->IsReachMaxLevelInNowRank()) {
    if (_userUnit->IsMaxRank()) return SwitchInvalidLevelUpView("これ以上\nレベルアップできません");
    return SwitchCanLevelUpView(false, false, hasResource);
  }
  const int reachable = _levelUpManager->GetReachableLevelByUsingCurrentItems();
  // Bulk levelling is offered only when the holdings suffice for ten levels at once: at level 23
  // the reachable level must be 33 or more, and 32 hides the button.
  SwitchCanLevelUpView(true, reachable >= _levelUpManager->TempLevel() + BULK_LEVELS, hasResource);
  auto* need = _levelUpManager->GetNeedItemToLevelUp();
  if (!need) return;
  // The places 0, 1 and 2 follow the order in which Build adds the views, which is also that of
  // MATERIALS.
  _needResourcesViews[0]->SetCurrencyText(need->gold, _levelUpManager->TempGoldAmount());
  _needResourcesViews[1]->SetCurrencyText(need->exp, _levelUpManager->TempExpAmount());
  _needResourcesViews[2]->SetCurrencyText(need->essence, _levelUpManager->TempEssenceAmount());
  for (size_t i = 0; i < _needResourcesViews.size(); ++i)
    _needResourcesViews[i]->SetIconImage(int(MATERIALS[i]));
}

// ---------------------------------------------------------------- what it shows
void UnitLevelUpControlView::Show(bool button, bool costs, bool bulk, bool reason) {
  // Costs and bulk alone don't keep the card open: it needs the button or a reason.
  object()->SetActive(button || reason);
  _levelUpButton->object()->SetActive(button);
  _needResources->SetActive(costs);
  _resourceTitle->object()->SetActive(costs);
  _bulkLevelUpButton->object()->SetActive(bulk);
  _invalidLevelUpReasonText->object()->SetActive(reason);
}
void UnitLevelUpControlView::SwitchInvalidLevelUpView(std::string reason) {
  // If a level reached during a hold hits a limit, the flow's callback leads here, and the hold
  // must end though the finger is still down.
  _press.Cancel();
  Show(false, false, false, true);
  _invalidLevelUpReasonText->text = std::move(reason);
}
// Uses a plain click where levelling uses the long tap. The click list was emptied by
// ShowUnitLevelUpView, so this is its only action.
void UnitLevelUpControlView::SwitchWayView(std::string caption, Action go) {
  Show(true, false, false, false);
  // The former idol may have left the button greyed out for lack of materials.
  _objLevelUpGrayout->SetActive(false);
  _levelUpButtonText->text = std::move(caption);
  _levelUpButton->clicked.Add(this, std::move(go));
}
void UnitLevelUpControlView::SwitchCanLevelUpView(bool showNeedResources, bool withBulkLevelUp,
                                                  bool hasResource) {
  Show(true, showNeedResources, withBulkLevelUp, false);
  // Only the look changes: the grey sheet lets touches through, so a hold still reaches the flow
  // when materials are missing.
  _objLevelUpGrayout->SetActive(!hasResource);
  _levelUpButtonText->text = "レベルアップ";
}

Ptr<UnitLevelUpControlView> UnitLevelUpControlView::Build(Ptr<SceneObject> parent) {
  auto card = Make::Line("LevelUpControl", parent, Direction::COLUMN, 14, {30, 20, 30, 24});
  card->object()->Add<Image>()->look = Make::ChipLook(255);
  card->object()->Get<Image>()->look.radius = 30;
  auto view = card->object()->Add<UnitLevelUpControlView>();
  view->_resourceTitle = Make::Text("ResourceTitle", card->object(), "次のレベルに必要なもの",
                                    {.size = 24, .weight = Weight::BOLD});
  auto costs = Make::Line("NeedResources", card->object(), Direction::ROW, 10);
  view->_needResources = costs->object();
  for (auto* name : {"Gold", "Exp", "Essence"}) {
    auto cost = SceneObject::Create(name, costs->object())->Add<CurrencyCostView>();
    BuildOwnLook(cost, "");
    cost->Get<Element>()->grow = 1;
    view->_needResourcesViews.push_back(cost);
  }
  view->_invalidLevelUpReasonText =
      Make::Text("Reason", card->object(), "",
                 {.size = 30, .weight = Weight::BOLD, .color = Palette::DEEP, .align = Align::CENTRE});
  auto row = Make::Line("Buttons", card->object(), Direction::ROW, 16);
  view->_bulkLevelUpButton =
      Make::Button("BulkLevelUp", row->object(), "まとめて", Make::Face::WHITE, "keyboard_double_arrow_up");
  view->_bulkLevelUpButton->Get<Element>()->wish.x = 260;
  auto button = Make::Node("LevelUp", row->object());
  // Created before the face, which takes it as its label. The Switch methods later write their
  // captions into this same text.
  view->_levelUpButtonText = Make::Text("Text", button->object(), "");
  Make::FaceButton(button->object(), "レベルアップ", Make::Face::PINK, "arrow_upward",
                   view->_levelUpButtonText);
  button->grow = 1;
  view->_levelUpButton = button->object()->Add<ButtonOrrel>();
  // The levelling handlers hang on the long tap, so the button must have it turned on.
  Fill(*view->_levelUpButton, Value::Map{{"_useLongTap", true}});
  auto grey = Make::Box("Grayout", button->object(), BoxStyle::Flat({60, 50, 80, 110}, 46));
  grey->element()->loose = true;
  grey->element()->Fill();
  grey->raycastTarget = false;
  view->_objLevelUpGrayout = grey->object();
  grey->object()->SetActive(false);
  return view;
}
