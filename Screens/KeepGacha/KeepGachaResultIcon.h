// One of the five idols of a draw. Unless she was merged, she can be chosen for a keep slot.
#pragma once
#include "Engine/Engine.h"

class KeepGachaIdolIcon;

class KeepGachaResultIcon : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(int unitID, bool isCompound);
  void FadeIcon(float time, float toAlpha, float endAlpha);
  void SetSlotIndex(int slotIndex) { _imageKeep->SetActive(slotIndex > 0); }
  void SetActiveSelectFrame(bool isActive) { _objSelectFrame->SetActive(isActive); }
  void SetOnClickEvent(std::function<void()> action) { _buttonIcon->OnlyOnClick(this, std::move(action)); }

 private:
  Engine::Ptr<Engine::SceneObject> _objSelectFrame, _imageKeep;
  Engine::Ptr<Engine::Button> _buttonIcon;
  Engine::Ptr<Engine::CanvasGroup> _canvasGroup;
  Engine::Ptr<KeepGachaIdolIcon> _rootCharaIcon;
  Engine::Ptr<Engine::Label> _textCompound;
};
