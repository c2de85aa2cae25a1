#include "Screens/Home/HomeIdleRewardView.h"

#include <set>

#include "Engine/Data/Random.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Global/GlobalReceiveAnimationCanvas.h"
#include "Screens/Home/AutoBattleWindow.h"
#include "Screens/Home/HomeLessonWindowView.h"
#include "Screens/Home/IdleTime.h"
#include "Screens/Home/Notice/ContentReleases.h"
#include "Screens/Home/QuickBattleWindow.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UserData/UserAreaStage.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Const/EventConst.h"
#include "Scripts/Utils/IntervalEvent.h"

using namespace Engine;
using AppConstData::Item::ItemId;

FIELDS_IN(HomeIdleRewardView, Component, _lessonRoomView, _buttonQuick, _objQuickAttention,
          _animQuickRewardUpBalloon)

HomeIdleRewardView::HomeIdleRewardView() = default;
HomeIdleRewardView::~HomeIdleRewardView() = default;

void HomeIdleRewardView::Init(const APIResult& reply, const UserHomeSetting& setting) {
  _userHomeSettingData = setting;
  for (auto& room : reply["ReleaseLessonWindowListIds"].Rows())
    _canShowLessonListIds.push_back(room["lesson_window_id"].Or(0));
  StartAutoBattleTimer();
  ShowLessonWindow(false);
  ShowQuickMarks();
  _lessonRoomView->SetButtonEvent([this] { OpenAutoBattleRewardWindow(); });
  _buttonQuick->OnlyOnClick(this, [this] { OnClickQuickReceive(); });
}

// ---------------------------------------------------------------- the lesson room
void HomeIdleRewardView::StartAutoBattleTimer() {
  UpdateTimer();
  _intervalTimerEvent = std::make_unique<IntervalEvent>(IdleTime::TICK_SECONDS, object(), true);
  _intervalTimerEvent->OnIntervalAction = [this] { UpdateTimer(); };
  _intervalTimerEvent->StartSubscribe();
  _intervalTimerEvent->StartInterval();
}
void HomeIdleRewardView::UpdateTimer() { _lessonRoomView->SetLessonTimerText(IdleTime::Now().Accrued); }

std::vector<int> HomeIdleRewardView::ChooseLessonUnitIds(const UserHomeSetting& setting) {
  auto& units = MasterData::Inst().MASTER_UNIT_LIST;
  std::set<int> takenCharacters;
  for (auto* standing : {&setting.GetHomeUnitIds(), &setting.GetRandomHomeUnitIdList()})
    for (int unitId : *standing)
      if (auto* unit = units.Find(unitId)) takenCharacters.insert(unit->character_id);
  auto owned = UserData::Inst().USER_UNIT_LIST.Records();
  Random::Shared().Shuffle(owned);
  std::vector<int> unitIds;
  for (auto& mine : owned) {
    auto* unit = units.Find(mine->unit_id);
    if (unit && unit->IsReleaseAndNotEnemy() && takenCharacters.insert(unit->character_id).second)
      unitIds.push_back(unit->unit_id);
  }
  return unitIds;
}
void HomeIdleRewardView::ShowLessonWindow(bool isReceive) {
  const auto time = IdleTime::Now();
  const auto& rooms = _canShowLessonListIds;
  const int roomId = rooms.empty() ? 0 : rooms[size_t(Random::Shared().Range(0, int(rooms.size())))];
  _lessonRoomView
      ->ShowLessonWindow(!time.IsFull(), time.Percent(), roomId, ChooseLessonUnitIds(_userHomeSettingData),
                         isReceive)
      .Forget();
}

// ---------------------------------------------------------------- collecting
void HomeIdleRewardView::OpenAutoBattleRewardWindow() {
  const Action<> onReceive(this, &HomeIdleRewardView::OnReceived);
  const Action<> showReleases(this,
                              [this] { return ContentReleases::OpenContentReleaseAndTutorial(token()); });
  ShowWindow<AutoBattleWindow>(onReceive, showReleases);
}
void HomeIdleRewardView::OnReceived() {
  Common::Inst()->GlobalMenu()->UpdateView();
  IdleTime::Restart();
  if (auto flights = Common::Inst()->GlobalReceiveAnimationCanvas)
    for (auto item : {ItemId::GOLD, ItemId::PARTY_EXP, ItemId::UNIT_EXPERIENCE})
      flights->MoveRewardEndPoint(item, flights->TrfTreasurePos);
  ShowLessonWindow(true);
}

void HomeIdleRewardView::OnClickQuickReceive() {
  ShowWindow<QuickBattleWindow>({this, [this](bool) { ShowQuickMarks(); }});
}
void HomeIdleRewardView::SetQuickRewardUp(const Table<MstEventRewardUp>& rewardUps) {
  _hasQuickRewardUp =
      rewardUps.Find(&MstEventRewardUp::content_id, int(EventRewardUpConst::ContentID::QUICK_BATTLE));
  ShowQuickMarks();
}
void HomeIdleRewardView::ShowQuickMarks() {
  auto& stage = *UserData::Inst().USER_AREA_STAGE;
  _objQuickAttention->SetActive(stage.receive_quick_reward_count == 0);
  _animQuickRewardUpBalloon->object()->SetActive(_hasQuickRewardUp && stage.GetRemainQuickCount() > 0);
}
