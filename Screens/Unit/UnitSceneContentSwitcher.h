// The screen behind the footer's idol tab: a frame whose tabs open their contents, screens of their own, on
// top of it. It keeps the filter of the roster while the player moves between them.
#pragma once
#include "Scripts/Common/SceneTemplates/BaseLoadWaitScreen.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"

class TabMenuSwitcher;

ENUM(UnitSceneContentVariety, Invalid, List, UnitTrust, Memory, PartyRegister)
struct UnitSceneContentVarietyExtensions {
  static ScreenName ToScreenName(UnitSceneContentVariety content);
};

class UnitSceneContentSwitcher : public BaseLoadWaitScreen {
 public:
  HAS_FIELDS
  static constexpr const char* PARAM_KEY_CONTENT = "sceneContent";
  void Construct(Engine::Ptr<ScreenInstance> host, SceneParametersPtr parameters) override;

 protected:
  Engine::Task<> Init(SceneParametersPtr parameters) override;

 private:
  Engine::Task<> OnTabChanged(int index);
  Engine::Task<> SwitchContentFlow(UnitSceneContentVariety nextContent);
  int TabOf(UnitSceneContentVariety content) const;
  void ShowFrame();
  void ShowBadges();

  Engine::Ptr<TabMenuSwitcher> _tabs;
  std::vector<UnitSceneContentVariety> _sceneContentVarieties;  // by tab
  Engine::Ptr<ScreenChanger> _changer;
  SceneParametersPtr _parameters;
  UnitSceneContentVariety _nowContent = UnitSceneContentVariety::Invalid;
  bool _isChangingScene = false;
  int _tutorialContentID = 0;
};
