// The archive in which episodes are read again: a frame around tabs, each of which is a screen of its own.
#pragma once
#include "Scripts/Common/SceneTemplates/BaseLoadWaitScreen.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"

class TheaterRoomSharedSceneComponents;
class TheaterTabEntryPointBase;

class TheaterRoomEntryPoint : public BaseLoadWaitScreen {
 public:
  HAS_FIELDS
  void Construct(Engine::Ptr<ScreenInstance> hostScene, SceneParametersPtr parameters) override;

 protected:
  Engine::Task<> Init(SceneParametersPtr parameters) override;

 private:
  Engine::Task<> ChangeScene(int tabIndex, Engine::Token latest);
  void GoBack();

  Engine::Ptr<TheaterRoomSharedSceneComponents> _sceneComponents;
  Engine::Ptr<ScreenChanger> _screenChanger;
  SceneParametersPtr _sceneParameters;
  ScreenName _nowTabSceneName = ScreenName::Invalid;
  Engine::Ptr<TheaterTabEntryPointBase> _nowTab;
  Engine::CancelSource _tabChange;
};
