// The slots of a rank-up: each shows the crystal chosen for it, or what it waits for.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/MasterData/MstUnit.h"

class ItemIcon;

class RankUpMaterialsView : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(std::vector<MstUnitRankUpMaterial> mstUnitRankUpMaterials);
  // `needUniqueItemId`: the one crystal that fits; 0 when several do.
  void UpdateView(const std::vector<int>& userItems, bool isBadge, int needUniqueItemId);
  bool IsFilledMaterials() const { return _isFilledMaterials; }  // never without slots

 private:
  Engine::Ptr<ItemIcon> _rankUpMaterialIconTemplate;
  Engine::Picture _blankSprite;
  std::vector<Engine::Ptr<ItemIcon>> _materialItemIcons;
  std::vector<MstUnitRankUpMaterial> _mstUnitRankUpMaterials;
  bool _isFilledMaterials = false;
};
