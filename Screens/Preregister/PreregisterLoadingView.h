// Covers the campaign while it starts, with a tip to read.
#pragma once
#include "Engine/Engine.h"

class PreregisterLoadingView : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Task<> Show(Engine::Token cancel);
  Engine::Task<> Hide(Engine::Token cancel);

 private:
  Engine::Task<> FadeTo(float alpha, Engine::Token cancel);

  Engine::Ptr<Engine::CanvasGroup> _firstLoadingViewCanvas;
  Engine::Ptr<Engine::Label> _firstLoadingTitle, _firstLoadingDesc;
};
