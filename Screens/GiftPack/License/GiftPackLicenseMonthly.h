// The normal and the premium monthly pass, side by side.
#pragma once
#include "Engine/Engine.h"

class GiftPackLicenseMonthlyItem;
class GiftPackSceneManager;

class GiftPackLicenseMonthly : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(Engine::Ptr<GiftPackSceneManager> shop);

 private:
  std::vector<Engine::Ptr<GiftPackLicenseMonthlyItem>> _cards;
};
