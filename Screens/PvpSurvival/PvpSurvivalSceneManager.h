// The survival stage: pages of areas that pay coin while they are held, and that others may take by a battle.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/SceneParameters.h"
#include "Screens/Pvp/Shared/PvpScreen.h"
#include "Screens/PvpSurvival/AreaInfo.h"
#include "Screens/PvpSurvival/PvpSurvivalModel.h"
#include "Screens/PvpSurvival/PvpSurvivalRecords.h"
#include "Scripts/Common/GiftData.h"

// Declared only, as this header holds the views just by pointer; the source file includes them.
class PvpSurvivalAreaView;
class PvpSurvivalCurrentPlaceInfoView;
class PvpSurvivalPagerView;

// The buttons, the model's events and the windows all end in the private methods here. Those that
// return a Task wait for a request or for another such method.
class PvpSurvivalSceneManager : public PvpScreen {
 protected:
  HAS_FIELDS
  Engine::Task<> Init(SceneParametersPtr parameters) override;
  void SetupGlobalButtons() override;

 private:
  void BindButtons();
  void ShowHeader();
  void Redraw();
  void ShowTickets();
  Engine::Task<> ShowFooter(Engine::Token shown);
  Engine::Task<> ChangePage(int pageId);
  Engine::Task<> ReloadPage(int pageId);
  // Opens the whole screen anew, whereas ReloadPage fetches just one page into the present model.
  Engine::Task<> ReloadScene();
  void OnDailyChanged();
  void OpenReceiveSurvivalCoinWindow(const GiftData::AddAndSend& gifts, bool isAbortCoin);
  // On false the message is already up and a reload follows when it closes, so the caller has only
  // to stop.
  bool Accept(const PvpSurvivalValidateMessage& verdict);
  Engine::Task<> OnArea(AreaInfo area);
  Engine::Task<> KeepArea(int pageId, int pageIndex);
  Engine::Task<> EndOccupation();
  Engine::Task<> OpenCancelWindowAsync(bool shouldShowSpecialDisplayForEasyArea);
  Engine::Task<> OnEasyArea();
  // Wraps a step for a window that may outlive the screen.
  std::function<Engine::Task<>()> Awaitable(std::function<Engine::Task<>()> step);
  Engine::Task<> OfferJack(AreaInfo area);
  void Jack(const PvpSurvivalModel::BattleData& battle);
  bool UpdateValidateResult(const APIResult& finishReply);
  void OpenConfirmAdditionalTicket();
  Engine::Task<> BuyTicket();
  Engine::Task<> OpenSearch();
  Engine::Task<> OpenRanking();
  Engine::Task<> OpenHistory();
  Engine::Task<> ShowStats(PvpSurvivalBattleHistory history);

  // The members from here to _maskAddTicket are named in FIELDS_IN in the source file, and a new
  // one belongs there too.
  Engine::Ptr<PvpSurvivalAreaView> _areaView;
  Engine::Ptr<PvpSurvivalPagerView> _pagerView;
  Engine::Ptr<PvpSurvivalCurrentPlaceInfoView> _currentPlaceInfoView;
  Engine::Ptr<Engine::Label> _textSeason, _closeTime, _txtPoolName, _txtPoolDetail, _textVipBoost,
      _textTotalArea, _textJackableCount;
  Engine::Ptr<Engine::Button> _buttonReturn, _buttonEasyArea, _buttonRanking, _buttonSearch,
      _buttonAreaCancel, _buttonAreaComplete, _buttonHistory, _buttonMarket, _buttonAddTicket;
  Engine::Ptr<Engine::SceneObject> _rootHistoryBadge, _rootMarketBadge, _maskAddTicket;
  // Set at the start of Init, before a handler can run, so the methods use it unchecked.
  Engine::Ptr<PvpSurvivalModel> _model;
  SceneParametersPtr _parameters;
  // Belongs to the loop of ShowFooter; each Redraw renews it.
  Engine::CancelSource _footer;
};
