#include "Engine/Ui/Interface.h"
#include "Engine/Ui/Make.h"
#include "Engine/Ui/Screen.h"
#include "Libraries/Orrel/Utils/AutoDeactivateController.h"
#include "Libraries/Orrel/Utils/ButtonOrrel.h"
#include "Libraries/Orrel/Utils/CameraResizeController.h"
#include "Libraries/Orrel/Utils/ChildrenAutoPageingActivate.h"
#include "Libraries/Orrel/Utils/CircleLayoutGroup.h"
#include "Libraries/Orrel/Utils/ColorSwitchUI.h"
#include "Libraries/Orrel/Utils/CustomRendererFeature.h"
#include "Libraries/Orrel/Utils/DecoIconLayoutGroup.h"
#include "Libraries/Orrel/Utils/DestroyBehaviour.h"
#include "Libraries/Orrel/Utils/DialogManager.h"
#include "Libraries/Orrel/Utils/ExpandSpriteFontController.h"
#include "Libraries/Orrel/Utils/ExtendedText.h"
#include "Libraries/Orrel/Utils/GrabTextureRendererFeature.h"
#include "Libraries/Orrel/Utils/InactiveBehaviour.h"
#include "Libraries/Orrel/Utils/RichTextScaleFitText.h"
#include "Libraries/Orrel/Utils/ScaleFitText.h"
#include "Libraries/Orrel/Utils/ScoreCoinText.h"
#include "Libraries/Orrel/Utils/ScrollMaskAlpha.h"
#include "Libraries/Orrel/Utils/SimpleCubeUv.h"
#include "Libraries/Orrel/Utils/SimpleFade.h"
#include "Libraries/Orrel/Utils/SmoothOutline.h"
#include "Libraries/Orrel/Utils/SpriteFontController.h"
#include "Libraries/Orrel/Utils/SyncActivateSceneObject.h"
#include "Libraries/Orrel/Utils/TraceGauge.h"
#include "Libraries/Orrel/Utils/UiActivityController.h"
#include "Libraries/Orrel/Utils/UiClipRectGauge.h"
#include "Libraries/Orrel/Utils/UiSpriteFontController.h"
#include "Libraries/Orrel/Utils/UiToggleHelper.h"

using namespace Engine;

namespace {
// What a template sets.
template <class T>
T& Field(const Component& component, std::string_view name) {
  auto fields = component.GetFields();
  for (auto& field : fields.table->fields)
    if (field.name == name) return *(T*)((char*)fields.of + field.offset);
  throw std::logic_error("no field " + std::string(name));
}

struct UtilsUi : testing::Test {
  World world;
  Ptr<SceneObject> root = SceneObject::Create("Canvas");
  std::string events;
  UtilsUi() { root->Add<Canvas>(); }
  void Frames(int n, float step = 0.1f) {
    while (n--) world.Step(step);
  }
  auto Note(std::string what) {
    return [this, what] { events += what + " "; };
  }
  template <class T>
  Ptr<T> Add(std::string name = "x") {
    return Make::Node(name, root, {100, 100})->object()->Add<T>();
  }
  std::vector<Ptr<Element>> Children(Ptr<SceneObject> parent, int count) {
    std::vector<Ptr<Element>> all;
    while (count--) all.push_back(Make::Node("Child", parent, {10, 10}));
    return all;
  }
};
}  // namespace

TEST_F(UtilsUi, scoreCountsToItsValue) {
  auto score = Add<ScoreCoinText>();
  score->SetValueNoDelay(0);
  score->OnChangeStart.Add(nullptr, Note("start"));
  score->OnChangeEnd.Add(nullptr, Note("end"));
  score->SetValue(1000);
  score->SetValue(1000);
  Frames(5);
  EXPECT_EQ(score->text, "0");
  Frames(6);
  EXPECT_EQ(events, "start ") << score->text;
  Frames(6);
  EXPECT_EQ(score->text, "1,000");
  EXPECT_EQ(events, "start end ");
  score->SetValue(-5);
  EXPECT_EQ(score->Value(), 0);
  score->SetValueNoDelay(10);
  score->SetValue(13);
  Frames(7);
  EXPECT_EQ(score->text, "11");  // one for each frame at least
}

TEST_F(UtilsUi, gaugeIsFollowedByItsTraces) {
  auto gauge = Add<TraceGauge>();
  for (auto name :
       {"_imgValue", "_imgUpTrace", "_imgDownTrace", "_imgTrialValue", "_imgTrialCover", "_imgTrialOver"})
    Field<Ptr<Image>>(*gauge, name) = Add<Image>(name);
  auto fill = [&](const char* name) { return Field<Ptr<Image>>(*gauge, name)->fillAmount; };
  auto shown = [&](const char* name) { return Field<Ptr<Image>>(*gauge, name)->object()->active(); };
  auto text = Field<Ptr<ScoreCoinText>>(*gauge, "_txtValue") = Add<ScoreCoinText>();
  gauge->Init(100, 150, {nullptr, Note("empty")}, TraceGauge::TextFormatType::LIFE);
  EXPECT_EQ(text->text, "150/100");
  gauge->Up(5);
  gauge->Down(30);
  EXPECT_FLOAT_EQ(fill("_imgValue"), 0.7f);
  Frames(3);
  EXPECT_FLOAT_EQ(fill("_imgDownTrace"), 1);
  Frames(9);
  EXPECT_NEAR(fill("_imgDownTrace"), 0.85f, 0.03f);
  Frames(9);
  EXPECT_FLOAT_EQ(fill("_imgDownTrace"), 0.7f);
  gauge->Up(20);
  Frames(2);
  EXPECT_NEAR(fill("_imgUpTrace"), 0.78f, 0.03f);

  gauge->SetTrialValue(40);
  EXPECT_FLOAT_EQ(fill("_imgTrialCover"), 0.5f);
  gauge->SetTrialValue(95);
  EXPECT_TRUE(gauge->IsTrialOver() && shown("_imgTrialOver") && !shown("_imgTrialValue"));
  gauge->SetTrialValue(0);
  EXPECT_FALSE(shown("_imgTrialOver") || shown("_imgTrialValue") || shown("_imgTrialCover"));

  gauge->Down(200);
  gauge->Down(1);
  EXPECT_EQ(events, "empty ");
  gauge->Init(0, 0);
  EXPECT_EQ(fill("_imgValue"), 0);
}

TEST_F(UtilsUi, circles) {
  struct {
    int children;
    float interval, range;
    bool centred;
    std::vector<std::pair<int, float>> angles;  // of some children; with the radius after 360s
  } rows[] = {{4, 0, 360, false, {{0, 0}, {1, 120}, {3, 0}}},
              {1, 0, 90, true, {{0, 45}}},
              {2, 30, 90, true, {{0, 30}, {1, 60}}},
              {2, 30, -90, false, {{1, -30}}},
              {10, 45, 360, false, {{7, -45}, {8, 0}, {9, 0}}}};
  for (auto& row : rows) {
    auto group = Add<CircleLayoutGroup>();
    group->_intervalAngle = row.interval;
    group->_rangeAngle = row.range;
    group->_isStartFromCenter = row.centred;
    auto children = Children(group->object(), row.children);
    Frames(1);
    for (auto [i, angle] : row.angles) {
      auto p = children[i]->position;
      EXPECT_NEAR(std::atan2(p.y, p.x) / DEGREE, angle, 0.01f) << row.children << " " << i;
      EXPECT_NEAR(std::hypot(p.x, p.y), i == 9 ? 130 : 100, 0.01f);
    }
  }
}

TEST_F(UtilsUi, iconsInRows) {
  using Group = DecoIconLayoutGroup;
  auto group = Add<Group>();
  auto icons = Children(group->object(), 10);
  Frames(1);
  EXPECT_EQ(icons[7]->position, (Vector2{224, 0}));
  EXPECT_EQ(icons[9]->position, (Vector2{32, 32}));
  group->_displayMode = Group::DisplayMode::OVER_COUNT;
  group->_txtOverCount = Add<Label>();
  group->Arrange();
  EXPECT_EQ(group->_txtOverCount->text, "+2");
  EXPECT_EQ(icons[8]->Get<CanvasGroup>()->alpha, 0);
  for (auto& icon : icons) icon->object()->Destroy();
  Frames(1);
  EXPECT_FALSE(group->_txtOverCount->enabled());
  group->_displayMode = Group::DisplayMode::DISTRIBUTE;
  icons = Children(group->object(), 16);
  Frames(1);
  EXPECT_EQ(icons[1]->position, (Vector2{16, 0}));
}

TEST_F(UtilsUi, pagesOfChildren) {
  auto pages = Add<ChildrenAutoPageingActivate>();
  auto children = Children(pages->object(), 10);
  std::string shown;
  for (int i = 0; i < 4; ++i) {
    Frames(3, 1);
    for (auto& child : children) shown += child->object()->active() ? '1' : '0';
    shown += ' ';
  }
  EXPECT_EQ(shown, "1111000000 0000111100 0000000011 1111000000 ");
}

TEST_F(UtilsUi, spriteFonts) {
  using Font = UiSpriteFontController;
  auto font = Add<Font>();
  font->FontTable = {{"a", "0123456789", std::vector<Picture>(10, Picture(8, 8))}, {"b", "0", {}}};
  for (int i = 0; i < 5; ++i)
    font->FontRenderers.push_back(Make::Node("Slot", font->object())->object()->Add<Image>());
  struct {
    const char* text;
    Font::Align align;
    Font::PreferAlign prefer;
    const char* slots;  // which character each one shows
  } rows[] = {{"123", Font::Align::First, Font::PreferAlign::Default, "123.."},
              {"123", Font::Align::Last, Font::PreferAlign::First, "..123"},
              {"123456", Font::Align::First, Font::PreferAlign::Default, "12345"},
              {"123456", Font::Align::Last, Font::PreferAlign::Default, "23456"},
              {"123456", Font::Align::First, Font::PreferAlign::Last, "23456"},
              {"123456", Font::Align::Last, Font::PreferAlign::First, "12345"},
              {"", Font::Align::Last, Font::PreferAlign::Default, "....."}};
  for (int i = 0; i < 10; ++i) font->FontTable[0].FontSprites[i] = Picture(i + 1, 1);
  for (auto& row : rows) {
    font->SetText(row.text);
    font->SetTextAlign(row.align);
    font->PreferTextAlign = row.prefer;
    Frames(1);
    std::string slots;
    for (auto& slot : font->FontRenderers)
      slots += slot->object()->active() ? char('0' + slot->sprite.width() - 1) : '.';
    EXPECT_EQ(slots, row.slots) << row.text;
  }
  font->SetText("x");  // not in the font: the slot stays, without a picture
  font->SetFontName("none");
  font->SetFontIndex(7);
  Frames(1);
  EXPECT_EQ(font->FontName(), "a");
  EXPECT_TRUE(font->FontRenderers[4]->object()->active());

  auto holder = SceneObject::Create("Row");
  holder->SetActive(false);
  auto row = holder->Add<ExpandSpriteFontController>();
  row->FontTable = font->FontTable;
  row->TemplateFontSprite = SceneObject::Create("Slot", holder);
  row->TemplateFontSprite->Add<SpriteRenderer>();
  holder->SetActive(true);
  EXPECT_EQ(row->FontRenderers.size(), 5u);
  EXPECT_EQ(row->FontRenderers[0]->object()->position.x, -1);
  row->Resize(3);
  row->SetText("07");
  row->SetSortingOrder(4);
  Frames(1);
  EXPECT_EQ(holder->childCount(), 3);
  EXPECT_EQ(row->FontRenderers[1]->sprite.width(), 8);
  EXPECT_FALSE(row->FontRenderers[2]->object()->active());
  EXPECT_EQ(row->FontRenderers[2]->sortingOrder, 4);
}

TEST_F(UtilsUi, textAppearsCharacterByCharacter) {
  auto text = Add<ExtendedText>();
  text->OnProgressEnd = {nullptr, [&] {
                           events += "end ";
                           if (text->text != "next") text->SetText("next");
                         }};
  text->SetText("<b>花</b>と歌");
  text->PlayProgress();
  Frames(1, 0.05f);
  EXPECT_EQ(text->maxVisibleCharacters, 0);
  Frames(3, 0.05f);
  EXPECT_EQ(text->maxVisibleCharacters, 2);  // without the tags
  text->IsProgressPause = true;
  Frames(9, 0.05f);
  EXPECT_EQ(text->maxVisibleCharacters, 2);
  text->SkipProgress();
  Frames(3, 0.05f);
  EXPECT_EQ(events, "end ");
  EXPECT_EQ(text->text, "next");  // what the listener has set stays
  EXPECT_EQ(text->maxVisibleCharacters, -1);
  text->SetProgressDelay(-1);
  EXPECT_EQ(text->ProgressDelay(), 0.05f);
}

TEST_F(UtilsUi, wideTextsAreSqueezed) {
  auto label = Add<Label>();
  label->text = std::string(40, 'W');
  auto fit = label->object()->Add<RichTextScaleFitText>();
  Frames(2);
  EXPECT_NEAR(label->preferredWidth() * label->element()->scale.x, 100, 1);
  EXPECT_NEAR(label->element()->width() * label->element()->scale.x, 100, 1);
  label->text = "I";
  Frames(2);
  EXPECT_EQ(label->element()->scale.x, 1);
}

TEST_F(UtilsUi, focusedElementsStandAboveTheDimmer) {
  auto dimmer = Make::Node("Dimmer", root)->object();
  dimmer->SetActive(false);
  dimmer->Add<Image>()->color = {10, 20, 30, 200};
  auto activity = dimmer->Add<UiActivityController>();
  auto panel = Make::Node("Panel", root), hidden = Make::Node("Hidden", root),
       plain = Make::Node("Plain", root);
  auto canvas = panel->object()->Add<Canvas>(), later = hidden->object()->Add<Canvas>();
  canvas->overrideSorting = true;
  canvas->sortingOrder = 10;
  hidden->object()->SetActive(false);
  bool startedActive = false;
  Start(activity.get(), [&]() -> Task<> {
    co_await activity->OpenAsync(0.5f, {nullptr, [&] { startedActive = dimmer->active(); }});
    events += "open ";
  }).Forget();
  Frames(2);
  EXPECT_TRUE(startedActive);
  EXPECT_NEAR(activity->Image()->color.a, 80, 1);
  Frames(4);
  EXPECT_EQ(activity->Image()->color, (Color{10, 20, 30, 200}));
  activity->SetFocusUi(panel, 2, Make::Node("Arrow", root)->object(), {0, 50}, 90);
  activity->SetFocusUi(panel, 9);  // takes the arrow away, keeps its order
  activity->SetFocusUi(hidden);
  activity->SetFocusUi(plain);  // cannot be lifted
  EXPECT_EQ(canvas->sortingOrder, 18);
  EXPECT_EQ(later->sortingOrder, 0);
  hidden->object()->SetActive(true);
  Frames(1);
  EXPECT_EQ(later->sortingOrder, 6);
  activity->ClearFocusUiAll();
  EXPECT_EQ(canvas->sortingOrder, 10);
  EXPECT_FALSE(later->overrideSorting);

  auto a = Add<Button>(), b = Add<Button>();
  activity->SetClickChecker({a, b}, {nullptr, [&] {
                                       events += "click ";
                                       activity->SetClickChecker({b}, {nullptr, Note("again")});
                                     }});
  a->Press();
  a->Press();
  b->Press();
  b->Press();
  Start(activity.get(), [&]() -> Task<> {
    co_await activity->CloseAsync(0, {nullptr, [&] { events += dimmer->active() ? "closing " : "closed "; }});
  }).Forget();
  EXPECT_EQ(events, "open click again closing ");
  EXPECT_FALSE(dimmer->active());
}

TEST_F(UtilsUi, fadesAndColours) {
  auto group = Add<CanvasGroup>();
  auto fade = group->object()->Add<SimpleFade>();
  Field<std::vector<Ptr<CanvasGroup>>>(*fade, "_canvasGroups") = {group};
  Field<bool>(*fade, "_isSyncActivate") = true;
  fade->SetFade(0, 1, 0.5f);
  Frames(5);
  EXPECT_NEAR(group->alpha, 1, 0.001f);
  Frames(5);
  EXPECT_NEAR(group->alpha, 0.5f, 0.01f);
  Frames(6);
  EXPECT_FALSE(group->object()->active());
  fade->SetFade(0.3f, 0);
  EXPECT_FALSE(group->object()->active());

  auto image = Add<Image>();
  auto colors = image->object()->Add<ColorSwitchUI>();
  colors->SetIsOn(true);
  EXPECT_EQ(image->color, (Color{127, 127, 127}));
  colors->SetIsOn(false);
  EXPECT_EQ(image->color, Color());
  image->color = {255, 0, 0};
  colors->SetIsOn(true);
  EXPECT_EQ(image->color, (Color{127, 127, 127}));  // from the colour of the first time
}

TEST_F(UtilsUi, heldButtonsRepeat) {
  auto button = Add<ButtonOrrel>();
  Field<bool>(*button, "_useLongTap") = true;
  button->object()->Add<Image>();
  button->OnLongTapStart.Add(nullptr, Note("start"));
  button->OnLongTap.Add(nullptr, Note("held"));
  button->OnLongTapEnd.Add(nullptr, Note("end"));
  button->clicked.Add(nullptr, Note("click"));
  Frames(1);
  Input::Move(button->Get<Element>()->worldPosition());
  Input::Press();
  Frames(3);
  Input::Release();
  Frames(1);
  EXPECT_EQ(events, "start held held end click ");
  events = "";
  Input::Press();
  Input::Release();  // before a frame has seen the press
  Frames(1);
  EXPECT_EQ(events, "start end click ");
  events = "";
  const auto place = button->Get<Element>()->worldPosition();
  Input::Touch(0, TouchPhase::BEGAN, place);
  Input::Touch(0, TouchPhase::CANCELLED, place);
  Input::Touch(0, TouchPhase::BEGAN, place);
  Input::Touch(0, TouchPhase::ENDED, place + Vector2{500, 0});
  Frames(1);
  EXPECT_EQ(events, "") << "no tap";
  Input::Move(place);
  constexpr int RIGHT = 1;
  Input::Press(RIGHT);
  Frames(2);
  Input::Release(RIGHT);
  Frames(1);
  EXPECT_EQ(events, "");
  Input::Press();
  Frames(1);
  button->object()->SetActive(false);  // while it is held
  Frames(2);
  EXPECT_EQ(events, "start end ");
  Input::Reset();
}

TEST_F(UtilsUi, objectsThatHideThemselves) {
  auto timer = Add<AutoDeactivateController>();
  Frames(9);
  EXPECT_TRUE(timer->object()->active());
  Frames(2);
  EXPECT_FALSE(timer->object()->active());
  EXPECT_FALSE(Add<InactiveBehaviour>()->object()->active());
  auto doomed = Add<DestroyBehaviour>()->object();
  Frames(3);
  EXPECT_FALSE(doomed);
  auto other = Add<Image>()->object();
  auto sync = Add<SyncActivateSceneObject>();
  Field<std::vector<Ptr<SceneObject>>>(*sync, "_targetList") = {other};
  sync->object()->SetActive(false);
  EXPECT_FALSE(other->active());

  auto gauge = Add<UiClipRectGauge>();
  auto mask = Field<Ptr<RectMask>>(*gauge, "_mask") = Add<RectMask>();
  Field<Ptr<Image>>(*gauge, "_imageGauge") = Add<Image>();
  gauge->SetFillAmount(0.25f);
  EXPECT_EQ(mask->padding, (Sides{0, 0, 75, 0}));
}

TEST_F(UtilsUi, scrolledContentFadesAtTheEdges) {
  Interface::background = {0, 0, 0};
  auto scroll = Add<ScrollView>();
  scroll->viewport = Make::Node("Viewport", scroll->object(), {100, 100});
  auto content = Make::Node("Content", scroll->viewport->object(), {100, 300})->object()->Add<Image>();
  scroll->content = content->element();
  auto above = Make::Node("Above", root, {2, 100});
  above->position = {40, 0};
  above->object()->Add<Image>();
  auto mask = scroll->object()->Add<ScrollMaskAlpha>();
  mask->UseTopMask = true;
  mask->MaskGrad = 1;
  mask->Refresh();
  auto red = [&](int x, int y) {  // seen from the middle
    Frames(1);
    Interface::Draw();
    return int(Interface::screen().At(960 + x, 540 + y) >> 16 & 255);
  };
  EXPECT_LT(red(0, -50), 10);
  EXPECT_NEAR(red(0, -34), 128, 8);
  EXPECT_EQ(red(0, 0), 255);
  EXPECT_NEAR(red(0, 33), 128, 8);
  EXPECT_EQ(red(40, -49), 255);  // what lies over it does not
  content->color = {100, 0, 0};  // only a part of the screen is painted again
  EXPECT_NEAR(red(0, -34), 50, 4);
  mask->Useit = false;
  mask->Refresh();
  EXPECT_EQ(red(0, -49), 100);
}

TEST_F(UtilsUi, outlinesAreRingsOfCopies) {
  Interface::background = {0, 0, 0};
  auto image = Add<Image>();
  auto outline = image->object()->Add<DoubleOutline>();
  outline->SetEffectCount(4);
  outline->effectDistance = {20, 20};
  outline->SetEffectColor({255, 0, 0});
  Field<Vector2>(*outline, "_effectDistance2") = {8, 8};
  Field<Color>(*outline, "_effectColor2") = {0, 255, 0};
  auto at = [&](int x, int y) {
    Frames(1);
    Interface::Draw();
    return Interface::screen().At(960 + x, 540 + y) & 0xffffff;
  };
  EXPECT_EQ(at(0, 0), 0xffffffu);
  EXPECT_EQ(at(54, 0), 0x00ff00u);
  EXPECT_EQ(at(0, 64), 0xff0000u);
  EXPECT_EQ(at(64, 64), 0u);
  image->sprite = Picture(4, 4);
  image->sprite.Clear(0xff000020);  // the ring is no copy of a picture's colours
  EXPECT_EQ(at(0, 0), 0x000020u);
  EXPECT_EQ(at(0, 64), 0xff0000u);
  image->sprite = {};
  auto colors = image->object()->Add<ColorSwitchUI>();
  colors->SetIsOn(true);
  EXPECT_EQ(at(0, 64), 0x7f0000u);
  colors->SetIsOn(false);
  EXPECT_EQ(at(0, 64), 0xff0000u);
  outline->SetEffectCount(-3);
  EXPECT_EQ(outline->EffectCount(), 0);
  EXPECT_EQ(at(0, 64), 0u);
}

TEST_F(UtilsUi, camerasRunTheirPasses) {
  struct Note : CustomRenderPass {
    int* runs;
    void Execute(Camera&, Picture&) override { ++*runs; }
  };
  auto camera = SceneObject::Create("Camera")->Add<Camera>(),
       other = SceneObject::Create("Other")->Add<Camera>();
  for (auto& c : {camera, other}) {
    c->targetTexture = Picture(32, 32);
    c->orthographic = true;
    c->orthographicSize = 1;
    c->object()->SetWorldPosition({0, 0, -5});
  }
  auto sprite = [](std::string mode) {
    auto r = SceneObject::Create("Sprite")->Add<SpriteRenderer>();
    r->sprite = Picture(32, 32);
    r->pixelsPerUnit = 16;
    r->lightMode = mode;
    return r;
  };
  sprite("")->sprite.Clear(0xff0000ff);
  // Shows what lay behind it, in its own colour.
  struct Mirror : SpriteRenderer {
    void Draw(DrawList& list, const Camera& c) override {
      sprite = globalTextures.at("_GrabTex");
      SpriteRenderer::Draw(list, c);
    }
  };
  auto mirror = SceneObject::Create("Mirror")->Add<Mirror>();
  mirror->pixelsPerUnit = 16;
  mirror->lightMode = "UseGrabTexture";
  mirror->color = {255, 255, 128};
  camera->Render();
  EXPECT_EQ(camera->targetTexture.At(16, 16), 0xff0000ffu);  // nobody asks for it
  auto grab = SceneObject::Create("Grab")->Add<GrabTextureRendererFeature>();
  camera->Render();
  EXPECT_NEAR(int(camera->targetTexture.At(16, 16) & 255), 128, 2);
  EXPECT_TRUE(globalTextures.empty());

  auto feature = SceneObject::Create("Feature")->Add<CustomRendererFeature>(),
       second = SceneObject::Create("Second")->Add<CustomRendererFeature>();
  second->SetEnabled(false);
  EXPECT_EQ(CustomRendererFeature::Instance(), feature);
  int runs = 0;
  auto note = std::make_shared<Note>();
  note->runs = &runs;
  feature->AddPass(note);
  camera->Render();
  EXPECT_EQ(runs, 1);
  note->TargetCamera = other;
  camera->Render();
  EXPECT_EQ(runs, 1);
  other->Render();
  EXPECT_EQ(runs, 2);
  note->Enabled = false;
  other->Render();
  EXPECT_EQ(runs, 2);
  EXPECT_EQ(feature->GetPass<CustomRenderPass>(), note);
  feature->RemovePass(note);
  EXPECT_FALSE(feature->GetPass<CustomRenderPass>());
}

TEST_F(UtilsUi, camerasKeepTheProportionsOfTheDesign) {
  auto camera = SceneObject::Create("Camera")->Add<Camera>();
  camera->object()->Add<CameraResizeController>();
  struct {
    int width, height;
    Rect viewport;
  } rows[] = {{2400, 1080, {0.1f, 0, 0.8f, 1}},
              {2560, 1440, {0, 0, 1, 1}},
              {1536, 2048, {0, 0.2890625f, 1, 0.421875f}}};
  for (auto& row : rows) {
    Screen::width = row.width, Screen::height = row.height;
    Frames(1);
    auto& v = camera->viewport;
    EXPECT_NEAR(std::fabs(v.x - row.viewport.x) + std::fabs(v.y - row.viewport.y) +
                    std::fabs(v.w - row.viewport.w) + std::fabs(v.h - row.viewport.h),
                0, 1e-5f)
        << row.width;
  }
  EXPECT_EQ(std::pair(Screen::width, Screen::height), std::pair(1920, 2560));
  Screen::width = 1920, Screen::height = 1080;
}

TEST_F(UtilsUi, onlyOneDialogManager) {
  auto first = SceneObject::Create("First")->Add<DialogManager>(),
       second = SceneObject::Create("Second")->Add<DialogManager>();
  EXPECT_EQ(DialogManager::Inst(), first);
  EXPECT_FALSE(second->object()->active());
}

TEST_F(UtilsUi, linesBreakByTheRulesForJapanese) {
  auto label = Add<ExtendedText>();
  label->IsAutoHyphenation = true;
  label->text = "あいうえ";
  label->element()->SetWidth(label->preferredWidth() + 1);
  const std::pair<const char*, const char*> rows[] = {{"あいう", "あいう"},
                                                      {"あいうえお", "あいうえ\nお"},
                                                      {"あいうえ。", "あいう\nえ。"},
                                                      {"あいうえ]", "あいう\nえ]"},
                                                      {"あいう「え」", "あいう\n「え」"},
                                                      {"あいうHello", "あいう\nHello"},
                                                      {"あ\nいうえおか", "あ\nいうえお\nか"},
                                                      {"Incomprehensible", "Incomprehensible"}};
  for (auto [text, broken] : rows) {
    label->SetText(text);
    EXPECT_EQ(label->text, broken);
  }
}

TEST_F(UtilsUi, aCubeShowsOneTileOnEachFace) {
  constexpr int TILE = 8, SIDE = 64;
  auto cube = SceneObject::Create("Cube");
  auto renderer = cube->Add<MeshRenderer>();
  cube->Add<SimpleCubeUv>();
  renderer->picture = Picture(6 * TILE, TILE);
  for (int y = 0; y < TILE; ++y)
    for (int x = 0; x < 6 * TILE; ++x) renderer->picture.Row(y)[x] = x / TILE == 3 ? 0xffffffff : 0xff000000;
  auto camera = SceneObject::Create("Camera")->Add<Camera>();
  camera->object()->position = {0, 0, -2};
  camera->targetTexture = Picture(SIDE, SIDE);
  camera->Render();
  EXPECT_EQ(camera->targetTexture.Row(SIDE / 2)[SIDE / 2 + 4], 0xffffffff) << "the fourth tile is in front";
  EXPECT_EQ(camera->targetTexture.Row(0)[0], 0xff000000);
}
