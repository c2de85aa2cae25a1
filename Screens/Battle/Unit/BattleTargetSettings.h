// By which rule a unit chooses one of its targets.
#pragma once
#include "Screens/Battle/StateEffect/TargetSettings.h"
