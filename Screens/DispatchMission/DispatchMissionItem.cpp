/*
 * Shows one job and lets the player send idols, finish it for gems or collect its reward. Init
 * stores the job and connects the buttons, then SetUI picks the look from the job's state in the
 * window's lineup. While the job runs, _dispatchLeftTime holds its end and OnUpdate counts down to
 * it; when the time is up, OnUpdate calls SetUI again. Init has to come first, because SetUI and
 * the click handlers read _job and _parentManager.
 */
#include "Screens/DispatchMission/DispatchMissionItem.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/DispatchMission/DispatchMissionLineup.h"
#include "Screens/DispatchMission/DispatchMissionTopWindow.h"
#include "Screens/DispatchMission/DispatchMissionUnitSelectWindow.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/UI/ConstUIColor.h"
#include "Scripts/Common/UI/CurrencyView.h"
#include "Scripts/Common/UI/CurrencyViewExtensions.h"
#include "Scripts/Common/UI/UIParticle.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/Window/CostConfirmWindow.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;
using namespace AppConstData::DispatchMission;
using State = DispatchMissionLineup::State;

COMPONENT(DispatchMissionItem)
FIELDS_IN(DispatchMissionItem, Component, _buttonDispatch, _buttonAcquire, _buttonFinishImmediately,
          _textName, _textTime, _costView, _rankStarList, _rankColors, _rewardIcon, _effect)

static constexpr int HOUR = 3600;

static bool CanPayFinish() { return UserItemManager::GetTotalGemAmount() >= CONSUME_GEM_FINISH_IMMEDIATELY; }

std::string DispatchMissionItem::ClockText(int64_t seconds) {
  // Hours do not wrap at a day: 89999 seconds give 24:59:59.
  return Format("{0:D2}:{1:D2}:{2:D2}", seconds / HOUR, seconds % HOUR / 60, seconds % 60);
}
std::string DispatchMissionItem::CountdownText(int64_t seconds) {
  const int64_t hours = seconds / HOUR;
  // Days begin at 25 full hours, as 24 is not above 24, and minutes are then dropped: 90600
  // seconds give one day and one hour.
  return hours > 24 ? Format("{0:D2}日{1:D2}時間", hours / 24, hours % 24) : ClockText(seconds);
}

void DispatchMissionItem::Init(MstDispatchMission job, Ptr<DispatchMissionTopWindow> parentManager) {
  _job = std::move(job);
  _parentManager = parentManager;
  _textName->text = _job.name;
  for (size_t i = 0; i < _rankStarList.size(); ++i) {
    _rankStarList[i]->object()->SetActive(int(i) < _job.rank);
    // A rank outside the colours is clamped to their ends: with five colours, rank 7 takes the
    // fifth and rank 0 the first. There must be at least one colour.
    _rankStarList[i]->color = _rankColors[size_t(std::clamp(_job.rank, 1, int(_rankColors.size())) - 1)];
  }
  _buttonDispatch->OnlyOnClick(this, &DispatchMissionItem::OnDispatch);
  _buttonAcquire->OnlyOnClick(this, [this] { _parentManager->ReceiveReward(_job.dispatch_index).Forget(); });
  _buttonFinishImmediately->OnlyOnClick(this, &DispatchMissionItem::OnFinishImmediately);
  SetUI();
}
void DispatchMissionItem::SetUI() {
  auto& lineup = _parentManager->Lineup();
  // Read once, so that buttons, cost and clock agree even if the job ends in the meantime.
  const State state = lineup.StateOf(_job);
  const bool isWaiting = state == State::NON_DISPATCH, isRunning = state == State::DISPATCH;
  lineup.ShowReward(_job, *_rewardIcon);
  _buttonDispatch->object()->SetActive(isWaiting);
  _buttonDispatch->interactable = DispatchMissionLineup::AffordableJobCount() > 0;
  _buttonFinishImmediately->object()->SetActive(isRunning);
  _buttonFinishImmediately->interactable = CanPayFinish();
  _buttonAcquire->object()->SetActive(state == State::CLEAR);
  _costView->object()->SetActive(state != State::CLEAR);
  CurrencyViewExtensions::SetupByItem(
      _costView, isWaiting ? int(DispatchMissionLineup::TICKET) : int(DispatchMissionLineup::GEM),
      isWaiting ? CONSUME_DISPATCH_MISSION_ITEM : CONSUME_GEM_FINISH_IMMEDIATELY);
  _textTime->color = isWaiting ? ConstUIColor::STRING_BLACK : ConstUIColor::STRING_ATTENTION;
  _textTime->text = ClockText(isWaiting ? _job.second : 0);
  // A running state implies a slot, so the pointer can be followed here.
  _dispatchLeftTime = isRunning ? std::optional(lineup.SlotOf(_job)->dispatch_end_time) : std::nullopt;
  // No real count is -1, so the OnUpdate below writes the time left at once in place of 00:00:00.
  _shownSeconds = -1;
  OnUpdate();
}
void DispatchMissionItem::OnUpdate() {
  if (!_dispatchLeftTime) return;
  const TimeSpan left = *_dispatchLeftTime - ServerTimeKeeper::Inst().Now();
  if (left <= TimeSpan()) {
    // StateOf now gives CLEAR, so SetUI empties _dispatchLeftTime and later updates return at the
    // top.
    SetUI();
    _parentManager->ShowCollectable();
  } else if (auto seconds = int64_t(left.TotalSeconds()); std::exchange(_shownSeconds, seconds) != seconds) {
    // Written once per full second and not on every update: 59.9 and 59.2 seconds both count as
    // 59.
    _textTime->text = CountdownText(seconds);
  }
}
void DispatchMissionItem::PlayEffect() {
  _effect->object()->SetActive(true);
  _effect->Play();
}

void DispatchMissionItem::OnDispatch() {
  ShowWindow<DispatchMissionUnitSelectWindow>(_parentManager, _job, _parentManager->Lineup());
}
void DispatchMissionItem::OnFinishImmediately() {
  // Checked again because the button's look dates from the last SetUI, and gems may have been
  // spent since.
  if (!CanPayFinish()) return void(Tell("確認", "ジェムが足りません"));
  // The job may end by itself while the player thinks it over.
  const Action<> finish(this, [this] {
    // SetUI empties _dispatchLeftTime when the job no longer runs, so a late yes sends no request.
    if (_dispatchLeftTime) _parentManager->FinishImmediately(_job.dispatch_index).Forget();
  });
  ShowWindow<CostConfirmWindow>(
      Format("{0}ジェムを消費して\n営業を完了しますか？", CONSUME_GEM_FINISH_IMMEDIATELY),
      int(DispatchMissionLineup::GEM), CONSUME_GEM_FINISH_IMMEDIATELY, finish);
}
