/*
 * Declares the map cell as a component and names its three bound fields.
 */
#include "Screens/Labyrinth/Object/LabyrinthEventLocation.h"

#include "Screens/Labyrinth/Object/LabyrinthObjectBase.h"

using namespace Engine;

COMPONENT(LabyrinthEventLocation)
FIELDS_IN(LabyrinthEventLocation, Component, TouchSpace, ObjectRoot, _arrow)
