// The board beside the sales jobs: whether the skilled salesperson is there, and the switch of automatic
// dispatch.
#pragma once
#include "Engine/Engine.h"

class CheckBoxButton;

class DispatchMissionWhiteBoardView : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(bool isReleasedHighRarity, bool isReleasedAutoDispatch, bool autoDispatch,
            Engine::Action<> loadSwitchAutoDispatch);
  void UpdateIsReleasedHighRarity(bool isReleasedHighRarity);
  void SwitchCheckBtnInteractable(bool interactable);

 private:
  void OpenBuyConfirmWindow();

  Engine::Ptr<Engine::SceneObject> _rootHighRarityReleased, _rootHighRarityUnreleased;
  Engine::Ptr<Engine::Button> _confirmBuyButton, _infoButton;
  Engine::Ptr<CheckBoxButton> _buttonAutoDispatch;
  Engine::EventBase::Id _onSwitchAutoDispatch;
};
