// The tabs of the interior shop: each category shows one of its interiors.
#pragma once
#include "Screens/Hotel/Parts/InteriorCategoryTabs.h"

class InteriorIcon;

class InteriorShopCategoryButtons : public InteriorCategoryTabs {
 public:
  HAS_FIELDS

 protected:
  void OnStart() override;

 private:
  std::vector<Engine::Ptr<InteriorIcon>> _icons;
};
