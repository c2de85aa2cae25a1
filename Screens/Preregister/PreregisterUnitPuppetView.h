// The large figure of one idol, and where a touch meets her.
#pragma once
#include "Engine/Engine.h"

class PuppetImage;

class PreregisterUnitPuppetView : public Engine::Component {
 public:
  HAS_FIELDS
  // The occasions of her lines.
  enum SerifType { SERIF_TYPE_NONE = -1, SERIF_TYPE_ALONE, SERIF_TYPE_HEAD, SERIF_TYPE_BODY = 3 };

  // In place of one who is still loading.
  void Show(int unitId) { ShowPuppet(unitId, false).Forget(); }
  void ShowWithAdjustHeight(int unitId) { ShowPuppet(unitId, true).Forget(); }  // all heads at one height
  void Hide();
  void SetExpression(const std::string& expression);
  SerifType GetSerifType() const;  // under the pointer

 private:
  Engine::Task<> ShowPuppet(int unitId, bool isAdjustHeight);

  Engine::Ptr<PuppetImage> _puppetImage;
  float _modelScale = 1, _heightAdjustment = 0;
  Engine::CancelSource _load;
};
