// Visits to the maps of other players and to the special ones, and the guards who wait there.
#include "Screens/Sugoroku/Board/SugorokuBoard.h"
#include "Screens/Sugoroku/SugorokuAPI.h"
#include "Screens/Sugoroku/SugorokuSceneManager.h"
#include "Screens/Sugoroku/Window/SugorokuCapturedWindow.h"
#include "Screens/Sugoroku/Window/SugorokuSelectVisitWindow.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Network/UnlessDropped.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Common/Window/ShowRewards.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

// Shared by the fades and by the waits that follow them, so both have the same length.
static constexpr float FADE_TIME = FadeController::DefaultFadeTime;

// ---------------------------------------------------------------- there
Task<> SugorokuSceneManager::OnClickVisit(bool isRevenge) {
  if (CheckChangedDate()) co_return;
  const UserSugoroku& player = _data->UserSugoroku;
  // Each kind of visit has its own count. With none left, only the display is refreshed.
  if ((isRevenge ? player.visit_other_revenge_count : player.visit_other_count) < 1) co_return UpdateUI();
  co_await LotOtherMap(isRevenge);
}
Task<> SugorokuSceneManager::LotOtherMap(bool isRevenge) {
  // Held until the visit has begun, through the choice of a player, the change of map and the
  // windows after it.
  auto hold = HoldControls();
  const APIResult reply = co_await Await(SugorokuAPI::LotOther(isRevenge));
  // The server draws the kind of map. Only for another player's map is there a choice to make; a
  // special map is entered with the records of this same reply. If no player is chosen, the id is
  // 0 and the map stays.
  if (reply["next_other_map_id"].Or(0) != Sugoroku::SpecialMapIDOtherUser)
    co_await VisitSpecialMap(reply);
  else if (const int64_t userId = co_await SugorokuSelectVisitWindow::Create(reply, isRevenge, token()))
    co_await VisitOtherUserMap(userId, isRevenge);
}
Task<> SugorokuSceneManager::VisitOtherUserMap(int64_t selectedUserID, bool isRevenge) {
  // The request is handed over as a task, so that ChangeMap can wait for it behind the cover.
  co_await ChangeMap(SendVisit(selectedUserID, isRevenge));
  // ChangeMap doesn't wait for its last fade; this pause lets the cover go before the question
  // appears.
  co_await Seconds(FADE_TIME, token());
  co_await OpenUseCamouflageItemWindow();
}
// Fills the records only. ChangeMap awaits this before it rebuilds the board, which therefore
// never mixes the old map with the new player.
Task<> SugorokuSceneManager::SendVisit(int64_t selectedUserID, bool isRevenge) {
  const APIResult reply = co_await Await(SugorokuAPI::VisitOther(selectedUserID, isRevenge));
  ReadResultAndSetAchievementBadgeActive(reply["UserData"]);
  _data->ReadPlayerAndMap(reply);
  _data->ReadSpaceLevels(reply);
  _data->ReadVisitedPlayer(reply);
}
Task<> SugorokuSceneManager::VisitSpecialMap(APIResult reply) {
  // Must come before ChangeMap, which gets no loading task here and builds from the records as
  // they stand.
  _data->ReadPlayerAndMap(reply);
  co_await ChangeMap();
  co_await Seconds(FADE_TIME, token());
  // The other special maps need no introduction. This one starts with gems already kept, which the
  // guards then reduce.
  if (_data->UserSugoroku.other_user_id != Sugoroku::SpecialMapIDMinusGem) co_return;
  co_await CreateMessageWindow(
      "特殊マップ", "警備員に見つからないように移動しましょう\n警備員に見つかると報酬が減っていきます");
  const GiftData gems(GiftData::GiftType::ITEM, AppConstData::Item::ItemId::FREE_GEM,
                      reply["add_keep_gem"].Or(0));
  co_await OpenReceiveWindow({gems}, StringKeepingReward, StringCanGetRewardAroundMap);
}
// Builds the map of the records behind a white cover, as soon as `loading` has brought them.
Task<> SugorokuSceneManager::ChangeMap(Task<> loading) {
  auto fade = Common::Inst()->Fade;
  co_await fade->SetupFadeImageType(FadeController::FadeImageType::COLOR, token());
  fade->SetColor(Palette::WHITE);
  // Set up before the fade out, so the cover is lifted on every way out of here, also when the
  // loading is dropped or cancelled. Once the screen is destroyed it starts no fade.
  Finally uncover([this, fade] {
    if (!destroyed()) fade->In(FADE_TIME).Forget();
  });
  co_await fade->Out(FADE_TIME, false, false, token());
  // The default task is empty and counts as false: the records are then already in place.
  if (loading) co_await loading;
  co_await _board->Rebuild();
  UpdateUI();
}

// ---------------------------------------------------------------- meanwhile
Task<> SugorokuSceneManager::OpenUseCamouflageItemWindow() {
  // Without the item there is nothing to offer, and the visit goes on without a question.
  if (UserItemManager::GetAmount(Sugoroku::CamouflageItemID, true) < 1) co_return;
  const std::string name = GiftData::GetGiftName(GiftData::GiftType::ITEM, Sugoroku::CamouflageItemID);
  const YesNoWindow::WindowParam question{
      .Title = name,
      .Message = Format("{0}を使用すると、\n警備員に見つかってしまうのを避けられます\n"
                        "警備員に見つかると報酬が半分になります\n使用しますか？",
                        name),
      .YesButtonText = "使用する",
      .NoButtonText = "使用しない"};
  if (!co_await AskYesNo(question).With(token())) co_return;
  // The reply brings the player's new state, so it is read before the display is refreshed.
  _data->ReadPlayer(co_await Await(SugorokuAPI::UseCamouflageItem()));
  UpdateUI();
}
Task<> SugorokuSceneManager::OpenKeepRewardWindow() {
  // Rewards are kept only during a visit, so at home no request is sent.
  if (_data->UserSugoroku.IsOnOwnMap()) co_return;
  const APIResult reply = co_await Await(SugorokuAPI::GetCurrentKeepReward());
  if (auto gifts = SugorokuData::ReadGifts(reply["UserData"]["UserSugorokuKeepReward"]); !gifts.empty())
    co_await OpenReceiveWindow(gifts, StringKeepingReward, StringCanGetRewardAroundMap);
  else
    co_await CreateMessageWindow(StringKeepingReward, "まだ報酬がありません");
}
// There is no way on but these two: after a request that was dropped it asks again.
Task<> SugorokuSceneManager::SelectOnCaptured() {
  for (bool isSettled = false; !isSettled;) {
    // Three results: true pays, false gives up the visit, and an empty one ends the loop with
    // nothing sent.
    const std::optional<bool> pays = co_await SugorokuCapturedWindow::Create(token());
    if (!pays) co_return;
    isSettled = co_await UnlessDropped(*pays ? PayPenalty() : GiveUpVisit(), token());
  }
}
Task<> SugorokuSceneManager::PayPenalty() {
  _data->ReadPlayerAndMap(co_await Await(SugorokuAPI::PayPenalty()));
  // Uses the space from the records just read, and takes the guard off the board there.
  _board->RemoveImageHuman(_data->UserSugoroku.space_id);
  co_await CreateMessageWindow("確認", "警備員から逃げることができました");
  UpdateUI();
}

// ---------------------------------------------------------------- back
Task<> SugorokuSceneManager::GiveUpVisit() {
  // The reply serves twice: its records make the own map current at once, and its gifts are shown
  // afterwards. The board keeps showing the visited map until ReturnSelfMap, which comes last so
  // that the windows are read first.
  const APIResult reply = co_await Await(SugorokuAPI::ReturnToSelfMap());
  _data->ReadPlayerAndMap(reply);
  UpdateUI();
  co_await CreateMessageWindow("確認", "警備員に捕まってしまったため\n元のマップにもどります");
  co_await ShowVisitRewards(reply);
  co_await ReturnSelfMap();
}
Task<> SugorokuSceneManager::ShowVisitRewards(APIResult reply) {
  constexpr auto TITLE = "報酬受取";
  auto gifts = GrantedBy(reply);
  // Gifts can be added directly or sent; only if both lists are empty was there no reward.
  if (gifts.added.empty() && gifts.sent.empty())
    co_return co_await CreateMessageWindow(TITLE, "報酬を手に入れられませんでした");
  ShowRewards(gifts, {.Title = TITLE});
  // ShowRewards isn't awaited, so the end is recognised by no window being open any more. Without
  // this the map would change behind the rewards.
  co_await Until([] { return !Common::Inst()->WindowManager->IsWindowControl(); }, token());
}
// Sends no request: the records of the own map must have been read before, as GiveUpVisit and
// SugorokuTurn::Apply do.
Task<> SugorokuSceneManager::ReturnSelfMap() { return ChangeMap(); }
