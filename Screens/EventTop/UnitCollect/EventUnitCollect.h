// The page that rewards a new player for the number of idols he has collected.
#pragma once
#include "Screens/EventTop/EventContentsBase.h"
#include "Scripts/Common/MasterData/MstEventUnitCollect.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/UserData/UserEvent.h"

// Declares the page that sets a player's collected idols against a list of rewards. Init and
// ReceiveReward both pass a reply through ConvertAPIData into the data fields, and the gauge is
// drawn from those.
class EventUnitCollectGauge;

class EventUnitCollect : public EventContentsBase {
 public:
  HAS_FIELDS
  static constexpr const char* ITEM_COLLECTION_IMAGE_PATH = "EventScreen/UnitCollect/event_top_img_{0}.png";
  void Init() override;

 protected:
  void OnCreate() override;

 private:
  void ConvertAPIData(const APIResult& reply);
  void SetEventDescription();
  Engine::Task<> ReceiveReward(int rewardNumber);

  Engine::Ptr<Engine::Button> _btnSceneChangeGacha, _btnSceneChangeUnitRankUp, _btnSceneChangeMarket,
      _btnSceneChangeShop;
  Engine::Ptr<EventUnitCollectGauge> _eventUnitCollectGauge;
  Engine::Ptr<Engine::SceneObject> _objEventClose;
  // The number of labels decides how many lines of the description are shown.
  std::vector<Engine::Ptr<Engine::Label>> _textEventDescriptionList;
  Engine::Ptr<Engine::Image> _imageBG;

  std::vector<MstEventUnitCollectRewardSet> _rewardList;
  // Empty until a reply brings the record; Init tests this before it draws the gauge.
  std::optional<UserEventUnitCollect> _usrEventCollect;
  int _openDay = 0, _extensionDay = 0;
};
