#include "Screens/Catalyst/CatalystUI.h"

using namespace Engine;

COMPONENT(CatalystUI)
FIELDS_IN(CatalystUI, BaseCatalystView, _selectImage)
