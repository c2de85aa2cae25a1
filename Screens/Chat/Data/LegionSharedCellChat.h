// A venue of the territory tour that a player has shared with the tour community.
#pragma once
#include <optional>

#include "Engine/Core/Fields.h"

struct LegionChatSharedCellData {
  std::string n;  // its name
  int x = 0, y = 0;
  FIELDS(n, x, y)
};

struct LegionSharedCellChat {
  LegionChatSharedCellData CellData;
  FIELDS(CellData)

  static std::optional<LegionSharedCellChat> FromJson(std::string_view json);
  std::string ToJson() const;
};
