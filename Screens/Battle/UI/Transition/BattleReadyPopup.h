// The banner with which a live opens. It destroys itself when its animation says so.
#pragma once
#include "Engine/Engine.h"

class BattleReadyPopup : public Engine::Component, public Engine::AnimationCalls {
 public:
  HAS_FIELDS
  void Init(const std::string& stageTitle, Engine::Action<> onClose = {});
  void OnClose();

 private:
  void OnAnimationCall(std::string_view, const Engine::Value&) override { OnClose(); }
  Engine::Ptr<Engine::Animator> _animator;
  Engine::Ptr<Engine::Label> _txtStageTitle;
  Engine::Action<> _onClose;
};
