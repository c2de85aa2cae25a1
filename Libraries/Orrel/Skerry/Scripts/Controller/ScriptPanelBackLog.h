// One entry of the backlog. It is as high as its line and its tips need.
#pragma once
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptBackLogController.h"
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptTextBalloon.h"

// Each UpdateItemData replaces all that an earlier entry left, so one panel can serve one entry
// after another.
class ScriptPanelBackLog : public Engine::Component {
 public:
  HAS_FIELDS
  void UpdateItemData(const ScriptBackLogController::BackLogInfo& entry);
  void Hide() { object()->SetActive(false); }
  void OnClickVoice();
  void SetWindowType(int idx) { ScriptTextBalloon::Select(_baloonTypes, idx, "ScriptPanelBackLog"); }
  // An empty owner means a line without a speaker.
  void RefreshWindowType(const std::string& owner);

 private:
  void ShowTips(const std::vector<ScriptTip>& tips);

  Engine::Ptr<Engine::Label> _textOwner, _textSerif, _textTips;
  Engine::Ptr<Engine::SceneObject> _objTips;
  Engine::Ptr<Engine::Button> _buttonVoice;
  // SetWindowType selects among these by index, and RefreshWindowType switches their owner frames.
  ScriptTextBalloon::Styles _baloonTypes;
  // From the latest entry; it may be null, and a tap then does nothing.
  Engine::Ptr<ScriptResourceAudio> _voice;
  std::string _audioTitle;
};
