/*
 * Turns labels, names and the lines of units into calls to SoundManager. PlaySE looks a label up
 * in a fixed table, whose row gives the file, the group and the way to play it; the volumes that
 * Init copied into a map are multiplied in. Voices are played directly or wait in a queue that
 * OnUpdate empties one by one, with a pause between lines and a rest for each unit. Whatever waits
 * first, for a delay or a preload, checks IsSilent again before it sounds. OnResult and Clean stop
 * sounds and empty the queue.
 */
#include "Screens/Battle/Stage/BattleSoundManager.h"

#include "Screens/Battle/BattleManager.h"
#include "Screens/Battle/Unit/BattleUnit.h"
#include "Scripts/AssetCatalog/Loader/OrWithout.h"
#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;
using SeType = SoundData::SE::Type;
COMPONENT(BattleSoundManager)

const std::vector<std::string> BattleSoundManager::LIVE_SE_LIST{"se_live_start",
                                                                "se_live_win",
                                                                "se_live_lose",
                                                                "se_live_damage",
                                                                "se_live_damage_critical",
                                                                "se_live_damage_cut",
                                                                "se_live_heal",
                                                                "se_live_shield",
                                                                "se_live_buff",
                                                                "se_live_debuff",
                                                                "se_live_control",
                                                                "se_live_down",
                                                                "se_live_rustle_s",
                                                                "se_live_single_cheers_small",
                                                                "se_live_cheers_small_s",
                                                                "se_live_single_cheers_big",
                                                                "se_live_cheers_big_s",
                                                                "se_live_exskill",
                                                                "se_live_spotlight",
                                                                "se_live_fever_start",
                                                                "se_live_fevertime_s"};

namespace {
// A row of the table. The group is used for playing and stopping alike, so a sound can be stopped
// alone or with its group.
struct Sound {
  const char* name;
  SeType group;
  // COMMON drops the caller's volume, COMMON_WITH_VOLUME passes it on. The other three play in the
  // row's group; LOOP repeats, and ONCE_A_FRAME skips a name that has already sounded in this
  // frame.
  enum How { COMMON, COMMON_WITH_VOLUME, BATTLE, LOOP, ONCE_A_FRAME } how;
};
// The pointer leads into a static map and stays valid. NONE and labels without a row give null,
// which callers have to check.
const Sound* Find(BattleSoundManager::SoundLabel label) {
  using enum BattleSoundManager::SoundLabel;
  static const std::map<BattleSoundManager::SoundLabel, Sound> all{
      {SE_TAP, {"se_sys_button_go_light", SeType::COMMON, Sound::COMMON}},
      {SE_POPUP_OPEN, {"se_sys_window_open", SeType::COMMON, Sound::COMMON}},
      {SE_POPUP_CLOSE, {"se_sys_window_close", SeType::COMMON, Sound::COMMON}},
      {SE_LIVE_START, {"se_live_start", SeType::BATTLE_ENV, Sound::BATTLE}},
      {SE_VICTORY_LAP, {"se_sys_item_get", SeType::COMMON, Sound::COMMON_WITH_VOLUME}},
      {SE_RESULT_WIN, {"se_live_win", SeType::COMMON, Sound::COMMON}},
      {SE_RESULT_LOSE, {"se_live_lose", SeType::COMMON, Sound::COMMON}},
      {SE_BUZZ, {"se_live_rustle_s", SeType::BATTLE_ENV, Sound::BATTLE}},
      {SE_CHEERS_S, {"se_live_single_cheers_small", SeType::BATTLE_ENV, Sound::BATTLE}},
      {SE_CHEERS_S_LOOP, {"se_live_cheers_small_s", SeType::BATTLE_ENV, Sound::BATTLE}},
      {SE_CHEERS_L, {"se_live_single_cheers_big", SeType::BATTLE_ENV, Sound::BATTLE}},
      {SE_CHEERS_L_LOOP, {"se_live_cheers_big_s", SeType::BATTLE_ENV, Sound::BATTLE}},
      {SE_SPOT_LIGHT, {"se_live_spotlight", SeType::BATTLE_ENV, Sound::BATTLE}},
      {SE_FEVER_FIRE, {"se_live_fever_start", SeType::BATTLE_ENV, Sound::BATTLE}},
      {SE_FEVER_KEEP, {"se_live_fevertime_s", SeType::BATTLE_ENV, Sound::LOOP}},
      {SE_FULL_SP, {"se_sys_item_get", SeType::COMMON, Sound::COMMON}},
      {SE_EX_SKILL_FIRE, {"se_live_exskill", SeType::BATTLE_ENV, Sound::BATTLE}},
      {SE_DAMAGE, {"se_live_damage", SeType::BATTLE_HIT_DAMAGE, Sound::ONCE_A_FRAME}},
      {SE_CRITICAL, {"se_live_damage_critical", SeType::BATTLE_HIT_DAMAGE, Sound::ONCE_A_FRAME}},
      {SE_GUARD, {"se_live_damage_cut", SeType::BATTLE_HIT_DAMAGE, Sound::ONCE_A_FRAME}},
      {SE_HEAL, {"se_live_heal", SeType::BATTLE_HIT_HEAL, Sound::ONCE_A_FRAME}},
      {SE_SHIELD, {"se_live_shield", SeType::BATTLE_HIT_BUFF, Sound::ONCE_A_FRAME}},
      {SE_BUFF, {"se_live_buff", SeType::BATTLE_HIT_BUFF, Sound::ONCE_A_FRAME}},
      {SE_DEBUFF, {"se_live_debuff", SeType::BATTLE_HIT_DEBUFF, Sound::ONCE_A_FRAME}},
      {SE_CC, {"se_live_control", SeType::BATTLE_HIT_DEBUFF, Sound::ONCE_A_FRAME}},
      {SE_DEAD, {"se_live_down", SeType::BATTLE_ENV, Sound::ONCE_A_FRAME}}};
  auto sound = all.find(label);
  return sound == all.end() ? nullptr : &sound->second;
}
}  // namespace

Task<> BattleSoundManager::Init(Ptr<BattleManager> battle) {
  _battle = battle;
  // If a label is listed twice, the later volume wins. A label that isn't listed plays at the
  // volume it is given.
  for (auto& v : _soundLavelVolumeList) _soundLabelVolumeDic[v.Label] = v.Volume;
  co_await PreloadSE(LIVE_SE_LIST);
}
bool BattleSoundManager::IsSilent() const {
  // The order matters: _battle is tested before it is used. Callers that get past this may use
  // both _battle and SoundManager::Inst().
  return !_battle || _battle->IsBackgroundOrSkip() || !SoundManager::HasInstance();
}

void BattleSoundManager::PlaySE(SoundLabel label, float volume, float delay) {
  if (IsSilent()) return;
  if (delay > 0) {
    Start(this, [this, label, volume, delay]() -> Task<> {
      // Cut down to whole milliseconds: 0.1239 becomes 0.123.
      co_await Seconds(std::floor(delay * 1000) / 1000, Clock::REAL, token());
      // Calls again without a delay, so it can't wait twice. Silence is checked anew, and the
      // label's factor is applied only in this second call, since the first returns before it.
      PlaySE(label, volume);
    }).Forget();
    return;
  }
  const Sound* sound = Find(label);
  if (!sound) return;
  // The factor multiplies the caller's volume: 0.5 with a listed 0.8 plays at 0.4.
  if (auto factor = _soundLabelVolumeDic.find(label); factor != _soundLabelVolumeDic.end())
    volume *= factor->second;
  auto manager = SoundManager::Inst();
  switch (sound->how) {
    case Sound::COMMON:
      return manager->PlayCommonSE(sound->name);
    case Sound::COMMON_WITH_VOLUME:
      return manager->PlayCommonSE(sound->name, volume);
    case Sound::ONCE_A_FRAME:
      // Compares the text of the names. Five hits with the same name in one frame sound once, at
      // the volume of the first.
      if (std::ranges::find(PlayedFrameSoloSoundList, sound->name) != PlayedFrameSoloSoundList.end()) return;
      PlayedFrameSoloSoundList.push_back(sound->name);
      [[fallthrough]];
    // BATTLE, LOOP and first hits of a frame end up here; only LOOP passes true as the last
    // argument.
    default:
      return manager->PlaySE(sound->name, sound->group, volume, sound->how == Sound::LOOP);
  }
}
// Bypasses the table: no factor from the volume list and no limit per frame. The group is
// BATTLE_ENV, so Clean stops these sounds as well.
void BattleSoundManager::PlaySE(const std::string& name, float volume) {
  if (!IsSilent() && !name.empty()) SoundManager::Inst()->PlaySE(name, SeType::BATTLE_ENV, volume);
}
void BattleSoundManager::StopSE(SoundLabel label) {
  const Sound* sound = Find(label);
  // Common sounds are played without a group, so they aren't stopped here. IsSilent isn't asked,
  // so a loop can still be ended while the battle is in the background.
  if (sound && sound->group != SeType::COMMON && SoundManager::HasInstance())
    SoundManager::Inst()->StopSE(sound->name, sound->group);
}
void BattleSoundManager::PlayCheersSound(float delay) {
  if (IsSilent()) return;
  SoundLabel label = SoundLabel::SE_CHEERS_S;
  float volume = 1;
  for (auto& info : ExSkillCheersSeList) {
    // Takes the last entry whose Count is reached. With counts 2, 4 and 6, a relay of 5 ends on
    // the entry for 4; a relay of 1 keeps the small cheer at volume 1.
    if (_battle->Battle().ExSkillRelayCount < info.Count) break;
    label = info.Type == CheersType::SE_CHEERS_L ? SoundLabel::SE_CHEERS_L : SoundLabel::SE_CHEERS_S;
    volume = info.Volume;
  }
  PlaySE(label, volume, delay);
}

// Loads in groups, and each group waits for its slowest member before the next begins. The 21
// names of LIVE_SE_LIST at 20 a time make one group of 20 and one of 1.
static Task<> Preload(std::vector<std::string> names, Task<> (*load)(std::string), size_t atOnce) {
  for (size_t i = 0; i < names.size(); i += atOnce) {
    std::vector<Task<>> loads;
    for (size_t k = i; k < std::min(names.size(), i + atOnce); ++k)
      loads.push_back(OrWithout(load(names[k])));
    co_await WhenAll(std::move(loads));
  }
}
Task<> BattleSoundManager::PreloadSE(std::vector<std::string> names) {
  if (!SoundManager::HasInstance()) co_return;
  co_await Preload(
      std::move(names), [](std::string name) { return SoundManager::Inst()->PreloadSE(name); }, 20)
      .With(token());
}
Task<> BattleSoundManager::PreloadVoice(std::vector<std::string> names) {
  if (!SoundManager::HasInstance()) co_return;
  // Has to come before the addresses are built, because afterwards each entry has a folder and an
  // extension and would no longer match.
  std::erase(names, "");
  for (auto& name : names) name = BuildVoiceAddress(name);
  co_await Preload(
      std::move(names), [](std::string name) { return SoundManager::Inst()->PreloadVoice(name); }, 10)
      .With(token());
}

std::string BattleSoundManager::BuildVoiceAddress(const std::string& fileName) {
  return "Sound/Voice/" + fileName + ".ogg";
}
std::string BattleSoundManager::GetBattleStartVoiceAddress(int unitId) {
  // The id is padded to six digits: 1234 gives "Sound/Voice/voice_c001234_04_014.ogg".
  return BuildVoiceAddress(Format("voice_c{0:D6}_04_014", unitId));
}
void BattleSoundManager::PlayVoice(const BattleUnit& unit, UnitSerifConst::SerifType type) {
  // If the draw gives no record, the unit just says nothing.
  if (auto* record = unit.Status.Data.Voice.DrawLots(type)) PlayVoice(unit, record->VoicePath);
}
void BattleSoundManager::PlayVoice(const BattleUnit& unit, const std::string& fileName) {
  if (IsSilent() || fileName.empty()) return;
  // Captures the id and the finished address rather than the unit, so the task doesn't depend on
  // the unit while it loads.
  Start(this, [this, unitId = unit.Status.UnitId, address = BuildVoiceAddress(fileName)]() -> Task<> {
    // Playing gives up what was loaded.
    co_await SoundManager::Inst()->PreloadVoice(address).With(token());
    if (!IsSilent()) SoundManager::Inst()->PlayVoice(unitId, address);
  }).Forget();
}
// Lines are queued only at the base play speed, and one that finds the queue full is dropped. The
// entry keeps the unit's address, so the unit must live until its line is taken or the queue is
// cleaned.
void BattleSoundManager::PlayVoiceByQueue(const BattleUnit& unit, UnitSerifConst::SerifType type) {
  if (IsSilent() || _battle->PlaySpeedMode() != StageConst::PlaySpeedMode::BASE) return;
  if (int(_voiceQueue.size()) <= Voice.MaxQueueCount) _voiceQueue.push_back({&unit, type});
}
bool BattleSoundManager::TakeVoiceTurn(const BattleUnit& unit) {
  // A new unit starts with 0, so its first line passes. With a UnitCoolTime of 10, a line taken at
  // 30 sets the end to 40: at 35 the unit is refused and the end stays, at 40 it may speak again.
  double& restEnd = _voiceRestEnds[&unit];
  if (_upTime < restEnd) return false;
  restEnd = _upTime + double(Voice.UnitCoolTime);
  return true;
}
void BattleSoundManager::OnUpdate() {
  // Comes before the returns below, so the rests of the units run on while the queue is locked,
  // empty or held up by the battle.
  _upTime += double(World::current->unscaledDelta);
  if (IsLockedVoiceQueue || _voiceQueue.empty()) return;
  // An empty queue has already returned above, so this pause runs down only while a line is
  // waiting and the queue isn't locked.
  if (_queueCoolTime > 0) {
    _queueCoolTime -= World::current->unscaledDelta;
    return;
  }
  // The line stays at the front until the battle goes on; nothing is lost by waiting here.
  if (!_battle || !_battle->IsPlaying() || _battle->Battle().IsLockedFixedUpdateByOrderExSkillAction) return;
  // A copy, because pop_front destroys the element.
  const VoiceQueueInfo info = _voiceQueue.front();
  _voiceQueue.pop_front();
  // A line whose unit is still resting is dropped, not put back, and the pause before the next one
  // starts all the same.
  if (TakeVoiceTurn(*info.Unit)) PlayVoice(*info.Unit, info.SerifType);
  _queueCoolTime = Voice.QueueCoolTime;
}
void BattleSoundManager::StopVoice(float fadeTime) {
  if (!IsSilent()) SoundManager::Inst()->StopVoice(fadeTime);
}
void BattleSoundManager::CleanVoiceQueue() {
  _voiceQueue.clear();
  _queueCoolTime = 0;
}
void BattleSoundManager::CleanVoice() {
  StopVoice(.1f);
  if (SoundManager::HasInstance()) SoundManager::Inst()->UnloadAllVoiceCache();
  CleanVoiceQueue();
}

// The caller has to make sure first that SoundManager has an instance.
static void StopHits() {
  for (auto type : {SeType::BATTLE_HIT_DAMAGE, SeType::BATTLE_HIT_HEAL, SeType::BATTLE_HIT_BUFF,
                    SeType::BATTLE_HIT_DEBUFF})
    SoundManager::Inst()->StopSE(type);
}
// Of the BATTLE_ENV group only the fever loop is stopped by label here, whereas Clean stops that
// whole group.
void BattleSoundManager::OnResult() {
  CleanVoice();
  StopSE(SoundLabel::SE_FEVER_KEEP);
  if (!SoundManager::HasInstance()) return;
  StopHits();
  SoundManager::Inst()->Clean();
}
void BattleSoundManager::Clean() {  // also when the battle goes on unseen: nothing may sound over other
                                    // screens
  CleanVoiceQueue();
  if (!SoundManager::HasInstance()) return;
  // Talks to the manager directly, since this class's StopVoice does nothing once IsSilent is
  // true, and that includes a battle in the background.
  auto manager = SoundManager::Inst();
  manager->StopVoice();
  manager->UnloadAllVoiceCache();
  manager->StopSE(SeType::BATTLE_ENV);
  StopHits();
  manager->Clean();
}
