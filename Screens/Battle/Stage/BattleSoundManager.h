// The battle's sound desk: effects by label, one hit of a kind per frame, cheers by the length of an ex-skill
// relay, and the idols' voices one after the other. It reads the battle and is silent while nobody watches.
#pragma once
#include <deque>

#include "Engine/Core/Scene.h"
#include "Scripts/Common/Sound/SoundData.h"
#include "Scripts/Const/UnitSerifConst.h"

class BattleManager;
class BattleUnit;

class BattleSoundManager : public Engine::Component {
 public:
  // Labels without a number count on from the one before: SE_POPUP_CLOSE is 202, SE_FEVER_KEEP 312
  // and SE_DEAD 509. One inserted in the middle moves those behind it, up to the next fixed
  // number.
  ENUM_IN_CLASS(SoundLabel, NONE = 0, SE_TAP = 101, SE_POPUP_OPEN = 201, SE_POPUP_CLOSE, SE_LIVE_START = 301,
                SE_VICTORY_LAP, SE_RESULT_WIN, SE_RESULT_LOSE, SE_BUZZ, SE_CHEERS_S, SE_CHEERS_S_LOOP,
                SE_CHEERS_L, SE_CHEERS_L_LOOP, SE_SPOT_LIGHT, SE_FEVER_FIRE, SE_FEVER_KEEP, SE_FULL_SP = 401,
                SE_EX_SKILL_FIRE, SE_DAMAGE = 501, SE_CRITICAL, SE_GUARD, SE_HEAL, SE_SHIELD, SE_BUFF,
                SE_DEBUFF, SE_CC, SE_DEAD)
  ENUM_IN_CLASS(CheersType, SE_CHEERS_S, SE_CHEERS_L)
  struct SoundLabelVolume {
    std::string Tag;
    SoundLabel Label{};
    float Volume = 1;
    FIELDS(Tag, Label, Volume)
  };
  struct BattleExSkillCheersSeInfo {  // from so many ex-skills in a row on
    int Count = 0;
    CheersType Type{};
    float Volume = 1;
    FIELDS(Count, Type, Volume)
  };
  struct VoiceSettings {
    int MaxQueueCount = 1;
    // Both run in unscaled time. The first separates any two lines of the queue, the second two
    // queued lines of the same unit; PlayVoice called directly heeds neither.
    float QueueCoolTime = 5, UnitCoolTime = 10;
    FIELDS(MaxQueueCount, QueueCoolTime, UnitCoolTime)
  };
  struct SongSettings {
    float ExSkillSongVolume = .5f;
    FIELDS(ExSkillSongVolume)
  };
  FIELDS(_soundLavelVolumeList, _exSkillFireCheers1stVolume, ExSkillCheersSeList, Voice, Song)
  static const std::vector<std::string> LIVE_SE_LIST;
  // Init copies this into _soundLabelVolumeDic, which is what PlaySE reads; later changes take
  // effect only through another Init.
  std::vector<SoundLabelVolume> _soundLavelVolumeList;
  // Must be in order of rising Count, since PlayCheersSound stops at the first entry that isn't
  // reached.
  std::vector<BattleExSkillCheersSeInfo> ExSkillCheersSeList;
  VoiceSettings Voice;
  SongSettings Song;
  float ExSkillFireCheers1stVolume() const { return _exSkillFireCheers1stVolume; }
  // While set, no line is taken and the queue's pause stands still, but new lines can still be
  // queued.
  bool IsLockedVoiceQueue = false;

  // Until this has set the battle, IsSilent is true and the play calls do nothing.
  Engine::Task<> Init(Engine::Ptr<BattleManager> battle);
  void PlaySE(SoundLabel label, float volume = 1, float delay = 0);  // the delay is real time
  void PlaySE(const std::string& name, float volume = 1);
  void StopSE(SoundLabel label);
  void PlayCheersSound(float delay);
  Engine::Task<> PreloadSE(std::vector<std::string> names);
  Engine::Task<> PreloadVoice(std::vector<std::string> names);
  void PlayVoice(const BattleUnit& unit, UnitSerifConst::SerifType type);
  void PlayVoice(const BattleUnit& unit, const std::string& fileName);
  void PlayVoiceByQueue(const BattleUnit& unit, UnitSerifConst::SerifType type);
  void StopVoice(float fadeTime);
  void CleanVoiceQueue();
  void CleanVoice();
  void OnResult();
  void Clean();

  static std::string BuildVoiceAddress(const std::string& fileName);
  static std::string GetBattleStartVoiceAddress(int unitId);
  static std::string GetBattleResultVoiceAddress(const std::string& voiceName) {
    return BuildVoiceAddress(voiceName);
  }

 protected:
  void OnUpdate() override;
  // This clearing is what ends a frame for the ONCE_A_FRAME sounds; without it each of them would
  // be heard only once.
  void OnLateUpdate() override { PlayedFrameSoloSoundList.clear(); }
  void OnDestroy() override { Clean(); }

 private:
  bool IsSilent() const;
  bool TakeVoiceTurn(const BattleUnit& unit);  // once in each cool time of hers
  float _exSkillFireCheers1stVolume = .8f, _queueCoolTime = 0;
  Engine::Ptr<BattleManager> _battle;
  std::map<SoundLabel, float> _soundLabelVolumeDic;
  std::vector<std::string> PlayedFrameSoloSoundList;
  struct VoiceQueueInfo {
    // Not owned, and used again when the line is taken.
    const BattleUnit* Unit;
    UnitSerifConst::SerifType SerifType;
  };
  std::deque<VoiceQueueInfo> _voiceQueue;
  // A double, because a float that grows over a long battle would lose more and more of the small
  // frame times added to it.
  double _upTime = 0;
  // The pointer serves only as a key and isn't followed. CleanVoiceQueue leaves these entries, so
  // a unit's rest outlasts an emptied queue.
  std::map<const BattleUnit*, double> _voiceRestEnds;
};
