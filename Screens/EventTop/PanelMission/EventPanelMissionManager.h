// The page of a sheet of panel missions. Each panel that is received uncovers a piece of the event's picture,
// and full rows, full columns and the full sheet bring rewards of their own.
#pragma once
#include "Screens/EventTop/EventContentsBase.h"
#include "Screens/EventTop/EventRequest.h"
#include "Screens/EventTop/PanelMission/EventPanelMissionAPI.h"

class EventPanelMissionBingoItem;
class EventPanelMissionPanelItem;
class GiftIcon;

class EventPanelMissionManager : public EventContentsBase {
 public:
  HAS_FIELDS
  void Init() override;
  static int MiddlePanelOf(int lineMissionId);  // its index

 protected:
  void OnCreate() override;

 private:
  void UpdateUI();
  void SetupUIPanel();
  void SetupUILines();
  void ShowCompletionReward();
  void Explain(const std::string& text);  // its first two lines

  void OnPanelSelect(int missionId);
  Engine::Task<> OnBingoSelect(int missionId);
  Engine::Task<EventGrant> ReceiveReward(int missionId);
  Engine::Task<> ReceivePanel(int missionId);
  Engine::Task<> OpenPanel(Engine::Ptr<EventPanelMissionPanelItem> panel);
  Engine::Task<> BingoEffect(std::vector<int> lineMissionIds);
  Engine::Ptr<Engine::SceneObject> PlayEffect(Engine::Ptr<Engine::SceneObject> origin,
                                              Engine::Ptr<EventPanelMissionPanelItem> over);
  void TransitionTo(const std::string& link);
  Engine::Task<> RefreshMissionStatus();
  void OnMoveShopNormal();

  Engine::Ptr<Engine::Image> _mainVisual, _panelCompBG;
  Engine::Ptr<Engine::Button> _buttonItemExchange, _buttonShop, _buttonChallenge;
  Engine::Ptr<Engine::SceneObject> _badgeButtonItemExchange, _missionPanelArea;
  Engine::Ptr<GiftIcon> _giftIcon;
  Engine::Ptr<Engine::Label> _textChallengeDate, _textExplainUp, _textExplainDown;
  std::vector<Engine::Ptr<EventPanelMissionPanelItem>> _missionPanelItemList;
  std::vector<Engine::Ptr<EventPanelMissionBingoItem>> _bingoItemList;  // rows, then columns
  Engine::Ptr<Engine::SceneObject> _effectPanel, _effectRow, _effectColumn;

  std::shared_ptr<EventPanelMissionAPI> _eventAPI;
  int _openingMissionId = 0;  // from its request to the end of its effects
};
