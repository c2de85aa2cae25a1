// A guard has caught the player, who pays to go on or goes home. Nothing else closes it.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class SugorokuCapturedWindow : public VantorWindow {
 public:
  HAS_FIELDS
  // Whether the player pays; none if the window is gone without a choice.
  static Engine::Task<std::optional<bool>> Create(Engine::Token flow);
  void Close() override;

 protected:
  Engine::Task<> Prepare(Engine::Token) override;

 private:
  void Choose(bool pays);

  Engine::Ptr<Engine::Button> _buttonNo, _buttonYes;
  Engine::Ptr<Engine::Label> _textMessage, _textLeftCost, _textRightCost;
  Engine::Ptr<Engine::Image> _imageItem;
  std::optional<bool> _pays;
};
