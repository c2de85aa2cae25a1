#include <ranges>

#include "Engine/Ui/Input.h"
#include "Engine/Ui/Make.h"
#include "Engine/Ui/TemplateBuilder.h"
#include "Scripts/Common/UI/Blur.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/UI/ContentClickListener.h"
#include "Scripts/Common/UI/DropDownUI.h"
#include "Scripts/Common/UI/RichTextCountUpAnim.h"
#include "Scripts/Common/UI/RichTextWithUpDownButton.h"
#include "Scripts/Common/UI/ScrollBannerUI.h"
#include "Scripts/Common/UI/TextCountUpAnim.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/VantorTextFormat.h"

using namespace Engine;
namespace {
struct Widgets : testing::Test {
  World world;
  Ptr<SceneObject> root = SceneObject::Create("Root");
  Widgets() {
    root->Add<Element>();
    root->Add<Canvas>();
  }
  void Frames(int n = 1) {
    while (n--) world.Step(1 / 60.f);
  }
  template <class T>
  Ptr<T> Part(std::string text = "") {
    auto part = SceneObject::Create("Part", root)->template Add<T>();
    BuildOwnLook(part, text);
    return part;
  }
  void Press(Ptr<Component> on) {
    Interface::LayOut();
    auto corners = on->Get<Element>()->WorldCorners();
    Input::Move((corners[0] + corners[2]) * .5f);
    Input::Press();
    Frames();
  }
  void Release() {
    Input::Release();
    Frames();
  }
  void Tap(Ptr<Component> on) {
    Press(on);
    Release();
  }
};

struct Lists : Widgets {  // 400 high, rows of 3 cells of 100 with gaps of 10
  Ptr<ScrollView> scroll;
  Ptr<CachedVerticalList> list;
  std::vector<int> filled;
  Lists() {
    auto view = Make::Node("List", root, {500, 400});
    scroll = view->object()->Add<ScrollView>();
    Make::Dress(*scroll, Direction::COLUMN, 0);
    auto cell = Make::Node("Cell", root)->object();
    cell->SetActive(false);
    list = view->object()->Add<CachedVerticalList>();
    list->Init(cell, {100, 100}, {10, 10}, 3, 4);
    list->SetPadding(0, 0, 20, 0);
    list->OnShowItem.Add(list.get(), [this](Ptr<Element> view, int i) {
      filled.push_back(i);
      view->object()->name = std::to_string(i);
    });
  }
  // Every item that the window shows has a view of its own in its place, and nothing else shows.
  void ExpectComplete(int count, int columns = 3) {
    Interface::LayOut();
    std::set<int> shown;
    float top = scroll->content->position.y;
    const float pitch = columns == 2 ? scroll->content->width() - 100 : 110;  // two stand at the edges
    list->ForEach([&](Ptr<Element> view) {
      int i = std::stoi(view->object()->name);
      EXPECT_TRUE(shown.insert(i).second) << i << " twice";
      EXPECT_EQ(view->position,
                (Vector2{float(i % columns) * pitch + 50, -20 - float(i / columns) * 110 - 50}));
      EXPECT_LT(i, count);
    });
    for (int i = 0; i < count; ++i) {
      float from = 20 + float(i / columns) * 110 - top;
      if (from < 400 && from + 100 > 0) EXPECT_TRUE(shown.contains(i)) << i << " at " << from;
    }
    int active = 0;
    for (auto& child : scroll->content->object()->children()) active += child->active();
    EXPECT_EQ(active, int(shown.size()));
  }
};
}  // namespace

TEST_F(Lists, HoldWhatShowsWhereverTheyAreScrolled) {
  list->SetItemCount(1000);
  EXPECT_EQ(filled.size(), 24u);
  ExpectComplete(1000);
  filled.clear();
  for (float at : {.999f, .99f, .98f, .97f, .9f, .5f, .51f, .52f, .3f, 0.f, .01f, 1.f}) {
    scroll->SetVerticalNormalizedPosition(at);
    Frames(2);
    ExpectComplete(1000);
  }
  filled.clear();
  list->UpdateItemList(false);
  EXPECT_TRUE(filled.empty());
  list->SetBottom();
  Frames(2);
  filled.clear();
  list->UpdateItemList();
  EXPECT_EQ(filled.size(), 22u) << "all views, but for the two empty cells of the last row";
}
TEST_F(Lists, CountsChange) {
  for (int count : {100, 7, 0, 31, 30, 2, 200}) {
    list->SetItemCount(count, 0, count != 30);
    Frames(2);
    ExpectComplete(count);
  }
  list->SetBottom();
  Frames(2);
  list->SetItemCount(40, 0, false);  // shorter than where it stood
  Frames(60);
  ExpectComplete(40);
  list->SetItemCount(300, 5);
  EXPECT_EQ(filled.back(), 28);
  list->SetItemCount(300, 0, true, 150);
  EXPECT_TRUE(std::ranges::count(filled, 150)) << "its owner scrolls to it";
}
TEST_F(Lists, TellWhenTheyHaveRecordsButNoHeight) {
  list->SetItemCount(3);
  Frames(100);
  list->Get<Element>()->SetHeight(0);
  Frames(100);
  EXPECT_EQ(Errors::Take().size(), 1u);
}
TEST_F(Lists, HaveFewerColumnsWhileTheyAreNarrow) {
  list->SetItemCount(100);
  for (auto [width, columns] : {std::pair{300, 2}, {120, 1}, {500, 3}, {230, 2}}) {
    scroll->Get<Element>()->SetWidth(float(width));
    Frames(3);
    ExpectComplete(100, columns);
  }
}
TEST_F(Lists, ShowRecordsOrANotice) {
  list->NotExist = Make::Node("None", root)->object();
  auto show = [&](int count) {
    list->Show<Element>(std::views::iota(0, count),
                        [](Element& row, int record) { row.object()->name = std::to_string(record); });
    Frames(2);
    ExpectComplete(count);
    EXPECT_EQ(list->NotExist->active(), count == 0);
  };
  const float& top = scroll->content->position.y;
  show(100);
  show(0);
  show(300);
  list->ScrollTo(31);
  EXPECT_FLOAT_EQ(top, 20 + 10 * 110);
  list->ScrollTo(31, 15);
  EXPECT_FLOAT_EQ(top, 20 + 10 * 110 - 15);
  list->KeepsPlace = true;
  show(290);
  EXPECT_FLOAT_EQ(top, 20 + 10 * 110 - 15);
  list->KeepsPlace = false;
  show(280);
  EXPECT_EQ(top, 0);
}
TEST_F(Lists, RowsComeInFromTheFirstThatShows) {
  list->SetItemCount(300, 0, true, 150);
  list->PlayListAnimation();
  auto first = list->GetItem<Element>([](auto e) { return e->object()->name == "150"; });
  ASSERT_TRUE(first);
  EXPECT_EQ(first->Get<CanvasGroup>()->alpha, 0);
  Frames(26);
  EXPECT_EQ(first->Get<CanvasGroup>()->alpha, 1);
  list->PlayListAnimation();
  list->UpdateItemList();  // placing a view ends its way in
  EXPECT_EQ(first->Get<CanvasGroup>()->alpha, 1);
}

TEST_F(Widgets, OneTabIsSelected) {
  auto tab = Part<ToggleTab>("a,b,c");
  std::vector<int> told;
  tab->OnChangeTab = [&](int i) { told.push_back(i); };
  Frames();
  auto on = [&] {
    std::string s;
    for (auto& t : tab->Tabs()) s += t->isOn() ? '1' : '0';
    return s;
  };
  EXPECT_EQ(on(), "100");
  Tap(tab->Tabs()[0]);
  tab->SetTabSelect(2);
  EXPECT_EQ(on(), "001");
  EXPECT_TRUE(told.empty());
  Tap(tab->Tabs()[0]);  // the first press counts, whoever chose the last one
  EXPECT_EQ(on(), "100");
  tab->ChangeTabIndex(9);
  tab->ChangeTabIndexWithoutEvent(-1);
  EXPECT_EQ(told, (std::vector{0, 2}));
  tab->ChangeTabIndexWithoutEvent(1);
  tab->OfferAgain();
  EXPECT_TRUE(tab->Tabs()[1]->mark->active()) << "its page is still the one that shows";
  Tap(tab->Tabs()[1]);
  Tap(tab->Tabs()[1]);
  EXPECT_EQ(told, (std::vector{0, 2, 1}));
  tab->SetTabSelect(-1);
  EXPECT_EQ(on(), "000");
  EXPECT_EQ(tab->CurrentTabIndex(), 0);
}

TEST_F(Widgets, NumbersRoll) {
  auto label = Make::Text("Number", root, "5,000,000,000");
  auto count = label->object()->Add<TextCountUpAnim>();
  count->SetValue(5'000'000'100, true);
  Frames(10);
  EXPECT_EQ(label->text.substr(0, 10), "5,000,000,") << "it begins with what it shows";
  Frames(90);
  EXPECT_EQ(label->text, "5,000,000,100");
  count->SetValue(7);
  EXPECT_EQ(label->text, "7");

  auto rich = Make::Text("Power", root, "")->object()->Add<RichTextCountUpAnim>();
  std::vector<int> digits;
  rich->OnDigitChanged.Add(nullptr, [&](int n) { digits.push_back(n); });
  rich->SetValue(123456, true);
  Frames();
  EXPECT_EQ(rich->Text()->text, "123.4k") << "nothing to count from";
  rich->SetValue(9);
  EXPECT_EQ(digits, (std::vector{6, 1}));
}

TEST_F(Widgets, HoldingPlusGetsFaster) {
  auto number = Part<RichTextWithUpDownButton>();
  number->Init(0, 5, 3);
  EXPECT_EQ(number->GetValue(), 3);
  number->Init(0, 0, 1000);
  auto plus = number->object()->Find("Add")->Get<Button>();
  Tap(plus);
  EXPECT_EQ(number->GetValue(), 1);
  Press(plus);
  Frames(32);
  EXPECT_EQ(number->GetValue(), 2);
  Frames(90);
  int soon = number->GetValue();
  Frames(30);
  EXPECT_GE(number->GetValue(), soon + 29) << "every frame by now";
  int held = number->GetValue();
  Release();
  EXPECT_EQ(number->GetValue(), held) << "a long press is no tap";
}
TEST_F(Widgets, EntriesTellTapsFromLongPresses) {
  auto entry = Make::Box("Entry", root, {}, {200, 200});
  auto listener = entry->object()->Add<ContentClickListener>();
  std::string told;
  listener->OnPointerUpAction = [&] { told += "tap "; };
  Press(entry);
  Frames(60);
  Release();
  listener->LongPressAction = [&] { told += "long "; };
  Tap(entry);
  Press(entry);
  Frames(60);
  Release();
  EXPECT_EQ(told, "tap tap long ");
}
TEST_F(Widgets, WhatActsAsSoonAsItIsPressedHearsTheQuickestTap) {
  auto button = Make::Box("Button", root, {}, {200, 200});
  auto press = button->object()->Add<LongPress>();
  press->holdTime = 0;
  std::string told;
  press->began.Add(nullptr, [&] { told += "began "; });
  press->ended.Add(nullptr, [&] { told += "ended "; });
  Interface::LayOut();
  auto corners = button->Get<Element>()->WorldCorners();
  Input::Move((corners[0] + corners[2]) * .5f);
  Input::Press();
  Input::Release();  // before a frame has seen it held
  Frames();
  EXPECT_EQ(told, "began ended ");
  constexpr int RIGHT = 1;
  Input::Press(RIGHT);
  Frames(2);
  Input::Release(RIGHT);
  Frames();
  EXPECT_EQ(told, "began ended ");
}

TEST_F(Widgets, BannersGoRound) {
  auto banners = Part<ScrollBannerUI>();
  std::map<std::string, int> shows;
  std::vector<int> middle;
  banners->OnShowItem.Add(nullptr,
                          [&](Ptr<Element> view, int i) { view->object()->name = std::to_string(i); });
  banners->OnShowItemPager.Add(nullptr, [&](int i) { middle.push_back(i); });
  auto item = Make::Node("Item", root)->object();
  banners->Init(item, {100, 50}, 4);
  banners->SetItemCount(3);
  auto row = [&] {
    std::map<float, std::string> at;
    for (auto& child : banners->object()->children()) at[child->Get<Element>()->position.x] = child->name;
    std::string s;
    for (auto& [x, name] : at) s += name;
    return s;
  };
  EXPECT_EQ(row(), "12012");
  banners->FocusToPrev();
  Frames(15);
  EXPECT_EQ(row(), "01201");
  Frames(60 * 11);  // it goes on by itself, page by page
  EXPECT_EQ(middle, (std::vector{0, 2, 0, 1}));
  banners->SetItemCount(0);
  Frames(400);
}

TEST_F(Widgets, DropDownTellsEachChoiceOnce) {
  auto sort = Part<DropDownUI>();
  std::vector<int> sorts, orders;
  sort->OnChangedValueBySortIndex = [&](int i) { sorts.push_back(i); };
  sort->OnChangedValueByOrderIndex = [&](int i) { orders.push_back(i); };
  sort->ConstructByStringList({"a", "b", "c"});
  sort->Construct();
  Tap(sort->object()->Find("Selected")->Get<Button>());
  auto items = sort->object()->Find("Root");
  ASSERT_TRUE(items->activeInTree());
  Tap(items->child(2)->Get<Button>());
  EXPECT_FALSE(items->activeInTree());
  Tap(sort->object()->Find("Order")->Get<Button>());
  EXPECT_EQ(sorts, std::vector{2});
  EXPECT_EQ(orders, (std::vector{0, 0, 1}));
}

TEST_F(Widgets, TextsFitTheirIcon) {
  auto label = Make::Text("Amount", root, "12345");
  label->Get<Element>()->size = {500, 40};
  Curve half{{{0, 1, 0, 0}, {.5f, .5f, 0, 0}}};
  auto scale = [&](float icon, float least, const Curve* curve) {
    VantorTextFormat::ApplyReverseScaleFitText(label, icon, least, curve);
    return label->element()->scale;
  };
  EXPECT_EQ(scale(.5f, 0, nullptr), (Vector2{1, 1}));
  EXPECT_EQ(scale(.5f, 0, &half), (Vector2{2, 2}));
  label->Get<Element>()->size.x = label->preferredWidth() / 2;
  EXPECT_NEAR(scale(.5f, 0, &half).x, .5f, .01f);
  EXPECT_EQ(scale(.5f, .8f, &half), (Vector2{.8f, 2}));
}
TEST(ImageEffects, WeightsOfTheBlur) {
  auto weights = GaussianWeights(50);
  EXPECT_NEAR(weights[0], .185432f, 1e-5f);
  EXPECT_NEAR(weights[2], .114742f, 1e-5f);
  Picture dot(64, 64);
  dot.Row(32)[32] = 0xFFFFFFFF;
  dot.Touch();
  EXPECT_GT(Blurred(dot, 50, false).At(36, 32) >> 24, 0u);
}
