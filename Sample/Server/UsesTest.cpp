// Whatever the sample world gives or sells can be used or spent somewhere.
#include "Engine/Device/Files.h"
#include "Engine/Device/Settings.h"
#include "Sample/Server/Rewards.h"
#include "Screens/Bag/BagItemIcon.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstItem.h"

using namespace Engine;
using namespace Sample;
using namespace AppConstData::Item;
using Row = Value::Map;

namespace {
// What a feature takes by a rule of its own, so that no table names a price in it.
const std::map<int, const char*> TAKEN_BY_RULES{{UNIT_EXPERIENCE, "for an idol's level"},
                                                {DISPATCH_MISSION_ITEM_ID, "for each job"},
                                                {DISPATCH_MISSION_UPDATE_ITEM_ID, "for other jobs"},
                                                {ALTER_HAMMER, "for another label on an accessory"},
                                                {SYMPATHY_DROP, "for a place at the common level"},
                                                {RODEZO_POWDER, "for lessons of all idols"},
                                                {MULTI_POWDER, "for lessons of a position"},
                                                {ARENA_TICKET_NORMAL, "for a match"},
                                                {LIFE_FRUIT, "heals in the labyrinth"},
                                                {8240001, "frees who was caught at a fan meeting"},
                                                {8240002, "hides there"},
                                                {8230010, "counts for the label that is cheered"},
                                                {6170004, "has run out, and comes as another ticket"},
                                                {9990001, "for a lottery outside of the game"}};

struct SampleUses : testing::Test {
  Row account, player = Content::Folder("Start");
  Call call{{}, {}, account, player, DateTime(2026, 5, 13)};
  const Table<MstItem>& items = MasterData::Inst().MASTER_ITEM_LIST;
  std::map<int, std::string> given;  // where, by the item
  std::set<int> prices;

  SampleUses() {
    Settings::Load(ProgramFolder() + "Sample/sample.settings");
    MasterData::Inst().Init(Row{{"MasterData", Content::Folder("Master")}});
    for (auto* folder : {"World", "Master", "Start"})
      for (auto& [name, table] : Content::Folder(folder))
        if (name != "Item" && name != "MstItem")
          for (auto& row : table.kind() == Value::MAP ? Value::List{table} : table.AsList())
            for (auto& [field, value] : row.AsMap()) Read(name, row, field, value.ToText());
  }
  ~SampleUses() override {
    OnReset::Run();
    Settings::Clear();
  }

  // A cell that names an item gives it, unless the words that all tables use say that it is a price.
  void Read(const std::string& table, const Value& row, const std::string& field, const std::string& cell) {
    const std::string name = table + "." + field;
    const bool isPrice =
        (field == "item_id" && row.Find("price")) || name == "GiftPack.detail" ||  // the points of a pass
        std::ranges::any_of(std::array{"payment_item", "use_item", "unlock_item", "cost", "Material."},
                            [&](auto* word) { return name.contains(word); });
    for (auto& part : Split(Replace(cell, ":", "#"), "#"))
      if (const int item = Value(part).Or(0); items.Find(item))
        isPrice ? void(prices.insert(item)) : void(given.emplace(item, name));
  }
  bool IsTaken(const MstItem& item, int64_t amount) const {
    using enum BagItemIcon::ItemWindow;
    const auto window = BagItemIcon::WindowOf(item);
    if (window == MEMORY_PIECE) return amount == 1;
    if (window == CRYSTAL)
      return !IsGuest(item.gift_id) && LastRankOf(item.gift_id) > FirstRankOf(item.gift_id);
    return (window != DESCRIPTION && item.priority > 0) || prices.contains(item.item_id) ||
           prices.contains(item.base_item_id) || TAKEN_BY_RULES.contains(item.item_id);
  }
};
}  // namespace

TEST_F(SampleUses, whateverIsGivenOrSoldIsTakenSomewhere) {
  for (int times = 0; times < 2; ++times) {
    for (auto& unit : Content::Table("MstUnit"))  // each can be drawn
      if (!unit["is_enemy"].Or(0)) Receive(call, Row{{"gift_type", 1}, {"gift_id", unit["unit_id"]}});
    for (auto& [item, where] : given) Receive(call, ItemGift(item, 1));
  }
  for (auto& owned : player["UserItem"].AsList()) {
    auto* item = items.Find(owned["item_id"].Or(0));
    ASSERT_TRUE(item) << owned["item_id"].ToText();
    EXPECT_TRUE(IsTaken(*item, owned["amount"].Or(0)))
        << item->item_id << " " << item->name << ", from " << given[item->item_id];
  }
}

TEST_F(SampleUses, whatOlderWorldsHoldInVainComesAsSomethingOfUse) {
  constexpr int GUEST = 702801, JEWEL = 8250003, CHARM_SHARD = 2062001, SONG = 38, SONG_FOR_LIVES = 121;
  auto ask = [&](const char* controller, const char* name, Row parameters = {}) {
    Call one{std::move(parameters), {{"result_code", 0}}, account, player, call.now};
    Operation::Find(controller, name)(one);
    return Value(one.reply);
  };
  for (auto [item, amount] : {std::pair(CrystalOf(GUEST, 5), 2), {PieceOf(1), 3}, {JEWEL, 60}})
    call.Give(item, amount);
  call.Give(ARTIFACT_REINFORCE_GENERIC_MATERIAL, 3);
  player["achievements"] = Value::List{Row{{"achievement_id", SONG_FOR_LIVES}}};
  const int64_t before = call.Amount(UNIT_ESSENCE);

  ask("User", "getAllUserData");
  EXPECT_EQ(call.Amount(CrystalOf(GUEST, 5)), 0);
  EXPECT_EQ(call.Amount(PieceOf(1)), 1);
  EXPECT_EQ(call.Amount(UNIT_ESSENCE), before + 4 * 300);
  EXPECT_EQ(call.Amount(CHARM_SHARD), 12);

  const Row event{{"event_id", 6}};
  for (auto& [coin, jewels] :
       ask("EventTop", "index", event)["UnitExchange"]["UserEventUnitExchange"].AsMap())
    EXPECT_EQ(jewels, 0) << coin;  // else the client takes the exchange for done
  EXPECT_EQ(ask("EventUnitExchange", "exchangeUnitItem", event)["AddGift"].AsList().at(0)["gift_id"], GUEST);
  EXPECT_TRUE(call.Find("UserUnit", "unit_id", GUEST));
  EXPECT_EQ(call.Amount(JEWEL), 0);

  // The jewels of several rounds, once she is there.
  call.Give(JEWEL, 130);
  const int64_t untilThen = call.Amount(UNIT_ESSENCE);
  for (int logins = 0; logins < 2; ++logins) {
    ask("User", "getAllUserData");
    EXPECT_EQ(call.Amount(JEWEL), 10);
    EXPECT_EQ(call.Amount(UNIT_ESSENCE), untilThen + 2 * 300);
  }

  ask("MusicList", "index");
  EXPECT_TRUE(call.Find("UserMusic", "music_id", SONG));
}
