// Groups. The rivals have their own, which never change; the player's is a copy of the one joined, or a new
// one that three rivals join at once, or ask to join. Each of them brings it experience, as does the
// player's activity.
#include "Sample/Server/Guild.h"

#include "Sample/Server/Mail.h"
#include "Sample/Server/Periods.h"
#include "Sample/Server/Tutorial.h"
#include "Sample/Server/Values.h"
#include "Sample/Server/WrittenText.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Network/ResultCode.h"
#include "Scripts/Const/GuildConst.h"

using namespace Engine;
using namespace Sample;
using namespace Sample::Guilds;
using namespace GuildConst;
using Row = Value::Map;

namespace {
constexpr auto MEMBERS = "guild_members", APPLICANTS = "guild_applicants", LOG = "guild_log",
               FACILITIES = "guild_facilities";
constexpr int EXP_PER_MEMBER = 60, ACTIVITY_PER_EXP = 5, REJOIN_HOURS = 1;

Row& Status(Call& call) { return call.Player("UserStatus").EditMap(); }
void Refuse(Call& call, std::string message) {
  call.reply["ResultType"] = 1;
  call.reply["ResultMessage"] = std::move(message);
}

Row MemberRow(const Rival& rival) {
  return rival.Row({{"active_value", rival.level * 7}, {"last_active_time_txt", rival.LastActiveText()}});
}
Value::List MembersOf(const Row& guild) {
  Value::List members;
  const auto leaderId = guild.Get("leader_user_id").Or(int64_t(0));
  for (int i = 0; i < guild.Get("member_count").Or(0); ++i) {
    Row member = MemberRow(*Rival::Find(leaderId + i));
    member["is_subleader"] = int(i == 1);
    members.push_back(std::move(member));
  }
  return members;
}
void Note(Call& call, const Value& name, std::string text) {
  auto& log = call.Player(LOG).EditList();
  log.insert(log.begin(), Row{{"name", name}, {"log", std::move(text)}, {"create_time", call.Time()}});
}
void Remove(Call& call, const char* table, int64_t userId) {
  std::erase_if(call.Player(table).EditList(), [&](auto& row) { return row["user_id"] == userId; });
}
void Enter(Call& call, Row guild, Value::List members, std::string news) {
  LeaveRaid(call);
  members.push_back(Row{{"user_id", MyId(call)}});
  Status(call)["guild_id"] = guild["guild_id"];
  guild["update_time"] = call.Time();
  call.Player("guild") = std::move(guild);
  call.Player(MEMBERS) = std::move(members);
  call.Player(APPLICANTS) = call.Player(LOG) = Value::List{};
  Note(call, Status(call)["name"], std::move(news));
  call.Send("UserStatus");
}
// A leader who wants to be asked answers by the next day.
const PeriodTable Application("guild_application", Period::Day, [](Call& call, const Period&) {
  auto* guild = Content::Find("RivalGuild", "guild_id", Application(call).Get("guild_id"));
  if (!guild || IsInGuild(call)) return;
  Enter(call, *guild, MembersOf(*guild), "グループに加入しました");
  SendMail(call, "グループ加入のお知らせ",
           Format("「{0}」への加入申請が承認されました。\nメンバーが、グループで待っています！",
                  guild->Get("name")),
           {});
});
// Each refuses the request when it gives false.
bool MayEnter(Call& call) {
  const auto left = DateTime::Parse(Status(call).Get("resign_guild_time").ToText());
  const bool may = !IsInGuild(call) && !(left && call.now < left->AddHours(REJOIN_HOURS));
  if (!may) Refuse(call, "いまはグループに加入・結成できません\n脱退から1時間たつと、できるようになります");
  return may;
}
bool IsLeader(Call& call) { return IsInGuild(call) && Own(call)["leader_user_id"] == MyId(call); }
bool MayManage(Call& call, bool asLeader = false) {
  const bool may = asLeader ? IsLeader(call) : CanManage(call);
  if (!may) Refuse(call, "権限がありません");
  return may;
}
// The player whom the request names, if the player may deal with them.
Row* Target(Call& call, const char* table, bool asLeader) {
  if (!MayManage(call, asLeader)) return nullptr;
  auto* row = call.Find(table, "user_id", call.Number("user_id"));
  if (!row) Refuse(call, "プレイヤーが見つかりません");
  return row;
}
void SendTables(Call& call) {
  for (auto* table : {"MstGuildLevel", "MstGuildEmblem", "MstGuildUnit"})
    call.reply["MasterData"].EditMap()[table] = Content::Table(table);
}
void GainGroupExp(Call& call, int amount) {
  auto& guild = Own(call);
  const int exp = guild["exp"].Or(0) + amount;
  guild["exp"] = exp;
  for (auto& level : Content::Table("MstGuildLevel"))
    if (exp >= level["exp"].Or(0)) guild["level"] = level["level"];
}
void Welcome(Call& call, Row member) {
  Note(call, member["name"], "グループに加入しました");
  call.Player(MEMBERS).EditList().push_back(std::move(member));
  GainGroupExp(call, EXP_PER_MEMBER);
}
void SetSubLeader(Call& call, bool isOn) {
  auto* member = Target(call, MEMBERS, true);
  if (!member) return;
  const auto appointed = std::ranges::count_if(call.Player(MEMBERS).AsList(),
                                               [](auto& row) { return row["is_subleader"].Or(0); });
  if (isOn && appointed >= LevelOf(Own(call)).Get("sub_leader_count").Or(0))
    return Refuse(call, "これ以上サブリーダーを任命できません");
  (*member)["is_subleader"] = int(isOn);
  Note(call, member->Get("name"), isOn ? "サブリーダーになりました" : "メンバーにもどりました");
  SendGuild(call);
}
}  // namespace

bool Guilds::IsInGuild(Call& call) { return Status(call).Get("guild_id").Or(int64_t(0)) > 0; }
bool Guilds::Admit(Call& call) {
  if (!IsInGuild(call)) call.Fail(ResultCode::NOT_IN_GUILD, "グループに所属していません");
  return IsInGuild(call);
}
int64_t Guilds::MyId(Call& call) { return Status(call)["user_id"].Or(int64_t(0)); }
bool Guilds::CanManage(Call& call) {
  auto* me = IsInGuild(call) ? call.Find(MEMBERS, "user_id", MyId(call)) : nullptr;
  return IsLeader(call) || (me && me->Get("is_subleader").Or(0));
}
std::string Guilds::NameOfGroup(Call& call, int64_t userId) {
  if (IsInGuild(call) && call.Find(MEMBERS, "user_id", userId)) return Own(call)["name"].ToText();
  for (auto& guild : Content::Table("RivalGuild"))
    if (const int64_t place = userId - guild["leader_user_id"].Or(int64_t(0));
        place >= 0 && place < guild["member_count"].Or(0))
      return guild["name"].ToText();
  return "";
}
Row& Guilds::Own(Call& call) { return call.Player("guild").EditMap(); }
const Row& Guilds::LevelOf(const Row& guild) {
  return *Content::Find("MstGuildLevel", "level", guild.Get("level"));
}
std::vector<Rival> Guilds::Fellows(Call& call) {
  std::vector<Rival> fellows;
  for (auto& member : call.Player(MEMBERS).AsList())
    if (auto* rival = Rival::Find(member["user_id"].Or(int64_t(0)))) fellows.push_back(*rival);
  return fellows;
}
Row& Guilds::Facility(Call& call, const char* name) {
  auto& all = call.Player(FACILITIES).EditMap();
  return all[Own(call)["guild_id"].ToText()].EditMap()[name].EditMap();
}
bool Guilds::ChangeActivity(Call& call, int amount) {
  auto& guild = Own(call);
  const int value = guild["activity_value"].Or(0) + amount;
  if (value < 0) return false;
  guild["activity_value"] = std::min(value, LevelOf(guild).Get("active_value_upper").Or(0));
  if (amount > 0) {
    auto& gathered = (*call.Find(MEMBERS, "user_id", MyId(call)))["active_value"];
    gathered = gathered.Or(0) + amount;
    GainGroupExp(call, amount / ACTIVITY_PER_EXP);
  }
  return true;
}

void Guilds::GiveEmblem(Call& call, int emblemId) {
  auto& emblems = Facility(call, "emblems");
  if (const std::string key = std::to_string(emblemId); !emblems.Contains(key))
    emblems[key] = Row{{"emblem_id", emblemId}, {"update_time", call.Time()}};
}

void Sample::SendGuild(Call& call) {
  if (!IsInGuild(call)) return;
  const Row status = Status(call);
  Row& me = *call.Find(MEMBERS, "user_id", MyId(call));
  for (auto* key : {"name", "level", "total_power", "favorite_unit_id", "favorite_frame_id"})
    me[key] = status.Get(key);
  me["last_active_time_txt"] = "オンライン";
  Own(call)["member_count"] = std::ssize(call.Player(MEMBERS).AsList());
  call.reply["GuildData"] = Row{{"Guild", Own(call)},
                                {"Member", call.Player(MEMBERS)},
                                {"Join", std::ssize(call.Player(APPLICANTS).AsList())},
                                {"Log", call.Player(LOG)}};
  SendFundMarks(call);
  SendHuntMarks(call);
  SendRaidMarks(call);
  call.reply["GuildData"].EditMap()["Emblem"] = Facility(call, "emblems").Values();
}

OPERATION(Guild, searchGuild) {
  Value::List found;
  auto fits = [&](const Value& guild, const char* field) {
    return call.Number(field) == 0 || guild[field] == call.Number(field);
  };
  // The lowest choice of the search leaves out no group, also none that takes beginners.
  auto asksFor = [&](const Value& guild) {
    return std::max(guild["join_level"].Or(0), GuildConst::JOIN_LEVEL_LOWER) >= call.Number("join_level");
  };
  for (auto& guild : Content::Table("RivalGuild"))
    if (call.Text("name").empty() ? fits(guild, "level") && fits(guild, "join_type") && asksFor(guild)
                                  : guild["name"].ToText().contains(call.Text("name")))
      found.push_back(guild);
  call.reply["GuildList"] = std::move(found);
  call.reply["MstGuildLevel"] = Content::Table("MstGuildLevel");
}
OPERATION(Guild, getEmblemDataOnEstablish) { SendTables(call); }
OPERATION(Guild, getGuildData) {
  SendTables(call);
  const auto id = call.Number("guild_id");
  if (auto* guild = Content::Find("RivalGuild", "guild_id", id))
    call.reply["GuildData"] = Row{{"Guild", *guild}, {"Member", MembersOf(*guild)}};
  else if (IsInGuild(call))
    SendGuild(call);
  else if (id == 0)
    call.Send("UserStatus");  // who asks for their own group learns that there is none
  else
    call.Refuse("グループが見つかりません");
  if (id == 0 && IsInGuild(call) && call.Note("explained", "Guild"))
    call.reply["TutorialADV"] = Story("first_group");
}
OPERATION(Guild, joinGuild) {
  auto* guild = Content::Find("RivalGuild", "guild_id", call.Number("guild_id"));
  if (!guild || guild->Get("join_type") == int(JoinType::NOAPP))
    return Refuse(call, "このグループには加入できません");
  if (Status(call)["level"].Or(1) < guild->Get("join_level").Or(0))
    return Refuse(call, "プロデューサーレベルが足りません");
  if (!MayEnter(call)) return;
  if (guild->Get("join_type") == int(JoinType::FREE))
    Enter(call, *guild, MembersOf(*guild), "グループに加入しました");
  else
    Application(call)["guild_id"] = guild->Get("guild_id");
}
OPERATION(Guild, establishGuild) {
  const auto name = RegisteredText(call.Text("name_txt_id"));
  if (!name) return Refuse(call, "グループ名を登録できませんでした");
  if (!MayEnter(call)) return;
  if (!call.Pay(GEM, ESTABLISH_NEED_CURRENCY)) return Refuse(call, "ジェムが足りません");
  Enter(call,
        {{"guild_id", call.NewId()},
         {"name", *name},
         {"level", 1},
         {"activity_value", 0},
         {"leader_user_id", MyId(call)},
         {"emblem_id", call.Number("emblem_id")},
         {"join_type", call.Number("type")},
         {"join_level", call.Number("level")},
         {"join_description", RegisteredText(call.Text("desc_txt_id")).value_or("")}},
        {}, "グループを結成しました");
  SendFundMarks(call);  // the fund begins now, before anybody can have supported it
  for (auto& row : Content::Table("GuildApplicant")) {
    const Rival& rival = *Rival::Find(row["user_id"].Or(int64_t(0)));
    if (call.Number("type") == int(JoinType::FREE) && rival.level >= call.Number("level"))
      Welcome(call, MemberRow(rival));
    else
      call.Player(APPLICANTS).EditList().push_back(MemberRow(rival));
  }
}
OPERATION(Guild, resignGuild) {
  if (IsLeader(call) && call.Player(MEMBERS).AsList().size() > 1)
    return Refuse(call, "リーダーは脱退できません");
  if (IsInGuild(call)) {
    PayFund(call);
    PayHunt(call);
  }
  Status(call)["guild_id"] = 0;
  Status(call)["resign_guild_time"] = call.Time();
  call.Send("UserStatus");
}

OPERATION(Guild, checkText) {
  Value::List status;
  for (auto& text : Split(call.Text("texts"), ",")) status.push_back(!HasNGWord(text));
  call.reply["NGWordCheckAPI"] = Row{{"status", std::move(status)}};
}
OPERATION(Guild, setGuildData) {
  if (!MayManage(call)) return;
  auto& guild = Own(call);
  for (std::string field : {"name", "message", "join_description"})
    if (const auto text = RegisteredText(call.Text(field + "_txt_id"))) guild[field] = *text;
  guild["join_type"] = call.Number("type");
  guild["join_level"] = call.Number("level");
  guild["emblem_id"] = call.Number("emblem_id");
  guild["update_time"] = call.Time();
  SendGuild(call);
}

OPERATION(Guild, getJoinList) {
  call.reply["Join"] = call.Player(APPLICANTS).AsList();
  SendGuild(call);
}
OPERATION(Guild, accept) {
  auto* applicant = Target(call, APPLICANTS, false);
  if (!applicant) return;
  Welcome(call, *applicant);
  Remove(call, APPLICANTS, call.Number("user_id"));
  SendGuild(call);
}
OPERATION(Guild, refuse) {
  if (Target(call, APPLICANTS, false)) Remove(call, APPLICANTS, call.Number("user_id"));
  SendGuild(call);
}
OPERATION(Guild, expulsionGuildMember) {
  auto* member = Target(call, MEMBERS, false);
  if (!member) return;
  if (member->Get("user_id") == MyId(call) || member->Get("user_id") == Own(call)["leader_user_id"])
    return Refuse(call, "このメンバーは除名できません");
  Note(call, member->Get("name"), "グループから除名されました");
  Remove(call, MEMBERS, call.Number("user_id"));
  SendGuild(call);
}
OPERATION(Guild, appointmentLeader) {
  auto* member = Target(call, MEMBERS, true);
  if (!member) return;
  (*member)["is_subleader"] = 0;
  Own(call)["leader_user_id"] = call.Number("user_id");
  Note(call, member->Get("name"), "リーダーになりました");
  SendGuild(call);
}
OPERATION(Guild, appointmentSubLeader) { SetSubLeader(call, true); }
OPERATION(Guild, releaseSubLeader) { SetSubLeader(call, false); }
