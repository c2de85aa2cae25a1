// Collects the rewards of some hours at once: free the first time of the day, then for gems.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class QuickBattleWindow : public VantorWindow {
 public:
  HAS_FIELDS
  std::function<void(Engine::Ptr<QuickBattleWindow>, bool isReceived)> OnClickReceive;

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
};
