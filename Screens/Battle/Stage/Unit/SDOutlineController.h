// The line round a figure.
#pragma once
#include "Engine/Figure/FigureView.h"

class SDOutlineController : public Engine::Component {
 public:
  FIELDS(_meshRenderer)
  void SetActive(bool active);
  void SetWidth(float width);
  void SetColor(Engine::Color color);

 private:
  void Show();
  Engine::Ptr<Engine::FigureRenderer> _meshRenderer;
  bool _isActive = false;
  float _width = 1;
  Engine::Color _color{255, 255, 255};
};
