// Plays one roll back: the dice, the walk with what happens on the way, then the outcomes in a fixed order.
// The records are those after the roll from the start; the board catches up with them step by step.
#pragma once
#include "Screens/Sugoroku/SugorokuRoll.h"

class SugorokuBoard;
class SugorokuDiceView;
class SugorokuSceneManager;
class SugorokuSimpleItemGetUI;
struct SugorokuData;

class SugorokuTurn : public Engine::Component {
 public:
  HAS_FIELDS
  enum class End { DONE, REROLL };
  void Init(Engine::Ptr<SugorokuSceneManager> screen, Engine::Ptr<SugorokuBoard> board);
  Engine::Task<End> Play(APIResult reply);

 private:
  using Gifts = std::vector<GiftData>;
  SugorokuData& Data() const;
  const UserSugoroku& Player() const;
  void Apply(APIResult reply);
  Engine::Task<> ShowDice();

  // ---- on the way
  Engine::Task<bool> Walk();  // false when the lap of a visit has ended it
  Engine::Task<> EndVisit();
  Engine::Task<> PassOwnSpace(int spaceId, bool isLastStep);
  Engine::Task<> PassStart();
  Engine::Task<> PassMarket(int spaceId);
  Engine::Task<> PassWaitingRoom(SugorokuReward room);

  // ---- after the move
  Engine::Task<End> PlayOutcomes();
  Engine::Task<> PlayItems();
  Engine::Task<> PlayRandomEvent(SugorokuReward event);
  Engine::Task<> GatherItem();
  Engine::Task<> ShowItems(Gifts giftList);
  void OpenSimpleItemGetUI(int itemID, int64_t amount);
  Engine::Task<> PlayLevelUp();
  Engine::Task<> UseUpSpace(std::string title, std::string message);
  Engine::Task<> PlaySlotAndOpenRecieveWindow();
  Engine::Task<> PlayPresentBox();
  Engine::Task<> PlaySurprise();
  Engine::Task<> PlayLostReward();
  Engine::Task<> DrawNewTickets();
  std::string RewardTitle(std::string atHome) const;

  Engine::Ptr<SugorokuDiceView> _diceView;
  Engine::Ptr<SugorokuSimpleItemGetUI> _templateSimpleItemGetUI;
  Engine::Ptr<Engine::SceneObject> _rootSimpleUI;

  Engine::Ptr<SugorokuSceneManager> _screen;
  Engine::Ptr<SugorokuBoard> _board;
  SugorokuRoll _roll;
  UserSugoroku _last;  // before the roll
  bool _startAtAssistantSpace = false;
  int _currentSpaceID = 0;  // where the figure stands
};
