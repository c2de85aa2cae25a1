// The crystals that the player chooses for one rank-up, of an idol or of a crystal: which ones fit, and how
// many it takes.
#pragma once
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Unit/UtilRankUp.h"

class RankUpMaterialSelection {
 public:
  struct Target {
    int unitId = 0, campId = 0, rank = 0;
    int itemId = 0;  // of a crystal that is raised; it is none of its own materials
  };
  RankUpMaterialSelection() = default;
  RankUpMaterialSelection(Target target, const std::vector<int>& offeredItemIds);

  const std::vector<MstUnitRankUpMaterial>& Slots() const { return _slots; }
  const UtilRankUp::Crystals& Candidates() const { return _candidates; }  // owned, and they fit
  const std::vector<int>& Chosen() const { return _chosen; }              // one entry for each crystal
  int NeededItemId() const;                                               // 0 when several kinds fit
  int64_t CountOf(int itemId) const;
  bool IsFilled() const { return !_slots.empty() && _chosen.size() >= _slots.size(); }

  void Add(int itemId);  // as long as a slot and such a crystal are left
  void Remove(int itemId);

 private:
  bool Fits(int itemId) const;
  Target _target;
  std::vector<MstUnitRankUpMaterial> _slots;  // the first one says what fits
  UtilRankUp::Crystals _candidates;
  std::vector<int> _chosen;
};
