// The home screen: who stands there, what has gathered meanwhile, and what is new.
#include "Sample/Server/Home.h"

#include <set>

#include "Sample/Server/Battle.h"
#include "Sample/Server/Chat.h"
#include "Sample/Server/Daily.h"
#include "Sample/Server/Draws.h"
#include "Sample/Server/Events.h"
#include "Sample/Server/Friends.h"
#include "Sample/Server/GiftPacks.h"
#include "Sample/Server/Guild.h"
#include "Sample/Server/HotelServices.h"
#include "Sample/Server/Hubs.h"
#include "Sample/Server/Lines.h"
#include "Sample/Server/Mail.h"
#include "Sample/Server/Missions.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/UserRanking.h"
#include "Sample/Server/Values.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Network/ResultCode.h"
#include "Scripts/Const/MissionConst.h"

using namespace Engine;
using Sample::Call;
using Sample::Content;
using Sample::GEM;
using Sample::GOLD;
using Sample::UNIT_EXPERIENCE;
using Row = Value::Map;
using Rows = Value::List;

static constexpr int PARTY_EXP = 2040001;
static constexpr int IDOLS[] = {1, 2, 3, 5};  // by distance

static void SetBackground(Row& setting, const Row& bg) {
  setting["home_bg_id"] = bg.Get("home_bg_id");
  setting["bg_path"] = bg.Get("bg_name");
}
Row& Sample::HomeSetting(Call& call) {
  auto& setting = call.Player("UserHomeSetting").EditMap();
  if (!setting.empty()) return setting;
  // In the beginning the favourite idol and a friend stand there.
  setting = {{"user_id", call.Player("UserStatus")["user_id"]},
             {"home_unit_ids", Format("{0},-1", call.Player("UserStatus")["favorite_unit_id"].Or(0))},
             {"distance_mode", 1},
             {"music_id", 15}};
  SetBackground(setting, Content::Table("MstHomeBg").front().AsMap());
  return setting;
}
// Who stands in the places that are left to chance: owned idols, each character once.
static void SendHome(Call& call) {
  auto& setting = Sample::HomeSetting(call);
  std::vector<int64_t> ids;
  for (auto& id : Split(setting["home_unit_ids"].ToText(), ",")) ids.push_back(std::stoll(id));
  std::set<int64_t> present;
  auto character = [](int64_t id) {
    auto* unit = Content::Find("MstUnit", "unit_id", id);
    return unit ? unit->Get("character_id").Or(int64_t(0)) : 0;
  };
  for (auto id : ids)
    if (id > 0) present.insert(character(id));
  std::vector<int64_t> owned;
  for (auto& unit : call.Player("UserUnit").AsList()) owned.push_back(unit["unit_id"].Or(int64_t(0)));
  for (size_t i = owned.size(); i > 1; --i) std::swap(owned[i - 1], owned[size_t(call.Random(int(i)))]);
  for (auto& id : ids)
    if (id == -1) {
      auto found = std::ranges::find_if(owned, [&](auto unit) { return !present.contains(character(unit)); });
      id = found == owned.end() ? 0 : *found;
      if (id) present.insert(character(id));
    }
  std::string standing;
  for (auto id : ids) standing += (standing.empty() ? "" : ",") + std::to_string(id);
  setting["random_home_unit_ids"] = standing;
  call.reply["UserHomeSetting"] = setting;
  // Greetings belong to their time of day.
  const int hour = call.now.Hour(), greeting = hour < 5 || hour >= 18 ? 7 : hour < 11 ? 5 : 6;
  Rows scenes = Sample::HomeScenes(ids);
  std::erase_if(scenes, [&](auto& scene) {
    const int type = scene["serif_type"].Or(0);
    return type >= 5 && type <= 7 && type != greeting;
  });
  call.reply["HomeUnitSerifDataList"] = std::move(scenes);
}

static Rows Banners(Call& call) {
  Rows banners;
  for (auto& row : Content::Table("HomeBanner")) {
    const int days = row["days"].Or(0);
    auto period = days ? Sample::Period::Of(call, days) : Sample::Period::Season(call);
    period.close = period.close.AddSeconds(-1);  // its date is shown
    if (const int eventId = row["event_id"].Or(0)) {
      const Sample::RunningEvent event(call, eventId);
      period = event.Round();
      period.close = event.LastMoment();
    }
    if (period.number > 0 && row["is_once"].Or(0)) continue;
    auto& banner = banners.emplace_back(row).EditMap();
    banner["open"] = Value(period.open).ToText();
    banner["close"] = Value(period.close).ToText();
    banner["version"] = period.number;  // without a new one, the client keeps the dates that it shows
    banner["image_name"] = Format("HomeBanner/home_banner_{0:D4}.png", banner["banner_id"].Or(0));
  }
  return banners;
}
static bool OwnsBackground(Call& call, const Row& bg) {
  return bg.Get("area_id").Or(0) <= Sample::ClearedChapters(call);
}
static Row& QuickCollections(Call& call) {  // they are counted by the day
  auto& stage = call.Player("UserAreaStage").EditMap();
  if (TurnDay(call, call.player["quick_day"])) stage["receive_quick_reward_count"] = 0;
  return stage;
}
static void SendTimeSales(Call& call) { call.reply["TimeSaleData"] = Sample::Shop::TimeSales(call); }

OPERATION(Home, index) {
  QuickCollections(call);
  // The last four may have changed at midnight, unnoticed by the player's client.
  call.Send({"UserAreaStage", "UserStatus", "UserItem", "UserSampleUnitStatus", "UserSampleUnitList"});
  const auto endsSoon = [&](auto& batch) { return batch["limit_date"].Or(call.now) <= call.now.AddDays(1); };
  if (std::ranges::any_of(call.Player("UserItemLimited").AsList(), endsSoon))
    call.reply["HasCloseExpirationItem"] = 1;
  SendHome(call);
  Sample::AnnounceContents(call);
  call.reply["MstHomeBanner"] = Banners(call);
  call.reply["ReleaseLessonWindowListIds"] = Rows{Row{{"lesson_window_id", 1}}, Row{{"lesson_window_id", 2}}};
  Sample::SendFrameMarks(call);
  call.reply["NewMail"] = int(Sample::WaitingMails(call) > 0);
  call.reply["BadgeGiftPack"] = int(Sample::Shop::HasPassReward(call) || Sample::Shop::HasFreePack(call));
  SendTimeSales(call);
  Sample::SendFirstVisit(call);
  call.reply["MstTopic"] = Content::Table("MstTopic");
  call.reply["MstTopicGroup"] = Content::Table("MstTopicGroup");
  call.reply["UserReadTopic"] = call.Player("read_topics").AsList();
}
OPERATION(Home, getIndexDataSeparatedAsync) {
  Sample::SendFrameMarks(call);
  Sample::SendFriendMarks(call);
  Sample::SendChatMarks(call);
  Sample::SendGuild(call);
  if (call.Text("get_user_ranking") == "True") Sample::SendRankings(call);
}
OPERATION(Home, getHomeEditData) {
  Rows owned;
  for (auto& bg : Content::Table("MstHomeBg"))
    if (OwnsBackground(call, bg.AsMap())) owned.push_back(Row{{"home_bg_id", bg["home_bg_id"]}});
  call.reply["UserHomeSetting"] = Sample::HomeSetting(call);
  call.reply["UserHomeBgList"] = std::move(owned);
  call.reply["MstHomeBgList"] = Content::Table("MstHomeBg");
}
OPERATION(Home, updateHomeSetting) {
  auto ids = call.Numbers("home_unitIds");
  const int distance = int(std::clamp<int64_t>(call.Number("distance_mode"), 0, 3));
  if (std::ranges::count(ids, 0) == int(ids.size()))
    return call.Fail(ResultCode::MUST_ONE_UNIT_SETTING, "アイドルが選ばれていません");
  for (auto id : ids)
    if (id > 0 && !call.Find("UserUnitStatus", "unit_id", id)) return call.Refuse("まだ仲間になっていません");
  ids.resize(size_t(IDOLS[distance]), -1);
  std::string text;
  for (auto id : ids) text += (text.empty() ? "" : ",") + std::to_string(id);
  auto& setting = Sample::HomeSetting(call);
  setting["home_unit_ids"] = text;
  setting["distance_mode"] = distance;
  if (auto* bg = Content::Find("MstHomeBg", "home_bg_id", call.Number("bg_id"));
      bg && OwnsBackground(call, *bg))
    SetBackground(setting, *bg);
  SendHome(call);
}
OPERATION(Home, setReadTopicData) {
  for (auto id : call.Numbers("readTopicIdList")) call.Note("read_topics", id);
}
OPERATION(Home, clearArea) {
  auto& stage = call.Player("UserAreaStage").EditMap();
  stage["cleared_area_id"] = stage["area_id"].Or(1) - 1;
  call.Send("UserAreaStage");
}

// ---------------------------------------------------------------- idle rewards
static Row Gift(int item, int64_t amount, bool isRare = false) {
  return {{"gift_type", 3}, {"gift_id", item}, {"amount", amount}, {"is_rare", int(isRare)}};
}
static Row AnyAccessory(Call& call, const Value& rank) {
  Rows all = Content::Table("MstEquipment");
  std::erase_if(all, [&](auto& accessory) { return accessory["rank"] != rank; });
  return {{"gift_type", int(GiftData::GiftType::EQUIP)},
          {"gift_id", Sample::DrawAny(call, all)["equipment_id"]},
          {"amount", 1}};
}
static Rows RewardsOf(Call& call, double minutes) {
  constexpr int EXTRA_GIFT_MINUTES = 240;  // for those of the chapter
  using enum MissionConst::ExtendRewardMission::BuffType;
  auto raised = [&](auto buff, Sample::Shop::PassEffect pass) {
    return 1 + double(Sample::PermanentBonus(call, int(buff)) + Sample::Shop::PassBonus(call, pass)) / 100;
  };
  auto byDorm = [&](int item) { return 1 + Sample::DormLessonBonus(call, item) / 100.; };
  const Value stage = Sample::StageOfPlayer(call);
  Rows gifts;
  for (auto [item, field, bonus] :
       {std::tuple(GOLD, "auto_gold", raised(BUFF_TYPE_AUTO_GOLD_RATE, Sample::Shop::IDLE_COINS)),
        {UNIT_EXPERIENCE, "auto_unit_exp", raised(BUFF_TYPE_AUTO_EXP_RATE, Sample::Shop::IDLE_NOTES)},
        {PARTY_EXP, "auto_party_exp", 1.}})
    if (auto amount = int64_t(stage[field].Or(0.0) * minutes * bonus * byDorm(item)))
      gifts.push_back(Gift(item, amount));
  auto& extra = Content::Record("MstAutoBattleReward");
  if (auto portions = int64_t(minutes * 60 / std::max(1.0, extra.Get("reward_seconds").Or(600.0)))) {
    const int item = extra.Get("gift_id").Or(0);
    gifts.push_back(Gift(item, int64_t(double(portions * extra.Get("amount").Or(1)) * byDorm(item))));
  }
  const Value set = Content::Find("MstArea", "area_id", stage["area_id"])->Get("gift_set_id");
  for (auto& gift : Content::Table("MstAreaStageGiftSet")) {
    const auto amount = int64_t(gift["amount"].Or(0) * minutes / EXTRA_GIFT_MINUTES);
    if (gift["gift_set_id"] != set || amount == 0) continue;
    if (gift["gift_id"].Or(0))
      gifts.push_back(Gift(gift["gift_id"].Or(0), amount));
    else
      for (int64_t i = 0; i < amount; ++i) gifts.push_back(AnyAccessory(call, gift["detail_id_1"]));
  }
  if (minutes >= 60)  // once in a while an idol finds a gem on the way
    gifts.push_back(Gift(GEM, int64_t(minutes / 60) * 5, true));
  return gifts;
}
// What it holds is fixed when the player looks, and cannot change until it is collected.
OPERATION(Home, saveAutoReward) {
  auto& stage = call.Player("UserAreaStage").EditMap();
  auto& vip = *Content::Find("MstVipLevel", "level", call.Player("UserStatus")["vip_level"]);
  const double most = vip.Get("auto_reward_hour").Or(8.0) * 60;
  auto since = DateTime::Parse(stage["receive_auto_reward_time"].ToText());
  const double minutes = since ? std::clamp((call.now - *since).TotalMinutes(), 0.0, most) : 0;
  call.player["auto_rewards"] = RewardsOf(call, minutes);
  call.player["auto_rewards_time"] = call.Time();
  call.reply["RewardList"] = call.player["auto_rewards"];
}
OPERATION(Home, getRewardAutoBattle) {
  const Value gifts = std::exchange(call.player["auto_rewards"], Rows{}),
              seen = std::exchange(call.player["auto_rewards_time"], {});
  for (auto& gift : gifts.AsList()) Sample::Receive(call, gift);
  Sample::RewardLevels(call);
  if (call.reply.Contains("LevelUpRewardList")) Sample::AnnounceContents(call);
  // What has gathered since the player looked stays for the next time, also if the request is repeated.
  if (!gifts.AsList().empty())
    call.Player("UserAreaStage").EditMap()["receive_auto_reward_time"] = seen.Or(call.Time());
  call.Send("UserAreaStage");
  SendTimeSales(call);
}

// ---------------------------------------------------------------- quick collections
// The client knows only the VIP levels' number of them, so a pass raises that.
static Rows VipLevels(Call& call) {
  Rows levels = Content::Table("MstVipLevel");
  for (auto& level : levels) {
    auto& most = level.EditMap()["max_quick_count"];
    most = most.Or(0) + Sample::Shop::PassBonus(call, Sample::Shop::QUICK_LIVES);
  }
  return levels;
}
OPERATION(Home, getUserAreaStage) {
  QuickCollections(call);
  call.Send("UserAreaStage");
  call.reply["MasterData"].EditMap()["MstVipLevel"] = VipLevels(call);
}
OPERATION(Home, getRewardQuickBattle) {
  auto& stage = QuickCollections(call);
  const int count = stage["receive_quick_reward_count"].Or(0);
  if (count != call.Number("receive_quick_reward_count"))
    return call.Fail(ResultCode::OVER_RESET_TIME, "日付が変わりました");
  auto& vip = *Content::Find("MstVipLevel", "level", call.Player("UserStatus")["vip_level"]);
  const int most =
      vip.Get("max_quick_count").Or(0) + Sample::Shop::PassBonus(call, Sample::Shop::QUICK_LIVES);
  auto* price = Content::Find("MstQuickBattleCost", "count", count);
  if (count >= most || !price) return call.Refuse("今日はもう受け取れません");
  if (!call.Pay(GEM, price->Get("cost").Or(int64_t(0)))) return call.Refuse("ジェムが足りません");
  Rows gifts = RewardsOf(call, 120);
  for (auto& gift : gifts) Sample::Receive(call, gift);
  call.reply["RewardList"] = std::move(gifts);
  QuickCollections(call)["receive_quick_reward_count"] = count + 1;
  call.Send("UserAreaStage");
}
