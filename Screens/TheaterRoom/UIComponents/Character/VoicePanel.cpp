#include "Screens/TheaterRoom/UIComponents/Character/VoicePanel.h"

#include "Screens/TheaterRoom/Model/EpisodeCharacterData.h"

using namespace Engine;

FIELDS_IN(VoicePanel, Component, _textVoiceName, _textLockMessage, _objLock, _btnPlayVoice)

void VoicePanel::Set(const EpisodeVoiceData& data, Action<> onPlay) {
  _textVoiceName->text = data.VoiceTitle;
  _textLockMessage->text = data.LockMessage;
  _objLock->SetActive(data.IsLocked());
  _btnPlayVoice->interactable = !data.IsLocked();
  _btnPlayVoice->OnlyOnClick(this, onPlay);
}
