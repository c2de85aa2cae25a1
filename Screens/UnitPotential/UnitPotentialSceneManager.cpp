/*
 * Runs the screen for raising a unit's potential. Init reads the unit, turns back one below the
 * needed rank, fills the field and the views, scrolls to the next level and sets up the buttons
 * last. LevelUp asks the server for one level more, plays the effect, fetches the unit again and
 * calls UpdateView, which redraws status, lock and costs from _userUnit. Both end by showing the
 * tooltip of the level that follows.
 */
#include "Screens/UnitPotential/UnitPotentialSceneManager.h"

#include "Screens/Unit/Detail/SampleUnitInfoView.h"
#include "Screens/Unit/RankUp/UnitNameView.h"
#include "Screens/Unit/UnitNavigation.h"
#include "Screens/UnitPotential/UnitPotentialDetailWindow.h"
#include "Screens/UnitPotential/UnitPotentialField.h"
#include "Screens/UnitPotential/UnitPotentialUtil.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/AssetCatalog/Loader/OrWithout.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/UI/CurrencyCostView.h"
#include "Scripts/Common/Unit/StatusParamView.h"
#include "Scripts/Common/Unit/UtilRankUp.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Const/UnitPotentialConst.h"

using namespace Engine;
using namespace AppConstData::Unit;

FIELDS_IN(UnitPotentialSceneManager, BaseLoadWaitScreen, _imgIllust, _unitIcon, _unitName, _field,
          _textLevelBefore, _textLevelAfter, _textLockReason, _statusBefore, _statusAfter, _objNoNextLevel,
          _rootLevelUp, _objGuestCaution, currencyCostViews, _crystalIcon, _sampleUnitInfoView,
          _buttonLevelUp, _buttonDetail, _buttonBack, _buttonResetPosition)
REGISTER ScreenTemplate<UnitPotentialSceneManager>(ScreenName::UnitPotential);

Task<> UnitPotentialSceneManager::Init(SceneParametersPtr parameters) {
  UnitNavigation::ClearFrame("UnitPotential");
  SetPanelTitleView("才能開花", HeaderColorMode::UNIT);
  _buttonBack->OnlyOnClick(this, &UnitPotentialSceneManager::Back);
  ReadUnit(*parameters);
  // Past this test _userUnit is not null, which UpdateView and the button handlers rely on.
  if (!_userUnit || _userUnit->ReferenceRank() < UnitPotentialConst::LevelEnableUnitPotential) {
    Tell("確認", "才能開花ができるランクに達していません").Then(this, &UnitPotentialSceneManager::Back);
    co_return;
  }

  const int level = _userUnit->potential_level();
  // Comes before UpdateView, which marks the next stand among those that are made here.
  _field->SetupField(*_userUnit);
  UpdateView();
  _imgIllust->sprite = co_await OrWithout(
      Common::Inst()->AssetLoader->UnitIllust.LoadIllustAsync(_userUnit->unit_id, token()));
  co_await _field->MoveFieldToCurrentLevel(level + 1);
  _field->ShowToolChip(level + 1);
  SetupButtons();
}
void UnitPotentialSceneManager::ReadUnit(const SceneParameters& parameters) {
  _lastUserUnitRefID = parameters.GetValue("focusUserUnitRefId", *_lastUserUnitRefID);
  _lastUserUnitRefType = parameters.GetValue("focusUserUnitRefType", *_lastUserUnitRefType);
  _userUnit = UserData::Inst().GetUserUnitContainSample(_lastUserUnitRefID, _lastUserUnitRefType);
}
void UnitPotentialSceneManager::SetupButtons() {
  _buttonLevelUp->OnlyOnClick(this, &UnitPotentialSceneManager::LevelUp);
  _buttonDetail->OnlyOnClick(this, [this] { UnitPotentialDetailWindow::Create(_userUnit); });
  // This scrolls to the level already reached, whereas Init and LevelUp scroll to the one being
  // aimed at. At level 0 the field falls back to its first stand.
  _buttonResetPosition->OnlyOnClick(
      this, [this] { return _field->MoveFieldToCurrentLevel(_userUnit->potential_level()); });
}
Task<> UnitPotentialSceneManager::Back() { return ScreenFlows::GoBack(ScreenName::UnitDetail); }

void UnitPotentialSceneManager::UpdateStatusView() {
  const int job = int(_userUnit->JobId()), level = _userUnit->potential_level();
  const bool hasNext = level < UnitPotentialConst::MaxLevel;
  _textLevelBefore->text = Format("Lv {0}", level);
  _statusBefore->SetStatusParamItems(MstUnitPotential::GetTotalStatus(job, level));
  _objNoNextLevel->SetActive(!hasNext);
  _statusAfter->object()->SetActive(hasNext);
  _textLevelAfter->text = hasNext ? Format("Lv {0}", level + 1) : "";
  if (!hasNext) return;
  _statusAfter->SetStatusParamItems(MstUnitPotential::GetTotalStatus(job, level + 1));
  _statusAfter->SetValueColor(StatusParamView::ValueColor::Up);
}
void UnitPotentialSceneManager::UpdateView() {
  UpdateStatusView();
  _unitIcon->Set(_userUnit);
  _unitName->Show(*_userUnit->MstUnit(), _userUnit->ReferenceRank(), _userUnit->interior_skill_level());
  _field->UpdateStandNext(_userUnit->potential_level());

  const bool isSample = _userUnit->IsSample(), isGuest = _userUnit->CampId() == Camp::PASCUE;
  // Being a sample outweighs being a guest: a sample from the guest camp shows the sample view
  // without the guest caution. Either one hides the part for levelling up.
  _rootLevelUp->SetActive(!isSample && !isGuest);
  _objGuestCaution->SetActive(isGuest && !isSample);
  _sampleUnitInfoView->object()->SetActive(isSample);
  if (isSample) {
    _sampleUnitInfoView->Construct();
    _sampleUnitInfoView->Show(_userUnit->event_unit_id);
  }

  // Hidden first, because ShowCosts only switches on what it needs. Without this the costs of the
  // level before would stay, above all after the last level, when ShowCosts is not called.
  _crystalIcon->object()->SetActive(false);
  for (auto& view : currencyCostViews) view->object()->SetActive(false);
  // Null when the job has no step for the following level; then no lock is shown, no costs are
  // listed and the button is disabled.
  auto* next = UnitPotentialUtil::FindStep(int(_userUnit->JobId()), _userUnit->potential_level() + 1);
  const bool isLocked = next && _userUnit->ReferenceRank() < next->need_rank;
  // The stars count ranks above MYTH: a need_rank two above it reads ★2.
  _textLockReason->text =
      isLocked ? Format("ランク{0}★{1}以上で解放", RankTextDict.GetOrDefault(Rank(next->need_rank), ""),
                        next->need_rank - int(Rank::MYTH))
               : "";
  _buttonLevelUp->interactable = next && !isLocked && UnitPotentialUtil::CanPay(*next, _userUnit->unit_id);
  if (next) ShowCosts(*next);
}
void UnitPotentialSceneManager::ShowCosts(const MstUnitPotential& step) {
  const auto costs = UnitPotentialUtil::GetCosts(step, _userUnit->unit_id);
  for (size_t i = 0; i < costs.size(); ++i) {
    const auto [itemId, amount] = costs[i];
    const int64_t owned = UserItemManager::GetAmount(itemId, true);
    // A rank-up item goes to the crystal icon, and another cost goes to the view of its own index.
    // If cost 0 is the rank-up item, view 0 stays hidden and cost 1 still uses view 1.
    if (UtilRankUp::IsUnitRankUpItem(itemId)) {
      _crystalIcon->object()->SetActive(true);
      _crystalIcon->Init(itemId, amount);
      _crystalIcon->SetDescriptionEvent();
      _crystalIcon->SetTextNeedAmount(owned, amount, "ff738c");
    } else if (i < currencyCostViews.size()) {
      auto& view = *currencyCostViews[i];
      view.object()->SetActive(true);
      view.SetCurrencyText(amount, owned);
      view.SetIconImage(itemId);
      view.SetDescription(itemId);
    }
  }
}

Task<> UnitPotentialSceneManager::LevelUp() {
  if (_userUnit->CampId() == Camp::PASCUE) co_return void(Tell("ゲストは才能開花のレベルを上げられません"));
  const int64_t userUnitId = _userUnit->user_unit_id;
  // Id and target are fixed before the first wait, so the request, the effect and the tooltip
  // agree even if _userUnit changes in between.
  const int target = _userUnit->potential_level() + 1;
  // Lives until the coroutine ends, also when a step throws, so it spans the scroll, the request
  // and the effect.
  TouchGuardScope guard;
  co_await _field->MoveFieldToCurrentLevel(target);
  co_await Server::Change("UnitPotential", "levelUp",
                          {{"user_unit_id", userUnitId}, {"target_level", target}})
      .With(token());
  co_await _field->PlayLevelUpEffect(target);
  // Fetched again by id to pick up the new level. If the unit is not found, the old one stays, so
  // UpdateView still has a unit to draw.
  if (auto bloomed = UserData::Inst().GetUserUnitById(userUnitId)) _userUnit = bloomed;
  UpdateView();
  _field->ShowToolChip(target + 1);
}
