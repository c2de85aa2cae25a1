/*
 * Offers a quick battle and carries it out. Init shows the last damage with the gauge step it
 * reaches; a tap sends the request, queues the result screen with the hunt's win panel, and then
 * lets the caller refresh itself.
 */
#include "Screens/Guild/GuildHunt/Window/GuildHuntExpulsionWindow.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Battle/BattleResultOrder.h"
#include "Screens/Guild/GuildHunt/GuildHuntAPI.h"
#include "Screens/Guild/GuildHunt/GuildHuntResultWinContent.h"

using namespace Engine;

COMPONENT(GuildHuntExpulsionWindow)
FIELDS_IN(GuildHuntExpulsionWindow, VantorWindow, _txt_damage, _txt_bonusAmount, _btn_expulsion)

void GuildHuntExpulsionWindow::Init(int stageId, Action<> onEnd) {
  const auto store = GuildHuntAPI::Inst();
  // Read once and handed on to the click, so the result shows the same damage that the player
  // agreed to here.
  const int64_t damage = store->LastTotalDamage(stageId);
  _txt_damage->text = Format("{0:#,0}", damage);
  _txt_bonusAmount->text = std::to_string(store->GaugeStepOf(stageId, damage));
  _btn_expulsion->OnlyOnClick(this, [=, this] { return OnClickExpulsion(stageId, damage, onEnd); });
}
Task<> GuildHuntExpulsionWindow::OnClickExpulsion(int stageId, int64_t damage, Action<> onEnd) {
  // Disabled before the request goes out, as a second tap would ask for another battle.
  _btn_expulsion->interactable = false;
  // Runs however the coroutine ends, by an exception too; the window may already be gone by then.
  Finally close([self = Ptr<VantorWindow>(this)] {
    if (self) self->Close();
  });
  const auto store = GuildHuntAPI::Inst();
  const APIResult reply = co_await store->Expulsion(stageId);
  SceneParameters result;
  result.SetValue(
      BattleResultOrder::KEY,
      BattleResultOrder{.reply = reply.Map(),
                        .procs = {.win = GuildHuntResultWinContent::Proc(stageId, store, damage, false)},
                        .showsIdol = true});
  if (auto changer = ScreenChanger::Current()) changer->Add(ScreenName::BattleResultWin, std::move(result));
  onEnd();
}
