#include "Screens/Catalyst/CatalystViewItem.h"

using namespace Engine;

COMPONENT(CatalystViewItem)
