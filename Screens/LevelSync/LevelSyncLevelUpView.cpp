#include "Screens/LevelSync/LevelSyncLevelUpView.h"

#include "Screens/Home/ItemMissingWindow.h"
#include "Screens/LevelSync/LevelSyncStar.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/UI/CurrencyCostView.h"
#include "Scripts/Common/UI/CurrencyViewExtensions.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;
using namespace AppConstData::LevelSync;

COMPONENT(LevelSyncLevelUpView)
FIELDS_IN(LevelSyncLevelUpView, Component, _textLevel, _textLevelLimit, _stars, _costViews, _levelUpButton,
          _shortageButton, _objMaxLevel, _objLevelUpLogo, _animeWaitTime)

static double Now() { return World::current->now[int(Clock::GAME)]; }

void LevelSyncLevelUpView::Init(std::vector<Ptr<CurrencyView>> amountViews) {
  _amountViews = std::move(amountViews);
  _levelUpManager.Init();
  _starEffects.Renew(token());
  for (size_t i = 0; i < _costViews.size(); ++i) {
    _costViews[i]->SetIconImage(int(LevelSyncLevelUpManager::CURRENCIES[i]));
    _costViews[i]->SetDescription(int(LevelSyncLevelUpManager::CURRENCIES[i]));
  }
  _levelUpButton->began.Add(this, &LevelSyncLevelUpView::OnPointerDownReinforce);
  _levelUpButton->ended.Add(this, &LevelSyncLevelUpView::OnPointerUpReinforce);
  _shortageButton->OnlyOnClick(this, &LevelSyncLevelUpView::OpenItemMissingWindow);
  SetReinforceView().Forget();
}

Task<> LevelSyncLevelUpView::SetReinforceView() {
  co_await Until([this] { return !_effIsPlaying; }, token());
  _textLevel->text = std::to_string(_levelUpManager.TempStatus().level);
  SetMaterial();
  SetGauge();
  SetButton();
}
void LevelSyncLevelUpView::SetMaterial() {
  const auto price = _levelUpManager.NextPrice();
  const bool isShown =
      price && !_levelUpManager.IsAtLimit() && _levelUpManager.TempStatus().level < LEVEL_LIMIT_MAX;
  for (size_t i = 0; i < _costViews.size(); ++i) {
    const int64_t amount = _levelUpManager.TempAmounts()[i];
    _costViews[i]->object()->SetActive(isShown);
    if (isShown) _costViews[i]->SetCurrencyText((*price)[i], amount);
    const int itemId = LevelSyncLevelUpManager::CURRENCIES[i];
    CurrencyViewExtensions::SetViewEventByItem(
        CurrencyViewExtensions::SetItemAmount(_amountViews[i], itemId, amount), itemId, amount);
  }
}
void LevelSyncLevelUpView::SetGauge() {
  for (int i = 0; i < int(_stars.size()); ++i) {
    if (i < _levelUpManager.TempStatus().step - STEP_MIN)
      _stars[size_t(i)]->SetStar();
    else
      _stars[size_t(i)]->SetGray();
  }
}
void LevelSyncLevelUpView::SetButton() {
  using namespace AppConstData::Unit;
  const bool isMax = !_levelUpManager.NextPrice() || _levelUpManager.TempStatus().level >= LEVEL_LIMIT_MAX;
  const bool isCapped = !isMax && _levelUpManager.IsAtLimit();
  const bool isShort = !isMax && !isCapped && !_levelUpManager.MissingItems().empty();
  const bool canGoOn = !isMax && !isCapped && !isShort;
  _objMaxLevel->SetActive(isMax);
  _textLevelLimit->text = isCapped ? Format("{0}ランクのアイドルを獲得すると\nLv上限が増加します",
                                            RankTextDict.GetOrDefault(Rank::MYTH, ""))
                                   : "";
  _shortageButton->object()->SetActive(isShort);
  _levelUpButton->object()->SetActive(canGoOn);
  if (!canGoOn && _levelUpManager.CanReflect()) OnPointerUpReinforce();  // a hidden button is never released
}
void LevelSyncLevelUpView::OpenItemMissingWindow() {
  auto missing = _levelUpManager.MissingItems();
  if (_levelUpManager.IsAtLimit() || missing.empty()) return;
  Action<> recount(this, [this] {
    _levelUpManager.Init();
    return SetReinforceView();
  });
  ShowWindow<ItemMissingWindow>(missing, recount);
}

void LevelSyncLevelUpView::OnPointerDownReinforce() {
  _lastPressedTime = Now();
  const Token press = _routine.Renew(token());
  if (_effIsPlaying) return;
  (_levelUpManager.TempStatus().step == STEP_MAX ? LevelUp() : StepUp(press)).Forget();
}
void LevelSyncLevelUpView::OnPointerUpReinforce() { ExecuteReflect(_routine.Renew(token())).Forget(); }

Task<> LevelSyncLevelUpView::StepUp(Token press) {
  while (_levelUpManager.StepUp()) {
    OnAdvanced();
    const int reached = _levelUpManager.TempStatus().step - STEP_MIN - 1;
    _stars.at(size_t(reached))->SetStarWithEffect(_starEffects.token()).Forget();
    SetReinforceView().Forget();
    co_await Seconds(STEP_INTERVAL, press);
  }
}
Task<> LevelSyncLevelUpView::LevelUp() {
  if (!_levelUpManager.LevelUp()) co_return;
  OnAdvanced();
  const Token effects = _starEffects.Renew(token());
  for (auto& star : _stars) star->SetStarWithEffect(effects).Forget();
  _objLevelUpLogo->SetActive(_effIsPlaying = true);
  co_await Seconds(_animeWaitTime, token());
  _objLevelUpLogo->SetActive(_effIsPlaying = false);
  co_await SetReinforceView();
}

Task<> LevelSyncLevelUpView::ExecuteReflect(Token release) {
  co_await Seconds(_lastPressedTime + REINFORCE_WAIT_TIME - Now(), release);
  co_await Flush();
}
Task<> LevelSyncLevelUpView::Flush() {
  if (!_levelUpManager.CanReflect()) co_return;
  Finally redraw([this] {  // a dropped request takes the progress back
    if (!destroyed()) SetReinforceView().Forget();
  });
  co_await _levelUpManager.ReflectToServer().With(token());
  OnReflected();
}
