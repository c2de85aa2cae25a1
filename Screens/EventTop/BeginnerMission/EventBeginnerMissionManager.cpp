/*
 * Runs the page of beginner missions: it feeds server replies into _model and redraws tabs, reward
 * boxes and mission rows from it. Init must fill the model and the selected day before SetUI,
 * which relies on both. Both claims follow one path: ask the server, put the reply into the model,
 * redraw, then show what was granted. The selected day is kept in the scene parameters as well as
 * in _currentSelectDay.
 */
#include "Screens/EventTop/BeginnerMission/EventBeginnerMissionManager.h"

#include "Engine/Ui/TemplateAddress.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/EventTop/BeginnerMission/EventBeginnerMissionItem.h"
#include "Screens/EventTop/EventRequest.h"
#include "Screens/EventTop/EventTimeText.h"
#include "Screens/EventTop/EventTopSceneManager.h"
#include "Screens/Global/GlobalReceiveAnimationCanvas.h"
#include "Screens/Global/SparkFlight.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Reward/RewardBox.h"
#include "Scripts/Common/Reward/RewardListView.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/UI/Countdown.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/UserData/OpenDay.h"
#include "Scripts/Const/EventConst.h"

using namespace Engine;

COMPONENT(EventBeginnerMissionManager)
FIELDS_IN(EventBeginnerMissionManager, EventContentsBase, _tab, _objTabBadgeArray, _missionVerticalCache,
          _objMissionItem, _objCloseViewRoot, _objEventClose, _closeRewardView, _textNextOpenTimeCount,
          _textMissionPoint, _imageGaugeMissionPoint, _rewardBoxArray, _btnAllReceive)
REGISTER TemplateAddress(EventContentsBase::AddressOf(EventTopConst::EventType::PanelBeginnerMission),
                         "EventBeginnerMissionManager");

static constexpr const char *BEGINNER_CONTROLLER = "EventBeginnerMission", *KEY_TAB_DAY = "TabDay";
static constexpr float GAUGE_SPEED = .5f;
static constexpr int TRAIL_COUNT = 10, TRAIL_ORDER = 1000;

void EventBeginnerMissionManager::OnCreate() {
  // Tab indexes count from 0 and days from 1. The handler stands before Initialize, so a change
  // made there would reach it.
  _tab->OnChangeTab = [this](int index) { ShowDay(index + 1); };
  _tab->Initialize();
  _missionVerticalCache->Init(_objMissionItem->object());
  _btnAllReceive->OnlyOnClick(this, [this] {
    return ReceiveMissions("receiveAllMissionReward", {{"event_id", EventId()}},
                           _btnAllReceive->Get<Element>()->worldPosition());
  });
}
void EventBeginnerMissionManager::Init() {
  _model.SetData(ParentData->APIResult);
  // SetData does not fill StartDate, yet every opening time is reckoned from it, so it must be set
  // before SetUI. Without a known start, today counts as the first day.
  _model.StartDate = StartDate().value_or(ServerTimeKeeper::Inst().Today());
  // A day already chosen survives a second Init; otherwise the scene parameter decides, and day 1
  // if there is none.
  if (!_currentSelectDay) _currentSelectDay = ParentData->EventTopScene->Params()->GetValue(KEY_TAB_DAY, 1);
  ShowHelp("EventBeginnerMission");
  ShowPeriodFrom(_model.StartDate, _model.OpenDay, _model.ExtensionDay);
  _objEventClose->SetActive(!IsOpenTime());
  // Set at once, so the gauge opens at its true level and only points gained later are animated by
  // OnUpdate.
  _imageGaugeMissionPoint->fillAmount = _model.PointFill();
  SetUI();
  EndInitialize();
}
void EventBeginnerMissionManager::OnUpdate() {
  float& fill = _imageGaugeMissionPoint->fillAmount;
  // The fill only grows, by half a gauge per second, and min stops it at the target: from 0.2 to
  // 0.6 takes 0.8 seconds.
  if (const float target = _model.PointFill(); fill < target)
    fill = std::min(fill + GAUGE_SPEED * World::current->delta, target);
}

void EventBeginnerMissionManager::SetUI() {
  for (int day = 1; auto& badge : _objTabBadgeArray) {
    // A cleared mission of a day still closed lights no badge, as it cannot be received yet.
    badge->SetActive(_model.IsOpenMission(day) && _model.ExistClearMission(day));
    ++day;
  }
  SetProgressReward();
  _btnAllReceive->interactable = _model.CanReceiveAnyMission();
  // Dereferenced without a check, so Init or ShowDay must have set the day by now.
  _tab->ChangeTabIndex(*_currentSelectDay - 1);
}
void EventBeginnerMissionManager::SetProgressReward() {
  _textMissionPoint->text = std::to_string(_model.Points.point);
  bool hasShownNext = false;
  for (size_t i = 0; i < _rewardBoxArray.size(); ++i) {
    auto& box = *_rewardBoxArray[i];
    box.object()->SetActive(i < _model.Thresholds.size());
    // Boxes without a threshold of their own stay hidden and must not index into Thresholds.
    if (i >= _model.Thresholds.size()) continue;
    const auto& threshold = _model.Thresholds[i];
    box.ResetUI();
    box.SetRewardList(_model.RewardsOf(threshold.reward_set_id), IconSize::MARK);
    box.TextPoint()->text = std::to_string(threshold.point);
    // With thresholds 10, 20 and 30, 25 points and 10 received, the first box is grey, the second
    // can be claimed and the third is the next goal. The received check has to come first, since a
    // received box has enough points too.
    if (_model.Points.received_point >= threshold.point) {
      box.ObjGray()->SetActive(true);
      box.SetAcquirableRewardWindowOpenAction();
    } else if (_model.Points.point < threshold.point) {
      box.SetAcquirableRewardWindowOpenAction();
      // exchange returns the old flag, so only the first unreached box gets the balloon. As
      // thresholds ascend, that is the nearest one.
      if (!std::exchange(hasShownNext, true)) box.SetGiftIconBalloonWithFadeOut();
    } else {
      box.PlayAnime(RewardBox::BoxAnimation::Move);
      // The claim names the event but no box, whichever box was pressed.
      box.SetOnClickAction([this] { GetPointReward().Forget(); });
    }
  }
}

void EventBeginnerMissionManager::ShowDay(int day) {
  _currentSelectDay = day;
  // Written back under the key that Init and the mission items use for the day.
  ParentData->EventTopScene->Params()->SetValue(KEY_TAB_DAY, day);
  const bool isOpen = _model.IsOpenMission(day);
  _missionVerticalCache->object()->SetActive(isOpen);
  _objCloseViewRoot->SetActive(!isOpen);
  if (isOpen) {
    _missionVerticalCache->Show(_model.MissionsOf(day), this, &EventBeginnerMissionManager::OnShowItem);
  } else {
    _closeRewardView->Init(_model.PreviewOf(day), IconSize::GOODS);
    // When the countdown ends, SetUI renews the badges and buttons and selects the current day's
    // tab again.
    CountDown(_textNextOpenTimeCount, _model.OpenTimeOf(day),
              [day](TimeSpan left) {
                return Format("{0}日目のミッションは{1}後に解放されます", day,
                              EventTimeText::Countdown(left));
              },
              {this, &EventBeginnerMissionManager::SetUI});
  }
}
void EventBeginnerMissionManager::OnShowItem(EventBeginnerMissionItem& item,
                                             const MstEventBeginnerMission& mission) {
  // The id is copied out of the mission because the press comes later than this call.
  auto receive = [this, item = Ptr(&item), missionId = mission.mission_id] {
    return ReceiveMissions("receiveMissionReward", {{"event_id", EventId()}, {"mission_id", missionId}},
                           item->RectReceiveBtn()->worldPosition());
  };
  item.Init(mission, _model.RewardsOf(mission.reward_set_id), _model.ProgressOf(mission), {this, receive});
}

Task<> EventBeginnerMissionManager::ReceiveMissions(std::string operation, Value::Map post,
                                                    Vector2 pressedAt) {
  // The pressed row has disabled its own button, so the list is refreshed on every way out, a
  // refused or failed claim included. The checks are needed because the page may be gone by the
  // time the request ends.
  Finally reviveButtons([this] {
    if (!destroyed() && _missionVerticalCache->running()) _missionVerticalCache->UpdateItemList();
  });
  if (!AdmitWhileRunning()) co_return;
  const auto grant = co_await EventRequest::Claim(BEGINNER_CONTROLLER, operation, post).With(token());
  // The model takes the reply before anything is redrawn, since SetUI and PointFill read only from
  // it. The higher target also sets the gauge moving.
  _model.SetData(grant.reply);
  MakeBrightEffect(pressedAt, TRAIL_COUNT);
  ReloadEventTopButton();
  SetUI();
  grant.OpenWindows("受取完了");
}
Task<> EventBeginnerMissionManager::GetPointReward() {
  if (!AdmitWhileRunning()) co_return;
  const auto grant = co_await EventRequest::Claim(BEGINNER_CONTROLLER, "getBeginnerMissionPointReward",
                                                  {{"event_id", EventId()}})
                         .With(token());
  _model.SetData(grant.reply);
  ReloadEventTopButton();
  SetUI();
  grant.Present();
}

// Sparks fly to the points, each on a bow of its own.
void EventBeginnerMissionManager::MakeBrightEffect(Vector2 start, int count) {
  const Vector2 goal = _textMissionPoint->element()->worldPosition();
  // The sparks share start, goal and order; only the index i tells them apart.
  for (int i = 0; i < count; ++i)
    SparkFlight{start, goal, GlobalReceiveAnimationCanvas::NO_SORTING_LAYER, TRAIL_ORDER, i}.Start(token());
}
