/*
 * Clones map objects out of the template below this component. A type is turned into a name
 * through NamesOf, Copy finds the child of that name, and the clone is placed under the given
 * parent. Cells skip the lookup and come from a bound field.
 */
#include "Screens/Labyrinth/Object/LabyrinthObjFactory.h"

#include "Screens/Labyrinth/Object/LabyrinthEventLocation.h"
#include "Screens/Labyrinth/Object/LabyrinthObjectBase.h"
#include "Screens/Labyrinth/Object/LabyrinthPlayerUnit.h"

using namespace Engine;
using namespace LabyrinthConst;

FIELDS_IN(LabyrinthObjFactory, Component, _location, _objects)

Ptr<SceneObject> LabyrinthObjFactory::Copy(std::string_view name, Ptr<SceneObject> parent) const {
  auto original = object()->FindPath(name);
  // A name missing from the template stops here with that name in the message, instead of failing
  // on an empty pointer at Clone.
  if (!original) throw std::runtime_error(Format("the labyrinth has no object {0}", name));
  return original->Clone(parent);
}
Ptr<SceneObject> LabyrinthObjFactory::Create(ObjectType type, Ptr<SceneObject> parent) const {
  // The result of Find is dereferenced at once, so each type passed in needs an entry in NamesOf.
  return Copy(*NamesOf(type).Find(int64_t(type)), parent);
}
Ptr<LabyrinthPlayerUnit> LabyrinthObjFactory::CreateEnemy(EventType type, Ptr<SceneObject> parent) const {
  return Copy(*NamesOf(type).Find(int64_t(type)), parent)->Get<LabyrinthPlayerUnit>();
}
Ptr<LabyrinthEventLocation> LabyrinthObjFactory::CreateLocation(Ptr<SceneObject> parent) const {
  return _location->Clone(parent)->Get<LabyrinthEventLocation>();
}
