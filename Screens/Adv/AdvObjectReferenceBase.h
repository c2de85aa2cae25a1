// Finds what a tutorial's script points at: a lookup from the parameters of a command to an object on the
// screen.
#pragma once
#include "Engine/Engine.h"

class AdvObjectReferenceBase {
 public:
  using Args = std::map<std::string, std::string>;
  using Object = Engine::Ptr<Engine::SceneObject>;
  using Lookup = std::function<Object(const Args&)>;
  virtual ~AdvObjectReferenceBase() = default;
  virtual Lookup GetReference(int id) = 0;

  static std::string GetPath(const Args& args);
  static Object GetScreenInstanceObj(int sceneID);  // none unless it is open

  // A lookup by exact path. It gives none for other paths, and while the owner of a row is not there.
  class Table {
   public:
    template <class FindOwner, class GetPart>
    void Add(std::string path, FindOwner findOwner, GetPart getPart) {
      _rows[std::move(path)] = [=] {
        auto owner = findOwner();
        return owner ? ObjectOf(std::invoke(getPart, *owner)) : nullptr;
      };
    }
    Object operator()(const Args& args) const;

   private:
    static Object ObjectOf(Object object) { return object; }
    static Object ObjectOf(Engine::Ptr<Engine::Component> component) {
      return component ? component->object() : nullptr;
    }
    std::map<std::string, std::function<Object()>> _rows;
  };
};
