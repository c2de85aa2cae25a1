#include "Engine/Ui/Input.h"

#include "Engine/Ui/Button.h"
#include "Engine/Ui/InputField.h"
#include "Engine/Ui/Interface.h"
#include "Engine/Ui/ScrollView.h"

namespace Engine {
namespace {
struct Raw {  // in the order in which it came in
  enum Kind { MOVE, PRESS, RELEASE, CANCEL, WHEEL, KEY_DOWN, KEY_UP } kind;
  int finger = -1;
  Vector2 at;
  KeyCode key = KeyCode::COUNT;
};
struct Finger {
  Pointer pointer;
  bool down = false;
  Ptr<SceneObject> press, click, drag;
  Ptr<Element> hit;
};
struct State {
  std::vector<Raw> incoming, now;
  Vector2 position, wheel;
  std::string incomingText, typed, composed, taken;
  bool held[3] = {}, down[3] = {}, up[3] = {};
  bool keyHeld[int(KeyCode::COUNT)] = {}, keyDown[int(KeyCode::COUNT)] = {};
  std::vector<TouchPoint> touches;
  std::map<int, Finger> fingers;
  Ptr<SceneObject> hovered;
  Event<> back;
};
State& In() {
  static State state;
  return state;
}
}  // namespace

Vector2 Input::position() { return In().position; }
bool Input::Down(int b) { return In().down[b]; }
bool Input::Held(int b) { return In().held[b]; }
bool Input::Up(int b) { return In().up[b]; }
Vector2 Input::wheel() { return In().wheel; }
const std::vector<TouchPoint>& Input::touches() { return In().touches; }
bool Input::KeyDown(KeyCode key) { return In().keyDown[int(key)]; }
bool Input::KeyHeld(KeyCode key) { return In().keyHeld[int(key)]; }
Event<>& Input::back() { return In().back; }
std::string Input::TakeTyped() { return std::exchange(In().typed, {}); }
const std::string& Input::composed() { return In().composed; }
std::string Input::TakeComposed() { return In().taken = std::exchange(In().composed, {}); }

void Input::Move(Vector2 p) { In().incoming.push_back({Raw::MOVE, -1, p}); }
void Input::Press(int b) { In().incoming.push_back({Raw::PRESS, -1 - b}); }
void Input::Release(int b) { In().incoming.push_back({Raw::RELEASE, -1 - b}); }
void Input::Wheel(Vector2 turns) { In().incoming.push_back({Raw::WHEEL, -1, turns}); }
void Input::Touch(int finger, TouchPhase phase, Vector2 p) {
  auto kind = phase == TouchPhase::BEGAN       ? Raw::PRESS
              : phase == TouchPhase::ENDED     ? Raw::RELEASE
              : phase == TouchPhase::CANCELLED ? Raw::CANCEL
                                               : Raw::MOVE;
  In().incoming.push_back({kind, finger, p});
}
void Input::PressKey(KeyCode key) { In().incoming.push_back({.kind = Raw::KEY_DOWN, .key = key}); }
void Input::ReleaseKey(KeyCode key) { In().incoming.push_back({.kind = Raw::KEY_UP, .key = key}); }
void Input::Type(std::string text) {
  // Some input methods finish by themselves what they are told to forget. It arrives when the next field is
  // typed into, a long one in pieces.
  if (auto& taken = In().taken; taken.starts_with(text))
    taken.erase(0, text.size());
  else {
    taken.clear();
    In().incomingText += text;
  }
}
void Input::BeginTyping() { In().taken.clear(); }
void Input::Compose(std::string text) {
  if (!text.empty()) BeginTyping();
  In().composed = std::move(text);
}
void Input::Reset() {
  auto& in = In();
  in.incoming.clear();
  in.now.clear();
  in.position = in.wheel = {};
  in.incomingText.clear(), in.typed.clear(), in.composed.clear(), in.taken.clear();
  for (auto* list : {in.held, in.down, in.up}) std::fill_n(list, 3, false);
  std::fill(std::begin(in.keyHeld), std::end(in.keyHeld), false);
  std::fill(std::begin(in.keyDown), std::end(in.keyDown), false);
  in.touches.clear();
  in.fingers.clear();
  in.hovered = {};
  in.back.Clear();
}

void Input::CancelClick(Ptr<SceneObject> object) {
  for (auto& [id, f] : In().fingers)
    if (f.click == object) f.click = {};
}
void Input::NextFrame() {
  auto& in = In();
  std::fill_n(in.down, 3, false);
  std::fill_n(in.up, 3, false);
  std::fill(std::begin(in.keyDown), std::end(in.keyDown), false);
  in.wheel = {};
  in.typed = std::exchange(in.incomingText, {});
  std::erase_if(in.touches,
                [](auto& t) { return t.phase == TouchPhase::ENDED || t.phase == TouchPhase::CANCELLED; });
  for (auto& t : in.touches) t.phase = TouchPhase::STATIONARY, t.delta = {};
  in.now.clear();
  std::swap(in.now, in.incoming);
  for (auto& r : in.now) {
    if (r.finger >= 0 && r.kind <= Raw::CANCEL) {
      auto it = std::ranges::find_if(in.touches, [&](auto& t) { return t.finger == r.finger; });
      if (r.kind == Raw::PRESS)
        in.touches.push_back({r.finger, TouchPhase::BEGAN, r.at, {}});
      else if (it != in.touches.end()) {
        if (it->phase != TouchPhase::BEGAN || r.kind != Raw::MOVE)
          it->phase = r.kind == Raw::MOVE      ? TouchPhase::MOVED
                      : r.kind == Raw::RELEASE ? TouchPhase::ENDED
                                               : TouchPhase::CANCELLED;
        it->delta = it->delta + (r.at - it->position);
        it->position = r.at;
      }
      if (in.touches.empty() || in.touches[0].finger != r.finger)
        continue;  // the first touch is the pointer, too
      in.position = r.at;
      if (r.kind == Raw::PRESS) in.down[0] = in.held[0] = true;
      if (r.kind == Raw::RELEASE) in.up[0] = true;
      if (r.kind == Raw::RELEASE || r.kind == Raw::CANCEL) in.held[0] = false;
    } else if (r.kind == Raw::MOVE)
      in.position = r.at;
    else if (r.kind <= Raw::CANCEL) {
      int b = -1 - r.finger;
      r.at = in.position;
      if (r.kind == Raw::PRESS) in.down[b] = true;
      if (r.kind == Raw::RELEASE && in.held[b]) in.up[b] = true;  // what was cancelled may still go up later
      in.held[b] = r.kind == Raw::PRESS;
    } else if (r.kind == Raw::WHEEL)
      in.wheel = in.wheel + r.at;
    else if (r.kind == Raw::KEY_DOWN) {
      if (!in.keyHeld[int(r.key)]) in.keyDown[int(r.key)] = true;
      in.keyHeld[int(r.key)] = true;
    } else if (r.kind == Raw::KEY_UP)
      in.keyHeld[int(r.key)] = false;
  }
}

// ---------------------------------------------------------------- who hears of it
namespace {
template <class H>
bool Handles(const SceneObject& o) {
  bool found = false;
  o.EachComponent([&](Component& c) { found |= c.enabled() && dynamic_cast<H*>(&c) != nullptr; });
  return found;
}
template <class H>
Ptr<SceneObject> HandlerOf(Ptr<Element> hit) {
  for (auto o = hit ? hit->object() : Ptr<SceneObject>(); o; o = o->parent())
    if (Handles<H>(*o)) return o;
  return {};
}
// Rewards that lie side by side in the rows of a list: what goes up or down is meant for the list, unless it
// shows everything already.
Ptr<SceneObject> MovedBy(Vector2 way, Ptr<SceneObject> hit) {
  if (!hit || !hit->Get<ScrollView>()) return hit;
  const bool upright = std::fabs(way.y) > std::fabs(way.x);
  for (auto o = hit; o; o = o->parent())
    if (auto list = o->Get<ScrollView>(); list && list->enabled() && list->content)
      if (upright ? list->vertical && list->Room().y > 1 : list->horizontal && list->Room().x > 1) return o;
  return hit;
}
template <class H, class F>
void Tell(Ptr<SceneObject> o, F f) {  // all its handlers, as long as it is there
  if (!o) return;
  std::vector<Ptr<Component>> all;
  o->EachComponent([&](Component& c) {
    if (c.running() && dynamic_cast<H*>(&c)) all.push_back(&c);
  });
  for (auto& c : all)
    if (c) try {
        f(*dynamic_cast<H*>(c.get()));
      } catch (...) {
        Errors::Report(std::current_exception());
      }
}
void EndPress(Finger& f) {
  Tell<PressHandler>(std::exchange(f.press, {}), [&](PressHandler& h) { h.OnRelease(f.pointer); });
}
void Press(Finger& f) {
  f.down = true;
  f.pointer.pressed = f.pointer.position;
  f.pointer.pressedAt = World::current->now[int(Clock::REAL)];
  f.pointer.dragging = f.pointer.used = false;
  f.hit = Interface::Hit(f.pointer.position);
  f.pointer.target = f.hit ? f.hit->object() : Ptr<SceneObject>();
  f.press = HandlerOf<PressHandler>(f.hit);
  f.click = HandlerOf<ClickHandler>(f.hit);
  f.drag = HandlerOf<DragHandler>(f.hit);
  Selectable::Select(f.press && f.press->Get<Selectable>() ? f.press : Ptr<SceneObject>());
  // Before anything hears of it: the button that is clicked reads what was typed.
  if (auto field = InputField::current(); field && field->object() != Selectable::selected())
    field->Unfocus();
  auto drag = f.drag, press = f.press;
  Tell<DragHandler>(drag, [&](DragHandler& h) { h.OnTouch(f.pointer); });
  Tell<PressHandler>(press, [&](PressHandler& h) { h.OnPress(f.pointer); });
}
void Move(Finger& f, Vector2 to) {
  f.pointer.delta = to - f.pointer.position;
  f.pointer.position = to;
  if (!f.down || !f.drag) return;
  if (!f.pointer.dragging) {
    if (Length(to - f.pointer.pressed) < 12) return;
    f.pointer.dragging = true;
    f.drag = MovedBy(to - f.pointer.pressed, f.drag);
    if (f.press != f.drag) EndPress(f);  // the list moves under the finger: no tap any more
    f.click = {};
    Tell<DragHandler>(f.drag, [&](DragHandler& h) { h.OnBeginDrag(f.pointer); });
  }
  Tell<DragHandler>(f.drag, [&](DragHandler& h) { h.OnDrag(f.pointer); });
}
void Release(Finger& f, bool cancelled) {
  if (!f.down) return;
  f.down = false;
  auto click = std::exchange(f.click, {}), drag = std::exchange(f.drag, {});
  // Where it let go is looked up before the release is told, which may change everything.
  if (click && (cancelled || HandlerOf<ClickHandler>(Interface::Hit(f.pointer.position)) != click))
    click = {};
  EndPress(f);
  if (click && click->activeInTree())
    Tell<ClickHandler>(click, [&](ClickHandler& h) { h.OnClick(f.pointer); });
  if (f.pointer.dragging) Tell<DragHandler>(drag, [&](DragHandler& h) { h.OnEndDrag(f.pointer); });
  f.pointer.dragging = false;
}
}  // namespace

void Interface::HandleInput() {
  Input::NextFrame();
  auto& in = In();
  bool moved = false;
  for (auto& r : std::vector(in.now)) {
    if (r.kind == Raw::WHEEL) {
      Pointer p{.position = in.position, .wheel = r.at};
      auto hit = Hit(in.position);
      p.target = hit ? hit->object() : Ptr<SceneObject>();
      Tell<WheelHandler>(MovedBy(r.at, HandlerOf<WheelHandler>(hit)), [&](WheelHandler& h) { h.OnWheel(p); });
    } else if (r.kind <= Raw::CANCEL) {
      auto& f = in.fingers[r.finger];
      f.pointer.finger = r.finger;
      if (r.kind == Raw::MOVE) {
        moved = true;
        for (auto& [id, other] : in.fingers)
          if (id == r.finger || (r.finger == -1 && id < -1)) Move(other, r.at);  // buttons of one mouse
      } else if (r.kind == Raw::PRESS) {
        f.pointer.position = r.at;
        Press(f);
      } else {
        if (!(r.at == f.pointer.position)) Move(f, r.at);
        Release(f, r.kind == Raw::CANCEL);
        if (r.finger >= 0) in.fingers.erase(r.finger);
      }
    }
  }
  if (moved) {
    auto now = HandlerOf<HoverHandler>(Hit(in.position));
    if (now != in.hovered) {
      Pointer p{.position = in.position};
      Tell<HoverHandler>(std::exchange(in.hovered, now), [&](HoverHandler& h) { h.OnExit(p); });
      Tell<HoverHandler>(now, [&](HoverHandler& h) { h.OnEnter(p); });
    }
  }
  if (Input::KeyDown(KeyCode::ESCAPE)) {
    if (auto field = InputField::current())
      field->Unfocus();
    else
      in.back();
  }
}
REGISTER OnStage(Stage::INPUT, Interface::HandleInput);
}  // namespace Engine
