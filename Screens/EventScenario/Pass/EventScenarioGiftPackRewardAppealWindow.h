// Advertises the two premium packs of a chronicle event with what they would give at once.
#pragma once
#include "Screens/EventScenario/Pass/ChroniclePass.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Window/VantorWindow.h"

class EventTopSceneManager;
class SaleCountdown;

class EventScenarioGiftPackRewardAppealWindow : public VantorWindow {
 public:
  HAS_FIELDS
  // When it leads on to the pass, `onClose` waits for that window.
  void Init(Engine::Action<> onClose, int eventID, Engine::Ptr<EventTopSceneManager> parentManager = {});

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;
  Engine::Task<> OnWindowClosed(Engine::Token token) override;

 private:
  struct PackView {
    Engine::Ptr<Engine::SceneObject> Root, VipIcon, Gifts;
    Engine::Ptr<Engine::Label> VipAmount;
    FIELDS(Root, VipIcon, Gifts, VipAmount)
    void Show(int64_t price, const Engine::Value& contents, const ChroniclePass::Gifts& reached) const;
  };
  void SetUI(const APIResult& reply);
  void OpenPass();

  PackView _packA, _packB;
  Engine::Ptr<Engine::Label> _textAppeal;
  Engine::Ptr<Engine::SceneObject> _blockBonus, _rootBonus;
  Engine::Ptr<SaleCountdown> _countdown;
  Engine::Ptr<Engine::Button> _buttonOpen;

  int _eventID = 0;
  Engine::Action<> _onClose;
  Engine::Ptr<EventTopSceneManager> _parentManager;
};
