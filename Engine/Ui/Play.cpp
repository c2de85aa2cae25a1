#include "Engine/Ui/Play.h"

#include <chrono>
#include <filesystem>
#include <sstream>
#include <thread>

#include "Engine/Data/TextLine.h"
#include "Engine/Device/Background.h"
#include "Engine/Device/Files.h"
#include "Engine/Ui/Button.h"
#include "Engine/Ui/Input.h"
#include "Engine/Ui/ScrollView.h"

namespace Engine {
namespace {
constexpr Rect SCREEN{0, 0, Interface::WIDTH, Interface::HEIGHT};
Vector2 Middle(const Element& e) {
  auto c = e.WorldCorners();
  return (c[0] + c[2]) * .5f;
}
bool Visible(const Element& e) {
  constexpr float LEAST_SEEN = .01f;  // what waits for its pictures is there, but nobody sees it
  for (auto o = e.object(); o; o = o->parent())
    if (auto group = o->Get<CanvasGroup>(); group && group->alpha < LEAST_SEEN) return false;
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
// The front-most; one on the screen before one that must be scrolled to.
Ptr<Element> Find(const std::string& name) {
  std::vector<Ptr<Element>> found;
  auto canvases = Canvas::InOrder();
  for (auto c = canvases.rbegin(); c != canvases.rend(); ++c) Find(*(*c)->object(), name, found);
  for (auto& e : found)
    if (SCREEN.Has({Middle(*e).x, Interface::HEIGHT - Middle(*e).y})) return e;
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

struct Command {
  std::string place;  // file and line
  std::string verb, rest;

  [[noreturn]] void Fail(const std::string& why) const {
    throw PlayError(place + ": " + why + "\n" + Tree(false));
  }
  std::string TakeName() {  // the first word, or what stands in quotes
    std::istringstream words(rest);
    std::string name;
    if (words.peek() == '"')
      std::getline(words.ignore(), name, '"');
    else
      words >> name;
    rest.clear();
    std::getline(words >> std::ws, rest);
    return name;
  }
  float Number() const {
    char* end;
    const float number = std::strtof(rest.c_str(), &end);
    if (end == rest.c_str()) Fail("expected a number after " + verb);
    return number;
  }
};
// With the included scripts in their places, and the repeats written out.
std::vector<Command> ReadScript(const std::filesystem::path& file) {
  if (!exists(file)) throw PlayError("no such script: " + file.string());
  std::vector<Command> commands;
  std::vector<std::pair<size_t, int>> repeats;  // from where, how often
  for (auto& line : LinesOf(ReadFile(file.string()), file.string())) {
    Command command{line.place};
    std::istringstream words(line.text);
    std::getline(words >> command.verb >> std::ws, command.rest);
    if (command.verb == "include") {
      std::ranges::copy(ReadScript(file.parent_path() / command.rest), std::back_inserter(commands));
    } else if (command.verb == "repeat") {
      repeats.emplace_back(commands.size(), int(command.Number()));
    } else if (command.verb == "again") {
      if (repeats.empty()) command.Fail("again without repeat");
      auto [from, times] = repeats.back();
      repeats.pop_back();
      const std::vector<Command> round(commands.begin() + from, commands.end());
      while (--times > 0) std::ranges::copy(round, std::back_inserter(commands));
    } else
      commands.push_back(std::move(command));
  }
  return commands;
}

class Patience {  // in game time
 public:
  explicit Patience(double seconds) : _end(Now() + seconds) {}
  bool IsOver() const { return Now() > _end; }

 private:
  static double Now() { return World::current->now[int(Clock::UNSCALED)]; }
  double _end;
};

Task<> Frames(int count) {
  while (count-- > 0) co_await NextFrame();
}
// Moves the pointer to it when it is shown, at rest and touchable. Gives that place.
Task<Vector2> PointAt(Command command, std::string name) {
  const Patience patience(10);
  std::optional<Vector2> last;
  for (int still = 0; still < 3; co_await NextFrame()) {
    auto at = Find(name);
    if (at) ScrollTo(at);
    still = at && Middle(*at) == last && Reachable(*at) ? still + 1 : 0;
    last = at ? std::optional(Middle(*at)) : std::nullopt;
    if (patience.IsOver())
      command.Fail(at ? name + " is moving or covered" : "nothing named " + name + " is shown");
  }
  Input::Move(*last);
  co_return *last;
}
Task<> Press(float seconds = 0) {
  Input::Press();
  co_await NextFrame();
  co_await Seconds(seconds, Clock::UNSCALED);
  Input::Release();
  co_await Frames(2);
}
Task<> Tap(Command command) {
  Vector2 place;
  if (std::sscanf(command.rest.c_str(), "%f,%f", &place.x, &place.y) == 2)
    Input::Move({place.x, Interface::HEIGHT - place.y});
  else
    co_await PointAt(command, command.rest);
  co_await Press();
}
Task<> TapUntil(Command command) {
  const std::string goal = command.TakeName();
  auto reach = [](const std::string& name) {
    auto at = Find(name);
    return at && Reachable(*at) ? at : nullptr;
  };
  for (const Patience patience(120); !reach(goal); co_await NextFrame()) {
    if (patience.IsOver()) command.Fail("nothing named " + goal + " is shown");
    for (auto& name : Split(command.rest, "|"))
      if (auto at = reach(name)) {
        Input::Move(Middle(*at));
        co_await Press();
        co_await Frames(8);
      }
  }
}
Task<> Drag(Command command) {
  constexpr int STEPS = 10;
  const Vector2 from = co_await PointAt(command, command.TakeName());
  Vector2 by;
  if (!(std::istringstream(command.rest) >> by.x >> by.y)) command.Fail("expected: drag NAME X Y");
  Input::Press();
  for (int i = 1; i <= STEPS; ++i) {
    co_await NextFrame();
    Input::Move(from + by * (float(i) / STEPS));
  }
  co_await NextFrame();
  Input::Release();
  co_await NextFrame();
}
Task<> Shot(Command command) {
  co_await EndOfFrame();
  Interface::Draw();
  // The first drawing may have asked for large pictures.
  while (BackgroundJob::running > 0) std::this_thread::sleep_for(std::chrono::milliseconds(2));
  co_await NextFrame();
  co_await EndOfFrame();
  Interface::Draw();
  if (!Pictures::Save(Interface::screen(), command.rest)) command.Fail("cannot write " + command.rest);
  if (shotTaken) shotTaken(command.rest);
}
Task<> Run(Command command) {
  const std::string verb = command.verb;
  if (verb == "wait") {
    co_await PointAt(command, command.rest);
  } else if (verb == "gone") {
    for (const Patience patience(10); Find(command.rest); co_await NextFrame())
      if (patience.IsOver()) command.Fail(command.rest + " is still shown");
  } else if (verb == "tap") {
    co_await Tap(command);
  } else if (verb == "until") {
    co_await TapUntil(command);
  } else if (verb == "hold") {
    co_await PointAt(command, command.TakeName());
    co_await Press(command.Number());
  } else if (verb == "type") {
    co_await PointAt(command, command.TakeName());
    co_await Press();
    Input::Type(command.rest);
    co_await Frames(2);
  } else if (verb == "drag") {
    co_await Drag(command);
  } else if (verb == "scroll") {
    co_await PointAt(command, command.TakeName());
    Input::Wheel({0, command.Number()});
    co_await NextFrame();
  } else if (verb == "back") {
    Input::PressKey(KeyCode::ESCAPE);
    co_await NextFrame();
    Input::ReleaseKey(KeyCode::ESCAPE);
    co_await NextFrame();
  } else if (verb == "shot") {
    co_await Shot(command);
  } else if (verb == "tree") {
    std::fputs(Tree().c_str(), stdout);
  } else if (verb == "frames") {
    co_await Frames(int(command.Number()));
  } else if (verb == "seconds") {
    co_await Seconds(command.Number(), Clock::UNSCALED);
  } else if (auto own = playCommands.find(verb); own != playCommands.end()) {
    own->second(command.rest);
  } else if (auto flow = playFlows.find(verb); flow != playFlows.end()) {
    co_await flow->second(command.rest);
  } else
    command.Fail("unknown command " + verb);
}
}  // namespace

std::string Tree(bool hidden) {
  std::ostringstream out;
  for (auto& root : World::current->roots) Write(*root, 0, hidden, out);
  return out.str();
}

Task<> Play(std::string file) {
  for (auto& command : ReadScript(file)) {
    if (command.verb == "quit") break;
    co_await Run(command);
  }
}
}  // namespace Engine
