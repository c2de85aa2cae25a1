/*
 * Shows the bonus of a season to those who have fought in it. Create fetches the log and the bonus
 * into the store and looks for the player in the log, then opens the window or a message. Init
 * makes no request and reads what Create has fetched, so the window should be opened through
 * Create.
 */
#include "Screens/Guild/GuildHunt/Window/GuildHuntBonusWindow.h"

#include "Screens/Guild/GuildHunt/GuildHuntAPI.h"
#include "Screens/Guild/Shared/GuildMemberView.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(GuildHuntBonusWindow)
FIELDS_IN(GuildHuntBonusWindow, VantorWindow, _bestMember, _textDamageMax, _giftIcons)

Task<> GuildHuntBonusWindow::Create(int stageId, Token token) {
  const auto store = GuildHuntAPI::Inst();
  co_await store->GetHuntLogAndBonusData(stageId).With(token);
  // The damage is not looked at, so a battle that scored 0 counts as taking part; one on another
  // stage does not.
  const bool hasTakenPart = std::ranges::any_of(store->GLD_GUILD_HUNT_LOG_LIST, [stageId](auto& log) {
    return log.stage_id == stageId && log.user_id == UserData::Inst().USER_STATUS->user_id;
  });
  if (hasTakenPart)
    ShowWindow<GuildHuntBonusWindow>(stageId);
  else
    Tell("ボーナス", "VRグループライブに参加すると\nシーズン終了後に追加ボーナスを入手できます");
}
void GuildHuntBonusWindow::Init(int stageId) {
  using AppConstData::Item::ItemId;
  constexpr auto ITEM = GiftData::GiftType::ITEM;
  const auto store = GuildHuntAPI::Inst();
  _giftIcons.at(0)->Init({ITEM, ItemId::GOLD, store->GuildHuntBonus.coin}, IconSize::TILE);
  _giftIcons.at(1)->Init({ITEM, ItemId::GUILD_COIN, store->GuildHuntBonus.guild_coin}, IconSize::TILE);
  // Without an unlock record there is no best member yet, and user 0 is shown with a damage of 0.
  auto* unlock = store->FindUnlock(stageId);
  _bestMember->Show(unlock ? unlock->user_id : 0);
  _textDamageMax->text = Format("{0:#,0}", unlock ? unlock->largest_damage : 0);
}
