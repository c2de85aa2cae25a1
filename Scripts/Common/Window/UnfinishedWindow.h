// Stands in for a window that does not exist yet, and says so.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class UnfinishedWindow : public VantorWindow {
 public:
  HAS_FIELDS

 protected:
  Engine::Task<> Init(Engine::Token token) override;

 private:
  Engine::Ptr<Engine::Label> _textMessage;
};
