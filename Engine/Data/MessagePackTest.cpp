/*
 * Tests that MessagePack and JSON values survive writing and reading, and that broken input ends
 * in an exception. Sample makes records whose fields arrive in differing kinds, and Why turns a
 * failed conversion into its message. Several tests run with a short and a long list, because from
 * 16 entries on a nested list stays packed and its records take another path, which must give the
 * same results.
 */
#include "Engine/Data/MessagePack.h"

using namespace Engine;
ENUM(Rank, NONE, GOLD = 3)

namespace {
struct Reward {
  int id = 0;
  // Not 0, so that a record without an amount shows whether the default survived.
  int64_t amount = 7;
  FIELDS(id, amount)
};
struct Idol {
  int id = 0;
  Rank rank = Rank::NONE;
  float speed = 0;
  std::string name = "-";
  DateTime since;
  bool open = false;
  std::vector<Reward> rewards;
  std::vector<int> ids;
  std::string default_;
  FIELDS(id, rank, speed, name, since, open, rewards, ids, default_)
};
// Odd and even ids send the same fields in different kinds: the rank as a name or a number, the
// speed as a text or a number, the rewards as a list or a map. An odd id has a null name, which
// leaves the default "-", and an even one a reward without amount, which leaves 7. The key
// "unknown" has no field and must be passed over.
Value::Map Sample(int id) {
  return {{"id", id},
          {"unknown", Value::List{1, Value::Map{{"x", 1}}}},
          {"rank", id % 2 ? Value("GOLD") : Value(3)},
          {"speed", id % 2 ? Value("1.5") : Value(1.5)},
          {"name", id % 2 ? Value(nullptr) : Value(12)},
          {"since", "2020/01/01"},
          {"open", 2},
          {"rewards", id % 2 ? Value(Value::List{Value::Map{{"id", 1}, {"amount", int64_t(1) << 40}}})
                             : Value(Value::Map{{"5", Value::Map{{"id", 1}}}})},
          {"ids", Value::List{1, "2", 2.5}},
          {"default", "x"}};
}
// The message of the failed conversion, or an empty text when all went well. Other kinds of
// exception pass through and fail the test.
std::string Why(const Value& list) {
  try {
    ReadRecords<Idol>(list);
    return "";
  } catch (const ConvertError& e) {
    return e.what();
  }
}
}  // namespace

TEST(MessagePack, recordsAreTheSameHoweverTheyArrive) {
  for (int count : {2, 200}) {  // long tables go from the bytes into the fields, short ones through values
    Value::List list;
    Value::Map map;
    for (int i = 0; i < count; ++i) {
      list.push_back(Sample(i));
      map.Add(std::to_string(i), Sample(i));
    }
    Value sent = Value::Map{{"list", list}, {"map", map}};
    // The extra bytes show that reading stops after the first value.
    Value read = MessagePack::Read(MessagePack::Write(sent) + "more");
    EXPECT_EQ(!!read["list"].StillPacked(), count == 200);
    // A map of records must read like a list of them, its keys playing no part.
    for (auto key : {"list", "map"}) {
      auto units = ReadRecords<Idol>(read[key]);
      ASSERT_EQ(units.size(), size_t(count));
      EXPECT_EQ(ToJson(units[0]),
                R"({"id":0,"rank":3,"speed":1.5,"name":"12","since":"2020/01/01 00:00:00","open":true,)"
                R"("rewards":[{"id":1,"amount":7}],"ids":[1,2,2],"default":"x"})");
      EXPECT_EQ(ToJson(units[1]),
                R"({"id":1,"rank":3,"speed":1.5,"name":"-","since":"2020/01/01 00:00:00","open":true,)"
                R"("rewards":[{"id":1,"amount":1099511627776}],"ids":[1,2,2],"default":"x"})");
    }
    EXPECT_EQ(read, sent);  // unpacks what is left
  }
}

TEST(MessagePack, saysWhichFieldIsWrong) {
  // With 50 good records in front the list stays packed; with none it holds a single item and is
  // unpacked at once. The messages must not differ.
  for (int good : {0, 50}) {
    auto with = [&](Value item) {
      Value::List list(good, Sample(1));
      list.push_back(std::move(item));
      return MessagePack::Read(MessagePack::Write(Value::Map{{"l", list}}))["l"];
    };
    EXPECT_EQ(Why(with(Value::Map{{"id", "abc"}})), "id: text is no int: abc");
    EXPECT_EQ(Why(with(Value::Map{{"id", int64_t(1) << 40}})),
              "id: an integer is no int: 1099511627776 is out of range");
    EXPECT_EQ(Why(with(Value::Map{{"rewards", Value::List{Value::Map{{"amount", "?"}}}}})),
              "rewards: amount: text is no long: ?");
    EXPECT_EQ(Why(with(5)), "a record is no map");
    EXPECT_EQ(Why(with(Value::List{1})), "a record is no map");
    EXPECT_EQ(Why(with(Value::List{})), "");  // an empty map, as some servers write it
  }
}

TEST(MessagePack, numbersKeepTheirValue) {
  // Both sides of the limits at which the written form gets wider, such as 127 and 128, or -32 and
  // -33.
  for (int64_t n :
       {0l,  127l, 128l, 255l,  256l,  65535l,  65536l,  4294967295l,        4294967296l,    INT64_MAX,
        -1l, -32l, -33l, -128l, -129l, -32768l, -32769l, int64_t(INT32_MIN), INT32_MIN - 1l, INT64_MIN})
    EXPECT_EQ(MessagePack::Read(MessagePack::Write(n)).To<int64_t>(), n);
  // 2^64 - 1 is read as a double, which no int64_t can hold, so the fallback comes back.
  EXPECT_EQ(MessagePack::Read("\xcf\xff\xff\xff\xff\xff\xff\xff\xff").Or(int64_t(5)), 5);
  // More than 65535 bytes, so the length needs its 32-bit form.
  EXPECT_EQ(MessagePack::Read(MessagePack::Write(std::string(70000, 'x'))).ToText().size(), 70000u);
}

// Whatever arrives, it is read or refused: no crash, no memory for what isn't there.
TEST(MessagePack, survivesBrokenBytes) {
  Value::List list;
  // 18 records are enough for "units" to stay packed, so the cuts below also test Skip.
  for (int i = 0; i < 18; ++i) list.push_back(Sample(i));
  std::string good = MessagePack::Write(Value::Map{{"a", 1}, {"units", list}});
  int refused = 0;
  auto tryOut = [&](const std::string& bytes) {
    try {
      Value value = MessagePack::Read(bytes);
      Json::Write(value);
      ReadRecords<Idol>(MessagePack::Read(bytes)["units"]);
    } catch (const std::runtime_error&) {
      // Only runtime errors count as a refusal; another exception would fail the test.
      ++refused;
    }
  };
  for (size_t size = 0; size < good.size(); ++size) tryOut(good.substr(0, size));
  EXPECT_EQ(size_t(refused), good.size());  // a reply that was cut is never taken for a whole one
  // A fixed seed, so that a failure can be repeated.
  Random random(1);
  for (int i = 0; i < 3000; ++i) {
    std::string bytes = good;
    // Changes one to three bytes. The result may still be valid, so refusals are not counted here.
    for (int n = random.Range(1, 4); n--;) bytes[random.Range(0, int(bytes.size()))] = char(random.Next());
    tryOut(bytes);
  }
  // In turn: two counts larger than the bytes left, a key that is no text, a tag without meaning,
  // and nothing at all.
  for (auto bytes : {"\xdd\xff\xff\xff\xff", "\xdf\x7f\xff\xff\xff\x01", "\x81\x01\x01", "\xc1", ""})
    EXPECT_THROW(MessagePack::Read(bytes), DataError);
  EXPECT_THROW(MessagePack::Read(std::string(100000, '\x91')), DataError);
}

TEST(Json, readsAndWrites) {
  // The big number is 2^53 + 1, which a double would round, so it shows that integers stay
  // integers.
  auto text = R"({"a":[1,-2.5,true,null,"花\"\\\n\u0001"],"b":{},"c":[],"big":9007199254740993})";
  EXPECT_EQ(Json::Write(Json::Read(text)), text);
  // The last two escapes are a surrogate pair and must join into one character.
  EXPECT_EQ(Json::Read(R"("\u82b1\ud83c\udfa4")").ToText(), "花🎤");
  for (auto broken : {"", "{", "[1,]", "{\"a\"}", "1 2", "nul"})
    EXPECT_THROW(Json::Read(broken), DataError) << broken;
  EXPECT_THROW(Json::Read(std::string(100000, '[')), DataError);
}
