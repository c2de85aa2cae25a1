#include "Screens/Pvp/Extra/Bet/PvpExtraBetHistoryItem.h"

#include "Screens/Pvp/Extra/Bet/PvpExtraBetWindow.h"
#include "Screens/Pvp/Extra/Final/PvpExtraPlayerSlot.h"

using namespace Engine;

FIELDS_IN(PvpExtraBetHistoryItem, Component, _sides, _textRoundName, _textAmount, _titleWon, _titleLost,
          _notReceived, _buttonReplay, _wonColor, _lostColor)

int64_t PvpExtraBetHistoryItem::Init(const APIResult& bet, Action<> onReplay) {
  const int64_t stake = bet["bet_gold"].Or(int64_t(0)), winnings = PvpExtraBetWindow::PAYOUT * stake;
  const bool isDecided = bet["is_win"].Or(0) >= 1, isWon = bet["is_win"].Or(0) == 1;
  const bool isWaiting = isWon && !bet["received"].Or(0), isLeftWinner = bet["position_id"].Or(0) % 2 == 1;
  _textRoundName->text = bet["round_name"].Or("");
  _textAmount->text = (isWon       ? "+"
                       : isDecided ? "-"
                                   : "") +
                      PvpExtraBetWindow::GetBetGoldString(isWon ? winnings : stake);
  if (isDecided) _textAmount->color = isWon ? _wonColor : _lostColor;
  _titleWon->SetActive(isWon);
  _titleLost->SetActive(isDecided && !isWon);
  _notReceived->SetActive(isWaiting);
  _buttonReplay->object()->SetActive(isDecided);
  _buttonReplay->OnlyOnClick(this, onReplay);
  ShowSide(_sides[0], bet["left_user"], isDecided, isLeftWinner);
  ShowSide(_sides[1], bet["right_user"], isDecided, !isLeftWinner);
  return isWaiting ? winnings : 0;
}
void PvpExtraBetHistoryItem::ShowSide(const Side& side, const APIResult& player, bool isDecided,
                                      bool isWinner) {
  side.Player->ShowPlayer(player);
  side.BetMark->SetActive(player["is_bet"].Or(0) != 0);
  side.WinMark->SetActive(isDecided && isWinner);
  side.LoseMark->SetActive(isDecided && !isWinner);
}
