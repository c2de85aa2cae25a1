#include "Sample/Server/Operation.h"

#include <charconv>
#include <map>

#include "Sample/Server/Dice.h"
#include "Scripts/Common/Network/ResultCode.h"

using namespace Engine;

namespace Sample {
static std::map<std::string, Operation::Function>& All() {
  static std::map<std::string, Operation::Function> all;
  return all;
}
Operation::Operation(const char* controller, const char* name, Function f) {
  const std::string key = std::string(controller) + "/" + name;
  if (!All().emplace(key, f).second) throw std::logic_error("the sample server has two operations " + key);
}
Operation::Function Operation::Find(const std::string& controller, const std::string& name) {
  auto it = All().find(controller + "/" + name);
  return it == All().end() ? nullptr : it->second;
}

std::vector<int64_t> Call::Numbers(std::string_view name) const {
  std::string text = Text(name);
  std::vector<int64_t> numbers;
  for (const char *at = text.data(), *end = at + text.size(); at < end; ++at) {
    int64_t n = 0;
    auto [next, error] = std::from_chars(at, end, n);
    if (error == std::errc()) numbers.push_back(n), at = next;
  }
  return numbers;
}
Call::Map* Call::Find(const std::string& table, std::string_view field, const Value& value) {
  auto& rows = Player(table).EditList();
  for (auto& row : rows)
    if (row[field] == value) return &row.EditMap();
  return nullptr;
}
bool Call::Note(const std::string& list, const Value& entry) {
  auto& entries = Player(list).EditList();
  if (std::ranges::count(entries, entry)) return false;
  entries.push_back(entry);
  return true;
}
// Batches that expire, the eldest first. Until then they count as an ordinary item.
static Value::List& Limited(Call& call) {
  auto& batches = call.Player("UserItemLimited").EditList();
  std::erase_if(batches, [&](auto& batch) {
    return batch["amount"].Or(int64_t(0)) == 0 || batch["limit_date"].Or(call.now) <= call.now;
  });
  return batches;
}
void Call::Send(std::initializer_list<const char*> tables) {
  auto& data = reply["UserData"].EditMap();
  for (auto* t : tables) {
    if (auto* table = player.Find(t)) data[t] = *table;
    if (t == std::string_view("UserItem")) data["UserItemLimited"] = Limited(*this);
  }
}
void Call::SendMaster(const char* table) {
  if (auto* t = Content::Folder("Master").Find(table)) reply["MasterData"].EditMap()[table] = *t;
}

static bool CountsAs(const Value& batch, int itemId) {
  return Content::Find("MstItem", "item_id", batch["item_id"])->Get("base_item_id") == itemId;
}
int64_t Call::Amount(int itemId) {
  auto* item = Find("UserItem", "item_id", itemId);
  int64_t amount = item ? (*item)["amount"].Or(int64_t(0)) : 0;
  for (auto& batch : Limited(*this))
    if (CountsAs(batch, itemId)) amount += batch["amount"].Or(int64_t(0));
  return amount;
}
void Call::Give(int itemId, int64_t amount) {
  auto* kind = Content::Find("MstItem", "item_id", itemId);
  if (const int days = kind ? kind->Get("limit_day").Or(0) : 0)
    Limited(*this).push_back(
        Map{{"item_id", itemId}, {"amount", amount}, {"limit_date", ToText(now.Date().AddDays(days + 1))}});
  else if (auto* item = Find("UserItem", "item_id", itemId))
    (*item)["amount"] = (*item)["amount"].Or(int64_t(0)) + amount;
  else
    Player("UserItem").EditList().push_back(Map{{"item_id", itemId}, {"amount", amount}});
}
bool Call::Pay(int itemId, int64_t amount) {
  if (amount < 0 || Amount(itemId) < amount) return false;
  for (auto& batch : Limited(*this)) {
    if (!CountsAs(batch, itemId)) continue;
    const int64_t held = batch["amount"].Or(int64_t(0)), part = std::min(held, amount);
    batch.EditMap()["amount"] = held - part;
    amount -= part;
  }
  Give(itemId, -amount);
  return true;
}
int Call::NewSmallId() {
  auto& last = player["last_id"];
  const int id = last.Or(1000) + 1;
  last = id;
  return id;
}
int Call::Random(int below) { return below > 1 ? int(Dice()() % uint32_t(below)) : 0; }
std::string Call::Time(double seconds) const { return Value(now.AddSeconds(seconds)).ToText(); }
void Call::Refuse(std::string why) { Fail(ResultCode::SERVER_ERROR, std::move(why)); }
void Call::Fail(ResultCode code, std::string why, std::string title, int dialog) {
  for (auto& [key, value] : Refusal(code, std::move(why), std::move(title), dialog)) reply[key] = value;
}
Value::Map Refusal(ResultCode code, std::string body, std::string title, int dialog) {
  return {{"result_code", int(code)},
          {"result_title", std::move(title)},
          {"result_body", std::move(body)},
          {"result_dialog", dialog}};
}
}  // namespace Sample
