using namespace Engine;
ENUM(Tone, LOW = -1, HIGH = 120000)

TEST(Format, forms) {
  DateTime date(2024, 3, 5, 7, 8, 9);
  struct {
    std::string shown, wanted;
  } rows[] = {
      {Format("{0:D2}:{1:D2}", 7, 123), "07:123"},
      {Format("{0:D3} {0:00} {0}", -5), "-005 -05 -5"},
      {Format("{0:#,0} {1:N0} {2:#,0}", 1234567, -1000, 0), "1,234,567 -1,000 0"},
      {Format("{0:#,0}", INT64_MIN), "-9,223,372,036,854,775,808"},
      {Format("{0:F2} {0:f1} {0:N1} {1:F2}", 2.675, 0.005f), "2.68 2.7 2.7 0.01"},
      {Format("{0:P0} {0:P} {1:P0}", 0.125, 1), "13% 12.50% 100%"},
      {Format("{0:0.###} {1:0.###} {2:0.##%}", 1.5f, 2.0, 0.12345), "1.5 2 12.35%"},
      {Format("{0:.0###%} {1:###%} {2:#.###} {3:.0}", 0.5, 0.07, 0.25, 12.34), "50.0% 7% .25 12.3"},
      {Format("{0:00.0} {1:00.000} {2:#0}", 3.14159, 3.14159, 0), "03.1 03.142 0"},
      {Format("{0:+0.###;-0.###;+0}{1:+0.###;-0.###;+0}{2:+0.###;-0.###;+0}", 1.5, -2, 0.0001), "+1.5-2+0"},
      {Format("{0} {1} {2} {3}", 0.1f, 0.1, 100000000.f, 1e20), "0.1 0.1 100000000 1E+20"},
      {Format("{0:F2}", -0.001), "0.00"},
      {Format("{0:#,##0,.00} {0:0,0}", 1234567), "1,234.57 1,234,567"},
      {Format("[{0,-4}|{1,4}|{2,-4}]", 12, "花", true), "[12  |   花|True]"},
      {Format("{0:yyyy/MM/dd HH:mm} {0:yyyyMMdd} {0:M月d日} {0:'day' dd}", date),
       "2024/03/05 07:08 20240305 3月5日 day 05"},
      {Format("{0}", date), "2024/03/05 07:08:09"},
      {Format("{0} {0:h\\:mm}", TimeSpan::FromSeconds(93784)), "1.02:03:04 2:03"},
      {Format("{0} {0:D} {1}", Tone::HIGH, Value(2.5f)), "HIGH 120000 2.5"},
      {Format("{0:D2}", "text"), "text"},
      // Formats come with the game's data, too: nothing in them may fail.
      {Format("{0,2000}", std::string(1500, 'x')), std::string(1500, 'x')},
      {Format("{0}{1}{2:D2} {} {x} { {{0}} }", "a"), "a{1}{2:D2} {} {x} { {0} }"},
      {Format("{0:;;} {0:'open} {0,99999999999999999999} {0:.} {0:,}", 5).substr(0, 6), " open "},
  };
  for (auto& [shown, wanted] : rows) EXPECT_EQ(shown, wanted);
}

TEST(DateTime, readsShowsAndCounts) {
  struct {
    const char *text, *shown;
  } rows[] = {{"2020/01/01 00:00:00", "2020/01/01 00:00:00"},
              {"2024-2-29", "2024/02/29 00:00:00"},
              {"03/04/2021 5:06", "2021/03/04 05:06:00"},
              {"2020-01-01T00:00:00.5", "2020/01/01 00:00:00"},
              {"0000-00-00 00:00:00", ""},
              {"2023/02/29", ""},
              {"2020/01/01 24:00:00", ""},
              {"2020/01/01 x", ""},
              {"12", ""},
              {"", ""}};
  for (auto& row : rows) {
    auto date = DateTime::Parse(row.text);
    EXPECT_EQ(date ? ToText(*date) : "", row.shown) << row.text;
  }
  DateTime last(2024, 1, 31, 23, 59, 59);
  EXPECT_EQ(last.AddMonths(1), DateTime(2024, 2, 29, 23, 59, 59));
  EXPECT_EQ(last.AddSeconds(1).Date(), DateTime(2024, 2, 1));
  EXPECT_EQ((DateTime(2024, 2, 1) - last).TotalSeconds(), 1);
  EXPECT_EQ(DateTime::MIN.AddDays(-1), DateTime::MIN);
  EXPECT_EQ(DateTime::MAX.AddYears(1), DateTime::MAX);
  EXPECT_EQ(*DateTime::Parse("2020-01-01T09:00:00+09:00"),
            DateTime(2020, 1, 1, 0, 0, 0, 0, Zone::UTC).ToLocal());
  EXPECT_EQ(DateTime::FromUnix(1.5).ToUnix(), 1.5);
  EXPECT_EQ(DateTime::ParseExact("20240305", "yyyyMMdd"), DateTime(2024, 3, 5));
  EXPECT_FALSE(DateTime::ParseExact("2024035", "yyyyMMdd"));
}

TEST(Text, countsUnitsOfUtf16) {
  std::string text = "a花🎤b";  // the microphone is two units
  EXPECT_EQ(LengthOf(text), 5);
  EXPECT_EQ(Cut(text, 1, 1), "花");
  EXPECT_EQ(Cut(text, 0, 3), "a花");  // half a sign is left out
  EXPECT_EQ(Cut(text, 3), "b");
  EXPECT_EQ(Cut(text, 2, 2), "🎤");
  EXPECT_EQ(Cut(text, -1, 2), "a");
  EXPECT_EQ(Cut(text, 9), "");
  EXPECT_EQ(IndexOf(text, "b"), 4);
  EXPECT_EQ(IndexOf(text, "a", 1), -1);
  EXPECT_EQ(FromUtf16(ToUtf16(text)), text);
  EXPECT_EQ(ToUtf16("\xff\xe8x").size(), 3u);
  EXPECT_EQ(Split("a,,b,", ","), (std::vector<std::string>{"a", "", "b", ""}));
  EXPECT_EQ(Split("a,,b,", ",", false), (std::vector<std::string>{"a", "b"}));
  EXPECT_EQ(SplitAtBlanks(" 花　 music\n"), (std::vector<std::string>{"花", "music"}));
  EXPECT_EQ(Trim("　 a b　"), "a b");
  EXPECT_EQ(WithLineBreaks("a\\nb"), "a\nb");
  std::vector<std::string> names{"ユイ", "あおい", "アオイ", "かな", "愛"};
  SortBy(names, NameKey);
  EXPECT_EQ(Join(" ", names), "あおい アオイ かな ユイ 愛");
}
