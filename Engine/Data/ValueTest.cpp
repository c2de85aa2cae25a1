/*
 * Pins down how Value converts, compares and shares its content, along with the ordered Map, the
 * stable SortBy and the rounding of numbers. A table drives the conversions: each row has a value
 * and the text expected for five target types. Try turns a thrown error into a word, so that
 * results and failures are compared alike.
 */
#include <thread>

using namespace Engine;
ENUM(Job, NONE, VOCAL = 1, DANCE = 120000)
enum Coin : int { SILVER = 7 };  // no more than a name for a number

namespace {
// The result is wrapped in a Value again, so ToText gives one form for every target type: the
// double 1e30 becomes "1E+30".
template <class T>
std::string Try(const Value& value) {
  try {
    return Value(value.To<T>()).ToText();
  } catch (const CastError&) {
    return "cast";
  } catch (const FormatError&) {
    return "format";
  } catch (const OverflowError&) {
    return "overflow";
  }
}
}  // namespace

TEST(Value, converts) {
  // Several rows sit on an edge: 0.4 is true although its integer is 0, 2^31 is one too many for
  // an int, and "12.0" reads as a double but not as an integer.
  struct {
    Value value;
    std::string asInt, asLong, asBool, asDouble, asText;
  } rows[] = {
      {12, "12", "12", "True", "12", "12"},
      {2.5, "2", "2", "True", "2.5", "2.5"},
      {3.5f, "4", "4", "True", "3.5", "3.5"},
      {0.4, "0", "0", "True", "0.4", "0.4"},
      {1e30, "overflow", "overflow", "True", "1E+30", "1E+30"},
      {int64_t(1) << 31, "overflow", "2147483648", "True", "2147483648", "2147483648"},
      {false, "0", "0", "False", "0", "False"},
      {" -12 ", "-12", "-12", "format", "-12", " -12 "},
      {"12.0", "format", "format", "format", "12", "12.0"},
      {"99999999999999999999", "overflow", "overflow", "format", "1E+20", "99999999999999999999"},
      {"true", "format", "format", "True", "format", "true"},
      {Job::DANCE, "120000", "120000", "True", "120000", "DANCE"},
      {SILVER, "7", "7", "True", "7", "7"},
      {nullptr, "cast", "cast", "cast", "cast", ""},
      {Value::List{1}, "cast", "cast", "cast", "cast", "cast"},
      {DateTime(2020, 1, 2), "cast", "cast", "cast", "cast", "2020/01/02 00:00:00"},
  };
  for (auto& row : rows) {
    EXPECT_EQ(Try<int>(row.value), row.asInt) << row.value.ToText();
    EXPECT_EQ(Try<int64_t>(row.value), row.asLong) << row.value.ToText();
    EXPECT_EQ(Try<bool>(row.value), row.asBool) << row.value.ToText();
    EXPECT_EQ(Try<double>(row.value), row.asDouble) << row.value.ToText();
    EXPECT_EQ(Try<std::string>(row.value), row.asText) << row.value.ToText();
  }
  EXPECT_EQ(Value("DANCE").To<Job>(), Job::DANCE);
  EXPECT_EQ(Value("7").To<Job>(), Job(7));
  // A list of names combines their numbers: 1 and 120000 give 120001. An empty piece after the
  // comma or a wrong case is a format error.
  EXPECT_EQ(Value("VOCAL, DANCE").To<Job>(), Job(120001));
  EXPECT_EQ(Try<Job>("VOCAL,"), "format");
  EXPECT_EQ(Try<Job>("dance"), "format");
  EXPECT_EQ(Value("2020/1/2").To<DateTime>(), DateTime(2020, 1, 2));
  // Coin is declared without the ENUM macro, and its value equals the plain integer.
  EXPECT_EQ(Value(SILVER), Value(7));
  EXPECT_EQ(Value(7).To<Coin>(), SILVER);
  // Or gives the fallback both for a text that doesn't convert and for nil.
  EXPECT_EQ(Value("x").Or(5), 5);
  EXPECT_EQ(Value().Or("none"), "none");
  EXPECT_EQ((Value(Value::List{1, "2"}).To<std::vector<int64_t>>()), (std::vector<int64_t>{1, 2}));
}

TEST(Value, isReadBySeveralThreadsAtOnce) {  // the thread sanitizer sees a reader that writes
  const Value table = Value::Map{{"rows", Value::List{1, 2, 3}}};
  // Declared after `table`, so the threads are joined before it is destroyed.
  std::vector<std::jthread> readers;
  for (int i = 0; i < 4; ++i) readers.emplace_back([&] { EXPECT_EQ(table["rows"].AsList().size(), 3u); });
}

TEST(Value, knowsWhatItWasStoredAs) {
  struct Base {
    virtual ~Base() = default;
  };
  struct Derived : Base {};
  EXPECT_TRUE(Value(1).Is<int>());
  // Is and As go by the stored type and don't convert, unlike To, which reads an int as int64_t in
  // the table above.
  EXPECT_FALSE(Value(1).Is<int64_t>());
  EXPECT_FALSE(Value(1).Is<Job>());
  EXPECT_EQ(Value(Job::VOCAL).As<Job>(), Job::VOCAL);
  EXPECT_THROW((void)Value(1).As<Job>(), CastError);
  auto record = std::make_shared<Derived>();
  Value held = Value::Of(record);
  EXPECT_EQ(held.As<std::shared_ptr<Base>>(), record);  // a record is found as its base
  EXPECT_FALSE(held.Is<std::shared_ptr<int>>());
  // Nil counts as a null pointer here, not as a cast error.
  EXPECT_EQ(Value().As<std::shared_ptr<Base>>(), nullptr);
  EXPECT_EQ((Value::Of(std::vector{1, 2}).As<std::vector<int>>()).size(), 2u);
  EXPECT_EQ(Value::Of(std::function<int()>([] { return 3; })).As<std::function<int()>>()(), 3);

  Value map = Value::Map{{"a", 1}}, copy = map;
  // `copy` shares its map with `map` until EditMap parts them. The new entry "b" begins as nil,
  // and EditList makes a list of it.
  copy.EditMap()["b"].EditList().push_back("x");
  EXPECT_EQ(map.AsMap().size(), 1u);
  EXPECT_EQ(Json::Write(copy), R"({"a":1,"b":["x"]})");
}

TEST(Map, keepsOrderAndPlaces) {
  Map<std::string, int> map;
  for (int i = 0; i < 100; ++i) map[std::to_string(i)] = i;
  int* place = map.Find("50");
  // Only the ten multiples of ten stay.
  EXPECT_EQ(map.RemoveIf([](auto&, int v) { return v % 10; }), 90u);
  map.Remove("0");
  map["0"] = 7;
  map["10"] = 11;  // keeps its place
  // Two thousand more entries make the map grow; the pointer to "50" still has to hold afterwards.
  for (int i = 1000; i < 3000; ++i) map[std::to_string(i)] = i;
  EXPECT_EQ(place, map.Find("50"));
  EXPECT_EQ(map.First().second, 11);
  // "10" to "90" take places 0 to 8, so "0", removed and added again, comes last at place 9.
  EXPECT_EQ(std::next(map.begin(), 9)->first, "0");
  EXPECT_EQ(map.Get("5", -1), -1);
  EXPECT_THROW(map.Add("20", 1), KeyError);
  EXPECT_THROW((void)map.At("5"), KeyError);
  auto copy = map;
  map.clear();
  EXPECT_EQ(copy.At("2999"), 2999);
  Map<std::tuple<int, Job>, int> byTuple{{{1, Job::VOCAL}, 5}};
  EXPECT_EQ(byTuple.At({1, Job::VOCAL}), 5);
}

TEST(Sort, isStableWithManyKeys) {
  std::vector<std::pair<float, int>> items{{1, 1}, {NAN, 2}, {2, 3}, {1, 4}, {2, 2}};
  int made = 0;
  // The falling first key puts the 2s before the 1s and NaN last. Items 3 and 2 tie on the second
  // key as well (3/4 and 2/4 are both 0) and keep their order.
  SortBy(items, Descending{[&](auto& i) { return ++made, i.first; }}, [](auto& i) { return i.second / 4; });
  std::string order;
  for (auto& i : items) order += std::to_string(i.second);
  EXPECT_EQ(order, "32142");
  // One key per item, not one per comparison.
  EXPECT_EQ(made, 5);
}

TEST(Number, roundsAndConverts) {
  EXPECT_EQ(HalfToEven(2.5), 2);
  EXPECT_EQ(HalfToEven(-3.5), -4);
  EXPECT_EQ(TowardZero(-2.9), -2);
  EXPECT_EQ(Down(-2.1), -3);
  EXPECT_EQ(TowardZero(2147483647.9), INT32_MAX);
  // The fraction goes first, so 2147483647.9 still fits. What doesn't fit an int or int64_t here
  // gives the lowest number, even for plus infinity, while NaN gives 0.
  EXPECT_EQ(TowardZero(2147483648.0), INT32_MIN);
  EXPECT_EQ(TowardZero(-2147483648.9), INT32_MIN);
  EXPECT_EQ(TowardZero<int64_t>(INFINITY), INT64_MIN);
  EXPECT_EQ(TowardZero<int64_t>(-0x1p63), INT64_MIN);
  EXPECT_EQ(TowardZero<uint8_t>(255.5), 255);
  EXPECT_EQ(TowardZero(NAN), 0);
  // 4294967294 less 2^32 is -2.
  EXPECT_EQ(WrapMultiply(INT32_MAX, 2), -2);
}
