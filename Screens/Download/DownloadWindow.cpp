#include "Screens/Download/DownloadWindow.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/UI/BackKeyAcceptor.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

COMPONENT(DownloadWindow)
FIELDS_IN(DownloadWindow, VantorWindow, _textTitle, _textRatio, _imageGauge, _buttonCancel)

void DownloadWindow::Init(std::string title, std::string ratio, Action onResult, Action onCancel) {
  BackKeyAcceptor::SetEnabled(false);
  _textTitle->text = std::move(title);
  _onResult = std::move(onResult);
  SetDownloadInfo(std::move(ratio), 0);
  _buttonCancel->object()->SetActive(bool(onCancel));
  if (onCancel)
    _buttonCancel->clicked.Add(this, [this, onCancel] {
      onCancel();
      Close();
    });
}
void DownloadWindow::SetDownloadInfo(std::string ratio, float gaugeRatio) {
  _textRatio->text = std::move(ratio);
  _imageGauge->fillAmount = gaugeRatio;
}
void DownloadWindow::OnOpenCompleted() { _buttonBackground->interactable = false; }
void DownloadWindow::Close() {
  if (auto tell = std::exchange(_onResult, {})) tell();
  VantorWindow::Close();
  BackKeyAcceptor::SetEnabled(true);
}
