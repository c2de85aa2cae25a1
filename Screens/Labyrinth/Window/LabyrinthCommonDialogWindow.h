// One line that tells what a cell has done.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class LabyrinthCommonDialogWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static Engine::Task<> Show(std::string text, bool closesItself);

 protected:
  Engine::Task<> CloseSoon();

  Engine::Ptr<Engine::Label> _text;
};
