// One clip of the film strip: a cell that the player has finished, or stands on.
#pragma once
#include "Engine/Engine.h"

struct LabyrinthProgressViewData {
  Engine::Color BgColor;
  std::string VignetteSprite;
};

class LabyrinthProgressViewItem : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Ptr<Engine::CanvasGroup> Group;
  void SetView(const LabyrinthProgressViewData& data);
  void SetIcon(const std::string& address) { _vignetteImage->address = address; }
  void SetCurrentPosActive();

 private:
  Engine::Ptr<Engine::Element> _root;
  Engine::Ptr<Engine::Image> _bgImage, _vignetteImage;
  Engine::Ptr<Engine::SceneObject> _currentMarks;
  float _currentUpPos = 0;
};
