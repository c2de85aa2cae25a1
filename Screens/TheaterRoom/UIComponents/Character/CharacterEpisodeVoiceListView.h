// The lines of a character. The one tapped last is the one that is heard.
#pragma once
#include "Screens/TheaterRoom/Model/EpisodeCharacterData.h"
#include "Scripts/Common/UI/ViewPool.h"

class VoicePanel;

class CharacterEpisodeVoiceListView : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(int characterId, const std::vector<EpisodeVoiceData>& voiceDataList);

 private:
  Engine::Task<> Play(int characterId, std::string voicePath);

  Engine::Ptr<VoicePanel> _voicePanelTemplate;
  Engine::Ptr<Engine::ScrollView> _scrollRect;
  Engine::Ptr<Engine::SceneObject> _objEmpty;
  ViewPool<VoicePanel> _buttonList;
  Engine::CancelSource _latestVoice;
};
