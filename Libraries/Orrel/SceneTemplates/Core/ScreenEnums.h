// Kinds and modes of screen changes.
#pragma once
#include "Engine/Core/Enum.h"

ENUM(LoadOperationState, Undefined = -1, Invalid, Prepared, Loading, Success, Failed)
ENUM(LoadSceneMode, Single, Stack, Keep)
ENUM(SceneChangeType, Execute, Add, Restore)

struct SceneChangeTypeExtensions {
  static const std::string& ToDisplayString(SceneChangeType type) {
    if (auto* name = NamesOf(type).Find(int64_t(type))) return *name;
    throw std::logic_error("no such kind of screen change");
  }
};

// The library knows screens by number; a game numbers them with an enumeration of its own.
struct ScreenId {
  int Value;
  ScreenId(int value) : Value(value) {}
  template <class E>
    requires std::is_enum_v<E>
  ScreenId(E value) : Value(int(value)) {}
  operator int() const { return Value; }
};
