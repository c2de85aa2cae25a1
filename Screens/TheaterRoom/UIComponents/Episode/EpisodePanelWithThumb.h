// One episode of a series of memories, with its picture.
#pragma once
#include "Engine/Engine.h"

class IVisualizeInEpisodeButton;

class EpisodePanelWithThumb : public Engine::Component {
 public:
  HAS_FIELDS
  void Show(const IVisualizeInEpisodeButton& element);
  Engine::Ptr<Engine::Button> PlayButton() const { return _btnSelf; }

 private:
  Engine::Ptr<Engine::Button> _btnSelf;
  Engine::Ptr<Engine::Label> _txtTitle, _txtSubTitle, _txtLockReason;
  Engine::Ptr<Engine::Image> _imgBgThumbnail;
  Engine::Ptr<Engine::SceneObject> _objNew, _objLock;
};
