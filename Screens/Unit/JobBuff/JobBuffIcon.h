// The button of one skill lesson, with its level. It hops up while it is chosen.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/AppConstData.h"

class UIParticle;

class JobBuffIcon : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(AppConstData::Unit::Job job, std::function<void()> onClick, bool isSelected);
  // Does nothing on an icon that is not chosen, so the owner may call it on all the others.
  void UnSelected();
  // Works one way: the class has no call that shows the lock again.
  void Unlock() { _rootLock->SetActive(false); }
  // Reads the level of _job from the user's records, so it must follow Init and be repeated after
  // a level changes.
  void SetLevelText();
  void SetBadge(bool isOn) { _badge->SetActive(isOn); }
  void LevelUp();

 protected:
  void OnDisable() override;

 private:
  void Select(bool withAnimation);
  Engine::Tween MoveTo(Engine::Vector2 offset, float seconds);
  Engine::Tween FadeFrame(float to, float seconds);

  Engine::Ptr<Engine::Element> _rectTransform;
  Engine::Ptr<Engine::Button> _btn;
  Engine::Ptr<Engine::CanvasGroup> _rootSelected;
  Engine::Ptr<Engine::SceneObject> _rootLock, _badge;
  Engine::Ptr<Engine::Image> _jobIcon;
  Engine::Ptr<Engine::Label> _levelText, _nameText;
  Engine::Ptr<UIParticle> _effect;
  Engine::Vector2 _moveUpValue{0, 24}, _moveDownValue{0, -2};

  AppConstData::Unit::Job _job{};
  std::function<void()> _onClick;
  // The resting place, taken in Init.
  Engine::Vector2 _basePosition;
  bool _isSelecting = false;
  // The one running move; a new one replaces it, so two never pull at the same position.
  Engine::Tween _selectAnimationSequence;
};
