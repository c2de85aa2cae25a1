// The pass of a chronicle event: a track of levels with free and premium rewards. Every reply brings the
// whole pass, and all rows are built anew from it.
#pragma once
#include "Screens/EventScenario/Pass/ChroniclePass.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Window/VantorWindow.h"

class CurrencyView;
class EventScenarioGiftPackRewardItem;
class EventTopSceneManager;
class GiftPackPurchaseButton;
class SaleCountdown;

// Init must run before Prepare, which sends the event ID. After that, claims and purchases all end
// in SetUI.
class EventScenarioGiftPackRewardWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(int eventID, Engine::Ptr<EventTopSceneManager> parentManager = {});

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  // Builds the parameters for loading, claiming and buying alike.
  Engine::Value::Map PassParameters(Engine::Value::Map more = {}) const;
  void SetUI(const APIResult& reply);
  void ShowPoints(const APIResult& reply);
  void ShowLevels();
  void ShowEpisode(const MstEpisodeEvent& episode, int needPoint) const;
  // Guards the unlock button as well as each step towards a purchase.
  bool CanUnlock() const;
  void OnSaleOver();
  void Leave(Engine::Task<> change);

  // Sends one claim to the server; `operation` is its name there, such as addGiftReward.
  Engine::Task<> AddGiftPackReward(std::string operation, Engine::Value::Map parameters);
  // Claims all that is due, then runs `closeCheck` to dismiss the check window.
  Engine::Task<> AddAllGiftPackReward(Engine::Action<> closeCheck);
  void AskForPremium();
  void OpenUnlockWindow();
  Engine::Task<> Purchase();

  // _content also tells Prepare whether the reply held a pass.
  Engine::Ptr<Engine::SceneObject> _content, _levels, _badgeTheater;
  Engine::Ptr<Engine::Image> _imagePass;
  Engine::Ptr<Engine::Label> _textTitle;
  Engine::Ptr<CurrencyView> _currencyView;
  Engine::Ptr<SaleCountdown> _countdown;
  Engine::Ptr<GiftPackPurchaseButton> _buttonUnlock;
  Engine::Ptr<Engine::Button> _buttonInfo, _buttonReceiveAll, _buttonTheater, _maskTheater;
  // Copied once for each level whenever the rows are rebuilt.
  Engine::Ptr<EventScenarioGiftPackRewardItem> _rowTemplate;

  int _eventID = 0;
  // May be null; a claim then skips the reload of the event top.
  Engine::Ptr<EventTopSceneManager> _parentManager;
  // The pass of the latest reply that had one. Rows hold callbacks into this window, not
  // references into it.
  MstGiftPack _pass;
};
