// The services of the player's dorm: missions, who lives where, the storage, saved layouts and pictures.
#include "Sample/Server/HotelServices.h"

#include <regex>

#include "Engine/Device/Files.h"
#include "Engine/Draw/Art.h"
#include "Sample/Server/Hotel.h"
#include "Sample/Server/Mail.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Rivals.h"
#include "Sample/Server/Values.h"
#include "Screens/Hotel/HotelConst.h"
#include "Screens/Hotel/Window/HotelMySetLayout.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/GiftData.h"

using namespace Engine;
using namespace Sample;
using HotelConst::BonusRewardMissionId;
using Row = Value::Map;
using Rows = Value::List;

// ---------------------------------------------------------------- missions
namespace {
const Row& Mission(int64_t missionId) { return *Content::Find("HotelMission", "mission_id", missionId); }
bool IsReceived(Call& call, const Value& missionId) {
  return std::ranges::count(call.Player("dorm_missions_received").AsList(), missionId);
}
int Progress(Call& call, const Value& mission) {
  const auto what = mission["counts"].ToText();
  return what == "owned" ? OwnedInteriors(call) : call.Player("dorm_counts")[what].Or(0);
}
Rows GiftsOf(const Value& missionId) {
  Rows gifts = Content::Table("HotelMissionGift");
  std::erase_if(gifts, [&](auto& gift) { return gift["mission_id"] != missionId; });
  return gifts;
}
Row BonusOf(Call& call, BonusRewardMissionId missionId) {
  Row bonus = Mission(int(missionId));
  bonus["is_open"] = int(IsReceived(call, int(missionId)));
  return bonus;
}
void SendMissions(Call& call) {
  Rows missions = Content::Table("HotelMission");
  for (auto& mission : missions) {
    const Value id = mission["mission_id"];
    const int progress = Progress(call, mission);
    auto& row = mission.EditMap();
    row["clear_count"] = IsReceived(call, id) ? row.Get("clear_condition") : Value(progress);
    row["receive_mission_id"] = IsReceived(call, id) ? id : Value(0);
    row["gift_list"] = GiftsOf(id);
  }
  call.reply["MissionData"] = Row{{"HotelMission", std::move(missions)}};
  call.reply["MissionRewardBonus"] = Row{{"Exp", BonusOf(call, BonusRewardMissionId::EXP)},
                                         {"Essence", BonusOf(call, BonusRewardMissionId::ESSENCE)}};
}
void ReceiveMissions(Call& call, const std::vector<int64_t>& ids) {
  for (auto id : ids) {
    auto* mission = Content::Find("HotelMission", "mission_id", id);
    if (!mission || IsReceived(call, id) || Progress(call, *mission) < mission->Get("clear_condition").Or(0))
      return call.Refuse("この報酬は受け取れません。");
  }
  Row list;
  for (auto id : Distinct(ids)) {
    call.Player("dorm_missions_received").EditList().push_back(id);
    if (id == int(BonusRewardMissionId::EXP)) list["open_exp_bonus"] = 1;
    if (id == int(BonusRewardMissionId::ESSENCE)) list["open_essence_bonus"] = 1;
    for (auto& gift : GiftsOf(id)) {
      Receive(call, gift);
      list["addGift"].EditList().push_back(gift);
    }
  }
  call.reply["GiftList"] = std::move(list);
  SendMissions(call);
}
}  // namespace

void Sample::CountForDorm(Call& call, const char* what, int times) {
  Value& count = call.Player("dorm_counts").EditMap()[what];
  count = count.Or(0) + times;
}
int Sample::DormLessonBonus(Call& call, int itemId) {
  auto* mission = Content::Find("HotelMission", "effect_item_id", itemId);
  return mission && IsReceived(call, mission->Get("mission_id")) ? mission->Get("effect_value").Or(0) : 0;
}
void Sample::SendDormServices(Call& call) {
  SendMissions(call);
  call.reply["MasterData"].EditMap()["InteriorGachaPriceToDrawTenTimes"] =
      Content::Record("InteriorGacha").At("draw_ten_times_price");
}

OPERATION(Hotel, getMissionData) { SendMissions(call); }
OPERATION(Hotel, receiveMissionReward) { ReceiveMissions(call, {call.Number("mission_id")}); }
OPERATION(Hotel, receiveAllMissionRewards) { ReceiveMissions(call, call.Numbers("mission_ids")); }

// ---------------------------------------------------------------- idols
OPERATION(Hotel, updateInRoomUnits) {
  const auto ids = call.Numbers("unit_ids");
  const auto isOwned = [&](int64_t id) { return id == 0 || call.Find("UserUnit", "unit_id", id); };
  if (!DormRoom(call, call.Number("room_id")) || ids.size() != HotelConst::ROOM_MAX_UNIT_COUNT ||
      !std::ranges::all_of(ids, isOwned))
    return call.Refuse("このアイドルは入寮できません。");
  (*DormRoom(call, call.Number("room_id")))["unit_ids"] = Join(",", ids);
  if (ids[0] != 0) CountForDorm(call, "idols");
  SendDorm(call);
}

// ---------------------------------------------------------------- storage
bool Sample::HasRoomFor(Call& call, int interiorId) {
  return OwnedInteriors(call) < Dorm(call)["max_interior_amount"].Or(0) &&
         OwnedInteriors(call, interiorId) < HotelConst::MAX_SAME_INTERIOR_AMOUNT;
}
Row Sample::StoreInteriors(Call& call, const std::vector<int>& interiorIds) {
  Rows added, sent;
  for (int id : interiorIds) {
    const Row gift{{"gift_type", int(GiftData::GiftType::INTERIOR)}, {"gift_id", id}, {"amount", 1}};
    const bool fits = HasRoomFor(call, id);
    if (fits) Receive(call, gift);
    (fits ? added : sent).push_back(gift);
  }
  if (!sent.empty()) SendMail(call, "インテリアのお届け", "倉庫に入りきらなかったインテリアです。", sent);
  SendDorm(call);
  return {{"addGift", std::move(added)}, {"sendGift", std::move(sent)}};
}

OPERATION(Hotel, getSaleInteriors) {
  Rows sellable;
  for (auto& interior : Content::Table("MstHotelInterior"))
    if (interior["sub_category_id"] == call.Number("sub_category_id") &&
        FreeInteriors(call, interior["interior_id"].Or(0)) > 0)
      sellable.push_back(Row{{"interior_id", interior["interior_id"]}});
  call.reply["CanSaleInteriorIds"] = std::move(sellable);
}
OPERATION(Hotel, saleInteriors) {
  std::map<int, int> amounts;
  for (auto& pair : Split(call.Text("interior_id_list"), ",", false))
    amounts[std::stoi(pair)] += std::stoi(Split(pair, ":").at(1));
  for (auto [id, amount] : amounts)
    if (amount < 1 || amount > FreeInteriors(call, id))
      return call.Refuse("売却できないインテリアがあります。");
  int64_t proceeds = 0;
  for (auto [id, amount] : amounts) {
    const int left = OwnedInteriors(call, id) - amount;
    (*call.Find("UserHotelInterior", "interior_id", id))["amount"] = left;
    proceeds +=
        amount * Content::Find("MstHotelInterior", "interior_id", id)->Get("sell_price").Or(int64_t(0));
  }
  std::erase_if(call.Player("UserHotelInterior").EditList(),
                [](auto& owned) { return owned["amount"] == 0; });
  Grant(call, {ItemGift(AppConstData::Item::ItemId::GOLD, proceeds)});
  CountForDorm(call, "sales");
  SendDorm(call);
  Hotel_getSaleInteriors(call);
}

// ---------------------------------------------------------------- pictures
namespace {
std::string PictureFile(const std::string& name) { return DataFolder() + "sample-pictures/" + name; }
bool KeepPicture(Call& call, const std::string& ending) {
  const std::string png = call.Text("uploadImage");
  if (!Pictures::FromBytes(png)) return false;
  WriteFile(PictureFile(call.Player("UserStatus")["user_id"].ToText() + ending), png);
  return true;
}
}  // namespace

std::string Sample::DormPicture(const std::string& name) {
  static const std::regex form(R"((\d{1,18})(hotel|myset\d)\.png)");
  std::smatch parts;
  if (!std::regex_match(name, parts, form)) return {};
  const std::string file = PictureFile(name);
  if (auto* rival = Rival::Find(std::stoll(parts[1])); rival && !FileExists(file))
    WriteFile(file, Pictures::ToPng(PaintArt(Format("dorm_photo_{0}.png", rival->userId), {})));
  return FileExists(file) ? ReadFile(file) : "";
}
OPERATION(Hotel, saveCapture) {
  if (!DormRoom(call, call.Number("room_id")) || !KeepPicture(call, HotelConst::SCREEN_SHOT_FILE_NAME))
    return call.Refuse("写真を保存できません。");
  Dorm(call)["main_room_id"] = call.Number("room_id");
  CountForDorm(call, "pictures");
  call.reply["UserHotel"] = Dorm(call);
}

// ---------------------------------------------------------------- saved layouts
static constexpr auto MY_SETS = "UserHotelMyset";

OPERATION(Hotel, getMyset) {
  call.Player(MY_SETS).EditList();
  call.Send(MY_SETS);
}
OPERATION(Hotel, resetMyset) {
  std::erase_if(call.Player(MY_SETS).EditList(),
                [&](auto& set) { return set["set_id"] == call.Number("set_id"); });
  call.Send(MY_SETS);
}
OPERATION(Hotel, updateMyset) {
  const int64_t setId = call.Number("set_id");
  if (setId < 1 || setId > HotelConst::MysetMax || !KeepPicture(call, Format("myset{0}.png", setId)))
    return call.Refuse("マイセットを保存できません。");
  Hotel_resetMyset(call);
  Row set{{"set_id", setId},
          {"room_size", call.Number("shape_id")},
          {"interior_info", call.Text("interior_info")}};
  for (auto* skin : {"floor", "wall", "background"}) set[skin] = call.Number(skin);
  call.Player(MY_SETS).EditList().push_back(std::move(set));
  CountForDorm(call, "sets");
  call.Send(MY_SETS);
}
// What stands in the room now will be free for the layout.
OPERATION(Hotel, loadMyset) {
  auto* found = call.Find(MY_SETS, "set_id", call.Number("set_id"));
  if (!found) return call.Refuse("マイセットがありません。");
  Row set = *found;
  std::map<int, int> used;
  for (auto& placed : call.Player("UserHotelRoomLayout").AsList())
    if (placed["room_id"] == call.Number("room_id")) --used[placed["interior_id"].Or(0)];
  HotelMySetLayout owned;
  for (auto& entry : HotelMySetLayout::Parse(set["interior_info"].ToText()).Entries)
    if (++used[entry.interior_id] <= FreeInteriors(call, entry.interior_id))
      owned.Entries.push_back(entry);
    else
      set["is_missing_any_interior"] = true;
  set["interior_info"] = owned.ToText();
  call.reply["Myset"] = std::move(set);
}
