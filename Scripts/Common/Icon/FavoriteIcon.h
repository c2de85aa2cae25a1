// A player: the chosen idol, in the chosen frame.
#pragma once
#include "Engine/Engine.h"

class FavoriteIcon : public Engine::Component {
 public:
  HAS_FIELDS
  static Engine::Ptr<FavoriteIcon> Create(Engine::Ptr<Engine::SceneObject> parent);
  void Init(int unitID, int frameID, int extraFrameID = 0, int skinID = 0);
  void SetInitInfo(int unitID, int frameID, int extraFrameID = 0, int skinID = 0);  // without loading them
  void LoadIconAndFrame();
  void SetUnitIconWithLoad();
  void SetFrameWithLoad();
  void SetClickEvent(std::function<void()> action);  // in place of the one before
  void SetButtonEnabled(bool isEnabled);

 private:
  Engine::Ptr<Engine::Image> _imageIcon, _imageFrame;
  Engine::Ptr<Engine::Button> _button;
  Engine::Ptr<Engine::SceneObject> _objImageIconBg;
  int _unitID = 0, _frameID = 0;
};
