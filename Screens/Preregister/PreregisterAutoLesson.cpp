// The windows that greet the player, and the room in which the idols earn while nobody watches.
#include "Screens/Global/GlobalReceiveAnimationCanvas.h"
#include "Screens/Home/HomeLessonWindowView.h"
#include "Screens/Preregister/PreregisterConst.h"
#include "Screens/Preregister/PreregisterDrawControls.h"
#include "Screens/Preregister/PreregisterSceneManager.h"
#include "Screens/Preregister/Window/PreregisterAutoBattleWindow.h"
#include "Scripts/Common/UI/CurrencyView.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/Window/ShowRewards.h"

using namespace Engine;
using namespace PreregisterConst;

static constexpr int OPEN_AUTO_BATTLE_WINDOW_DIFF_SECONDS = 28800;

void PreregisterSceneManager::OpenVuvirTicketReceiveWindow() {
  if (!_data.Status.is_received_vuvir_ticket) return OpenAutoBattleWindowOnStart();
  SetActiveUnitTouchEvent(false);
  ShowRewards({.added = {{GiftData::GiftType::ITEM, ITEM_ID_VUVIR_PT_TICKET, 1}}})
      .Then(this, [this, run = _run.token()] {
        if (!run.cancelled()) OpenAutoBattleWindowOnStart();
      });
}
void PreregisterSceneManager::OpenAutoBattleWindowOnStart() {
  if (_data.IsEnd() || _data.IsResult()) return;
  if (_data.SinceCollection().TotalSeconds() > OPEN_AUTO_BATTLE_WINDOW_DIFF_SECONDS)
    return OpenAutoBattleWindow();
  SetActiveUnitTouchEvent(true);
  ShowLessonWindow(true);
}
void PreregisterSceneManager::OpenAutoBattleWindow() {
  if (_data.IsEnd()) return;
  std::vector<int64_t> before;
  for (int itemId : HEADER_ITEM_IDS) before.push_back(UserItemManager::GetAmount(itemId, true));
  const Action<Vector2> onReceive(this, [this, before](Vector2 from) {
    for (size_t i = 0; i < before.size(); ++i) {
      if (UserItemManager::GetAmount(HEADER_ITEM_IDS[i], true) <= before[i]) continue;
      auto icon = _resourceViews[i]->ResourceIconObj();
      _receiveAnimationCanvas->MoveRewardEndPoint(icon, from, icon->Get<Element>()->worldPosition());
    }
    _drawControls->SaveSkip();
    _drawControls->Show(_data.GachaStatus);  // who comes back after a night has new draws
    ShowLessonWindow(true);
  });
  ShowWindow<PreregisterAutoBattleWindow>(this, onReceive).Then(SuspendUnitTouch());
}

void PreregisterSceneManager::ShowLessonWindow(bool isReceive) {
  const double filled =
      _data.SinceCollection().TotalSeconds() / PreregisterData::MAX_AUTO_REWARD_TIMESPAN.TotalSeconds();
  _lessonRoomView
      ->ShowLessonWindow(filled < 1, float(std::floor(filled * 100)), _data.LessonWindowId,
                         _data.LessonWindowShowUnitWhiteList, isReceive)
      .Forget();
  UpdateTime(_updateTimeCancellation.Renew(_run.token())).Forget();
}
Task<> PreregisterSceneManager::UpdateTime(Token cancel) {
  for (;; co_await Seconds(1, cancel)) {
    _lessonRoomView->SetLessonTimerText(_data.Accrued());
    OnElapsedAutoRewardTime(_data.Accrued());
  }
}
