#pragma once
#include <cstdint>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"

struct MstArtifact;

// An owned charm.
struct UserArtifact {
  int64_t user_id = 0;
  int artifact_id = 0;
  int level = 0;  // its level, 0 to 5
  Engine::DateTime create_time, update_time;
  FIELDS(user_id, artifact_id, level, create_time, update_time)
  static constexpr auto KEY = &UserArtifact::artifact_id;

  const ::MstArtifact* MstArtifact() const;
  struct CanReinforce {
    bool possible = false, needsGenericMaterial = false;
  };
  CanReinforce CheckCanReinforce() const;
};

// An idol wears a charm. Several may wear the same.
struct UserArtifactEquip {
  int64_t user_id = 0;
  int artifact_id = 0;  // the worn charm
  int64_t user_unit_id = 0;
  Engine::DateTime create_time, update_time;
  FIELDS(user_id, artifact_id, user_unit_id, create_time, update_time)
  static constexpr auto KEY = &UserArtifactEquip::user_unit_id;
};
