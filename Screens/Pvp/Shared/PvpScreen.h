// Base of the screens of the leagues: their header, and the ways to the party screen, the market and back.
#pragma once
#include "Screens/Global/GlobalResourcesView.h"
#include "Screens/Pvp/Shared/PvpMatch.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/SceneTemplates/BaseLoadWaitScreen.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/UI/CurrencyViewExtensions.h"
#include "Scripts/Const/BattleConst.h"

class CheckBoxButton;

using AppConstData::Item::ItemId;

class PvpScreen : public BaseLoadWaitScreen {
 public:
  using OnSaved = Engine::Action<APIResult>;
  // Opens the party screen for parties that are only saved.
  void EditParties(BattleConst::StageMode stageMode, const PvpMatch::Parties& parties, OnSaved onSaved);
  // The counters of the header; by default with what the player owns.
  static void UpdateCounter(ItemId item, int64_t amount = CurrencyViewExtensions::OWNED);

 protected:
  // Takes the frame of the home screen away. The title comes once `Init` has ended.
  void Enter(std::string title, std::string helpKey);
  // The help button and the counters.
  virtual void SetupGlobalButtons();
  // The gems and these, in place of the usual ones.
  void ShowCounters(std::vector<GlobalResourcesView::ViewData> counters);
  static void InitSkipCheck(const Engine::Ptr<CheckBoxButton>& check);
  Engine::Task<> GoBack(ScreenName fallback);

 private:
  std::string _helpKey;
};
