// The tour among other players: entering it, the community with its missions, and the ranking of communities.
#include "Sample/Server/Guild.h"
#include "Sample/Server/Matches.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/TourMap.h"
#include "Sample/Server/TourProgress.h"
#include "Sample/Server/Values.h"
#include "Sample/Server/WrittenText.h"
#include "Scripts/Common/AppConstData.h"

using namespace Engine;
using namespace Sample;
using namespace Sample::Tour;
using ConstLegion::EntryType;
using ConstLegion::PositionType;
using ConstLegion::ScheduleState;

namespace {
constexpr int SERIOUS_ENTRY_COST = 1000, GUILD_REWARD_BORDER = 5;
constexpr int NAME_MIN_LENGTH = 2, NAME_MAX_LENGTH = 10;
constexpr int64_t RIVALS_DAMAGE = 48'200'000;  // of the player's community
constexpr int RIVALS_VENUES = 96, LOT_HOURS = 30;

// ---------------------------------------------------------------- entering
Value::List GuildEntries(Call& call) {
  SendGuild(call);
  const Value guild = call.reply.Get("GuildData");
  call.reply.Remove("GuildData");
  Value::List entries;
  for (Value member : guild["Member"].AsList()) {
    const int64_t id = member["user_id"].Or(int64_t(0));
    const Value type = id == PlayerId(call) ? Entry(call)["entry_type"]
                                            : Value(int(id % 3 ? EntryType::SERIOUS : EntryType::CASUAL));
    if (type == int(EntryType::NONE)) continue;
    auto& row = member.EditMap();
    row["entry_type"] = type;
    row["is_leader"] = guild["Guild"]["leader_user_id"] == id;
    row["is_sub_leader"] = row["is_subleader"] == 1;
    entries.push_back(member);
  }
  return entries;
}
void SendRankingRewards(Call& call) {
  for (auto* table : {"MstLegionBossDamageRanking", "MstLegionBossDamageRankingReward"})
    call.reply[table] = Content::Table(table);
  call.reply["RankingRewardBorderGuildMemberCount"] = GUILD_REWARD_BORDER;
}

// ---------------------------------------------------------------- communities
Row MemberRow(Call& call, const Rival& rival, PositionType position) {
  return rival.Row({{"class_id", std::clamp(rival.level / 16, 1, ConstLegion::CLASS_MAX)},
                    {"position", int(position)},
                    {"last_active_time", rival.LastActiveText()},
                    {"entry_guild_name", Guilds::NameOfGroup(call, rival.userId)}});
}
Value::List OwnMembers(Call& call) {
  Value::List members{OwnRow(call, SavedTeam(call, "UserPartyMain").Power(),
                             {{"class_id", Standing(call)["class_id"]},
                              {"position", int(PositionType::LEADER)},
                              {"last_active_time", "オンライン"},
                              {"entry_guild_name", Guilds::NameOfGroup(call, PlayerId(call))}})};
  for (auto& rival : Rival::All())
    members.push_back(
        MemberRow(call, rival, members.size() == 1 ? PositionType::SUB_LEADER : PositionType::MEMBER));
  for (auto& member : members) member.EditMap()["legion_id"] = COMMUNITY_ID;
  return members;
}
Value::List MembersOf(Call& call, const Row& community) {
  Value::List members;
  for (auto& rival : Rival::All())
    if (std::ssize(members) < community.Get("member_count").Or(0))
      members.push_back(
          MemberRow(call, rival, members.empty() ? PositionType::LEADER : PositionType::MEMBER));
  return members;
}
bool IsInCommunity(Call& call) { return Standing(call)["legion_id"].Or(0) > 0; }
Value::List Ranking(Call& call) {
  Value::List ranking = Content::Table("TourRivalCommunity");
  if (Entry(call)["entry_type"] != int(EntryType::NONE)) {
    Row own = Community(call);
    own["total_damage"] = RIVALS_DAMAGE;
    ranking.push_back(own);
  }
  for (auto& row : ranking) {
    auto& damage = row.EditMap()["total_damage"];
    damage = int64_t(damage.Or(0.) * ShareOfRivals(call));
    if (row["legion_id"] == COMMUNITY_ID)
      damage = damage.Or(int64_t(0)) + Standing(call).Get("total_damage").Or(int64_t(0));
  }
  SortBy(ranking, Descending{[](const Value& row) { return row["total_damage"].Or(int64_t(0)); }});
  for (int rank = 1; auto& row : ranking) row.EditMap()["rank"] = rank++;
  return ranking;
}
Value FindOwn(const Value::List& ranking) {
  auto own = std::ranges::find_if(ranking, [](auto& row) { return row["legion_id"] == COMMUNITY_ID; });
  return own == ranking.end() ? Value() : *own;
}
bool CanChangeName(Call& call) {
  return call.now >= Community(call)["name_update_time"]
                         .Or(DateTime())
                         .AddHours(ConstLegion::CHANGE_LEGION_NAME_COOLDOWN_HOURS);
}

// ---------------------------------------------------------------- missions
std::string KeyOf(const Value& mission) { return Format("mission{0}", mission["mission_id"]); }
int OwnGates(Call& call) {
  const int start = Standing(call)["order_id"].Or(-1);
  return start < 0 ? 0 : GatesPassed(call, Land::Get().starts.at(start).start_point);
}
int MissionCount(Call& call, const Value& mission) {
  if (Progress(call).Contains(KeyOf(mission))) return mission["clear_condition"].Or(0);
  if (mission["counts"] == "gates") return OwnGates(call);
  return mission["counts"] == "venues" ? RIVALS_VENUES + Count(call, "occupied")
                                       : Community(call)["cycle"].Or(0);
}
const Value& DrawPrize(Call& call, const Value& lotRank) {
  std::vector<const Value*> urn;
  for (auto& prize : Content::Table("TourPrize"))
    if (prize["lot_rank"] == lotRank) urn.insert(urn.end(), prize["ratio"].Or(0), &prize);
  return *urn[call.Random(int(urn.size()))];
}

REGISTER Part(INDEX, [](Call& call) { call.reply["LegionMember"] = OwnMembers(call); });
REGISTER Part(STATUS, [](Call& call) {
  call.reply["LegionRegisterSeriousEntryCost"] = SERIOUS_ENTRY_COST;
  SettleMissions(call);
  call.reply["IsLegionMissionBadgeActive"] = Progress(call).Contains("has_new_mission");
});
}  // namespace

void Tour::PayForPlace(Call& call) {
  if (Entry(call)["entry_type"] != int(EntryType::SERIOUS) || !Progress(call).TryAdd("is_paid", 1)) return;
  const int rank = FindOwn(Ranking(call))["rank"].Or(0);
  for (auto& band : Content::Table("MstLegionBossDamageRanking")) {
    if (rank < band["ranking_upper"].Or(0) || rank > band["ranking_lower"].Or(0)) continue;
    Value::List gifts = Content::Table("MstLegionBossDamageRankingReward");
    std::erase_if(gifts, [&](auto& gift) { return gift["reward_set_id"] != band["legion_reward_set_id"]; });
    PayPlace(call, "ドリームツアー", Format("第{0}回", Entry(call)["legion_season_id"]), rank, gifts);
    if (std::ssize(GuildEntries(call)) >= GUILD_REWARD_BORDER)
      Guilds::GiveEmblem(call, band["guild_emblem_id"].Or(0));
  }
}
void Tour::SettleMissions(Call& call) {
  if (!IsInCommunity(call)) return;
  // The gates counted venues in older worlds: there, who was on the way to them has done enough.
  const bool hasBegun = Progress(call).Contains("mission1");
  const bool isOlder = Progress(call).TryAdd("counts_gates", true) && hasBegun;
  for (auto& mission : Content::Table("TourMission")) {
    const std::string key = KeyOf(mission);
    const bool isDone = MissionCount(call, mission) >= mission["clear_condition"].Or(0) ||
                        (isOlder && mission["counts"] == "gates");
    if (Progress(call).Contains(key) || !isDone) continue;
    std::vector<int> drawn;
    for (int i = 0; i < mission["lot_count"].Or(0); ++i) {
      const Value& prize = DrawPrize(call, mission["lot_rank"]);
      drawn.push_back(prize["id"].Or(0));
      AddLot(call, drawn.back(), LOT_HOURS);
    }
    Progress(call)[key] = Join(",", drawn);
    Progress(call)["has_new_mission"] = true;
    Receive(call, ItemGift(mission["item_id"].Or(0), mission["amount"].Or(0)));
  }
}

OPERATION(Legion, getRegisterWindowRewardInfo) {
  if (!Admit(call)) return;
  SendRankingRewards(call);
  SendPassPreviews(call);
}
OPERATION(Legion, getRegisterList) {
  if (Admit(call)) call.reply["GuildEntryList"] = GuildEntries(call);
}
OPERATION(Legion, registerLegion) {
  if (!Admit(call)) return;
  const auto wanted = EntryType(call.Number("entry_type")),
             before = Entry(call)["entry_type"].Or(EntryType::NONE);
  const bool isOpen = Schedule(call) == ScheduleState::ENTRY ||
                      (Schedule(call) == ScheduleState::OPEN && !IsInCommunity(call));
  if (!isOpen || wanted == before || before == EntryType::SERIOUS || wanted < EntryType::NONE ||
      wanted > EntryType::SERIOUS)
    return call.Refuse("いまは申請できません");
  if (wanted == EntryType::SERIOUS && !call.Pay(GEM, SERIOUS_ENTRY_COST))
    return call.Refuse("ジェムが足りません");
  Register(call, wanted);
  SendStatus(call);
}

OPERATION(Legion, getLegionDataAndMember) {
  if (!Admit(call)) return;
  if (auto* other = Content::Find("TourRivalCommunity", "legion_id", call.Number("legion_id"))) {
    call.reply["LegionData"] = *other;
    call.reply["LegionMember"] = MembersOf(call, *other);
    return;
  }
  if (call.Number("legion_id") != COMMUNITY_ID) return call.Refuse("コミュニティが見つかりません");
  call.reply["LegionData"] = Community(call);
  call.reply["LegionMember"] = OwnMembers(call);
  call.reply["MstLegionEmblem"] = Content::Table("MstGuildEmblem");
  call.reply["LegionNameMinLength"] = NAME_MIN_LENGTH;
  call.reply["LegionNameMaxLength"] = NAME_MAX_LENGTH;
}
OPERATION(Legion, checkText) {
  if (!AdmitToMap(call)) return;
  call.reply["CanChangeName"] = CanChangeName(call);
  call.reply["IsNgWord"] = HasNGWord(call.Text("text"));
}
OPERATION(Legion, setLegionName) {
  if (!AdmitToMap(call)) return;
  const auto name = RegisteredText(call.Text("text_id"));
  if (!name || !CanChangeName(call)) return call.Refuse("名前を変更できませんでした");
  Community(call)["name"] = *name;
  Community(call)["name_update_time"] = call.Time();
  call.reply["LegionData"] = Community(call);
}
OPERATION(Legion, setLegionEmblem) {
  if (!AdmitToMap(call)) return;
  if (!Content::Find("MstGuildEmblem", "emblem_id", call.Number("emblem_id"))) return call.Refuse();
  Community(call)["emblem_id"] = call.Number("emblem_id");
  call.reply["LegionData"] = Community(call);
}

OPERATION(Legion, getLegionRankingData) {
  if (!Admit(call)) return;
  const auto ranking = Ranking(call);
  if (const Value own = FindOwn(ranking); !own.IsNil()) call.reply["MyLegionDamageRanking"] = own;
  const int fellows = int(GuildEntries(call).size());
  call.reply["LegionDamageRanking"] = ranking;
  call.reply["LegionGuildMemberCount"] = fellows;
  call.reply["CanReceiveGuildReward"] = fellows >= GUILD_REWARD_BORDER;
  SendRankingRewards(call);
}

OPERATION(Legion, getLegionMissionList) {
  if (!AdmitToMap(call)) return;
  SettleMissions(call);
  Progress(call).Remove("has_new_mission");
  Value::List progress;
  for (auto& mission : Content::Table("TourMission"))
    progress.push_back(
        Row{{"mission_id", mission["mission_id"]},
            {"clear_count", std::min(MissionCount(call, mission), mission["clear_condition"].Or(0))},
            {"lot_result_csv", Progress(call).Get(KeyOf(mission)).Or("")}});
  call.reply["MstLegionMission"] = call.reply["MstLegionMissionReward"] = Content::Table("TourMission");
  call.reply["MstLegionMissionRewardLot"] = Content::Table("TourPrize");
  call.reply["LegionMission"] = progress;
  SendStatus(call);
}
