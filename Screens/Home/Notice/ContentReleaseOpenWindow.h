// Tells of a content that the player can enter from now on.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

struct MstContentRelease;

class ContentReleaseOpenWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static void Create(const MstContentRelease& content, std::function<void()> onClick);
  void Close() override;

 private:
  using VantorWindow::Init;
  void Init(const MstContentRelease& content, std::function<void()> onClick);
  Engine::Ptr<Engine::Image> _imageContent;
  Engine::Ptr<Engine::Label> _textContentName;
  Engine::Ptr<Engine::Button> _buttonOK;
  std::function<void()> _onClose;
};
