// The draw button with what is left today, and the box that skips the presentation. Without draws the button
// offers the post that brings new ones.
#pragma once
#include "Engine/Engine.h"

class CheckBoxButton;
class PreregisterSceneManager;
struct UserPreregisterGachaStatus;

class PreregisterDrawControls : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(Engine::Ptr<PreregisterSceneManager> scene, std::function<void()> onDraw);
  void Show(const UserPreregisterGachaStatus& status);
  void SaveSkip() const;

 private:
  Engine::Ptr<Engine::Button> _buttonGacha;
  Engine::Ptr<Engine::Label> _txtGachaLeftCount;
  Engine::Ptr<Engine::SceneObject> _txtGachaRecoverTime;
  Engine::Ptr<CheckBoxButton> _checkBoxButtonMovieSkip;
};
