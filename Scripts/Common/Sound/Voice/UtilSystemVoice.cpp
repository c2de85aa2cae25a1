#include "Scripts/Common/Sound/Voice/UtilSystemVoice.h"

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;

static Task<> LoadAndPlay(std::string address, Token token, int unitId, int voiceId,
                          UtilSystemVoice::OnFinish onFinish) {
  auto sound = SoundManager::Inst();
  co_await sound->PreloadVoice(address, false).With(token);
  if (!sound) co_return;
  sound->PlayVoice(unitId, address, voiceId, std::exchange(onFinish, {}));
  if (!token.CanFire()) co_return;  // it stays cached
  try {
    co_await Completion<>(nullptr).With(token);
  } catch (const Cancelled&) {
    if (sound) sound->UnloadVoiceCache(address);
  }
}
void UtilSystemVoice::PlayVoice(std::string voiceName, Token cancellationToken, int unitId, int voiceId,
                                OnFinish onFinish) {
  auto sound = SoundManager::Inst();
  if (!sound) return;
  sound->StopVoice(0.1f);
  LoadAndPlay(VOICE_PATH_PREFIX + Format(voiceName, unitId) + VOICE_PATH_SUFFIX, std::move(cancellationToken),
              unitId, voiceId, std::move(onFinish))
      .Forget();
}

// Held by the callback of a guarded voice: however that ends, also when it is never called, the guard goes
// with it.
struct UtilSystemVoice::Guard {
  static inline const Guard* current = nullptr;
  explicit Guard(int voiceId) {
    current = this;
    _playingVoiceId = voiceId;
  }
  ~Guard() { End(); }
  void End() {
    if (current != this) return;
    current = nullptr;
    _playingVoiceId = DEFAULT_PLAYING_VOICE_ID;
  }
};
void UtilSystemVoice::PlayIfNotPlayingSameVoiceId(std::string voiceName, Token cancellationToken, int unitId,
                                                  int voiceId, OnFinish onFinish) {
  if (voiceId == _playingVoiceId) return;
  auto guard = std::make_shared<Guard>(voiceId);
  PlayVoice(std::move(voiceName), std::move(cancellationToken), unitId, voiceId,
            [guard, onFinish = std::move(onFinish)](bool played) {
              guard->End();
              if (onFinish) onFinish(played);
            });
}
template <class T>
static const T& OneOf(const std::vector<T>& all) {
  return all[size_t(Random::Shared().Range(0, int(all.size())))];
}
void UtilSystemVoice::PlayRandomVoiceInArray(const Array& voiceArray, Token cancellationToken, int unitId,
                                             int voiceId, OnFinish onFinish) {
  if (!voiceArray.empty())
    PlayVoice(OneOf(voiceArray), std::move(cancellationToken), unitId, voiceId, std::move(onFinish));
}
void UtilSystemVoice::PlayVoiceByRandomChara(std::string voiceName, Token cancellationToken, int voiceId,
                                             OnFinish onFinish) {
  PlayVoice(std::move(voiceName), std::move(cancellationToken), OneOf(RANDOM_CHARACTED_ID_LIST), voiceId,
            std::move(onFinish));
}
void UtilSystemVoice::PlayVoiceCongratulationsByUnitId(int unitId, Token cancellationToken) {
  if (auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(unitId))
    PlayVoice(CONGRATULATIONS, std::move(cancellationToken), unit->character_id);
}
