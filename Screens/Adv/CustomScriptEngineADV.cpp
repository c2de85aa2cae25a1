#include "Screens/Adv/CustomScriptEngineADV.h"

#include "Engine/Motion/Tween.h"
#include "Engine/Ui/Make.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/Window/WindowConstData.h"
#include "Scripts/Common/Window/YesNoWindow.h"
#include "Scripts/Const/FadeHandler.h"

using namespace Engine;

static constexpr float SECONDS_PER_CHARACTER = 0.03f;

Ptr<CustomScriptEngineADV> CustomScriptEngineADV::Create(Ptr<SceneObject> parent) {
  auto root = SceneObject::Create("ADVSystem(Clone)", parent);
  root->Add<Element>()->Fill();
  auto canvas = root->Add<Canvas>();
  canvas->sortingLayer = SortingLayerID::MAIN;
  canvas->sortingOrder = WindowConstData::CanvasLayer::WINDOW - 100;  // its questions lie above
  auto engine = root->Add<CustomScriptEngineADV>();
  engine->Build();
  return engine;
}
void CustomScriptEngineADV::Build() {
  auto layer = [](const char* name, Ptr<SceneObject> parent) {
    auto node = Make::Node(name, parent);
    node->Fill();
    return node->object();
  };
  _stage = layer("Stage", object());
  _panel = layer("PanelScreen", object());
  _touch = layer("Touch", _panel);
  _touch->Add<Image>()->color = {0, 0, 0, 0};
  auto button = _touch->Add<Button>();
  button->pressedScale = 1;
  button->clicked.Add(this, &CustomScriptEngineADV::OnTap);

  auto window = Make::Box("MessageWindow", _panel,
                          {.top = {255, 255, 255, 238},
                           .bottom = {255, 240, 248, 238},
                           .radius = 44,
                           .border = 4,
                           .line = {255, 190, 216, 255},
                           .shadow = 24,
                           .drop = 6});
  window->raycastTarget = false;
  window->element()->SetAnchors(.5f, 0, .5f, 0);
  window->element()->SetOffsets({-800, 44}, {800, 304});
  _window = window->object();
  _text = Make::Text(
      "TextSerif", _window, "",
      {.size = 38, .weight = Weight::BOLD, .color = Palette::DEEP, .wrap = true, .lineSpacing = 1.5f});
  _text->vertical = VerticalAlign::TOP;
  _text->overflow = Overflow::SHRINK;
  _text->element()->Fill(76, 24, 76, 58);
  auto plate = Make::Box("Owner", _window, Make::FaceOf(Make::Face::PINK, 32));
  plate->element()->SetAnchors(0, 1, 0, 1);
  plate->element()->SetOffsets({52, -30}, {412, 38});
  _ownerPlate = plate->object();
  _owner = Make::Text("TextOwner", _ownerPlate, "",
                      {.size = 34, .weight = Weight::EXTRA, .color = Palette::WHITE, .align = Align::CENTRE});
  _owner->element()->Fill(16, 0, 16, 0);
  auto mark = Make::Icon("WaitMark", _window, "expand_more", 54);
  mark->element()->SetAnchors(1, 0, 1, 0);
  mark->element()->SetOffsets({-96, 14}, {-40, 70});
  _waitMark = mark->object();
  Animate(this, 0.f, 8.f, .5f, [mark](float y) {
    mark->element()->position.y = 42 - y;
  }).SetRepeat(-1, Repeat::BACK_AND_FORTH);

  auto skip = Make::Button("ButtonSkip", _panel, "スキップ", Make::Face::WHITE, "skip_next");
  skip->Get<Element>()->SetAnchors(1, 1, 1, 1);
  skip->Get<Element>()->SetOffsets({-300, -112}, {-36, -32});
  skip->clicked.Add(this, &CustomScriptEngineADV::AskToSkip);
  _menu = skip->object();
  for (auto& part : {_window, _ownerPlate, _waitMark, _menu}) part->SetActive(false);
}
void CustomScriptEngineADV::OnTap() { _tapped = true; }
void CustomScriptEngineADV::AskToSkip() {
  YesNoWindow::Create({.Title = "スキップ確認",
                       .Message = "ストーリーをスキップしますか？",
                       .OnResultYes =
                           [me = Ptr<CustomScriptEngineADV>(this)] {
                             if (me) me->_skips = me->_tapped = true;
                           },
                       .YesButtonText = "スキップする"});
}

// ---------------------------------------------------------------- reading
Task<> CustomScriptEngineADV::Play(std::string script, bool isShowMenu) {
  _menu->SetActive(isShowMenu);
  bool isInAction = false;
  for (auto& line : Split(Replace(script, "\r\n", "\n"), "\n")) {
    if (line.starts_with("---"))
      isInAction = true;
    else if (isInAction && !line.empty() && line[0] != '#')
      co_await ReadLine(line);
  }
}
Task<> CustomScriptEngineADV::ReadLine(std::string line) {
  line = Replace(line, "\\n", "\n");
  for (size_t at = 0; at < line.size();) {
    size_t open = std::min(line.find('[', at), line.size()), close = line.find(']', open);
    if (close == line.npos) open = line.size();
    if (open > at) co_await Say(line.substr(at, open - at));
    if (open < line.size()) co_await Do(line.substr(open + 1, close - open - 1));
    at = open < line.size() ? close + 1 : open;
  }
}
Task<> CustomScriptEngineADV::Say(std::string text) {
  if (_skips) co_return;
  _window->SetActive(true);
  _waitMark->SetActive(false);
  _tapped = false;
  const int from = _text->text.empty() ? 0 : _text->CharacterCount();
  _text->text += text;
  const int count = _text->CharacterCount();
  for (float shown = float(from); shown < float(count) && !_tapped;
       shown += World::current->unscaledDelta / SECONDS_PER_CHARACTER) {
    _text->maxVisibleCharacters = int(shown);
    co_await NextFrame(_run.token());
  }
  _text->maxVisibleCharacters = -1;
}

// Words in quotes keep their blanks.
static std::vector<std::string> WordsOf(const std::string& command) {
  std::vector<std::string> words(1);
  bool isQuoted = false;
  for (char c : command)
    if (c == '"')
      isQuoted = !isQuoted;
    else if (c == ' ' && !isQuoted)
      words.emplace_back();
    else
      words.back() += c;
  return words;
}
Task<> CustomScriptEngineADV::Do(std::string command) {
  static const std::map<std::string, std::string> shortcuts = {{"c", "clear"},
                                                               {"w", "wait"},
                                                               {"cm", "clear message"},
                                                               {"wb", "wait button_click"},
                                                               {"wp", "wait process"}};
  if (auto it = shortcuts.find(command); it != shortcuts.end()) command = it->second;
  const Words words = WordsOf(command);
  Args args;
  for (auto& word : words)
    if (auto cut = word.find('='); cut != word.npos) args[word.substr(0, cut)] = word.substr(cut + 1);
  const std::string& verb = words[0];
  const std::string what = words.size() > 1 ? words[1] : "";
  if (verb == "wait") {
    co_await WaitFor(what);
  } else if (verb == "clear") {
    _text->text.clear();
  } else if (verb == "focus") {
    Focus(what, args);
  } else if (verb == "load" && what == "scene") {
    co_await ShowScreen(Value(args["scene_id"]).To<int>());
  } else if (verb == "load") {
    Load(what, args);
  } else if (verb == "bg" || verb == "chara") {
    Place(words, args);
  } else if (verb == "ui_event") {
    co_await PointAt(args);
  } else if (verb == "event") {
    auto callBack = _events.find(what);
    if (callBack == _events.end()) throw std::runtime_error("指定されたイベントは存在しません。: " + what);
    callBack->second(this, args);
  } else {
    throw std::runtime_error("コマンドが認識できませんでした。 " + command);
  }
}
Task<> CustomScriptEngineADV::WaitFor(std::string what) {
  if (what == "process") {
    if (!onWaitGameProcess) co_return;
    _window->SetActive(false);
    _waitsForProcess = true;
    _touch->SetActive(false);  // the player goes on in the game
    onWaitGameProcess();
    co_await Until([this] { return !_waitsForProcess; }, _run.token());
    _touch->SetActive(true);
  } else if (what == "button_click") {
    co_await Until([this] { return !_waitsForClick; }, _run.token());
  } else if (!_skips) {
    _waitMark->SetActive(true);
    _tapped = false;
    co_await Until([this] { return _tapped; }, _run.token());
    _waitMark->SetActive(false);
    SoundManager::Inst()->PlayButtonSE();
  }
}

// ---------------------------------------------------------------- the stage
void CustomScriptEngineADV::Load(const std::string& type, const Args& args) {
  if (type != "bg" && type != "chara") throw std::runtime_error("typeが正しくありません。");
  auto name = args.find("name"), source = args.find("src");
  if (name == args.end() || source == args.end()) throw std::runtime_error("パラメータが正しくありません。");
  auto& picture = _pictures[name->second];
  if (picture) picture->object()->Destroy();
  auto node = Make::Node(name->second, _stage);
  picture = node->object()->Add<Image>();
  picture->address = source->second;
  picture->raycastTarget = false;
  picture->preserveAspect = true;
  if (type == "bg") {
    picture->preserveAspect = false;
    node->Fill();
    node->object()->SetAsFirstSibling();
  } else {
    node->SetAnchors(.5f, 1, .5f, 1);
    node->pivot = {.5f, 1};
    node->size = {1000, 1560};
    node->position.y = -50;
  }
  node->object()->SetActive(false);
}
void CustomScriptEngineADV::Place(const Words& words, const Args& args) {
  auto it = words.size() > 1 ? _pictures.find(words[1]) : _pictures.end();
  if (it == _pictures.end())
    throw std::runtime_error(words[0] == "bg" ? "指定された背景は存在しません。"
                                              : "指定されたキャラは存在しません。");
  auto picture = it->second;
  auto align = args.find("align");
  const std::string where = align == args.end() ? "center" : align->second;
  const bool wasShown = picture->object()->active();
  picture->object()->SetActive(where != "standby");
  if (words[0] == "chara")
    picture->element()->position.x = where == "left" ? -430 : where == "right" ? 430 : 0;
  if (wasShown) return;
  if (words[0] == "bg") picture->object()->SetAsLastSibling();  // covers the place before
  for (auto& [name, other] : _pictures)
    if (words[0] == "bg" && other->element()->anchorMin.x > 0) other->object()->SetAsLastSibling();
  Animate(this, 0.f, 1.f, .3f, [picture](float a) { picture->color.a = uint8_t(a * 255); });
}
// Who speaks stands in the light.
void CustomScriptEngineADV::Focus(const std::string& name, const Args& args) {
  auto alias = args.find("alias");
  _owner->text = alias == args.end() ? name : alias->second;
  _ownerPlate->SetActive(!name.empty());
  const bool isOnStage = _pictures.contains(name);
  for (auto& [other, picture] : _pictures) {
    if (picture->element()->anchorMin.x == 0) continue;  // a place
    const uint8_t light = !isOnStage || other == name ? 255 : 150;
    picture->color = {light, light, light, picture->color.a};
    if (other == name) picture->object()->SetAsLastSibling();
  }
}
Task<> CustomScriptEngineADV::ShowScreen(int id) {
  auto changer = ScreenChanger::Current();
  if (!changer) co_return;
  _window->SetActive(false);
  co_await FadeHandler::SetupFadeOutAndSetFadeImage(ScreenName(id));
  auto operation = changer->Execute(id);
  co_await operation->AwaitInstantiateFinished(_run.token());
  co_await Until([] { return !Common::Inst()->Fade->IsTouchGuard(); }, _run.token());
}

// ---------------------------------------------------------------- pointing
// Everything but the object turns dark; a tap on it is a tap on its button, and ends the wait for it.
Task<> CustomScriptEngineADV::PointAt(Args args) {
  StopPointing();
  Ptr<SceneObject> target;
  co_await Until([&] { return bool(target = Lookup ? Lookup(args) : nullptr); }, _run.token());
  co_await NextFrame(_run.token());
  auto element = target->Get<Element>();
  auto button = target->GetInChildren<Button>();
  if (!element || !button) co_return;
  if (args["method"] == "click") co_return button->Press();

  auto root = Make::Node("Highlight", _panel);
  root->Fill();
  root->object()->SetAsFirstSibling();
  _touch->SetActive(false);
  _pointer = root->object();
  const auto corners = element->WorldCorners();
  const Vector2 low = corners[0] - Vector2{12, 12}, high = corners[2] + Vector2{12, 12};
  MoveWindow(low.y < 340);
  auto dark = [&](Vector2 min, Vector2 max) {
    auto box = Make::Box("Dark", _pointer, BoxStyle::Flat({20, 10, 40, 150}));
    box->element()->SetAnchors(0, 0, 0, 0);
    box->element()->SetOffsets(min, max);
    return box;
  };
  dark({0, 0}, {1920, low.y});
  dark({0, high.y}, {1920, 1080});
  dark({0, low.y}, {low.x, high.y});
  dark({high.x, low.y}, {1920, high.y});
  auto hole = dark(low, high);
  hole->look = {.top = {255, 255, 255, 0},
                .bottom = {255, 255, 255, 0},
                .radius = 24,
                .border = 6,
                .line = {255, 226, 90, 255}};
  _waitsForClick = true;
  hole->object()->name = "Target";
  hole->object()->Add<Button>()->clicked.Add(this, [this, button] {
    StopPointing();
    if (button) button->Press();
  });
  auto arrow = Make::Icon("Arrow", _pointer, "arrow_downward", 96, {255, 226, 90});
  arrow->outlineWidth = 5;
  arrow->element()->SetAnchors(0, 0, 0, 0);
  const Vector2 at{(low.x + high.x) / 2, high.y + 70};
  Animate(this, 0.f, 24.f, .45f, [arrow, at](float up) {
    if (arrow) arrow->element()->position = at + Vector2{0, up};
  }).SetRepeat(-1, Repeat::BACK_AND_FORTH);
}
void CustomScriptEngineADV::MoveWindow(bool isUp) {
  auto place = _window->Get<Element>();
  place->SetAnchors(.5f, isUp, .5f, isUp);
  place->SetOffsets({-800, isUp ? -360.f : 44.f}, {800, isUp ? -100.f : 304.f});
}
void CustomScriptEngineADV::StopPointing() {
  _waitsForClick = false;
  MoveWindow(false);
  if (_pointer) _pointer->Destroy();
  _pointer = {};
  _touch->SetActive(true);
}
