// The screen behind the footer's idol tab: a frame whose tabs open their contents, screens of their own, on
// top of it. It keeps the filter of the roster while the player moves between them.
#pragma once
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Screens/Main/BaseLoadWaitScreen.h"

class TabMenuSwitcher;

ENUM(UnitSceneContentVariety, Invalid, List, UnitTrust, Memory, PartyRegister)
struct UnitSceneContentVarietyExtensions {
  static ScreenName ToScreenName(UnitSceneContentVariety content);
  static bool HasScreen(ScreenName screen);
};

class UnitSceneContentSwitcher : public BaseLoadWaitScreen {
 public:
  HAS_FIELDS
  void Construct(Engine::Ptr<ScreenInstance> host, SceneParametersPtr parameters) override;
  static void Build(Engine::Ptr<UnitSceneContentSwitcher> screen);

 protected:
  Engine::Task<> Init(SceneParametersPtr parameters) override;

 private:
  Engine::Task<> OnTab(int index);
  Engine::Task<> SwitchContentFlow(UnitSceneContentVariety nextContent);
  void HideClosedTabs();
  Engine::Ptr<TabMenuSwitcher> _tabs;
  std::vector<UnitSceneContentVariety> _sceneContentVarieties;
  Engine::Ptr<ScreenChanger> _changer;
  SceneParametersPtr _parameters;
  UnitSceneContentVariety _nowContent = UnitSceneContentVariety::Invalid;
  bool _isChangingScene = false;
  int _tutorialContentID = 0;
};
