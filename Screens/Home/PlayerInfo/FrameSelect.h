// One owned frame in the list of the favourite setting.
#pragma once
#include "Engine/Engine.h"

class ContentClickListener;
class FavoriteIcon;
class FrameSelect : public Engine::Component {
 public:
  HAS_FIELDS
  void SetFrame(int frameId);
  int FrameId() const { return _frameId; }
  void SetSelectUI(bool isSelected) { _objSelected->SetActive(isSelected); }
  void SetupIcon(Engine::Action<> onClickIcon, Engine::Action<> onLongPressIcon);

 private:
  Engine::Ptr<Engine::SceneObject> _objSelected;
  Engine::Ptr<Engine::Image> _imgFrame;
  Engine::Ptr<ContentClickListener> _listener;
  int _frameId = 0;
};
