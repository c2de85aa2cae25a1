// A page with every widget of the engine.
#pragma once
#include "Engine/Engine.h"

void ShowWidgets(std::function<void()> ask);
