// The shop in which the chronicle's item is traded for rewards.
#pragma once
#include "Scripts/Common/MasterData/MstEventScenario.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/UI/ViewPool.h"
#include "Scripts/Common/UserData/UserEventScenario.h"
#include "Scripts/Common/Window/VantorWindow.h"

// Declares the shop window and its row. The window owns the lines, the player's counts and the
// pool of rows; a row keeps no data of its own and reports the player's choice through the
// callback it was given.
class EventTopSceneManager;
class GiftIcon;

class EventScenarioExchangeItem : public Engine::Component {
 public:
  HAS_FIELDS
  static std::string LimitText(int remaining);
  // Remaining is how often the line may still be taken, before the player's items are considered.
  // onExchange receives the confirmed count.
  void Init(const MstEventScenarioExchange& line, int remaining, Engine::Action<int> onExchange);

 private:
  Engine::Ptr<GiftIcon> _iconPrice, _iconReward;
  Engine::Ptr<Engine::Label> _textName, _textLimit;
  Engine::Ptr<Engine::Button> _buttonExchange;
  Engine::Ptr<Engine::SceneObject> goGrayout;
};

class EventScenarioExchangeWindow : public VantorWindow {
 public:
  // The manager is optional; with one, its buttons are refreshed after a trade.
  HAS_FIELDS
  void Init(int eventID, Engine::Ptr<EventTopSceneManager> parentManager = {});

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  // Serves the first load and the reply to a trade alike, so both must carry the tables in the
  // same blocks.
  void SetData(const Engine::Value& reply);
  void SetUI();
  Engine::Task<> ExchangeItem(MstEventScenarioExchange line, int count);

  Engine::Ptr<Engine::Image> _imageItem;
  Engine::Ptr<Engine::Label> _textOwned;
  Engine::Ptr<EventScenarioExchangeItem> _rowTemplate;

  int _eventID = 0;
  Engine::Ptr<EventTopSceneManager> _parentManager;
  Table<MstEventScenarioExchange> _lines;
  // Joined to _lines by exchange_id; a line that was never taken may have no entry.
  Table<UserEventScenarioExchange> _counts;
  ViewPool<EventScenarioExchangeItem> _rows;
};
