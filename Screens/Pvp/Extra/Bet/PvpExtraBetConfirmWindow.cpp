#include "Screens/Pvp/Extra/Bet/PvpExtraBetConfirmWindow.h"

#include "Screens/Pvp/Extra/Final/PvpExtraPlayerSlot.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/WindowName.h"

using namespace Engine;

COMPONENT(PvpExtraBetConfirmWindow)
FIELDS_IN(PvpExtraBetConfirmWindow, VantorWindow, _player, _textBetGold, _textRewardGold, _buttonCancel,
          _buttonOK)

void PvpExtraBetConfirmWindow::Create(APIResult player, std::string betGold, std::string rewardGold,
                                      Action<> onOK) {
  ShowWindow<PvpExtraBetConfirmWindow>(WindowName::PVP_EXTRA_BET_CONFIRM_WINDOW,
                                       [=](auto window) { window->Init(player, betGold, rewardGold, onOK); });
}
void PvpExtraBetConfirmWindow::Init(const APIResult& player, std::string betGold, std::string rewardGold,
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
