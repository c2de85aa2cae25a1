// Places for panels that a development build may lay over the game and its battles. They have no behaviour.
// Offered: nothing here uses it.
#pragma once
#include "Libraries/Orrel/Framework/BaseUIBehaviour.h"

// Gives the debug panels types that can be attached and hold their references but do nothing.
// Panels with buttons share a base whose empty `OnButton` swallows each press, and the others are
// bare components. The battle manager's tasks finish without waiting for anything, so code that
// awaits them simply carries on.
class InertDebugPanel : public BaseUIBehaviour {
 protected:
  void OnButton(std::string) override {}
};
class DebugPanelUI : public InertDebugPanel {};
class DebugPanelPopup : public InertDebugPanel {};
class DebugBattleControlUI : public InertDebugPanel {};
class DebugBattleStarterUI : public InertDebugPanel {};
class DebugBattleLooperUI : public InertDebugPanel {};

class DebugBattleStarterUnitUI : public Engine::Component {};
class DebugBattleStarterUnitSettingsUI : public Engine::Component {};
class DebugBattleLooperUnitUI : public Engine::Component {};
class DebugBattleUnitSkillUI : public Engine::Component {};

class DebugSettingButtonController : public InertDebugPanel {
 public:
  // Names `BaseUIBehaviour` as the parent because `InertDebugPanel`, which stands between them,
  // declares no fields of its own.
  FIELDS_OF(BaseUIBehaviour, _objButtonSample, _rtfButtonRoot)

 protected:
  // The empty override replaces the inherited `OnCreate`, so nothing is set up for this panel.
  void OnCreate() override {}

 private:
  Engine::Ptr<Engine::SceneObject> _objButtonSample, _rtfButtonRoot;
};
class DebugUIServerPanel : public Engine::Component {
 public:
  FIELDS(Panel, OrgButton, RtfContent)
  Engine::Ptr<Engine::SceneObject> Panel, OrgButton, RtfContent;
};
class DebugBattlePlayStatusUI : public Engine::Component {
 public:
  FIELDS(_txtStatus)

 private:
  Engine::Ptr<Engine::Label> _txtStatus;
};

class DebugBattleManager : public Engine::Component {
 public:
  // Static, so unlike the calls below it can be awaited without an instance.
  static Engine::Task<> Open() { co_return; }
  Engine::Task<> OpenStarter() { co_return; }
  Engine::Task<> StartBattle(bool /*isSilent*/, bool /*isLooper*/) { co_return; }
  void CloseStarter() {}
};
