// Which cell automatic progress opens next. The modes differ only in the kinds of cells that they prefer.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Const/LabyrinthConst.h"

class LabyrinthRecords;

namespace LabyrinthAutoProgressStrategy {
struct Orders {
  LabyrinthConst::AutoProgressMode Mode;
  int HealBelow = 0;  // of the lowest HP in the party
  bool IsStart = false;
};
// `nextCellIds` are in the order of the map. None: there is nothing to open now.
std::optional<int> SelectCell(const LabyrinthRecords& run, const std::vector<int>& nextCellIds,
                              Orders orders);
}  // namespace LabyrinthAutoProgressStrategy
