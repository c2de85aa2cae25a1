// One line that tells what a cell has done.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class LabyrinthCommonDialogWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(std::string text, bool closesItself);

 private:
  Engine::Task<> CloseSoon();

  Engine::Ptr<Engine::Label> _text;
};
