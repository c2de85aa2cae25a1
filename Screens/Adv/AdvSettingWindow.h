// Lets the player set the volumes and the pace of stories while one is playing.
#pragma once
#include "Screens/Adv/AdvSettingModel.h"
#include "Scripts/Common/Window/VantorWindow.h"

class AdvSettingView;

class AdvSettingWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(Engine::Ptr<CustomScriptEngineADV> engine);
  void Close() override;

 private:
  Engine::Ptr<AdvSettingView> _view;
  std::optional<AdvSettingModel> _model;
};
