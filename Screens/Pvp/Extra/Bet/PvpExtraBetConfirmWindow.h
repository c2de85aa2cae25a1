// Asks before gold is bet on a player.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class PvpExtraPlayerSlot;

class PvpExtraBetConfirmWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(const Engine::Value& player, std::string betGold, std::string rewardGold, Engine::Action<> onOK);

 private:
  Engine::Ptr<PvpExtraPlayerSlot> _player;
  Engine::Ptr<Engine::Label> _textBetGold, _textRewardGold;
  Engine::Ptr<Engine::Button> _buttonCancel, _buttonOK;
};
