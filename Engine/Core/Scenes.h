// Named scenes: groups of objects that come and go together.
#pragma once
#include "Engine/Core/Event.h"

namespace Engine {
class SceneObject;
enum class SceneMode { SINGLE, ADDITIVE };  // SINGLE replaces all that is not kept

class Scenes : public Object {
 public:
  using Build = std::function<void()>;  // creates the objects; the roots among them belong to the scene
  // `REGISTER Scenes::Entry("Main", BuildMain);`
  struct Entry {
    Entry(const char* name, void (*build)()) { Known()[name] = build; }
  };
  static std::map<std::string, Build, std::less<>>& Known();

  Task<> Load(std::string name, SceneMode mode = SceneMode::SINGLE, Token token = {});
  Task<> Load(std::string name, Build build, SceneMode mode, Token token = {});
  Task<> Unload(std::string name, Token token = {});  // a loaded one that is not the active one
  const std::string& active() const { return _active; }
  bool IsLoaded(std::string_view name) const;
  void SetActive(std::string name);    // new roots belong to it
  void Keep(Ptr<SceneObject> object);  // lives until the program ends, whatever is loaded

  Event<> firstLoaded;                            // once, after the first scene: where a program starts up
  Event<std::string, std::string> activeChanged;  // old, new
  Event<std::string, SceneMode> loaded;

 private:
  friend class World;
  friend class SceneObject;
  struct Order {
    std::string name;
    Build build;
    SceneMode mode;
    bool unload;
    Completion<std::exception_ptr> done;
  };
  Task<> Give(Order order, Token token);
  void Apply();  // between two frames
  int Number(const std::string& name);
  std::vector<Order> _orders;
  std::vector<std::string> _names{"", ""};  // by number: 0 is kept, 1 is before the first load
  std::vector<int> _loaded;
  std::string _active;
  int _number = 1;  // whose the next root is
  bool _first = true;
};
}  // namespace Engine
