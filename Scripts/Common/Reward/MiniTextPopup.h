// A name and what it means. It goes at the next tap anywhere.
#pragma once
#include "Engine/Engine.h"

class MiniTextPopup : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Reactive<bool> IsShow{false};
  void Init(std::string name, std::string description);
  void Show();
  void Hide();

 protected:
  void OnCreate() override {
    if (_canvasGroup) Hide();
  }
  void OnUpdate() override;

 private:
  Engine::Ptr<Engine::Label> _name, _description;
  Engine::Ptr<Engine::CanvasGroup> _canvasGroup;
};
