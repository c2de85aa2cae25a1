// A bet that the player has placed, and how it has turned out.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Pvp/Extra/Final/PvpExtraPlayerSlot.h"

class PvpExtraBetHistoryItem : public Engine::Component {
 public:
  HAS_FIELDS
  // The gold that waits to be received for it.
  int64_t Init(const APIResult& bet, Engine::Action<> onReplay);

 private:
  struct Side {
    Engine::Ptr<PvpExtraPlayerSlot> Player;
    Engine::Ptr<Engine::SceneObject> BetMark, WinMark, LoseMark;
    FIELDS(Player, BetMark, WinMark, LoseMark)
  };
  static void ShowSide(const Side& side, const APIResult& player, bool isDecided, bool isWinner);

  std::vector<Side> _sides;
  Engine::Ptr<Engine::Label> _textRoundName, _textAmount;
  Engine::Ptr<Engine::SceneObject> _titleWon, _titleLost, _notReceived;
  Engine::Ptr<Engine::Button> _buttonReplay;
  Engine::Color _wonColor, _lostColor;
};
