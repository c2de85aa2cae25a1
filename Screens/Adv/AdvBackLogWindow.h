// Lists what a story has said so far, the newest last and in view.
#pragma once
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptBackLogController.h"
#include "Scripts/Common/Window/VantorWindow.h"

class ScriptPanelBackLog;

class AdvBackLogWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(Engine::Ptr<ScriptBackLogController> backLog);

 private:
  std::vector<float> MeasureEntries();
  Engine::Task<> ShowNewest();

  Engine::Ptr<Engine::RowList> _scrollRect;
  Engine::Ptr<ScriptPanelBackLog> _item;
  Engine::Ptr<Engine::Button> _buttonClose;
  std::vector<ScriptBackLogController::BackLogInfo> _backLogInfos;
};
