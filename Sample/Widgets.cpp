/*
 * Lays out a page with samples of the interface parts, to be seen and tried by hand. The left
 * panel holds text, buttons, toggles, tabs, a field and a slider, some of them wired to change a
 * neighbour; the right one holds a list of a thousand rows built from one pattern row. Handlers
 * capture the parts they change by value, since they run long after the building function has
 * returned. Start values are set after the listeners or groups that must take notice of them.
 */
#include "Engine/Ui/Make.h"
#include "Sample/Page.h"
#include "Scripts/Common/Window/CatalogWindowLoader.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Common/Window/WindowName.h"
#include "Scripts/Common/Window/YesNoWindow.h"

using namespace Engine;

// Opens the question as a coroutine started on the window manager and returns at once, so the
// click handler does not wait. A true answer quits the program; any other just ends the coroutine.
static void Ask(Ptr<WindowManager> windows) {
  Start(windows.get(), [windows]() -> Task<> {
    auto window =
        co_await windows->OpenAsync<YesNoWindow>(LayerName::MAIN, WindowName::YES_NO, [](Ptr<YesNoWindow> w) {
          w->Init("ゲーム終了", "ゲームを終了しますか？", "終了する", "キャンセル");
        });
    if (co_await window->WhenAnyButtonPushed()) World::current->quit = true;
  }).Forget();
}

static void ShowWidgets() {
  // There is no parent here, so the page brings its own object for the touch guards and its own
  // loader.
  auto windows = WindowManager::Create(nullptr, SceneObject::Create("TouchGuards"),
                                       std::make_unique<CatalogWindowLoader>());
  auto ask = [windows] { Ask(windows); };
  auto root = SceneObject::Create("Widgets");
  root->Add<Element>();
  root->Add<Canvas>();
  auto page = Make::Line("Page", root, Direction::ROW, 28, Sides::All(36));
  page->Get<Element>()->Fill();

  // Adds a titled column to the page and returns its object, to which the caller adds the content.
  // It captures the page by reference and is therefore used only within this function.
  auto panel = [&](const char* name, float width, const char* title) {
    auto p = Make::Line(name, page->object(), Direction::COLUMN, 18, Sides::Of(36, 28));
    p->object()->Add<Image>()->look = Make::PanelLook();
    p->Get<Element>()->wish.x = width;
    Make::Text("Title", p->object(), title,
               {.size = 38, .weight = Weight::EXTRA, .color = Palette::DEEP, .align = Align::CENTRE});
    return p->object();
  };
  auto left = panel("Controls", 860, "部品");
  auto info = Make::Text("Info", left,
                         "文字は<color=#FF438C>色</color>や<size=36>大きさ</size>、<b>太さ</"
                         "b>を変えられます。長い文は、「括弧」や"
                         "句読点を考えて自動で折り返します。English words stay whole.",
                         {.size = 27, .wrap = true});
  auto buttons = Make::Line("Buttons", left, Direction::ROW, 20);
  auto open = Make::Button("Open", buttons->object(), "ウィンドウ", Make::Face::PINK, "open_in_new");
  // Lifts the minimum width, so that this button can be as narrow as its content; its neighbours
  // set 200.
  open->Get<Element>()->least.x = 0;
  open->clicked.Add(open.get(), ask);
  auto count = Make::Button("Count", buttons->object(), "数える", Make::Face::WHITE);
  count->Get<Element>()->least.x = 200;
  // The counter lives in the handler itself, hence mutable: the first click writes 1回, the second
  // 2回. The label is found by the name Text inside the button.
  count->clicked.Add(count.get(), [count, n = 0]() mutable {
    count->object()->Find("Text")->Get<Label>()->text = std::to_string(++n) + "回";
  });
  auto off = Make::Button("Off", buttons->object(), "押せない", Make::Face::MINT);
  off->Get<Element>()->least.x = 200;
  off->interactable = false;

  auto toggles = Make::Line("Toggles", left, Direction::ROW, 30);
  auto check = Make::CheckBox("Check", toggles->object(), "今日は表示しない");
  Make::Switch("Switch", toggles->object())->Set(true);
  auto drop = Make::Dropdown("Sort", toggles->object());
  drop->AddOptions({"アイドル力", "レベル", "レアリティ", "入手順"});

  auto tabs = Make::Line("Tabs", left, Direction::ROW, 8);
  auto group = tabs->object()->Add<ToggleGroup>();
  for (auto* name : {"未受取", "受取済み", "お知らせ"})
    Make::Tab(name, tabs->object(), name, group)->Get<Element>()->grow = 1;
  // Only possible once the tabs have joined the group, for it picks the first of them.
  group->Toggles()[0]->Set(true);

  auto field = Make::Field("Name", left, "名前を入力");
  field->characterLimit = 10;
  // An emptied field brings back a prompt; otherwise the name is set in colour within the
  // greeting, which replaces the sample text above.
  field->changed.Add(field.get(), [info](std::string text) {
    info->text =
        text.empty() ? "名前を入力してください" : "こんにちは、<color=#FF438C>" + text + "</color>さん！";
  });
  auto volume = Make::Line("Volume", left, Direction::ROW, 20);
  auto slider = Make::Slider("Slider", volume->object());
  slider->Get<Element>()->grow = 1;
  auto value =
      Make::Text("Value", volume->object(), "",
                 {.size = 30, .weight = Weight::BOLD, .color = Palette::DEEP, .align = Align::RIGHT});
  value->Get<Element>()->wish.x = 90;
  auto gauge = Make::Gauge("Gauge", left, Palette::PINK);
  // Rounds to whole per cent: .296 shows 30%. The gauge gets the value unrounded.
  slider->changed.Add(slider.get(), [value, gauge](float v) {
    value->text = std::to_string(std::lround(v * 100)) + "%";
    gauge->fillAmount = v;
  });
  // Comes after the listener has been added, so that the label shows 60% and the gauge is filled
  // to match from the start; the label was made empty.
  slider->Set(.6f);
  auto tiles = Make::Line("Tiles", left, Direction::ROW, 16);
  const char* names[][2] = {
      {"ショップ", "storefront"}, {"チャット", "forum"}, {"メール", "mail"}, {"バッグ", "backpack"}};
  for (auto& [name, symbol] : names) Make::Tile(name, tiles->object(), name, symbol);
  // The tile is found by its caption, which the loop above also used as object name. If the
  // caption changes, this must change with it.
  Make::Dot(tiles->object()->Find("メール"));
  Make::Round("Close", tiles->object(), "close");

  auto right = panel("Rows", 0, "1,000行のリスト");
  // Replaces the width of 0 that the panel was just given. With the growth set next, this panel
  // takes up the room that the left one leaves.
  right->Get<Element>()->wish.x = -1;
  right->Get<Element>()->grow = 1;
  auto scroll = Make::Scroll("List", right);
  scroll->Get<Element>()->grow = 1;
  // The content's own flow and fitted height are removed before the RowList takes over the scroll,
  // so that the two do not both arrange the rows.
  scroll->content->Get<Flow>()->Destroy();
  scroll->content->fitHeight = false;
  // The pattern for all rows. Its parts Title, Note and Face are looked up by these names when a
  // row is shown, so the names must agree with the handler below.
  auto row = Make::Line("Row", scroll->content->object(), Direction::ROW, 20, Sides::Of(20, 8));
  row->object()->Add<Image>()->look = Make::CardLook();
  // The row's height is fixed at 112, which leaves room for the face of 92 and the padding of 8
  // above and below.
  row->Get<Element>()->size = {0, 112};
  auto face = Make::Box("Face", row->object(), {}, {92, 92});
  face->Get<Element>()->across = Place::CENTRE;
  face->radius = 16;
  auto texts = Make::Line("Texts", row->object(), Direction::COLUMN, 2);
  texts->Get<Element>()->grow = 1;
  texts->Get<Element>()->across = Place::CENTRE;
  Make::Text("Title", texts->object(), "", {.size = 30, .weight = Weight::BOLD, .color = Palette::DEEP});
  Make::Text("Note", texts->object(), "", {.size = 24});
  Make::Icon("Arrow", row->object(), "chevron_right", 48);
  row->object()->Add<Button>();
  auto list = scroll->object()->Add<RowList>();
  list->scrollView = scroll;
  list->row = row->object();
  list->padding = {0, 6, 0, 12};
  // Sets title, note and face on each call, so that nothing from another index remains in an
  // object used again. Index 39 gives number 40, level 39 * 7 % 200 + 1 = 74 and the picture
  // unit/5/39; index 40 starts the last part again with unit/6/0.
  list->shown.Add(list.get(), [](int i, Ptr<SceneObject> o) {
    o->Find("Title")->Get<Label>()->text = "アイドル " + std::to_string(i + 1);
    o->Find("Note")->Get<Label>()->text = "レベル " + std::to_string(i * 7 % 200 + 1) + "　※★◆ 髙橋・﨑";
    o->Find("Face")->Get<Image>()->address =
        "unit/" + std::to_string(1 + i % 7) + "/" + std::to_string(i % 40);
  });
  // The layout is done before the count is set, so that the list already has its size when it has
  // to decide which rows to show.
  Interface::LayOut();
  list->SetCount(1000);
}

REGISTER Page("widgets", ShowWidgets);
