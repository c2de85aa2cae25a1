/*
 * Collects speaker, tips, readings and voice for the coming line, and AppendText turns them into
 * one log entry.
 */
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptBackLogController.h"

#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourceAudio.h"

// Adds to what is waiting, so several calls before one AppendText all land in the same entry.
void ScriptBackLogController::CopyTips(const std::vector<ScriptTip>& tips) {
  _textTips.insert(_textTips.end(), tips.begin(), tips.end());
}
void ScriptBackLogController::CopyRubies(const std::vector<ScriptRuby>& rubies) {
  _textRubies.insert(_textRubies.end(), rubies.begin(), rubies.end());
}

void ScriptBackLogController::AppendText(const std::string& text) {
  // What was collected stays waiting for the next line that has text.
  if (text.empty()) return;
  // Tips, readings and the voice mark are emptied as the entry takes them, so the next line
  // doesn't repeat them.
  _backLogInfos.push_back({.Owner = Owner,
                           .Lines = text,
                           .TipsList = std::exchange(_textTips, {}),
                           .RubyList = std::exchange(_textRubies, {}),
                           .Voice = Voice,
                           .AudioTitle = Voice ? Voice->Title() : "",
                           .IsCharaVoice = std::exchange(IsCharaVoice, false),
                           .WindowFrameIndex = LastWindowFrameIndex});
}

void ScriptBackLogController::ClearAll() {
  Owner.clear();
  Voice = nullptr;
  IsCharaVoice = false;
  LastWindowFrameIndex = 0;
  _textTips.clear();
  _textRubies.clear();
}
void ScriptBackLogController::ClearLog() {
  _backLogInfos.clear();
  ClearAll();
}
