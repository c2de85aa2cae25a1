// Tells of a content that the player can enter from now on.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

struct MstContentRelease;

class ContentReleaseOpenWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(const MstContentRelease& content);
  void Close() override;

 private:
  Engine::Ptr<Engine::Image> _imageContent;
  Engine::Ptr<Engine::Label> _textContentName;
  Engine::Ptr<Engine::Button> _buttonOK;
};
