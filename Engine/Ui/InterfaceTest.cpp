#include <filesystem>
#include <fstream>

#include "Engine/Data/Written.h"
#include "Engine/Draw/Camera.h"
#include "Engine/Ui/Input.h"
#include "Engine/Ui/LayoutWords.h"
#include "Engine/Ui/Make.h"
#include "Engine/Ui/PaintEffects.h"

using namespace Engine;
namespace {
struct Ui : testing::Test {
  World world;
  Ptr<SceneObject> root = Surface("Root");
  static Ptr<SceneObject> Surface(const char* name, int order = 0) {
    auto o = SceneObject::Create(name);
    o->Add<Element>();
    o->Add<Canvas>()->sortingOrder = order;
    return o;
  }
  void Frames(int n = 1) {
    while (n--) world.Step(1 / 60.f);
  }
  void Tap(Vector2 at) {
    Input::Move(at);
    Input::Press();
    Frames();
    Input::Release();
    Frames();
  }
  void Drag(Vector2 from, Vector2 by) {
    Input::Move(from);
    Input::Press();
    for (int i = 1; i <= 5; ++i) {
      Frames();
      Input::Move(from + by * (float(i) / 5));
    }
    Frames();
    Input::Release();
    Frames();
  }
  static Vector2 Middle(Ptr<Component> c) {
    auto corners = c->Get<Element>()->WorldCorners();
    return (corners[0] + corners[2]) * .5f;
  }
};
}  // namespace

TEST_F(Ui, rectanglesHangAtTheirAnchors) {
  auto box = Make::Node("Box", root, {200, 100});
  box->SetAnchors(1, 1, 1, 1);
  box->pivot = {1, 1};
  box->position = {-20, -10};
  EXPECT_EQ(box->OnScreen(), (Rect{1700, 10, 200, 100}));
  EXPECT_EQ(box->WorldCorners()[0], (Vector2{1700, 970}));
  auto inner = Make::Node("Inner", box->object());
  inner->Fill(10, 20, 30, 40);
  EXPECT_EQ(inner->RectSize(), (Vector2{160, 40}));
  EXPECT_EQ(inner->offsetMax(), (Vector2{-30, -40}));
  box->scale = {2, 2};  // about its upper right corner
  EXPECT_EQ(inner->OnScreen(), (Rect{1520, 90, 320, 80}));
  EXPECT_TRUE(inner->Contains({1600, 950}));

  Vector2 place = inner->worldPosition();
  inner->object()->SetParent(root, true);
  EXPECT_NEAR(Length(inner->worldPosition() - place), 0, .01f) << "kept its place";
  box->rotation = 90;
  EXPECT_NEAR(box->OnScreen().w, 200, .01f);
  EXPECT_NEAR(box->OnScreen().h, 400, .01f);
}

TEST_F(Ui, flowsPlaceWhatHasSomethingToShow) {
  auto row = Make::Line("Row", root, Direction::ROW, 10, Sides::All(5));
  row->Get<Element>()->size = {400, 50};
  auto a = Make::Node("A", row->object(), {60, 20}), b = Make::Node("B", row->object(), {60, 20});
  auto text = Make::Text("Text", row->object(), "");
  b->grow = 1;
  Frames();
  EXPECT_EQ(a->width(), 60);
  EXPECT_EQ(b->width(), 320) << "takes the rest; the empty text has neither room nor gap";
  text->text = "あ";
  Frames();
  EXPECT_EQ(b->width(), 320 - 10 - 28);
  a->object()->SetActive(false);
  b->grow = 0;
  Frames();
  EXPECT_EQ(b->width(), 60) << "its own size again";
  EXPECT_EQ(b->OnScreen().x, row->Get<Element>()->OnScreen().x + 5);

  b->position.x += 100;  // what code sets wins
  float moved = b->position.x;
  text->text = "ああ";
  Frames();
  EXPECT_EQ(b->position.x, moved);
  row->Restore();
  EXPECT_EQ(b->position.x, moved - 100);
}

TEST_F(Ui, aFlowAsksForAllTheRoomThatItsChildrenTake) {
  for (const auto direction : {Direction::ROW, Direction::COLUMN}) {
    auto flow = Make::Line("Flow", root, direction, 10, Sides::All(5));
    auto own = flow->Get<Element>();
    own->fitWidth = own->fitHeight = true;
    Make::Node("First", flow->object(), {60, 60});
    Make::Node("Rest", flow->object(), {0, 0})->grow = 1;
    auto last = Make::Node("Last", flow->object(), {60, 60});
    Frames();
    const Vector2 end = last->offsetMax();
    EXPECT_EQ(direction == Direction::ROW ? end.x : last->offsetMin().y + own->height(),
              direction == Direction::ROW ? own->width() - 5 : 5);
  }
}

TEST_F(Ui, aLongTextGivesWayToTheIconBesideIt) {
  auto row = Make::Line("Row", root, Direction::ROW, 10);
  row->Get<Element>()->size = {200, 50};
  auto text = Make::Text("Text", row->object(), "ああああああああああああああああああああ");
  auto icon = Make::Icon("Icon", row->object(), "close", 40);
  Frames();
  EXPECT_EQ(icon->Get<Element>()->width(), 40);
  EXPECT_EQ(text->Get<Element>()->width(), 150);
}

TEST_F(Ui, aShortListStandsInTheMiddleAndALongOneScrolls) {
  auto well = Make::Line("Well", root, Direction::STACK, 0)->Get<Element>();
  well->size = {400, 50};
  auto list = SceneObject::Create("List", well->object())->Add<ScrollView>();
  Make::Dress(*list, Direction::ROW, 0);
  list->fitContent = true;
  list->Get<Element>()->across = Place::CENTRE;
  auto item = Make::Node("Item", list->content->object(), {84, 20});
  Frames();
  const float left = well->OnScreen().x;
  EXPECT_EQ(list->Get<Element>()->OnScreen().x, left + 150);
  item->size.x = 600;
  Frames();
  EXPECT_EQ(list->Get<Element>()->OnScreen().x, left);
  EXPECT_EQ(list->Get<Element>()->width(), 400);
}

TEST_F(Ui, aNameWithLineFeedsStaysOnItsLine) {
  auto name = Make::Text("Name", root, "One");
  const float line = name->preferredHeight();
  name->text = "One\nTwo";
  EXPECT_GT(name->preferredHeight(), line);
  name->text = Written("One\nTwo");
  EXPECT_EQ(name->preferredHeight(), line);
  name->wrap = true;  // a message keeps its paragraphs
  EXPECT_GT(name->preferredHeight(), line);
}

TEST_F(Ui, theFrontMostGraphicTakesTheTouch) {
  auto button = Make::Button("Button", root, "OK");
  std::string heard;
  button->clicked.Add(button.get(), [&] { heard += "click "; });
  Frames();
  Tap(Middle(button));
  EXPECT_EQ(std::exchange(heard, ""), "click ");
  button->interactable = false;
  Tap(Middle(button));
  button->Press();
  EXPECT_EQ(std::exchange(heard, ""), "click ") << "code may press what the player cannot";
  button->interactable = true;

  auto front = Surface("Front", 10);
  auto guard = Make::Box("Guard", front, {});
  guard->Get<Element>()->Fill();
  guard->color.a = 0;
  Tap(Middle(button));
  EXPECT_EQ(heard, "") << "a clear image still catches touches";
  auto group = front->Add<CanvasGroup>();
  group->blocksTouches = false;
  Tap(Middle(button));
  EXPECT_EQ(std::exchange(heard, ""), "click ");
  front->Get<Canvas>()->sortingOrder = -1;
  group->blocksTouches = true;
  Tap(Middle(button));
  EXPECT_EQ(std::exchange(heard, ""), "click ") << "now it lies behind";

  button->Get<Element>()->scale = {.25f, .25f};  // 80 x 23 pixels: touched around it, too
  Frames();
  button->Get<Element>()->scale = {1, 1};
  button->Get<Element>()->size = {30, 30};
  Tap(Middle(button) + Vector2{0, 40});
  EXPECT_EQ(std::exchange(heard, ""), "click ");
  Tap(Middle(button) + Vector2{0, 50});
  EXPECT_EQ(heard, "");
}

TEST_F(Ui, dragsBelongToTheListAndTapsToItsRows) {
  auto view = Make::Scroll("List", root);
  view->Get<Element>()->size = {600, 500};
  view->content->Get<Flow>()->Destroy();
  view->content->fitHeight = false;
  Frames();
  auto row = Make::Button("Row", view->content->object(), "");
  row->Get<Element>()->size = {0, 100};
  auto list = view->object()->Add<RowList>();
  list->scrollView = view;
  list->row = row->object();
  list->spacing = {0, 0};
  int tapped = -1, fills = 0;
  list->shown.Add(list.get(), [&](int i, Ptr<SceneObject> o) {
    ++fills;
    o->Get<Button>()->OnlyOnClick(o.get(), [&tapped, i] { tapped = i; });
  });
  list->SetCount(1000);
  Frames();
  EXPECT_LE(fills, 7) << "only the rows in sight exist";
  Vector2 middle = Middle(view);
  Tap(middle);
  EXPECT_EQ(std::exchange(tapped, -1), 2);
  Drag(middle, {0, 200});
  EXPECT_EQ(tapped, -1);
  Frames(200);
  EXPECT_LT(view->verticalNormalizedPosition(), 1);
  Tap(middle);
  EXPECT_GT(std::exchange(tapped, -1), 3);
  list->ScrollTo(500, 1);
  ASSERT_TRUE(list->Find(500));
  EXPECT_NEAR(list->Find(500)->Get<Element>()->OnScreen().y, view->Get<Element>()->OnScreen().y, 1);
  Drag(middle, {0, -5000});
  Frames(200);
  list->SetCount(3);
  EXPECT_EQ(list->Shown().size(), 3u);
  EXPECT_EQ(view->verticalNormalizedPosition(), 1);

  list->SetCount(1000);
  Input::Move(middle);
  Input::Press();
  Frames();
  Input::Move(middle - Vector2{0, 300});
  Frames();
  EXPECT_GT(view->verticalNormalizedPosition(), 1) << "pulled over its end";
  view->object()->SetActive(false);
  Input::Release();
  Frames();
  view->object()->SetActive(true);
  Frames(200);
  EXPECT_EQ(view->verticalNormalizedPosition(), 1) << "hidden under the finger, it springs back all the same";
}

TEST_F(Ui, aListInAListTakesOnlyWhatGoesItsWay) {
  auto list = Make::Scroll("List", root);
  list->Get<Element>()->size = {600, 500};
  auto row = Make::Scroll("Row", list->content->object(), Direction::ROW);
  row->Get<Element>()->size = {600, 800};
  Make::Node("Item", row->content->object(), {1000, 700});
  Frames();
  const auto moved = [&] {
    Frames(200);
    return std::pair(list->verticalNormalizedPosition() < 1, row->horizontalNormalizedPosition() > 0);
  };
  const Vector2 middle = Middle(list);
  Drag(middle, {-200, 20});
  EXPECT_EQ(moved(), std::pair(false, true));
  row->SetHorizontalNormalizedPosition(0);
  Drag(middle, {20, 200});
  EXPECT_EQ(moved(), std::pair(true, false));
  list->SetVerticalNormalizedPosition(1);
  Input::Wheel({0, -1});
  EXPECT_EQ(moved(), std::pair(true, false));
  Input::Wheel({1, 0});
  EXPECT_EQ(moved(), std::pair(true, true));

  list->Get<Element>()->size.y = 1000;  // now it shows its whole content
  row->SetHorizontalNormalizedPosition(0);
  Frames();
  Input::Wheel({0, -1});
  EXPECT_EQ(moved(), std::pair(false, true));
}

TEST_F(Ui, aListMayBecomeShorterWhileItIsFilled) {
  auto view = Make::Scroll("list", root, Direction::COLUMN, 0);
  view->Get<Element>()->size = {400, 500};
  auto list = view->object()->Add<RowList>();
  list->scrollView = view;
  list->row = Make::Node("row", view->content->object(), {400, 100})->object();
  std::vector<int> filled;
  list->shown.Add(list.get(), [&](int i, Ptr<SceneObject>) {
    filled.push_back(i);
    if (i == 2 && filled.size() == 3) list->SetHeights({100});
  });
  list->SetHeights({100, 100, 100, 100, 100});
  EXPECT_EQ(filled, (std::vector{0, 1, 2, 0}));
  EXPECT_EQ(list->Shown().size(), 1u);
}

TEST_F(Ui, controlsTellOfTheirChanges) {
  std::string heard;
  auto group = root->Add<ToggleGroup>();
  auto a = Make::Tab("A", root, "A", group), b = Make::Tab("B", root, "B", group);
  a->changed.Add(a.get(), [&](bool on) { heard += on ? "a+" : "a-"; });
  b->changed.Add(b.get(), [&](bool on) { heard += on ? "b+" : "b-"; });
  a->SetSilently(true);
  b->Set(true);
  EXPECT_EQ(std::exchange(heard, ""), "a-b+");
  b->Set(false);
  EXPECT_TRUE(b->isOn()) << "one of them stays on";

  auto slider = Make::Slider("Slider", root);
  slider->changed.Add(slider.get(), [&](float v) { heard += std::to_string(int(v)); });
  slider->wholeNumbers = true;
  slider->SetRange(1, 9);
  slider->Set(4.4f);
  slider->SetSilently(7);
  slider->Set(70);
  EXPECT_EQ(std::exchange(heard, ""), "149");
  Frames();
  Tap(Middle(slider));
  EXPECT_EQ(std::exchange(heard, ""), "5");
  slider->object()->SetActive(false);

  auto field = Make::Field("Name", root, "名前");
  field->characterLimit = 4;
  field->changed.Add(field.get(), [&](std::string text) { heard = text; });
  Frames();
  Input::Type("x");
  Frames();
  EXPECT_EQ(heard, "") << "nobody has the focus";
  Tap(Middle(field));
  Input::Type("あ😀いう");  // the second counts twice
  Frames();
  EXPECT_EQ(heard, "あ😀い");
  Input::PressKey(KeyCode::BACKSPACE);
  Frames();
  EXPECT_EQ(heard, "あ😀");
  Input::Compose("い");
  Tap({5, 5});
  EXPECT_FALSE(field->focused());
  EXPECT_EQ(heard, "あ😀い") << "nobody has to confirm what an input method shows";

  auto drop = Make::Dropdown("Sort", root);
  drop->AddOptions({"一", "二", "三"});
  field->object()->SetActive(false);
  Frames();
  Tap(Middle(drop));
  ASSERT_TRUE(drop->isOpen());
  Frames();
  Tap(Middle(drop->object()->Find("Option2")->Get<Element>()));
  EXPECT_EQ(drop->value(), 2);
  EXPECT_FALSE(drop->isOpen());
  drop->Open();
  Frames();
  Tap({20, 20});  // beside its list
  EXPECT_FALSE(drop->isOpen());
}

TEST_F(Ui, unfinishedWordsAreTakenOnce) {
  auto name = Make::Field("Name", root, ""), comment = Make::Field("Comment", root, "");
  auto send = Make::Button("Send", root, "決定");
  name->Get<Element>()->position = {0, 300};
  send->Get<Element>()->position = {0, -300};
  std::string sent;
  send->clicked.Add(send.get(), [&] { sent = name->text(); });
  auto clickQuickly = [&](const auto& control) {  // it is over within a frame
    Input::Move(Middle(control));
    Input::Press();
    Input::Release();
    Frames();
  };
  Frames();
  clickQuickly(name);
  Input::Type("花");
  Input::Compose("子さん");
  clickQuickly(send);
  EXPECT_EQ(sent, "花子さん");

  clickQuickly(comment);
  Input::Type("子");  // an input method hands in what it was told to forget
  Input::Type("さん");
  Frames();
  EXPECT_EQ(comment->text(), "");
  Input::Compose("子さん");
  Input::Compose("");
  Input::Type("子さん");
  Frames();
  EXPECT_EQ(comment->text(), "子さん") << "typed again";

  Input::Compose("2024");
  clickQuickly(name);
  for (auto key : {"2", "0", "2", "4"}) {  // the same once more, with the input method off
    Input::BeginTyping();
    Input::Type(key);
  }
  Frames();
  EXPECT_EQ(name->text(), "花子さん2024");
}

TEST_F(Ui, onlyWhatChangedIsDrawnAgain) {
  auto box = Make::Box("Box", root, BoxStyle::Flat({255, 0, 0}), {100, 100});
  auto label = Make::Text("Text", root, "テキスト");
  label->Get<Element>()->SetAnchors(0, 0, 0, 0);
  label->Get<Element>()->position = {100, 50};
  label->Get<Element>()->size = {100, 40};
  Frames();
  Interface::Draw();
  EXPECT_EQ(Interface::screen().At(960, 540), 0xffff0000u);
  Frames();
  Interface::Draw();
  EXPECT_TRUE(Interface::redrawn().empty());
  label->text = "別";
  Frames();
  Interface::Draw();
  EXPECT_GT(Interface::redrawn().y, 900);
  box->color = {0, 0, 255, 128};
  box->look = BoxStyle::Flat({255, 255, 255});
  Frames();
  Interface::Draw();
  Color under = Interface::background;
  EXPECT_NEAR(int(Interface::screen().At(960, 540) & 255), (255 * 128 + under.b * 127) / 255, 1);
  box->object()->Destroy();
  Frames(2);
  Interface::Draw();
  EXPECT_EQ(Interface::screen().At(960, 540) & 255, under.b);
}

TEST_F(Ui, aPictureTakenOfTheScreenStaysAsItIs) {
  auto box = Make::Box("Box", root, BoxStyle::Flat({255, 0, 0}), {100, 100});
  Frames();
  Interface::Draw();
  const Picture taken = Cameras::Capture();
  const uint32_t beside = taken.At(100, 100);
  box->look = BoxStyle::Flat({0, 0, 255});
  Frames();
  Interface::Draw();
  EXPECT_EQ(taken.At(960, 540), 0xffff0000u);
  EXPECT_EQ(Interface::screen().At(960, 540), 0xff0000ffu);
  EXPECT_EQ(Interface::screen().At(100, 100), beside);
}

TEST_F(Ui, componentsMayGoWhileTheirObjectStays) {  // the address sanitizer sees what still points at them
  auto box = Make::Box("Box", root, {})->object();
  const auto comeAndGo = [&]<class T>(T*) {
    box->Add<T>();
    Interface::Changed();
    Frames(2);
    box->Get<T>()->Destroy();
    Frames(2);
    EXPECT_FALSE(box->Get<T>());
  };
  [&]<class... T>(std::tuple<T*...> kinds) {
    (comeAndGo(std::get<T*>(kinds)), ...);
  }(std::tuple<Flow*, Button*, Label*, CanvasGroup*, RectMask*, ShadowEffect*, EdgeFade*, Canvas*>());
}

TEST_F(Ui, whatGoesAtTheEndOfAFrameIsNotDrawn) {
  auto box = Make::Box("Box", root, BoxStyle::Flat({255, 0, 0}), {100, 100});
  box->object()->Destroy(0);  // after the frame's layout
  Frames(1);
  Interface::Draw();
  EXPECT_NE(Interface::screen().At(960, 540), 0xffff0000u);
}

TEST(Layout, filesSayWhatIsWrong) {
  std::string folder = testing::TempDir() + "layouts";
  std::filesystem::create_directories(folder);
  auto read = [&](const char* name, const char* text) -> std::string {
    std::ofstream(folder + "/" + name) << text;
    try {
      LoadLayouts(folder);
    } catch (const LayoutError& e) {
      std::filesystem::remove(folder + "/" + name);
      return std::string(e.what()).substr(folder.size() + 1);
    }
    return "";
  };
  EXPECT_EQ(read("words.txt", "close | 閉じる | no_such\n"),
            "words.txt:1: the symbol font has no \"no_such\"");
  EXPECT_EQ(read("words.txt", "zap all | 全部ザップ/ザップ | bolt\n* zap | ザップ |\n"), "");
  EXPECT_EQ(CaptionFor("_btnZapAll").text, "全部ザップ");
  EXPECT_EQ(CaptionFor("_txtZapAll", true).text, "ザップ");
  std::filesystem::remove_all(folder);
}

TEST_F(Ui, aLabelMakesLongTextsSmallerAndShortOnesNeverLarger) {
  auto label = Make::Node("Label", root, {400, 40})->object()->Add<Label>();
  label->fontSize = 20;
  struct {
    const char* text;
    int lines;
    float size;
  } cases[] = {{"ああ", 0, 20},
               {"ああ\nああ", 1, 20},
               {"ああああああああああああああああああああああああああ", 0, 15},
               {"ああああああああああああああああああ<size=20>いいいい", 0, 17}};
  for (auto& [text, lines, size] : cases) {
    label->text = text;
    label->maxLines = lines;
    EXPECT_EQ(label->Layout().characters.at(0).size, size) << text;
  }
}
