// The crystals that a rank-up is about to spend: one icon for each kind, with its count.
#pragma once
#include "Scripts/Common/UI/ViewPool.h"

class ItemIcon;

class RankUpUsedMaterialsView : public Engine::Component {
 public:
  HAS_FIELDS
  void Show(const std::vector<int>& materialItemIds);  // one entry for each crystal

 private:
  Engine::Ptr<ItemIcon> _iconTemplate;
  ViewPool<ItemIcon> _rankUpItemIcons;
};
