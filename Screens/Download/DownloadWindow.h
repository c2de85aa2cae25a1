// Shows how far a download is. Only its own button ends it early.
#pragma once
#include "Engine/Ui/AutoLayout.h"
#include "Scripts/Common/Window/VantorWindow.h"

class DownloadWindow : public VantorWindow {
 public:
  HAS_FIELDS
  using Action = std::function<void()>;
  void Init(std::string title, std::string ratio, Action onResult, Action onCancel);
  void SetDownloadInfo(std::string ratio, float gaugeRatio);
  void Close() override;

 protected:
  void OnOpenCompleted() override;

 private:
  Engine::Ptr<Engine::Label> _textTitle, _textRatio;
  Engine::Ptr<Engine::Image> _imageGauge;
  Engine::Ptr<Engine::Button> _buttonCancel;
  Action _onResult;
};
