// What records, rules and the battle simulation see: values, fields, texts, and the standard headers they
// need. No objects of the scene, no tasks, no drawing. Precompiled.
#pragma once
#include <algorithm>
#include <cmath>
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "Engine/Core/Enum.h"
#include "Engine/Core/Fields.h"
#include "Engine/Core/Precompiled.h"
#include "Engine/Data/Format.h"
#include "Engine/Data/Random.h"
#include "Engine/Data/Sort.h"
#include "Engine/Data/Text.h"
#include "Engine/Data/Value.h"
