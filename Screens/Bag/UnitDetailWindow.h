// Tells of an idol at a rank and level: so far her icon, her name and what is said of her.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class UnitDetailWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static void Create(int unitID, int rank, int level, std::function<void()> onCloseWindow = {});

 private:
  using VantorWindow::Init;
  void Init(int unitID, int rank, int level);
  Engine::Ptr<Engine::Label> _textTitle;
  Engine::Ptr<Engine::SceneObject> _content;
  Engine::Ptr<Engine::Label> _textDescription;
};
