#include "Engine/Ui/Play.h"

#include <chrono>
#include <fstream>
#include <sstream>

#include "Engine/Ui/Button.h"
#include "Engine/Ui/Input.h"
#include "Engine/Ui/ScrollView.h"

namespace Engine {
namespace {
constexpr Rect kScreen{0, 0, Interface::WIDTH, Interface::HEIGHT};
Vector2 Middle(const Element& e) {
  auto c = e.WorldCorners();
  return (c[0] + c[2]) * .5f;
}
bool Visible(const Element& e) {
  for (auto o = e.object(); o; o = o->parent())
    if (auto group = o->Get<CanvasGroup>(); group && group->alpha <= 0) return false;
  Vector2 size = e.RectSize();
  return size.x > 0 && size.y > 0;
}
void Find(const SceneObject& o, const std::string& name, std::vector<Ptr<Element>>& found) {
  if (!o.active()) return;
  auto cut = name.find('/');
  if (cut != name.npos && o.name == name.substr(0, cut)) {
    for (int i = 0; i < o.childCount(); ++i) Find(*o.child(i), name.substr(cut + 1), found);
    if (!found.empty()) return;
  }
  auto label = o.Get<Label>();
  if (o.name == name || (label && (label->text == name || label->PlainText() == name)))
    if (auto e = o.Get<Element>(); e && Visible(*e)) found.push_back(e);
  for (int i = 0; i < o.childCount(); ++i) Find(*o.child(i), name, found);
}
Ptr<Element> Find(
    const std::string& name) {  // the front-most; one on the screen before one that must be scrolled to
  std::vector<Ptr<Element>> found;
  auto canvases = Canvas::InOrder();
  for (auto c = canvases.rbegin(); c != canvases.rend(); ++c) Find(*(*c)->object(), name, found);
  for (auto& e : found)
    if (kScreen.Has({Middle(*e).x, Interface::HEIGHT - Middle(*e).y})) return e;
  return found.empty() ? Ptr<Element>() : found[0];
}
// Nothing lies over it: what a touch in its middle hits belongs to the same control, or at least to the same
// surface.
bool Reachable(const Element& e) {
  auto hit = Interface::Hit(Middle(e));
  if (!hit) return !e.object()->GetInParents<Selectable>();
  if (auto control = e.object()->GetInParents<Selectable>())
    return hit->object()->GetInParents<Selectable>() == control;
  return hit->object()->GetInParents<Canvas>() == e.object()->GetInParents<Canvas>();
}
void ScrollTo(Ptr<Element> e) {
  auto scroll = e->object()->GetInParents<ScrollView>();
  if (scroll && scroll->content && e->object()->IsBelow(*scroll->content->object())) scroll->Show(e);
}
void Write(const SceneObject& o, int depth, bool hidden, std::ostream& out) {
  if (!hidden && !o.active()) return;
  out << std::string(size_t(2 * depth), ' ') << o.name << (o.active() ? "" : " (hidden)");
  if (auto label = o.Get<Label>(); label && !label->text.empty()) out << " \"" << label->text << '"';
  if (auto e = o.Get<Element>()) {
    Rect r = e->OnScreen();
    out << "  " << std::lround(r.x) << ',' << std::lround(r.y) << ' ' << std::lround(r.w) << 'x'
        << std::lround(r.h);
  }
  out << '\n';
  for (int i = 0; i < o.childCount(); ++i) Write(*o.child(i), depth + 1, hidden, out);
}
}  // namespace

std::string Tree(bool hidden) {
  std::ostringstream out;
  for (auto& root : World::current->roots) Write(*root, 0, hidden, out);
  return out.str();
}

Task<> Play(std::string file) {
  std::ifstream in(file);
  if (!in) throw PlayError("no such script: " + file);
  int number = 0;
  auto fail = [&](const std::string& why) {
    throw PlayError(file + ":" + std::to_string(number) + ": " + why + "\n" + Tree(false));
  };
  for (std::string line; std::getline(in, line);) {
    ++number;
    std::istringstream words(line);
    std::string verb, name, rest;
    words >> verb >> std::ws;
    if (verb.empty() || verb[0] == '#') continue;
    if (verb == "hold" || verb == "drag" || verb == "scroll" || verb == "type" || verb == "until") {
      if (words.peek() == '"')
        std::getline(words.ignore(), name, '"');
      else
        words >> name;
      words >> std::ws;
    }
    std::getline(words, rest);
    if (verb == "wait" || verb == "tap") name = rest;
    auto number2 = [&](const std::string& text) {
      char* end;
      float n = std::strtof(text.c_str(), &end);
      if (end == text.c_str()) fail("expected a number after " + verb);
      return n;
    };
    auto& now = World::current->now[int(Clock::UNSCALED)];
    double until = now + 10;
    // Game time may run ahead of the clock; servers and loading threads still need theirs.
    const auto patience = std::chrono::steady_clock::now() + std::chrono::seconds(20);

    Ptr<Element> at;
    if (verb == "until") {
      for (until = now + 120; !(at = Find(name)) || !Reachable(*at); co_await NextFrame()) {
        if (now > until && std::chrono::steady_clock::now() > patience)
          fail("nothing named " + name + " is shown");
        at = Find(rest);
        if (!at || !Reachable(*at)) continue;
        Input::Move(Middle(*at));
        Input::Press();
        co_await NextFrame();
        Input::Release();
        for (int i = 0; i < 10; ++i) co_await NextFrame();
      }
      continue;
    }
    Vector2 place;
    if (verb == "tap" && std::sscanf(name.c_str(), "%f,%f", &place.x, &place.y) == 2) {
      Input::Move({place.x, Interface::HEIGHT - place.y});
    } else if (!name.empty()) {
      Vector2 last{-1e9f, 0};
      for (int still = 0; still < 3;) {  // shown, at rest and touchable
        at = Find(name);
        if (at) ScrollTo(at);
        bool ready = at && Middle(*at) == last && Reachable(*at);
        still = ready ? still + 1 : 0;
        last = at ? Middle(*at) : Vector2{-1e9f, 0};
        if (now > until && std::chrono::steady_clock::now() > patience)
          fail(at ? name + " is moving or covered" : "nothing named " + name + " is shown");
        co_await NextFrame();
      }
      if (!at) fail(name + " is gone");
      Input::Move(Middle(*at));
    }
    if (verb == "quit") co_return;
    if (verb == "wait") continue;
    if (verb == "tap" || verb == "type" || verb == "hold") {
      Input::Press();
      co_await NextFrame();
      if (verb == "hold") co_await Seconds(number2(rest), Clock::UNSCALED);
      Input::Release();
      co_await NextFrame();
      co_await NextFrame();
      if (verb == "type") {
        Input::Type(rest);
        co_await NextFrame();
        co_await NextFrame();
      }
    } else if (verb == "drag") {
      std::istringstream numbers(rest);
      Vector2 by;
      if (!(numbers >> by.x >> by.y)) fail("expected: drag NAME X Y");
      Vector2 from = Middle(*at);
      Input::Press();
      for (int i = 1; i <= 10; ++i) {
        co_await NextFrame();
        Input::Move(from + by * (float(i) / 10));
      }
      co_await NextFrame();
      Input::Release();
      co_await NextFrame();
    } else if (verb == "scroll") {
      Input::Wheel({0, number2(rest)});
      co_await NextFrame();
    } else if (verb == "gone") {
      while (Find(rest)) {
        if (now > until && std::chrono::steady_clock::now() > patience) fail(rest + " is still shown");
        co_await NextFrame();
      }
    } else if (verb == "back") {
      Input::PressKey(KeyCode::ESCAPE);
      co_await NextFrame();
      Input::ReleaseKey(KeyCode::ESCAPE);
      co_await NextFrame();
    } else if (verb == "shot") {
      co_await EndOfFrame();
      Interface::Draw();
      if (!Pictures::Save(Interface::screen(), rest)) fail("cannot write " + rest);
    } else if (verb == "tree")
      std::fputs(Tree().c_str(), stdout);
    else if (verb == "frames")
      for (int i = int(number2(rest)); i > 0; --i) co_await NextFrame();
    else if (verb == "seconds")
      co_await Seconds(number2(rest), Clock::UNSCALED);
    else if (auto own = playCommands.find(verb); own != playCommands.end())
      own->second(rest);
    else
      fail("unknown command " + verb);
  }
}
}  // namespace Engine
