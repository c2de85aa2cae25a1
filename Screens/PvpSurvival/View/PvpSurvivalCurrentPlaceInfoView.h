// The area that the player holds, and the coin that it has gathered.
#pragma once
#include "Screens/PvpSurvival/AreaInfo.h"

class PvpSurvivalPBMCoinView;

class PvpSurvivalCurrentPlaceInfoView : public Engine::Component {
 public:
  HAS_FIELDS
  void Set(const AreaInfo* area, float vipBoost, int areaKeepCompletionSec);

 private:
  Engine::Ptr<Engine::Image> _backGroundImage;
  Engine::Ptr<Engine::SceneObject> _rootOffObject, _rootOnObject;
  Engine::Ptr<Engine::Label> _placeText, _currentAcquireCoinAmountText;
  Engine::Ptr<PvpSurvivalPBMCoinView> _coinView;
  Engine::Color _onColor, _offColor;
};
