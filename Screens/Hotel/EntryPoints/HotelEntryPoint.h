// The dorm screen. It loads the player's dorm and shows it, or the dorm of the player whom the parameter
// "targetHotelUserId" names.
#pragma once
#include "Scripts/Common/SceneTemplates/BaseLoadWaitScreen.h"
#include "Scripts/Common/UI/BackKeyAcceptor.h"

class HotelSceneComponents;

class HotelEntryPoint : public BaseLoadWaitScreen, public IBackKeyScreen {
 public:
  HAS_FIELDS
  HotelEntryPoint();
  ~HotelEntryPoint() override;
  static Engine::Task<> Leave();
  void OnBackKey() override;

 protected:
  Engine::Task<> Init(SceneParametersPtr parameters) override;

 private:
  struct Stores;
  Engine::Ptr<HotelSceneComponents> _sceneComponents;
  std::unique_ptr<Stores> _stores;
};
