// The profile: its words, favourite, main idols and board of badges; and the profiles of other players.
#include "Sample/Server/Profile.h"

#include "Engine/Device/Settings.h"
#include "Sample/Server/Battle.h"
#include "Sample/Server/Content.h"
#include "Sample/Server/Friends.h"
#include "Sample/Server/Guild.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Rivals.h"
#include "Sample/Server/WrittenText.h"

using namespace Engine;
using Sample::Call;
using Sample::Content;
using Row = Value::Map;
using Rows = Value::List;

static constexpr int MAIN_IDOL_COUNT = 5;

void Sample::ReceiveFrame(Call& call, int frameId) {
  if (!call.Find("frames", "frame_id", frameId))
    call.Player("frames").EditList().push_back(Row{{"frame_id", frameId}, {"create_time", call.Time()}});
}
void Sample::ReceiveBadge(Call& call, int badgeId) {
  auto* known = Content::Find("MstBadge", "badge_id", badgeId);
  if (!known || call.Find("badges", "badge_id", badgeId)) return;
  Row badge = *known;
  badge["create_time"] = call.Time();
  call.Player("badges").EditList().push_back(std::move(badge));
}
static bool OwnsFrame(Call& call, const Value& frameId) {
  auto* frame = Content::Find("MstFavoriteIconFrame", "frame_id", frameId);
  return frame && (frame->Get("is_free").Or(0) || call.Find("frames", "frame_id", frameId));
}

static void SendOwnProfile(Call& call) {
  Value status = call.Player("UserStatus");
  status.EditMap()["total_power"] = Sample::SavedTeam(call, "UserPartyMain").Power();
  const Value stage = Sample::StageOfPlayer(call);
  Row profile = call.Player("UserProfile").AsMap();
  for (auto& [key, value] : call.player.Get("comment").AsMap()) profile[key] = value;
  call.reply["UserStatus"] = status;
  call.reply["Profile"] = std::move(profile);
  call.reply["StringAreaStage"] = Format("{0}-{1}", stage["area_id"].Or(1), stage["stage_id"].Or(1));
  call.reply["Badge"] = call.Player("badges").AsList();
  if (auto* frame = call.Find("frames", "frame_id", status["favorite_frame_id"]))
    call.reply["FrameGetTime"] = frame->Get("create_time");
}
static void SendOthersProfile(Call& call, int64_t userId) {
  auto* rival = Sample::Rival::Find(userId);
  if (!rival) return call.Refuse("プレイヤーが見つかりません");
  auto& introductions = Content::Table("RivalIntroduction");
  auto& introduction = introductions[size_t(userId) % introductions.size()];
  Row profile{{"comment", introduction["comment"]}};
  for (int slot = 0; auto& idol : rival->TeamFor())
    profile[Format("unit_{0}", ++slot)] =
        Row{{"unit_id", idol.unitId}, {"rank", Sample::FirstRankOf(idol.unitId)}, {"level", idol.level}};
  call.reply["Profile"] = std::move(profile);
  call.reply["IsFriend"] = int(Sample::IsFriend(call, userId));
  call.reply["OpenHotel"] = true;
  call.reply["StringAreaStage"] = Format("{0}-{1}", rival->AreaId(), rival->StageId());
  call.reply["Badge"] = Content::Table("RivalBadge");
  call.reply["UserStatus"] = rival->Row({{"vip_level", introduction["vip_level"]}});
}
OPERATION(Home, getProfileData) {
  const int64_t userId = call.Number("user_id");
  const bool isOwn = userId == call.Player("UserStatus")["user_id"].Or(int64_t(0));
  isOwn ? SendOwnProfile(call) : SendOthersProfile(call, userId);
  call.reply["GuildName"] = Sample::Guilds::NameOfGroup(call, userId);
  call.reply["IsAchievementBadge"] = Sample::HasAchievementToClaim(call);
}

OPERATION(Home, setUserComment) {
  const auto comment = Sample::RegisteredText(call.Text("text_id"));
  if (!comment) return call.Refuse("コメントを登録できませんでした");
  call.reply["Comment"] = *comment;
  call.player["comment"] = Row{{"comment", call.reply["Comment"]},
                               {"comment_text_id", call.Number("text_id")},
                               {"comment_app_id", Settings::Number("PLATFORM_APP_ID")}};
}
OPERATION(Home, getFrameData) {
  std::vector<int> ids;
  for (auto& frame : Content::Table("MstFavoriteIconFrame"))
    if (OwnsFrame(call, frame["frame_id"])) ids.push_back(frame["frame_id"].Or(0));
  call.reply["FavoriteIconFrame"] = Join(",", ids);
}
OPERATION(Home, setFavoriteUnit) {
  if (!OwnsFrame(call, call.Number("frame_id"))) return call.Refuse("持っていないフレームです");
  auto& status = call.Player("UserStatus").EditMap();
  status["favorite_unit_id"] = call.Number("unit_id");
  status["favorite_frame_id"] = call.Number("frame_id");
  call.Send("UserStatus");
}
OPERATION(Home, setMainUnitID) {
  for (int slot = 1; slot <= MAIN_IDOL_COUNT; ++slot) {
    const std::string key = Format("user_unit_id_{0}", slot);
    call.Player("UserProfile").EditMap()[key] = call.Number(key);
  }
  call.Send("UserProfile");
}
OPERATION(Home, getBadge) { call.reply["Badge"] = call.Player("badges").AsList(); }
OPERATION(Home, setBadge) {
  for (int n = 1; auto* badge = call.Find("badges", "badge_id", call.Number(Format("b{0}", n))); ++n) {
    (*badge)["page_id"] = call.Number(Format("p{0}", n));
    (*badge)["x"] = call.Number(Format("x{0}", n));
    (*badge)["y"] = call.Number(Format("y{0}", n));
  }
  Home_getBadge(call);
}
