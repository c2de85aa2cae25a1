/*
 * Shows what unlocking a stage costs the group and asks for it on a tap. After the request has
 * succeeded, the caller is told to redraw before the window closes.
 */
#include "Screens/Guild/GuildHunt/Window/GuildHuntStageUnlockWindow.h"

#include "Screens/Guild/GuildAPI.h"
#include "Screens/Guild/GuildHunt/GuildHuntAPI.h"
#include "Scripts/Common/UI/CurrencyFluctuationView.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(GuildHuntStageUnlockWindow)
FIELDS_IN(GuildHuntStageUnlockWindow, VantorWindow, _currencyFluctuationView, _spGuildActivityIcon,
          _btnExcute)

void GuildHuntStageUnlockWindow::Init(int stageId, Action<> onUnlocked) {
  auto* stage = GuildHuntAPI::Inst()->FindStage(stageId);
  // A stage without a master record costs 0. With 300 points and a price of 200, the view goes
  // from 300 to 100.
  const int before = GuildAPI::Inst().ActivityValue(), cost = stage ? stage->need_activity_value : 0;
  _currencyFluctuationView->SetImage(_spGuildActivityIcon);
  _currencyFluctuationView->Output(before, before - cost);
  _btnExcute->OnlyOnClick(this, [=, this] {
    if (before < cost) return void(Tell("グループ活躍値が足りません"));
    StageUnlock(stageId, onUnlocked).Forget();
  });
}
Task<> GuildHuntStageUnlockWindow::StageUnlock(int stageId, Action<> onUnlocked) {
  // The window may be destroyed during the request, so it is tested again before it is closed.
  const Ptr<VantorWindow> self = this;
  co_await GuildHuntAPI::Inst()->StageUnlock(stageId);
  GuildAPI::SetHuntStageSeen(stageId);  // only now is the clock past its opening
  onUnlocked();
  if (self) self->Close();
}
