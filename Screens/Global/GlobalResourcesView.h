// The currency counters of the header: gems, experience and gold always, others as long as a screen wants
// them.
#pragma once
#include "Scripts/Common/UI/CurrencyView.h"
#include "Scripts/Common/UI/CurrencyViewExtensions.h"

class GlobalResourcesView : public Engine::Component {
 public:
  HAS_FIELDS
  struct ViewData {
    int ItemId = 0;
    int64_t Amount = CurrencyViewExtensions::OWNED;
    std::function<void()> OnClickPlusButton;  // none: there is no plus
    bool ShowGrayOut = false;                 // a grey plus in its place, with an action of its own
    std::function<void()> OnClickGrayoutPlusButton;
    Engine::Ptr<::CurrencyView> CurrencyView;
  };
  Engine::Task<> InitAsync();
  Engine::Task<> AddView(ViewData resourceData, Engine::Token token = {}, bool setupView = false);
  void UpdateView(const ViewData& resourceData);
  void EnableView(bool isEnable, int itemId);
  void EnableAllView(bool isEnable);
  void UpdateGlobalResourceView();
  void ResetResourceView();  // only gems, experience and gold, and all of them
  Engine::Ptr<CurrencyView> GetCurrencyView(int itemId);
  static Engine::Task<> OpenGemShop();
  static Engine::Task<> OpenShop(int menuIndex, int subIndex);  // or tells when it will be released

 private:
  ViewData* Find(int itemId);
  Engine::Ptr<Engine::SceneObject> _currencyViewRoot;
  Engine::Ptr<CurrencyView> _currencyView;  // hidden: the counters are copies of it
  Engine::Map<int, ViewData> _currencyViewDataDict;
};
