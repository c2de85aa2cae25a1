// Asks before a draw is paid, unless the player has had enough of that for today.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class CheckBoxButton;
class CurrencyFluctuationView;

class GachaConfirmWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static bool IsSkippedToday();
  void Init(std::string message, int useItemId, int64_t useItemAmount, Engine::Action<> onClickDraw);

 private:
  void Answer(bool isSkippedToday);

  Engine::Ptr<CheckBoxButton> _checkBoxButton;
  Engine::Ptr<Engine::Label> _textMessage;
  Engine::Ptr<CurrencyFluctuationView> _currencyFluctuationView;
  Engine::Ptr<Engine::Button> _buttonDraw, _buttonNo;
};
