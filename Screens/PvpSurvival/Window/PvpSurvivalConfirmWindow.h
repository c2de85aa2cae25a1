// Base of the questions whose yes is a request: they close once it has succeeded.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class PvpSurvivalConfirmWindow : public VantorWindow {
 public:
  HAS_FIELDS
  using Step = std::function<Engine::Task<>()>;

 protected:
  void BindAnswers(Step onClickYes);

 private:
  Engine::Task<> Answer(Step step);

  Engine::Ptr<Engine::Button> _buttonYes, _buttonNo;
};
