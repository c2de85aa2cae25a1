// Keeps every line that a story has shown, with its speaker, tips, readings and voice.
#pragma once
#include "Engine/Engine.h"
#include "Libraries/Orrel/Skerry/Scripts/ScriptAnnotations.h"

class ScriptResourceAudio;

class ScriptBackLogController : public Engine::Component {
 public:
  struct BackLogInfo {
    std::string Owner, Lines;
    std::vector<ScriptTip> TipsList;
    std::vector<ScriptRuby> RubyList;
    Engine::Ptr<ScriptResourceAudio> Voice;
    std::string AudioTitle;
    bool IsCharaVoice = false;  // it can be heard again
    int WindowFrameIndex = 0;
  };
  const std::vector<BackLogInfo>& BackLogInfos() const { return _backLogInfos; }  // the oldest first

  // What the next entry gets. Speaker, voice and style stay for the entries after it.
  std::string Owner;
  Engine::Ptr<ScriptResourceAudio> Voice;
  bool IsCharaVoice = false;
  int LastWindowFrameIndex = 0;
  void CopyTips(const std::vector<ScriptTip>& tips);
  void CopyRubies(const std::vector<ScriptRuby>& rubies);
  void AppendText(const std::string& text);  // no text makes no entry

  void ClearAll();  // the entries stay
  void ClearLog();

 private:
  std::vector<BackLogInfo> _backLogInfos;
  std::vector<ScriptTip> _textTips;
  std::vector<ScriptRuby> _textRubies;
};
