// Collects the rewards of some hours at once: free the first time of the day, then for gems.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class QuickBattleWindow : public VantorWindow {
 public:
  HAS_FIELDS
  // `onUpdated` follows each answer of the server, with whether rewards were received.
  void Init(Engine::Action<bool> onUpdated) { _onUpdated = std::move(onUpdated); }

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  void ShowState();
  Engine::Task<> UpdateTime();
  Engine::Task<> Receive(bool canReceive);
  static void ReloadHomeScene();

  Engine::Ptr<Engine::Label> _textRemainCount, _textTime;
  Engine::Ptr<Engine::SceneObject> _objCostView;
  Engine::Ptr<Engine::Label> _textCost;
  Engine::Ptr<Engine::Button> _buttonYes, _buttonClose;
  Engine::Action<bool> _onUpdated;
};
