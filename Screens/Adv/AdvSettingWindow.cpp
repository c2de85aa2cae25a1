#include "Screens/Adv/AdvSettingWindow.h"

#include "Screens/Adv/AdvSettingView.h"

using namespace Engine;

COMPONENT(AdvSettingWindow)
FIELDS_IN(AdvSettingWindow, VantorWindow, _view)

void AdvSettingWindow::Init(Ptr<CustomScriptEngineADV> engine) {
  _model.emplace(engine);
  _view->SetupView();
  _view->UpdateView(*_model);

  _view->OnBgmChanged.Add(this, [this](int volume) { _model->SetBgmVolume(volume); });
  _view->OnSeChanged.Add(this, [this](int volume) { _model->SetSeVolume(volume); });
  _view->OnVoiceChanged.Add(this, [this](int volume) { _model->SetVoiceVolume(volume); });
  _view->OnTextAutoSpeedChanged.Add(this, [this](int setting) { _model->TextAutoSpeed = setting; });
  _view->OnTextAutoDelayChanged.Add(this, [this](int setting) { _model->TextAutoDelay = setting; });
  _view->OnCancel.Add(this, &AdvSettingWindow::Close);
  _view->OnReset.Add(this, [this] {
    _model->Reset();
    _view->UpdateView(*_model);
  });
  _view->OnSubmit.Add(this, [this] {
    _model->Apply();
    _model->SaveAppData();
    Close();
  });
}

// However it is left, the volumes that are saved are those that stay.
void AdvSettingWindow::Close() {
  if (_model) _model->LoadAppData();
  VantorWindow::Close();
}
