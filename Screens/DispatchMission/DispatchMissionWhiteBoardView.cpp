#include "Screens/DispatchMission/DispatchMissionWhiteBoardView.h"

#include "Screens/DispatchMission/DispatchBuyConfirmWindow.h"
#include "Scripts/Common/UI/CheckBoxButton.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(DispatchMissionWhiteBoardView)
FIELDS_IN(DispatchMissionWhiteBoardView, Component, _rootHighRarityReleased, _rootHighRarityUnreleased,
          _confirmBuyButton, _infoButton, _buttonAutoDispatch)

void DispatchMissionWhiteBoardView::Init(bool isReleasedHighRarity, bool isReleasedAutoDispatch,
                                         bool autoDispatch, Action<> loadSwitchAutoDispatch) {
  UpdateIsReleasedHighRarity(isReleasedHighRarity);
  auto& flipped = _buttonAutoDispatch->OnChangeMode().changed;
  flipped.Remove(_onSwitchAutoDispatch);
  _buttonAutoDispatch->object()->SetActive(isReleasedAutoDispatch);
  _buttonAutoDispatch->Initialize(autoDispatch);
  _onSwitchAutoDispatch = flipped.Add(this, [loadSwitchAutoDispatch](bool) { loadSwitchAutoDispatch(); });
  for (auto& button : {_confirmBuyButton, _infoButton})
    button->OnlyOnClick(this, &DispatchMissionWhiteBoardView::OpenBuyConfirmWindow);
}
void DispatchMissionWhiteBoardView::UpdateIsReleasedHighRarity(bool isReleasedHighRarity) {
  _rootHighRarityReleased->SetActive(isReleasedHighRarity);
  _rootHighRarityUnreleased->SetActive(!isReleasedHighRarity);
  _confirmBuyButton->object()->SetActive(!isReleasedHighRarity);
}
void DispatchMissionWhiteBoardView::SwitchCheckBtnInteractable(bool interactable) {
  _buttonAutoDispatch->SetButtonEnabled(interactable);
}

void DispatchMissionWhiteBoardView::OpenBuyConfirmWindow() {
  ShowWindow<DispatchBuyConfirmWindow>(_rootHighRarityReleased->active(),
                                       {this, &DispatchMissionWhiteBoardView::UpdateIsReleasedHighRarity});
}
