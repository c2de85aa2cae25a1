// What moves behind the figure of a cut-in: a slanted panel in the colours of her camp, rays and small
// things.
#pragma once
#include "Engine/Draw/Space.h"
#include "Engine/Ui/Graphic.h"

class CutInBackdrop : public Engine::RawImage {
 public:
  HAS_FIELDS
  Engine::Task<> Prepare();  // what it paints on, on another thread: fresh memory would hold up a frame
  void Begin(Engine::Color campColor, float timeScale);
  Engine::Rect Solid() const override;

 protected:
  void OnUpdate() override;

 private:
  void Show();
  Engine::Picture _panel;
  float _time = 0, _timeScale = 1, _panelMiddle = 0;
};
