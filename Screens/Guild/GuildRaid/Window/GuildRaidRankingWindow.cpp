/*
 * Loads the ranking of the player's group, then fills the scrolling list and the player's own line
 * from the same store. The rows and the own line both end in the static ShowRecord of the row
 * class, so damage and button look alike in both.
 */
#include "Screens/Guild/GuildRaid/Window/GuildRaidRankingWindow.h"

#include "Engine/Data/Find.h"
#include "Screens/Guild/GuildRaid/GuildRaidAPI.h"
#include "Screens/Guild/GuildRaid/Window/GuildRaidRankingContent.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"

using namespace Engine;

COMPONENT(GuildRaidRankingWindow)
FIELDS_IN(GuildRaidRankingWindow, VantorWindow, _title_label, _playerRankText, _playerScoreText, _rankingList,
          _statsButton)

static constexpr auto TITLE_TEXT = "第{0}回対バンライブ";

Task<> GuildRaidRankingWindow::Init(Token) {
  const auto store = GuildRaidAPI::Inst();
  // The list and the own line read RankingData, so nothing is shown before this load has finished.
  co_await store->LoadRankingInGuild().With(token());
  _title_label->text = Format(TITLE_TEXT, store->MST_GUILD_RAID_DATA.raid_id);
  _rankingList->Show<GuildRaidRankingContent>(
      SortedBy(store->RankingData, &GuildRaidRankingData::ranking),
      [store](auto& row, auto& place) { row.Init(place, store->FindRankingRecord(place.user_id)); });
  ShowOwnLine(*store);
}
void GuildRaidRankingWindow::ShowOwnLine(const GuildRaidAPI& store) {
  const int64_t userId = UserData::Inst().USER_STATUS->user_id;
  auto* place = FindBy(store.RankingData, &GuildRaidRankingData::user_id, userId);
  _playerRankText->text = place ? std::to_string(place->ranking) : "-";
  // A player without a place gets a null record here, so the dash for the place goes with a dash
  // for the damage and a hidden button.
  GuildRaidRankingContent::ShowRecord(place ? store.FindRankingRecord(userId) : nullptr, _playerScoreText,
                                      _statsButton);
}
