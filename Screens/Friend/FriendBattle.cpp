#include "Screens/Friend/FriendBattle.h"

#include "Screens/Friend/FriendAPI.h"
#include "Screens/Friend/FriendBattleResultLoseContent.h"
#include "Screens/PartyEdit/PartyEditOrder.h"
#include "Screens/Pvp/Rival.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/UserData/UserPartyVantor.h"

using namespace Engine;

static Task<> ShowResult(std::string content, ScreenName returnScreen, Value, Ptr<SceneObject> parent) {
  if (parent) Templates::Create<FriendBattleResultContentBase>(content, parent)->Setup(returnScreen);
  co_return;
}
static PartyEditOrder Describe(const APIResult& reply, ScreenName returnScreen) {
  const auto attack = reply["UserData"]["UserPartyAttack"].As<RecordList<UserPartyVantor>>();
  const Rival rival = Rival::WithParty(reply["Rival"]);
  return {.battle = {.mode = BattleConst::StageMode::FRIEND,
                     .opponent = {.userId = rival.user_id,
                                  .name = rival.name,
                                  .favoriteUnitId = rival.favorite_unit_id},
                     .onWin = std::bind_front(ShowResult, "FriendBattleResultWinContent", returnScreen),
                     .onLose = std::bind_front(ShowResult, "FriendBattleResultLoseContent", returnScreen)},
          .parties = {attack.empty() ? UserPartyVantor() : *attack[0]},
          .enemies = rival.unit_param_list,
          .enemyPower = rival.power};
}

Task<> FriendBattle::SetUp(int64_t friendId, Action<> closeWindow, Token cancel) {
  TouchGuardScope guard;
  const APIResult reply =
      co_await FriendAPI::Request("getFriendBattleData", {{"target_id", friendId}}).With(cancel);
  const ScreenName screen = ScreenFlows::Current();
  if (screen == ScreenName::Invalid) co_return;
  auto order = Describe(reply, screen);
  // The window's picture stays until the party screen is there: home showed between them.
  const auto fade = Common::Inst()->Fade;
  co_await fade->SetupFadeImageType(FadeController::FadeImageType::SCREEN_SHOT);
  const Finally uncover([fade] { fade->Reveal({}, .15).Forget(); });
  closeWindow();
  co_await OpenPartyEdit(std::move(order));
}
