// Makes the things of the floor map. Its template holds one of each, named after its type.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Const/LabyrinthConst.h"

class LabyrinthEventLocation;
class LabyrinthObjectBase;
class LabyrinthPlayerUnit;

class LabyrinthObjFactory : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Ptr<Engine::SceneObject> Create(LabyrinthConst::ObjectType type,
                                          Engine::Ptr<Engine::SceneObject> parent) const;
  // The template object named after the event type has to carry a LabyrinthPlayerUnit, since that
  // component is what the caller receives.
  Engine::Ptr<LabyrinthPlayerUnit> CreateEnemy(LabyrinthConst::EventType type,
                                               Engine::Ptr<Engine::SceneObject> parent) const;
  Engine::Ptr<LabyrinthEventLocation> CreateLocation(Engine::Ptr<Engine::SceneObject> parent) const;

 private:
  // The name is looked up from this component's own object, and the original stays in place for
  // the next clone. Throws when nothing is found.
  Engine::Ptr<Engine::SceneObject> Copy(std::string_view name, Engine::Ptr<Engine::SceneObject> parent) const;

  // The pattern for cells, cloned directly without going through a name.
  Engine::Ptr<Engine::SceneObject> _location;
  std::vector<Engine::Ptr<LabyrinthObjectBase>> _objects;
};
