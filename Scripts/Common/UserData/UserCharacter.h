#pragma once

#include "Engine/Core/Fields.h"

// The player's trust with a character.
struct UserCharacter {
  int character_id = 0, trust_level = 0, trust_point = 0;
  FIELDS(character_id, trust_level, trust_point)
  static constexpr auto KEY = &UserCharacter::character_id;
};
