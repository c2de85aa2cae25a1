/*
 * Tests the battle's displays without a real battle: the timer, damage texts, score, gauge, icon
 * pages, popup and tutorial. Each test gets its own world and the sample looks. Most displays come
 * from templates, and Pass moves the world on in small steps so that their updates run.
 */
#include "Engine/Testing.h"
#include "Sample/Looks.h"
#include "Screens/Battle/Popup/BaseBattlePopup.h"
#include "Screens/Battle/UI/BattleDamageTextPoolManager.h"
#include "Screens/Battle/UI/BattleDamageTextUI.h"
#include "Screens/Battle/UI/BattleTimeUI.h"
#include "Screens/Battle/UI/BattleTutorialUI.h"
#include "Screens/Battle/UI/BattleUIManager.h"
#include "Screens/Battle/UI/Boss/BattleBossStatusPanel.h"
#include "Screens/Battle/UI/Unit/BattleBuffPagingUI.h"
#include "Screens/Battle/UI/Unit/BattleGaugeUI.h"
#include "Screens/Battle/UI/Unit/BattleUnitUI.h"

using namespace Engine;

namespace {
struct BattleDisplays : testing::Test {
  World world;
  void SetUp() override { Sample::LoadLooks(); }
  // Starting half a step in keeps rounding errors from adding or losing a step: 0.1 seconds are
  // ten steps, at 0.005 to 0.095.
  void Pass(float seconds) {
    constexpr float STEP = .01f;
    for (float time = STEP / 2; time < seconds; time += STEP) world.Step(STEP);
  }
};
}  // namespace

TEST_F(BattleDisplays, TheTimerCountsASecondThatHasBegun) {
  // A part of a second counts as a whole one, so 59.01 reads as a full minute. Below zero the
  // timer stays at 0:00.
  const std::pair<float, const char*> cases[] = {{90, "1:30"}, {59.01f, "1:00"}, {.01f, "0:01"},
                                                 {0, "0:00"},  {-3, "0:00"},     {600, "10:00"}};
  for (auto [timeLeft, text] : cases) EXPECT_EQ(BattleTimeUI::TimeText(timeLeft), text);
}

TEST_F(BattleDisplays, LargeNumbersGetUnits) {
  auto pool = SceneObject::Create("Pool")->Add<BattleDamageTextPoolManager>();
  // 100,000 is the last number written out in full, and 100,000,000 the last one with the first
  // unit. INT64_MAX shows that the units reach far enough.
  const std::tuple<int64_t, const char*, const char*> cases[] = {
      {100'000, "100000", ""},    {123'456, "12.3", "万"},          {100'000'000, "10000.0", "万"},
      {250'000'000, "2.5", "億"}, {7'000'000'000'000, "7.0", "兆"}, {INT64_MAX, "922.3", "京"}};
  for (auto [damage, number, unit] : cases) {
    const std::string text = pool->ToRoundedDamageText(damage);
    // The unit follows in a colour tag, so the number ends at the first '<'. Without a tag `find`
    // gives npos and the whole text is compared.
    EXPECT_EQ(text.substr(0, text.find('<')), number);
    EXPECT_TRUE(text.contains(unit)) << text;
  }
}

TEST_F(BattleDisplays, HoweverManyHitAUnitEachNumberCanBeRead) {
  auto pool = Templates::Create<BattleDamageTextPoolManager>("BattleDamageTextPoolManager", {});
  auto unit = Templates::Create<BattleUnitUI>("BattleUnitUI", {});
  using enum BattleDamageTextPoolManager::DamageTextType;
  // Nine texts at the same moment are more than a unit may show at once, so the dropping of old
  // ones is tried too. After each new text every pair is compared.
  for (auto type : {DAMAGE, CRITICAL, HEAL, INVALID, CRITICAL, DAMAGE, CRITICAL, DODGE, CRITICAL}) {
    pool->MakeDamageText(13'159, unit, type, type == INVALID ? pool->TextZeroDamageP : nullptr);
    const auto texts = pool->object()->GetAll<BattleDamageTextUI>();
    for (size_t i = 0; i < texts.size(); ++i)
      for (size_t k = 0; k < i; ++k) EXPECT_TRUE(texts[i]->Place.Common(texts[k]->Place).empty()) << i << k;
    EXPECT_FALSE(texts.empty());
  }
}

// Small, middling and huge scores must all be reached within 200 frames, and no frame may show
// more than the real score.
TEST_F(BattleDisplays, TheScoreReachesTheRealOneWithoutPassingIt) {
  for (int64_t real : {int64_t(4), int64_t(1000), int64_t(9'000'000'000'000)}) {
    int64_t shown = 0;
    for (int frame = 0; frame < 200; ++frame)
      ASSERT_LE(shown = BattleBossStatusPanel::Follow(shown, real), real);
    EXPECT_EQ(shown, real);
  }
}

TEST_F(BattleDisplays, AGaugeLeavesATrailAndFollowsItsLead) {
  auto gauge = Templates::Create<BattleGaugeUI>("BattleGaugeUI", {});
  auto bar = gauge->object()->Find("VisualGauge")->Get<Image>(),
       colored = gauge->object()->Find("ColorGauge")->Get<Image>();
  gauge->Init(100, 100);
  gauge->Set(40, 100);
  Pass(.4f);
  EXPECT_FLOAT_EQ(bar->fillAmount, .4f);
  EXPECT_FLOAT_EQ(colored->fillAmount, 1);
  Pass(.35f);
  // The trail has stood still at first and is now about halfway from 1 to 0.4.
  EXPECT_NEAR(colored->fillAmount, .7, .03);
  Pass(.5f);
  EXPECT_FALSE(colored->enabled());

  // More than the maximum counts as full. On a rise the coloured part leads and the bar follows
  // later.
  gauge->Set(500, 100);
  Pass(.4f);
  EXPECT_FLOAT_EQ(bar->fillAmount, .4f);
  EXPECT_FLOAT_EQ(colored->fillAmount, 1);
  Pass(1);
  EXPECT_FLOAT_EQ(bar->fillAmount, 1);

  // A maximum of zero must give an empty bar and not the result of a division by zero.
  gauge->Init(5, 0);
  EXPECT_EQ(bar->fillAmount, 0);
}

TEST_F(BattleDisplays, IconsTurnInPagesAndNoPageIsLeftEmpty) {
  auto row = SceneObject::Create("Icons");
  row->Add<Element>();
  for (char name = 'a'; name <= 'f'; ++name) SceneObject::Create({name}, row)->Add<Element>();
  row->Add<BattleBuffPagingUI>();
  auto shown = [&] {
    std::string names;
    for (auto& icon : row->children())
      if (icon->Get<CanvasGroup>()->alpha > 0) names += icon->name;
    return names;
  };
  Pass(.1f);
  EXPECT_EQ(shown(), "abcd");
  Pass(3);
  EXPECT_EQ(shown(), "ef");
  // Four icons are left, which fit on one page. The second page would now be empty, so the row
  // must go back to the first.
  for (auto* name : {"a", "b"}) row->Find(name)->Destroy();
  Pass(.1f);
  EXPECT_EQ(shown(), "cdef");
}

// Closing must go on although the time scale is zero. The second Close and the Open during the
// closing have no effect: the count ends at 1, not at 2 or 101.
TEST_F(BattleDisplays, APopupClosesOnceEvenWhileTimeStandsStill) {
  auto popup = Templates::Create<BaseBattlePopup>("BaseBattlePopup", {});
  world.timeScale = 0;
  int closed = 0;
  popup->Open({popup, [&] { ++closed; }});
  popup->Close();
  popup->Close();
  popup->Open({popup, [&] { closed += 100; }});
  EXPECT_TRUE(popup->IsOpen());
  Pass(.3f);
  EXPECT_FALSE(popup->IsOpen());
  EXPECT_EQ(closed, 1);
}

TEST_F(BattleDisplays, ASecondTapOnAnExplanationLeavesTheNextOneToRead) {
  auto ui = BattleUIManager::Make({});
  auto guide = Templates::Create<BattleTutorialUI>("BattleTutorialUI", ui->object());
  BattleTutorialSettings settings;
  settings.ProcessList.resize(2);
  for (auto& step : settings.ProcessList) {
    // The list has its final size by now, so an address tells the first step from the second.
    step.ProcessName = &step == &settings.ProcessList[0] ? "First" : "Second";
    step.DataList.emplace_back().MessageList = {step.ProcessName};
  }
  guide->Init(ui, settings);
  auto balloon = guide->object()->Find("Message");
  for (auto step : {"First", "Second"}) {
    // Open runs on by itself while Pass steps the world.
    guide->Open(guide->GetActiveProcess(step)).Forget();
    Pass(1);
    EXPECT_TRUE(balloon->active()) << step;
    guide->OnNextButton();
    Pass(.1f);
    // This tap comes a moment after the first one. If it were kept for later, it could close the
    // second explanation before it was read.
    guide->OnNextButton();
    Pass(1);
    EXPECT_FALSE(balloon->active()) << step;
  }
}
