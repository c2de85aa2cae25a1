// A window with a long text that scrolls.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class LegalTextWindow : public VantorWindow {
 public:
  HAS_FIELDS

 protected:
  void ShowText(std::string text);  // from its beginning

 private:
  Engine::Ptr<Engine::ScrollView> _scrollRect;
  Engine::Ptr<Engine::Label> _text;
};
