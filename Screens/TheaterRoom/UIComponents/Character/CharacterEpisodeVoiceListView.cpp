#include "Screens/TheaterRoom/UIComponents/Character/CharacterEpisodeVoiceListView.h"

#include "Screens/TheaterRoom/UIComponents/Character/VoicePanel.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstCharacter.h"
#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;

FIELDS_IN(CharacterEpisodeVoiceListView, Component, _voicePanelTemplate, _scrollRect, _objEmpty)

void CharacterEpisodeVoiceListView::Init(int characterId,
                                         const std::vector<EpisodeVoiceData>& voiceDataList) {
  _objEmpty->SetActive(voiceDataList.empty());
  _buttonList.HideAll();
  for (auto& voice : voiceDataList)
    _buttonList.Next(_voicePanelTemplate)->Set(voice, {this, [this, characterId, path = voice.VoicePath] {
                                                         return Play(characterId, path);
                                                       }});
  _scrollRect->SetVerticalNormalizedPosition(1);
}
Task<> CharacterEpisodeVoiceListView::Play(int characterId, std::string voicePath) {
  auto* character = MasterData::Inst().MstCharacterDict.Find(characterId);
  if (!character) co_return;
  const int unitId = character->default_unit_id;
  auto sound = SoundManager::Inst();
  sound->StopVoice();
  co_await sound->PreloadVoice(voicePath).With(_latestVoice.Renew(token()));
  sound->PlayVoice(unitId, voicePath);
}
