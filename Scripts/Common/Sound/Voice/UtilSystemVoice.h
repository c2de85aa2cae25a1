// The short lines that the system itself speaks: the title call, cheers, the assistant, the market keeper.
#pragma once
#include <array>

#include "Engine/Core/Task.h"

class UtilSystemVoice {
 public:
  // "{0:D3}" takes a character's id, "{0:D6}" a unit's.
  static constexpr const char *TITLE_COMMON = "voice_c{0:D3}_01_001", *LEVEL_UP = "voice_c{0:D6}_06_002",
                              *RANK_UP = "voice_c{0:D6}_06_003", *MAX_RANK = "voice_c{0:D6}_06_004",
                              *EQUIP_EXCLUSIVE_EQUIPMENT = "voice_c{0:D6}_06_005",
                              *CONGRATULATIONS = "voice_c{0:D3}_06_004",
                              *CONTENT_RELEASE = "voice_c801_11_061",
                              *ASSISTANT_ACCESS_1 = "voice_c801_11_001",
                              *ASSISTANT_ACCESS_2 = "voice_c801_11_002",
                              *ASSISTANT_ACCESS_3 = "voice_c801_11_003",
                              *ASSISTANT_EXECUTE_1 = "voice_c801_11_011",
                              *ASSISTANT_EXECUTE_2 = "voice_c801_11_012",
                              *ASSISTANT_EXECUTE_3 = "voice_c801_11_013",
                              *ASSISTANT_FINISH_1 = "voice_c801_11_021",
                              *ASSISTANT_FINISH_2 = "voice_c801_11_022",
                              *ASSISTANT_FINISH_3 = "voice_c801_11_023",
                              *MARKET_ACCESS_1 = "voice_c801_11_031", *MARKET_ACCESS_2 = "voice_c801_11_032",
                              *MARKET_SELECT_GOODS = "voice_c801_11_041",
                              *MARKET_BUY_GOODS = "voice_c801_11_051";
  static constexpr const char *VOICE_PATH_PREFIX = "Sound/Voice/", *VOICE_PATH_SUFFIX = ".ogg";
  using Array = std::vector<const char*>;
  static inline const Array ARRAY_ASSISTANT_ACCESS{ASSISTANT_ACCESS_1, ASSISTANT_ACCESS_2,
                                                   ASSISTANT_ACCESS_3},
      ARRAY_ASSISTANT_EXECUTE{ASSISTANT_EXECUTE_1, ASSISTANT_EXECUTE_2, ASSISTANT_EXECUTE_3},
      ARRAY_ASSISTANT_FINISH{ASSISTANT_FINISH_1, ASSISTANT_FINISH_2, ASSISTANT_FINISH_3},
      ARRAY_MARKET_ACCESS{MARKET_ACCESS_1, MARKET_ACCESS_2};
  static inline const std::vector<int> RANDOM_CHARACTED_ID_LIST{1,  2,  3,  4,  5,  6,  7,  8,  9,  10,
                                                                11, 12, 13, 14, 15, 16, 17, 18, 19, 20};

  using OnFinish = std::function<void(bool)>;  // whether the voice was played to its end
  // Each stops the voice that is playing. The clip is freed when the token fires.
  static void PlayVoice(std::string voiceName, Engine::Token cancellationToken = {}, int unitId = 0,
                        int voiceId = 0, OnFinish onFinish = {});
  // Not while the last one that was played this way with the same voice id is still to be heard.
  static void PlayIfNotPlayingSameVoiceId(std::string voiceName, Engine::Token cancellationToken = {},
                                          int unitId = 0, int voiceId = 0, OnFinish onFinish = {});
  static void PlayRandomVoiceInArray(const Array& voiceArray, Engine::Token cancellationToken = {},
                                     int unitId = 0, int voiceId = 0, OnFinish onFinish = {});
  static void PlayVoiceByRandomChara(std::string voiceName, Engine::Token cancellationToken = {},
                                     int voiceId = 0, OnFinish onFinish = {});
  static void PlayVoiceCongratulationsByUnitId(int unitId, Engine::Token cancellationToken = {});

 private:
  static constexpr int DEFAULT_PLAYING_VOICE_ID = -1;
  struct Guard;
  static inline int _playingVoiceId = DEFAULT_PLAYING_VOICE_ID;
};
