// Popups that go at the next tap anywhere.
#pragma once
#include "Engine/Engine.h"

class MiniTextPopup : public Engine::Component, public Engine::SelfBuilt {  // a name and what it means
 public:
  HAS_FIELDS
  Engine::Reactive<bool> IsShow{false};
  void Init(std::string name, std::string description);
  void Show();
  void Hide();
  void Build(const std::string&) override;

 protected:
  void OnCreate() override {
    if (_canvasGroup) Hide();
  }
  void OnUpdate() override;

 private:
  Engine::Ptr<Engine::Label> _name, _description;
  Engine::Ptr<Engine::CanvasGroup> _canvasGroup;
};

class StatusPopup : public Engine::Component {  // stands where its target is
 public:
  void Set(int statusId, Engine::Ptr<Engine::Element> target);

 protected:
  void OnUpdate() override;

 private:
  bool _isShow = false;
};
