#include "Screens/Pvp/Extra/Bet/PvpExtraBetConfirmWindow.h"

#include "Screens/Pvp/Extra/Final/PvpExtraPlayerSlot.h"

using namespace Engine;

COMPONENT(PvpExtraBetConfirmWindow)
FIELDS_IN(PvpExtraBetConfirmWindow, VantorWindow, _player, _textBetGold, _textRewardGold, _buttonCancel,
          _buttonOK)

void PvpExtraBetConfirmWindow::Init(const Value& player, std::string betGold, std::string rewardGold,
                                    Action<> onOK) {
  _player->ShowPlayer(player);
  _textBetGold->text = std::move(betGold);
  _textRewardGold->text = std::move(rewardGold);
  _buttonCancel->OnlyOnClick(this, [this] { Close(); });
  _buttonOK->OnlyOnClick(this, [this, onOK] {
    onOK();
    Close();
  });
}
