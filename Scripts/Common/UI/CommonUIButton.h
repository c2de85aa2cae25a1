// The standard button of all screens and windows: with an optional label, icon and cover, and a selected
// look.
#pragma once
#include "Engine/Engine.h"

class CommonUIButton : public Engine::Component, public Engine::ButtonParts {
 public:
  HAS_FIELDS
  Engine::Event<>& onClick() const { return _button->clicked; }
  Engine::Event<>& OnClickAsObservable() const { return onClick(); }
  Engine::Ptr<Engine::Label> Text() const { return _buttonText; }
  Engine::Ptr<Engine::Button> Button() const { return _button; }
  // `isApplyView` false blocks the button and leaves its look as it is.
  void SetInteractable(bool interactable, bool isApplyView = true);
  void SetSelectButton(bool isOn);
  void Connect(Engine::Ptr<Engine::Button> button, Engine::Ptr<Engine::Label> text) override;

 private:
  void ShowFace(bool isOn);

  Engine::Ptr<Engine::Button> _button;
  Engine::Ptr<Engine::Label> _buttonText;
  Engine::Ptr<Engine::Image> _buttonIcon, _disableButtonMask;
  // The selected look: a mark, else a picture, else the mint face of the house.
  Engine::Ptr<Engine::SceneObject> _selectedMark;
  Engine::Picture _onSelectButtonSprite, _offSelectButtonSprite;
  Engine::Color _onButtonTextColor = Engine::Palette::WHITE, _offButtonTextColor = Engine::Palette::DEEP;
  Engine::Color _onButtonIconColor = Engine::Palette::WHITE, _offButtonIconColor = Engine::Palette::DEEP;
};
