/*
 * Fills one backlog panel from an entry: the speaker, the line with its ruby, the tips and the
 * voice button. UpdateItemData does it all in one go and keeps the voice and its title for a later
 * tap.
 */
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptPanelBackLog.h"

#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptRubyController.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourceAudio.h"
#include "Libraries/Orrel/Utils/StringUtil.h"

using namespace Engine;

COMPONENT(ScriptPanelBackLog)
FIELDS_IN(ScriptPanelBackLog, Component, _textOwner, _textSerif, _textTips, _objTips, _buttonVoice,
          _baloonTypes)

void ScriptPanelBackLog::UpdateItemData(const ScriptBackLogController::BackLogInfo& entry) {
  _textOwner->text = entry.Owner;
  _textSerif->text = ScriptRubyController::ReplaceWithRuby(entry.Lines, entry.RubyList);
  _voice = entry.Voice;
  _audioTitle = entry.AudioTitle;
  _buttonVoice->OnlyOnClick(this, &ScriptPanelBackLog::OnClickVoice);
  // Depends on the entry's flag, not on whether a voice is set; OnClickVoice tests that itself.
  _buttonVoice->object()->SetActive(entry.IsCharaVoice);
  SetWindowType(entry.WindowFrameIndex);
  RefreshWindowType(entry.Owner);
  ShowTips(entry.TipsList);
  // Shown only once it is filled, which also undoes an earlier Hide.
  object()->SetActive(true);
}

void ScriptPanelBackLog::RefreshWindowType(const std::string& owner) {
  // A line without a speaker shows neither the name nor its frame.
  _textOwner->object()->SetActive(!owner.empty());
  ScriptTextBalloon::ShowOwnerFrame(_baloonTypes, !owner.empty());
}

void ScriptPanelBackLog::ShowTips(const std::vector<ScriptTip>& tips) {
  std::vector<std::string> explained;
  for (auto& tip : tips)
    explained.push_back(
        Format("{0}\n<color=#6E647D>{1}</color>", tip.Name, StringUtil::MultipleLine(tip.Tip)));
  _textTips->text = Format("<color={0}>{1}</color>", ScriptTip::TipTextColorCode, Join("\n", explained));
  // Hidden without tips, when the text is only an empty pair of colour tags.
  _objTips->SetActive(!tips.empty());
}

void ScriptPanelBackLog::OnClickVoice() {
  if (_voice) _voice->Play(_audioTitle);
}
