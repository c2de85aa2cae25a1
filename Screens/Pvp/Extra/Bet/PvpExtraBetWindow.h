// The match of a block on which gold can be bet, and the bets so far with their winnings.
#pragma once
#include "Screens/Pvp/Extra/Final/PvpExtraPlayerSlot.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/NetManager.h"
#include "Scripts/Common/Window/VantorWindow.h"

class PvpExtraBetHistoryItem;

class PvpExtraBetWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static constexpr int PAYOUT = 2;  // times the stake
  void Init(int blockID, Engine::Action<> onReceived);
  // Cut to whole 億, or to steps of 10万.
  static std::string GetBetGoldString(int64_t gold);

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  struct Side {
    Engine::Ptr<PvpExtraPlayerSlot> Player;
    Engine::Ptr<Engine::Button> BetButton;
    Engine::Ptr<Engine::Label> ButtonText, Stake, Share;
    FIELDS(Player, BetButton, ButtonText, Stake, Share)
  };
  NetManager::ErrorPredicate Refusals();
  void SetData(const APIResult& reply);
  void ShowSide(const Side& side, const APIResult& player, int round, int64_t stake);
  void ShowHistory(const APIResult& bets);
  Engine::Task<> Bet(int roundID, int positionID, int64_t userID);
  Engine::Task<> ReceiveBetGold();
  Engine::Task<> Replay(Engine::Value bet);

  std::vector<Side> _sides;
  Engine::Ptr<Engine::SceneObject> _rootBet, _rootNoBet, _rootNoHistory, _historyContent;
  Engine::Ptr<Engine::Label> _textGold, _textRoundName, _textClose, _textReceiveGold;
  Engine::Ptr<PvpExtraBetHistoryItem> _historyItem;
  Engine::Ptr<Engine::Button> _buttonClose, _buttonCancel, _buttonReceive;
  Engine::Action<> _onReceived;
  int _blockID = 0;
};
