#include "Engine/Ui/Play.h"

#include <fstream>
#include <sstream>
namespace Engine {
static Ptr<Element> Named(const SceneObject& o, const std::string& name) {
  if (!o.active()) return {};
  auto label = o.Get<Label>();
  if (o.name == name || (label && label->text == name))
    if (auto e = o.Get<Element>()) return e;
  for (int i = 0; i < o.childCount(); ++i)
    if (auto e = Named(*o.child(i), name)) return e;
  return {};
}
static Ptr<Element> Named(const std::string& name) {
  auto all = Canvas::InOrder();
  for (auto c = all.rbegin(); c != all.rend(); ++c)
    if (auto e = Named(*(*c)->object(), name)) return e;
  return {};
}
static void Write(const SceneObject& o, int depth, std::ostream& out) {
  out << std::string(2 * depth, ' ') << o.name << (o.active() ? "" : " (hidden)");
  if (auto label = o.Get<Label>()) out << " \"" << label->text << '"';
  if (auto e = o.Get<Element>())
    out << "  " << e->rect.x << ',' << e->rect.y << ' ' << e->rect.w << 'x' << e->rect.h;
  out << '\n';
  for (int i = 0; i < o.childCount(); ++i) Write(*o.child(i), depth + 1, out);
}
std::string Tree() {
  std::ostringstream out;
  for (auto& root : World::current->roots) Write(*root, 0, out);
  return out.str();
}
Task<> Play(std::string file, std::function<void(std::string)> shot) {
  std::ifstream in(file);
  if (!in) throw PlayError("no such script: " + file);
  int number = 0;
  for (std::string line; std::getline(in, line);) {
    ++number;
    std::istringstream words(line);
    std::string verb, rest;
    words >> verb >> std::ws;
    std::getline(words, rest);
    auto fail = [&](const std::string& why) {
      throw PlayError(file + ":" + std::to_string(number) + ": " + why + "\n" + Tree());
    };
    if (verb.empty() || verb[0] == '#') continue;
    if (verb == "quit") co_return;
    if (verb == "wait" || verb == "tap") {
      double end = World::current->now[int(Clock::UNSCALED)] + 10;
      auto met = [&] {
        auto e = Named(rest);
        return e && e->rect.w > 0;
      };
      while (!met()) {
        if (World::current->now[int(Clock::UNSCALED)] > end) fail("nothing named " + rest);
        co_await NextFrame();
      }
    }
    if (verb == "tap") {
      auto r = Named(rest)->rect;
      if (!Canvas::Tap(r.x + r.w / 2, r.y + r.h / 2)) fail("nothing takes a touch at " + rest);
    } else if (verb == "shot")
      shot(rest);
    else if (verb == "tree")
      std::puts(Tree().c_str());
    else if (verb == "frames")
      for (int i = std::stoi(rest); i > 0; --i) co_await NextFrame();
    else if (verb != "wait")
      fail("unknown command " + verb);
  }
}
}  // namespace Engine
