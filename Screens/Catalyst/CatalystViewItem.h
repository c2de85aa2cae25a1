// The card of a catalyst in a list.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Catalyst/BaseCatalystView.h"

class CatalystViewItem : public BaseCatalystView {};
