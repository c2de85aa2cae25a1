// The small now-loading text: shown while any of several waits holds. Each holder raises and lowers its own.
#pragma once
#include "Engine/Engine.h"
#include "Libraries/Orrel/Utils/MultiFlagsValue.h"

class NowLoadingText : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr uint32_t WAIT_RESOURCE_LOAD = 1, WAIT_NET_LOAD = 2, WAIT_SCENE_TRANSITION = 4,
                            WAIT_SETUP_ACOUNT = 8, WAIT_MASH_BUTTON = 16;
  void Initialize();
  void ShowLoadingText(bool isShow, uint32_t waitKey);

 private:
  Engine::Ptr<Engine::SceneObject> _nowLoadingObj;
  MultiFlagsValue _showNowLoading;
};
