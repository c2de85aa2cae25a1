// Base of tests of rules that read the player's records and the master tables.
#pragma once
#include "Engine/Testing.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"

// Rules that depend on the time give the same answer on each run, because the constructor sets the
// server clock to the fixed now. world stands first, so it is built before the singletons are
// fetched.
struct GrowthTest : testing::Test {
  Engine::World world;
  MasterData& master = MasterData::Inst();
  UserData& user = UserData::Inst();
  const Engine::DateTime now = Engine::Value("2030/05/05 12:00:00").To<Engine::DateTime>();

  GrowthTest() { ServerTimeKeeper::Inst().Set(now); }
  // Feeds the items in as rows like those of a server reply: {{7, 300}} becomes one row with
  // item_id 7 and amount 300.
  void Own(const std::vector<std::pair<int, int64_t>>& items) {
    Engine::Value::List rows;
    for (auto& [id, amount] : items) rows.push_back(Engine::Value::Map{{"item_id", id}, {"amount", amount}});
    user.ITEM.UpdateUserItemData(rows);
  }
};
