/*
 * Holds the guild data of the player in one shared store and answers from it who leads and which
 * badges are lit. SetAPIResult fills the store from a reply and then calls UpdateEvent; the
 * queries read what it left. Which hunt stages have been looked at is kept apart, in the shared
 * prefs, so the boss badge joins store, prefs and server time. The refusals at the end work on a
 * reply alone and leave the store as it is.
 */
#include "Screens/Guild/GuildAPI.h"

#include "Engine/Data/Find.h"
#include "Libraries/Orrel/Utils/Prefs.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Chat/ChatAPI.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/NGWordCheckAPI.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/UserData/OpenDay.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserSharedPrefs.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Const/GuildConst.h"

using namespace Engine;
using namespace AppConstData::ContentRelease::ContentID;

// Saved for each user under a key with the user id. CloseGuildBossBadgeDisplay changes IsBadge and
// writes CheckDay back as it was.
struct GuildBossResetCheck {
  DateTime CheckDay;
  bool IsBadge = true;
  FIELDS(CheckDay, IsBadge)
};
static constexpr auto GUILD_BOSS_RESET_CHECK = "384811b2aafe485f8100775f8a00a9fe{0}##Key";
// The store is static and outlives a change of player, so the former player's guild has to be
// cleared here.
REGISTER OnNewPlayer([] { GuildAPI::Inst().Clear(); });

static const UserStatus& Me() { return *UserData::Inst().USER_STATUS; }
// Stage 2 gives "guild_hunt_tab_2_open_time". The value under it is the time of the last look, not
// that of the opening.
static std::string HuntTabKey(int stageId) { return Format("guild_hunt_tab_{0}_open_time", stageId); }

GuildAPI& GuildAPI::Inst() {
  static GuildAPI store;
  return store;
}
void GuildAPI::SetAPIResult(const APIResult& reply) {
  const auto data = reply["GuildData"];
  ReadReply(reply["GuildFund"], {"is_badge_on", _isGuildFundBadgeOn});
  ReadReply(data, {{"Guild", Guild},
                   {"Join", JoinNum},
                   {"GuildRaidMatched", _isGuildRaidMatched},
                   {"Member", GuildMember},
                   {"CoopBonus", GuildFundPurchaseLog},
                   {"UsrGuildHuntStatus", _userGuildHuntStatusList},
                   {"GldGuildHuntUnlock", _guildHuntUnlock}});
  // Goes into the same Guild as above, so a value found here replaces the one from GuildData.
  ReadReply(reply["GuildHunt"], {"GldGuildData", Guild});
  // Has to follow the reads, or they would fill the store again. RewardRate is read afterwards and
  // so survives the clearing.
  if (!Me().IsInGuild()) Clear();  // the player has been expelled meanwhile
  RewardRate = reply["RewardRate"].Or(0.f);
  UpdateEvent();
}

// Gives null for a user who is not in the list, which IsSubleader takes as a no.
const GuildMember* GuildAPI::FindMember(int64_t userId) const {
  return FindBy(GuildMember, &::GuildMember::user_id, userId);
}
bool GuildAPI::IsLeader() const { return Guild && Guild->leader_user_id == Me().user_id; }
bool GuildAPI::IsSubleader(int64_t userId) const {
  auto* member = FindMember(userId);
  return member && member->is_subleader == 1;
}
bool GuildAPI::IsSubleader() const { return IsSubleader(Me().user_id); }

// ---------------------------------------------------------------- badges
bool GuildAPI::IsChatBadge() { return ChatAPI::Inst().CheckNewPost(AppConstData::Chat::Type::GUILD); }
bool GuildAPI::IsGuildFundBadge() const {
  return ContentLock::IsOpen(CONTENT_ID_GUILD) && _isGuildFundBadgeOn;
}
bool GuildAPI::IsOpenGuildRaidToday() { return OpenDay::IsToday("guild_raid_scene_open_day"); }
bool GuildAPI::IsGuildRaidBadge() const {
  // A match lights the badge only on days when the raid is not open.
  return ContentLock::IsOpen(CONTENT_ID_GUILD_RAID) && _isGuildRaidMatched && !IsOpenGuildRaidToday();
}
bool GuildAPI::IsHuntStageUnseen(const GuildHuntUnlock& stage) {
  auto& prefs = *Common::Inst()->SharedPrefs;
  const std::string key = HuntTabKey(stage.stage_id);
  // A stage without an entry is unseen, and so is one that opened after the last look: seen at
  // 10:00 and opened at 12:00 counts as unseen, opened at 10:00 does not.
  return !prefs.ContainsKey(key) || prefs.Get<DateTime>(key) < stage.open_time;
}
void GuildAPI::SetHuntStageSeen(int stageId) {
  // Stored as text in whole seconds, which IsHuntStageUnseen reads back as a DateTime.
  Common::Inst()->SharedPrefs->Set(HuntTabKey(stageId),
                                   Format("{0:yyyy/MM/dd HH:mm:ss}", ServerTimeKeeper::Inst().Now()));
}
// It stands until each open stage has been looked at since it opened.
bool GuildAPI::IsGuildBossBadge() const {
  using namespace GuildHuntConst;
  if (!ContentLock::IsOpen(CONTENT_ID_GUILD)) return false;
  auto *first = FindBy(_guildHuntUnlock, &GuildHuntUnlock::stage_id, BOSS1),
       *second = FindBy(_guildHuntUnlock, &GuildHuntUnlock::stage_id, BOSS2);
  const bool hasStatus = std::ranges::count(_userGuildHuntStatusList, BOSS1, &UserGuildHuntStatus::stage_id);
  // Missing data for the first stage lights the badge. Missing data for the second does not, as
  // that stage counts only between its opening and closing time.
  if (!hasStatus || !first || IsHuntStageUnseen(*first)) return true;
  return second && ServerTimeKeeper::Inst().IsCheckOpen(second->open_time, second->close_time) &&
         IsHuntStageUnseen(*second);
}
bool GuildAPI::IsTerritoryBadge() {
  auto& guild = Inst();
  // A player without a guild has the badge at once, and the other checks are not run.
  return !Me().IsInGuild() || IsChatBadge() || guild.IsJoinBadge() || guild.IsGuildRaidBadge() ||
         guild.IsGuildBossBadge() || guild.IsGuildFundBadge();
}
void GuildAPI::CloseGuildBossBadgeDisplay() {
  const std::string key = Format(GUILD_BOSS_RESET_CHECK, Me().user_id);
  // Without a saved check there is nothing to switch off, and none is created.
  if (!Prefs::HasKey(key)) return;
  auto check = Prefs::Load<GuildBossResetCheck>(key);
  check.IsBadge = false;
  Prefs::Save(key, check);
}

// ---------------------------------------------------------------- refusals
Task<bool> GuildAPI::GuildCheck(std::vector<std::string> texts) {
  const APIResult reply = co_await Server::Change("Guild", "checkText", {{"texts", Join(",", texts)}});
  // Confirm may open a message, so it is called only when the word check has passed.
  co_return NGWordCheckAPI::HasPassed(reply) && Confirm(reply, "グループ設定");
}
bool GuildAPI::Confirm(const APIResult& reply, const std::string& title) {
  // A reply without a ResultType counts as 0 and passes; another value shows the server's message
  // and gives false.
  if (reply["ResultType"].Or(0) == 0) return true;
  Tell(title, reply["ResultMessage"].Or(""));
  return false;
}
