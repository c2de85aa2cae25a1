// Asks before a paid draw. A tick spares the question for the rest of the day.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class CheckBoxButton;
class CurrencyFluctuationView;

class GachaConfirmWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(std::string message, int useItemId, int64_t useItemAmount, std::function<void()> onClickDraw);
  static std::string TodayMarker();  // of this day and this player

 private:
  using VantorWindow::Init;
  void Answer(std::string marker);
  Engine::Ptr<Engine::Label> _textMessage;
  Engine::Ptr<CurrencyFluctuationView> _currencyFluctuationView;
  Engine::Ptr<CheckBoxButton> _checkBoxButton;
  Engine::Ptr<Engine::Button> _buttonDraw, _buttonNo;
};
