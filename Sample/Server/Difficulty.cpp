#include "Sample/Server/Difficulty.h"

#include "Engine/Device/Settings.h"
#include "Sample/Server/Chat.h"
#include "Sample/Server/Mail.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Rivals.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Const/GuildConst.h"

using namespace Engine;
using Row = Value::Map;

namespace Sample {
Difficulty Difficulty::Parse(const std::string& words) {
  Difficulty difficulty;
  for (auto& word : Split(words, " ")) {
    if (word == "odd")
      difficulty.odd = true;
    else if (word == "gaps")
      difficulty.gaps = true;
    else if (word == "spoilt")
      difficulty.spoilt = true;
    else if (word == "crowded")
      difficulty.crowded = true;
    else if (word == "hostile")
      difficulty.hostile = true;
    else if (word.starts_with("slow="))
      difficulty.slow = Value(word.substr(5)).To<double>();
    else if (word != "none")
      throw SettingsError("there is no difficulty " + word +
                          "; there are none, slow=SECONDS, odd, gaps, spoilt, crowded and hostile");
  }
  return difficulty;
}

namespace {
// ---------------------------------------------------------------- what other players write
// The longest that the game lets them, and what only a changed client sends.
constexpr const char *LONG_NAME = "みんなのプロデューサー{0}", *LONG_GROUP = "放課後アンコール{0}",
                     *LONG_MESSAGE =
                         "{0}毎日かならずログインして、みんなで対バンとVRライブの上位をめざします！";
constexpr const char* HOSTILE[] = {
    "<size=200>大きな声",
    "<color=#FF0000>赤い人<color=#00FF00>",
    "一行目\n二行目\n三行目\t右",
    "\x01\x07\x1b[31m制御\x7f",
    "WWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWW",
    "<sprite name=gem><s><u><b>線",
    "{0}{1:D9}%s%n{",
    " ",
    "\u202eさかさま\u202d",
    "👩‍👩‍👧‍👦🎤é́́́́́",
    "</color></size><br><br><br>",
    "ながいながいながいながいながいながいながいながいながいながいながいながい名前"};

using Texts = std::map<std::string, std::string>;
Texts WrittenByPlayers(bool hostile) {
  constexpr std::tuple<const char*, const char*, const char*> PLACES[] = {
      {"Rival", "name", LONG_NAME},
      {"RivalGuild", "name", LONG_GROUP},
      {"RivalGuild", "join_description", LONG_MESSAGE},
      {"RivalGuild", "message", LONG_MESSAGE},
      {"RivalIntroduction", "comment", LONG_MESSAGE},
      {"ChatHistory", "text", LONG_MESSAGE},
      {"ChatAnswer", "text", LONG_MESSAGE}};
  Texts texts;
  for (auto& [table, field, longest] : PLACES)
    for (auto& row : Content::Table(table))
      if (const std::string text = row[field].ToText(); !text.empty())
        texts.try_emplace(
            text, hostile ? HOSTILE[texts.size() % std::size(HOSTILE)] : Format(longest, texts.size() % 10));
  return texts;
}
bool IsAmount(std::string_view key) {
  return key.ends_with("power") || key.ends_with("score") || key.ends_with("damage");
}
bool IsRecord(const Row& map) {  // and no list of them by number
  return std::ranges::any_of(map, [](auto& entry) { return !std::isdigit(uint8_t(entry.first[0])); });
}
}  // namespace

// ---------------------------------------------------------------- replies
void Twister::Twist(const std::string& controller, Row& reply) {
  const bool isLogin = controller == "Index" || controller == "Title" || controller == "User";
  if (_difficulty.gaps && !isLogin) LeaveGap(reply);
  for (auto& [key, value] : reply) {
    if (_difficulty.crowded || _difficulty.hostile) Rewrite(value);
    if (_difficulty.odd) MakeOdd(value);
    if (_difficulty.spoilt && !isLogin) Spoil(value);
  }
}
void Twister::Rewrite(Value& value) {
  static const Texts longest = WrittenByPlayers(false), hostile = WrittenByPlayers(true);
  constexpr int64_t MANY = 1'000'000;
  if (value.kind() == Value::LIST) {
    for (auto& item : value.EditList()) Rewrite(item);
  } else if (value.kind() == Value::MAP) {
    const bool isRival = _difficulty.crowded && Rival::Find(value["user_id"].Or(int64_t(0)));
    for (auto& [key, field] : value.EditMap())
      if (isRival && IsAmount(key) && field.IsInteger())
        field = field.To<int64_t>() * MANY;
      else
        Rewrite(field);
  } else if (value.kind() == Value::TEXT) {
    const Texts& texts = _difficulty.hostile ? hostile : longest;
    if (auto text = texts.find(value.ToText()); text != texts.end()) value = text->second;
  }
}
void Twister::MakeOdd(Value& value) {
  if (value.kind() != Value::LIST && value.kind() != Value::MAP) return;
  if (value.AsList().empty() && value.AsMap().empty()) {
    const Value others[] = {Value(), Value::List(), Row()};
    value = others[_random.Range(0, int(std::size(others)))];
  } else if (value.kind() == Value::MAP) {
    for (auto& [key, field] : value.EditMap()) MakeOdd(field);
    if (IsRecord(value.AsMap())) value.EditMap().Set("field_of_tomorrow", Value::List{1, "x", Row{}});
  } else {
    for (auto& item : value.EditList()) MakeOdd(item);
    if (_random.Range(0, 3) > 0) return;
    Row map;
    for (auto& item : value.AsList()) map.Set(std::to_string(map.size()), item);
    value = std::move(map);
  }
}
// What stands beside the records tells how the exchange itself went, and stays.
void Twister::Spoil(Value& value) {
  constexpr int ONE_IN = 200;
  auto spoil = [&](Value& field) {
    if (field.kind() == Value::LIST || field.kind() == Value::MAP) return Spoil(field);
    if (_random.Range(0, ONE_IN) > 0) return;
    _hasDoneWrong = true;
    field = _random.Range(0, 2) ? Value("spoilt") : Value(Value::List{"spoilt"});
  };
  if (value.kind() == Value::LIST)
    for (auto& item : value.EditList()) spoil(item);
  else if (value.kind() == Value::MAP)
    for (auto& [key, field] : value.EditMap()) spoil(field);
}
void Twister::LeaveGap(Row& reply) {
  constexpr int ONE_IN = 8;
  if (_random.Range(0, ONE_IN) > 0) return;
  Row* map = &reply;
  std::vector<std::string> keys;
  for (auto& [key, value] : reply)
    if (value.kind() == Value::LIST || value.kind() == Value::MAP) keys.push_back(key);
  if (keys.empty()) return;
  const std::string key = keys[_random.Range(0, int(keys.size()))];
  _hasDoneWrong = true;
  switch (_random.Range(0, 3)) {
    case 0:
      map->Remove(key);
      break;
    case 1:
      map->Set(key, Value());
      break;
    default:
      map->Set(key, Value::List());
  }
}

bool Twister::HasCaused(const std::string& error) {
  static constexpr const char* COMPLAINTS[] = {
      " reply", "a record",        "the server has",      "the map has no",
      " data:", "the dorm has no", "the labyrinth has no"};
  return _hasDoneWrong && std::ranges::any_of(COMPLAINTS, [&](auto* words) { return error.contains(words); });
}

// ---------------------------------------------------------------- the player
void Crowd(Call& call) {
  constexpr int EACH_ACCESSORY = 2, MAILS = 80, GIFTS_IN_A_MAIL = 12, POSTS = 120;
  if (std::exchange(call.player["is_crowded"], true).Or(false)) return;
  auto gift = [&](GiftData::GiftType type, const Value& id, int64_t amount) {
    Receive(call, Row{{"gift_type", int(type)}, {"gift_id", id}, {"amount", amount}});
  };
  using enum GiftData::GiftType;
  for (auto& unit : Content::Table("MstUnit"))
    if (!unit["is_enemy"].Or(0)) gift(UNIT, unit["unit_id"], 1);
  for (auto& accessory : Content::Table("MstEquipment"))
    gift(EQUIP, accessory["equipment_id"], EACH_ACCESSORY);
  for (auto& charm : Content::Table("MstArtifact")) gift(ARTIFACT, charm["artifact_id"], 99);
  for (auto& piece : Content::Table("MstHotelInterior")) gift(INTERIOR, piece["interior_id"], 99);
  Value::List items;
  for (auto& item : Content::Table("MstItem")) {
    const int id = item["item_id"].Or(0);
    call.Give(id, item["limit_amount"].Or(int64_t(999'999'999)) - call.Amount(id));
    if (items.size() < GIFTS_IN_A_MAIL) items.push_back(ItemGift(id, 999'999'999));
  }
  for (int i = 1; i <= MAILS; ++i)
    SendMail(call,
             Format("【重要】期間限定イベント「真夜中のアンコール」開催記念プレゼント 第{0}弾のお届け", i),
             "いつも応援ありがとうございます。\n" + Join("\n", std::vector<std::string>(30, "贈り物です。")),
             i % 3 ? items : Value::List{});
  call.player["friends_introduced"] = true;
  for (auto* table : {"friends", "friend_requests_received", "friend_requests_sent", "blocked_players"})
    call.Player(table) = Value::List{};
  for (auto& rival : Rival::All()) {
    const bool isFriend =
        std::ssize(call.Player("friends").AsList()) < FriendConst::FRIEND_AMOUNT_MAX * 3 / 4;
    call.Player(isFriend ? "friends" : "friend_requests_received")
        .EditList()
        .push_back(Row{{"user_id", rival.userId}, {"create_time", call.Time()}});
  }
  Chatter(call, POSTS);
}
}  // namespace Sample
