/*
 * Connects the buttons of the group's home with their destinations and keeps the badges up to
 * date. Init fixes the state of the raid and of the buttons once, from the lock, the matching and
 * the membership. The badges are read anew from GuildAPI at each update event and after the chat.
 */
#include "Screens/Guild/GuildSceneNavigator.h"

#include "Screens/Battle/BattleSeries.h"
#include "Screens/Chat/ChatWindow.h"
#include "Screens/GiftPack/ShopNavigation.h"
#include "Screens/Guild/GuildAPI.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/UserData/UserContentRelease.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;
using AppConstData::ContentRelease::ContentID::CONTENT_ID_GUILD_RAID;
using BattleConst::StageMode;

COMPONENT(GuildSceneNavigator)
FIELDS_IN(GuildSceneNavigator, Component, _btn_guild_shop, _btn_guild_fund, _btn_guild_hunt, _btn_guild_raid,
          _btn_guildChat, _rootLockGuildRaid, _rootGuildRaidGuard, _joinBadge, _chatBadge, _guildFundBadge,
          _guildBossBadge, _guildRaidBadge, _guildRaidEventRewardUp)

// A battle of the facility that runs in the background comes to the front in place of its screen.
static Task<> MoveScene(ScreenName screen, StageMode stageMode) {
  // The screen is opened only if there was no battle of this mode to bring to the front.
  if (!co_await BattleSeries::TryForeground(stageMode)) co_await ScreenFlows::Open(screen);
}

void GuildSceneNavigator::Init(bool isGuildRaidMatchingValid) {
  const bool isRaidReleased = ContentLock::IsOpen(CONTENT_ID_GUILD_RAID);
  _rootLockGuildRaid->SetActive(!isRaidReleased);
  // The guard covers both reasons: a locked raid shows lock and guard, a released raid without a
  // matching shows the guard alone, and a released and matched one shows neither.
  _rootGuildRaidGuard->SetActive(!isRaidReleased || !isGuildRaidMatchingValid);
  // Chat is left out of this list, so it does not depend on the membership here.
  for (auto& button : {_btn_guild_shop, _btn_guild_fund, _btn_guild_hunt, _btn_guild_raid})
    button->interactable = GuildAPI::Inst().Guild.has_value();

  _btn_guild_shop->OnlyOnClick(
      this, [] { return ShopNavigation::OpenMarket(AppConstData::Market::Category::GUILD); });
  _btn_guild_fund->OnlyOnClick(this, [] { return ScreenFlows::Open(ScreenName::GuildFund); });
  _btn_guild_hunt->OnlyOnClick(this, [] { return MoveScene(ScreenName::GuildHunt, StageMode::GUILD_HUNT); });
  // Both flags are captured by value, since Init has long returned when the click comes. Without a
  // matching the click does nothing, even if the raid is locked; the condition for the release is
  // told only when there is a matching. Forget makes that branch return nothing, as the others do.
  _btn_guild_raid->OnlyOnClick(this, [=] {
    if (!isGuildRaidMatchingValid) return;
    if (isRaidReleased) return MoveScene(ScreenName::GuildRaid, StageMode::GUILD_RAID).Forget();
    Tell("確認", UserContentRelease::GetConditionContentRelease(CONTENT_ID_GUILD_RAID));
  });
  _btn_guildChat->OnlyOnClick(this, [this] { return OnClickChat(); });
  GuildAPI::UpdateEvent.Add(this, &GuildSceneNavigator::UpdateBadge);
  // The event reports only later changes, so the first state has to be drawn by hand.
  UpdateBadge();
}
void GuildSceneNavigator::UpdateBadge() {
  auto& guild = GuildAPI::Inst();
  _joinBadge->SetActive(guild.IsJoinBadge());
  _chatBadge->SetActive(guild.IsChatBadge());
  _guildFundBadge->SetActive(guild.IsGuildFundBadge());
  _guildBossBadge->SetActive(guild.IsGuildBossBadge());
  _guildRaidBadge->SetActive(guild.IsGuildRaidBadge());
  // An ordinary rate of 1 shows nothing; a rate of 2 shows the mark, but only if the player can
  // enter the raid.
  _guildRaidEventRewardUp->SetActive(guild.RewardRate > 1 && ContentLock::IsOpen(CONTENT_ID_GUILD_RAID));
}
void GuildSceneNavigator::OnClickChat() {
  // The chat badge may have changed through the visit, so the badges are read again afterwards.
  ShowWindow<ChatWindow>(AppConstData::Chat::Type::GUILD).Then(this, &GuildSceneNavigator::UpdateBadge);
}
