// The reward of every lap of the bonus gauge.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class InteriorIcon;

// One row: a lap's number, its reward and whether it has been passed.
class InteriorGachaBonusContent : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(int lap, int interiorId, int currentLap);

 private:
  Engine::Ptr<InteriorIcon> _icon;
  Engine::Ptr<Engine::Label> _textCount, _textName, _textSize, _textCategory, _textDescription;
  Engine::Ptr<Engine::Image> _imageCount, _imageBg;
  // Shown for the laps before the current one.
  Engine::Ptr<Engine::SceneObject> _rootCheck;
};

class InteriorGachaBonusWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(std::vector<int> bonusInteriorIds, int currentLap);

 private:
  // The template: each reward gets a copy of it, and it is not filled in itself.
  Engine::Ptr<InteriorGachaBonusContent> _rowOrigin;
  Engine::Ptr<Engine::Button> _btnClose;
};
