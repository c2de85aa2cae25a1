#include "Screens/Friend/FriendBattle.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Friend/FriendAPI.h"
#include "Screens/Friend/FriendBattleResultLoseContent.h"
#include "Screens/PartyEdit/PartyEditSceneManager.h"
#include "Screens/Pvp/Rival.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/UserData/UserPartyVantor.h"

using namespace Engine;

static Task<> ShowResult(std::string content, ScreenName returnScreen, Value, Ptr<SceneObject> parent) {
  if (parent) Templates::Create<FriendBattleResultContentBase>(content, parent)->Setup(returnScreen);
  co_return;
}
static SceneParameters Describe(const APIResult& reply, ScreenName returnScreen) {
  using ResultProc = BattleStartParams::ResultProc;
  const RecordList<UserPartyVantor> attack(reply["UserData"]["UserPartyAttack"]);
  const Rival rival = Rival::WithParty(reply["Rival"]);

  SceneParameters bag;
  bag.SetValue("stage_mode", BattleConst::StageMode::FRIEND);
  bag.SetValue("user_party_list",
               RecordList<UserPartyVantor>{attack.empty() ? UserPartyVantor() : *attack[0]});
  bag.SetValue("enemy_user_id", rival.user_id);
  bag.SetValue("enemy_user_name", rival.name);
  bag.SetValue("enemy_party_list", rival.unit_param_list);
  bag.SetValue("enemy_total_power", rival.power);
  bag.SetValue("enemy_user_favorite_unit_id", rival.favorite_unit_id);
  bag.SetValue("winProc",
               ResultProc(std::bind_front(ShowResult, "FriendBattleResultWinContent", returnScreen)));
  bag.SetValue("loseProc",
               ResultProc(std::bind_front(ShowResult, "FriendBattleResultLoseContent", returnScreen)));
  return bag;
}

Task<> FriendBattle::SetUp(int64_t friendId, Action<> closeWindow, Token cancel) {
  TouchGuardScope guard;
  const APIResult reply =
      co_await FriendAPI::Request("getFriendBattleData", {{"target_id", friendId}}).With(cancel);
  auto changer = ScreenChanger::Current();
  if (!changer || !changer->CurrentTopScene()) co_return;
  auto parameters = Describe(reply, ScreenName(changer->CurrentTopScene()->SceneID));
  closeWindow();
  co_await changer->Add(ScreenName::PartyEdit, std::move(parameters))->AwaitInstantiateFinished();
}
