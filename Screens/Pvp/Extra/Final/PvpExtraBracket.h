// A knockout of eight players in three rounds. What the phase has not decided yet stays hidden.
#pragma once
#include "Engine/Engine.h"

class PvpExtraPlayerSlot;

class PvpExtraBracket : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr int FIRST_BLOCK_ROUND = 1, FIRST_BEST_8_ROUND = 4, ALL_PLAYERS = 64;
  // A match is told by its round and its odd position.
  void Show(const APIResult& tournament, int firstRound, int phase, Engine::Action<int, int> onReplay);

 private:
  void BindReplay(const Engine::Ptr<Engine::Button>& button, bool isDecided, std::function<void()> replay);

  // Round by round, from the top: a slot and the line that leads on from it, and a button for each two.
  std::vector<Engine::Ptr<PvpExtraPlayerSlot>> _slots;
  std::vector<Engine::Ptr<Engine::SceneObject>> _winLines;
  std::vector<Engine::Ptr<Engine::Button>> _replayButtons;
  Engine::Ptr<PvpExtraPlayerSlot> _userWinner;
  std::vector<Engine::Ptr<Engine::Label>> _heads;  // of the rounds, and of the winner
  float _undecidedAlpha = 1;                       // of the button for a match that cannot be replayed yet
};
