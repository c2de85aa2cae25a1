// What the tests see: the engine and the test library. Precompiled.
#pragma once
#include "Engine/Engine.h"

#include <gtest/gtest.h>
