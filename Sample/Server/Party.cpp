// Saved parties, and what the party screen asks before a battle.
#include "Sample/Server/Party.h"

#include "Engine/Data/Format.h"
#include "Engine/Data/Json.h"
#include "Sample/Server/ModeBattle.h"
#include "Sample/Server/Team.h"

using namespace Engine;
using Sample::Call;
using Row = Value::Map;

static constexpr const char *STOCKS = "UserPartyStock", *SOMEBODY_LEFT = "is_removed_sync_unit";
static constexpr int MOST_STOCKS = 10;

void Sample::StoreLayer(Call& call, const Value& layer, Row& party) {
  std::string followed;
  for (auto& slot : layer["DeckSlotList"].AsList()) {
    const int slotId = slot["SlotId"].Or(0);
    party[Format("unit_{0}_ref_type", slotId)] = slot["UnitRefType"];
    party[Format("unit_{0}_ref_id", slotId)] = slot["UnitRefId"];
    party[Format("unit_{0}_sd_unit_id", slotId)] = slot["SdUnitId"];
    followed += Format("{0},", slot["FollowSlotId"].Or(0));
  }
  party["array_follow_index"] = followed;
  party["settings_json"] =
      Json::Write(Row{{"options", layer["Options"].Or(0)}, {"total_power", Team::Of(call, party).Power()}});
}

Row Sample::SettingsOf(Call& call, const Row& party) {
  const std::string stored = party.Get("settings_json").ToText();
  Row settings = stored.empty() ? Row{} : Json::Read(stored).AsMap();
  settings["total_power"] = Team::Of(call, party).Power();
  return settings;
}

static Row& StockOrNew(Call& call, int partyId) {
  if (auto* stock = call.Find(STOCKS, "party_id", partyId)) return *stock;
  auto& stocks = call.Player(STOCKS).EditList();
  int lastOrder = 0;
  for (auto& stock : stocks) lastOrder = std::max(lastOrder, stock["party_order"].Or(0));
  stocks.push_back(Row{
      {"party_id", partyId}, {"party_order", lastOrder + 1}, {"party_name", Format("ユニット{0}", partyId)}});
  return stocks.back().EditMap();
}
// Of two who have formed a bond since, the one in the later slot leaves.
static bool PartBonded(Call& call, Row& stock) {
  bool hasLeft = false;
  for (auto& bond : call.Player("UserUnitGrowthSync").AsList())
    for (int slot = 1, found = 0; slot <= 5; ++slot) {
      Value& idol = stock[Format("unit_{0}_ref_id", slot)];
      if ((idol != bond["base_user_unit_id"] && idol != bond["link_user_unit_id"]) || ++found == 1) continue;
      idol = 0;
      hasLeft = true;
    }
  return hasLeft;
}
// The page of the saved parties tells of that, once.
static void SendStocks(Call& call) {
  for (auto& row : call.Player(STOCKS).EditList()) {
    Row& stock = row.EditMap();
    if (PartBonded(call, stock)) stock[SOMEBODY_LEFT] = true;
    Row settings = Sample::SettingsOf(call, stock);
    settings.Remove(SOMEBODY_LEFT);
    if (call.Number("is_party_register") && stock.Remove(SOMEBODY_LEFT)) settings[SOMEBODY_LEFT] = true;
    stock["settings_json"] = Json::Write(settings);
  }
  call.Send(STOCKS);
}

OPERATION(Party, index) { SendStocks(call); }
OPERATION(Party, partyEdit) {
  const int partyId = int(call.Number("party_id"));
  const Value deck = Json::Read(call.Text("player_deck_json"));
  auto& layers = deck["DeckLayerList"].AsList();
  if (partyId < 1 || partyId > MOST_STOCKS || layers.empty()) return call.Refuse("保存できませんでした");
  Sample::StoreLayer(call, layers[0], StockOrNew(call, partyId));
  SendStocks(call);
}
OPERATION(Party, changePartyName) {
  auto* stock = call.Find(STOCKS, "party_id", call.Number("party_id"));
  if (!stock) return call.Refuse("ユニットが見つかりません");
  (*stock)["party_name"] = call.Text("party_name");
  SendStocks(call);
}
OPERATION(Party, deletePartyStock) {
  std::erase_if(call.Player(STOCKS).EditList(),
                [&](const Value& stock) { return stock["party_id"] == call.Number("party_id"); });
  SendStocks(call);
}
OPERATION(Party, exchangePartyStockOrder) {
  auto* first = call.Find(STOCKS, "party_id", call.Number("party_id_1"));
  auto* second = call.Find(STOCKS, "party_id", call.Number("party_id_2"));
  if (!first || !second) return call.Refuse("ユニットが見つかりません");
  std::swap((*first)["party_order"], (*second)["party_order"]);
  SendStocks(call);
}
OPERATION(Party, getBattlePlayerInfo) {
  auto& status = call.Player("UserStatus");
  call.reply["PlayerInfo"] = Row{{"player_favorite_unit_id", status["favorite_unit_id"]},
                                 {"player_favorite_frame_id", status["favorite_frame_id"]}};
  const auto idols = Sample::AllBattleIdols();
  if (const int64_t rival = call.Number("enemy_user_id"); rival > 0)
    call.reply["EnemyInfo"] = Row{{"enemy_favorite_unit_id", idols[size_t(rival) % idols.size()]},
                                  {"enemy_favorite_frame_id", status["favorite_frame_id"]}};
}

// ---------------------------------------------------------------- hints
static Value& IsWatched(Call& call, int64_t area, int64_t stage) {
  return call.Player("watched_party_tutorials").EditMap()[Format("{0}-{1}", area, stage)];
}
Value Sample::UnwatchedPartyHint(Call& call, int area, int stage) {
  for (auto& hint : Content::Table("PartyEditTutorial"))
    if (hint["area_id"] == area && hint["stage_id"] == stage && IsWatched(call, area, stage).IsNil())
      return hint;
  return {};
}
OPERATION(MainQuest, updateWatchedPartyEditTutorial) {
  const Value seen =
      Sample::UnwatchedPartyHint(call, int(call.Number("area_id")), int(call.Number("stage_id")));
  for (auto& hint : Sample::Content::Table("PartyEditTutorial"))  // other stages may have the same pages
    if (hint["image_ids"] == seen["image_ids"])
      IsWatched(call, hint["area_id"].Or(0), hint["stage_id"].Or(0)) = true;
}

// ---------------------------------------------------------------- how others have cleared a stage
static Row ClearRecord(const Value& player, int area, int stageId) {
  auto stage = Sample::BattleStage(area, stageId);
  Value::List party, enemies;
  for (auto& id : player["unit_ids"].AsList())
    party.push_back(Sample::MakeBattleUnit(id.Or(0), UnitConst::TeamType::PLAYER, int(party.size()) + 1,
                                           Sample::ShownLevel(stage)));
  for (auto& id : stage["enemies"].AsList())
    enemies.push_back(Sample::StageEnemy(stage, id, int(enemies.size()) + 1));
  int64_t power = 0;
  for (auto& unit : party) power += unit["total_power"].Or(int64_t(0));
  const Value favorite = player["unit_ids"].AsList().front();
  const std::string stats = Sample::InventStats({.StageMode = 1,
                                                 .StageAreaId = area,
                                                 .StageId = stageId,
                                                 .RightName = Format("Chapter {0}-{1}", area, stageId),
                                                 .LeftFavoriteUnitID = favorite.Or(0)},
                                                party, enemies);
  return {{"id", player["user_id"]},      {"user_id", player["user_id"]}, {"name", player["name"]},
          {"favorite_unit_id", favorite}, {"favorite_frame_id", 1},       {"total_power", power},
          {"stats_json", stats}};
}
OPERATION(Home, getBattleReadyData) {
  auto& records = call.reply["UserAreaStageBattleRecordList"].EditList();
  for (auto& player : Sample::Content::Table("Forerunner"))
    records.push_back(ClearRecord(player, int(call.Number("area_id")), int(call.Number("stage_id"))));
}
