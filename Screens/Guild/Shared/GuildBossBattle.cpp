#include "Screens/Guild/Shared/GuildBossBattle.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Battle/BattleSeries.h"
#include "Screens/Battle/Window/BattleStatsWindow.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"

using namespace Engine;

static void SetResultProc(SceneParameters& bag, const GuildBossBattle::ResultProc& resultProc) {
  bag.SetValue("winProc", resultProc);
  bag.SetValue("loseProc", resultProc);
}
static Task<> OpenPartyEdit(SceneParameters bag) {
  if (auto changer = ScreenChanger::Current()) changer->Add(ScreenName::PartyEdit, std::move(bag));
  co_return;
}

SceneParameters GuildBossBattle::Describe() const {
  constexpr int HIDDEN_POWER = -1;
  auto bag = BattleSeries::Describe(stageMode, 0, stageId, 0);
  bag.SetValue("user_party_list", RecordList<UserPartyVantor>{party});
  bag.SetValue("enemy_party_list", std::vector<std::vector<UnitParams::Record>>{enemies});
  bag.SetValue("enemy_total_power", HIDDEN_POWER);
  if (onBackClosePartyEdit) bag.SetValue("backCloseSceneEvent", onBackClosePartyEdit);
  SetResultProc(bag, resultProc);
  return bag;
}
Task<> GuildBossBattle::Open(bool usePartyEdit) const {
  return usePartyEdit ? OpenPartyEdit(Describe()) : BattleSeries::StartWithoutPartyEdit(Describe());
}
void GuildBossBattle::ShowStats(const std::string& statsJson, const ResultProc& resultProc) {
  auto bag = std::make_shared<SceneParameters>();
  SetResultProc(*bag, resultProc);
  BattleStatsWindow::Create({BattleStatsParam::GetBattleStatsParamFromJson(statsJson)}, true, bag);
}
