// All that the archive has of one character.
#pragma once
#include "Screens/TheaterRoom/Model/Episodes.h"
#include "Screens/TheaterRoom/TrustDisplayData.h"

struct EpisodeVoiceData {
  std::string VoiceTitle, VoiceSubTitle, LockMessage, VoicePath;
  bool IsLocked() const { return !LockMessage.empty(); }
};

struct EpisodeCharacterData {
  int CharacterId = 0;
  std::vector<EpisodeInCharacter> EpisodeDetailList;
  ::TrustDisplayData TrustDisplayData;
  std::vector<EpisodeInGeneric> UnitDataList;
  std::vector<EpisodeVoiceData> VoiceDataList;
};
