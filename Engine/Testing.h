// What the tests see: the engine and the test library. Precompiled.
#pragma once
#include <gtest/gtest.h>

#include "Engine/Engine.h"
