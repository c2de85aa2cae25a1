#include "Scripts/Common/Sound/SoundService/VantorSoundService.h"

#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstMusic.h"
#include "Scripts/Common/Sound/ApplicationFocusEventHandler.h"
#include "Scripts/Common/Sound/MusicLoopPoint.h"

using namespace Engine;
using Category = SoundData::Category;

namespace {
constexpr const char* LOOP_POINTS = "Sound/Setting/MusicLoopPoint.asset";
void Warn(const std::string& text) { Log::Write(LogType::WARNING, text); }

Ptr<AssetCatalogManager> Catalog() {  // none while no content can be loaded
  auto catalog = AssetCatalogManager::Inst();
  return catalog && catalog->IsInitialized() ? catalog : nullptr;
}
// The catalog forgets it at once: music takes 15 MB, which go with its last user here.
Task<ClipRef> LoadOwnClip(Ptr<AssetCatalogManager> catalog, std::string address) {
  CancelSource load(catalog->token());
  auto clip = co_await catalog->LoadAssetAsync<ClipRef>(address, load.token());
  load.Cancel();
  co_return clip;
}
// A count of references; false when the last one has gone.
bool Release(auto& counts, const auto& key) {
  auto it = counts.find(key);
  if (it == counts.end()) return true;
  if (--it->second >= 1) return true;
  counts.erase(it);
  return false;
}
}  // namespace

// ---------------------------------------------------------------- groups
VantorSoundService::VantorSoundService(Ptr<Component> executor)
    : _executor(executor), _voiceLoadingQueueManager(executor, 5) {
  auto focus = executor->object()->GetOrAdd<ApplicationFocusEventHandler>();
  focus->OnFocus.Clear();
  focus->OnFocus.Add(this, [this](bool on) { OnFocus(on); });
}
VantorSoundService::Group VantorSoundService::CreateAudioGroup(Category category, int audioSourceNum,
                                                               int attenuationNum, float attenuationRatio) {
  _audioGroupDic.erase(category);
  auto group = std::make_shared<AudioGroup>(category, AudioGroup::ChannelPriorityType::START_TIME,
                                            audioSourceNum, attenuationNum, attenuationRatio);
  return _audioGroupDic[category] = group;
}
void VantorSoundService::Init() {
  if (_bgmHandle) _bgmHandle->Dispose();
  _bgmHandle = nullptr;
  _bgmRun.Cancel();
  _currentBGMMusicID = _wantedBGMMusicID = 0;
  _audioGroupBGM = CreateAudioGroup(Category::BGM, SoundData::BGM::MAX_AUDIO_BGM);
  for (auto type : {SE::Type::NONE, SE::Type::COMMON, SE::Type::BATTLE_ENV})
    _audioGroupSEDic[type] = CreateAudioGroup(SE::CategoryOf(type), SE::NONE);
  for (auto type : {SE::Type::BATTLE_HIT_DAMAGE, SE::Type::BATTLE_HIT_HEAL, SE::Type::BATTLE_HIT_BUFF,
                    SE::Type::BATTLE_HIT_DEBUFF})
    _audioGroupSEDic[type] = CreateAudioGroup(SE::CategoryOf(type), SE::BATTLE_HIT,
                                              SE::BATTLE_HIT_ATTENUATION, SE::ATTENUATION_RATIO_DEFAULT);
  _audioGroupVoice = CreateAudioGroup(Category::VOICE, 5);
  _voiceLoadingQueueManager.SetMaxRunners(VoiceMaxRunners);
  InitSong();
}
void VantorSoundService::InitSong() {
  if (_songHandle) _songHandle->Dispose();
  _songHandle = nullptr;
  _audioGroupSong = CreateAudioGroup(Category::SONG, 2);
  _cts.Renew();
}
void VantorSoundService::UpdateProc() {
  if (!_voiceLoadingQueueManager.IsDone()) _voiceLoadingQueueManager.OnUpdate();
  StepLoop();
}
void VantorSoundService::Clean() {
  for (auto& [category, group] : _audioGroupDic)
    if (category != Category::BGM) group->Clean();
  // Else the next screen has asked for its music already, and gets it. It may be the piece that plays.
  if (!_isStartingBGM && _bgmAskedInFrame != World::current->frame) {
    if (_bgmHandle) _bgmHandle->Dispose();
    _wantedBGMMusicID = 0;
    _bgmRun.Cancel();
  }
  if (_songHandle) _songHandle->Dispose();
  _songHandle = nullptr;
  _cts.Renew();
}
void VantorSoundService::OnFocus(bool focus) {
  Log::Write(LogType::LOG, Format("[Sound]: DOnApplicationFocus. {0}", focus));
  if (focus || _isMuteUnFocused)
    for (auto& [category, group] : _audioGroupDic) group->SetMute(!focus);
}

// ---------------------------------------------------------------- music
std::string VantorSoundService::MusicAddress(int musicId) const {
  auto& list = MasterData::Inst().MASTER_MUSIC_LIST;
  auto* music = list.Find(musicId);
  if (list.empty())
    Warn(
        "MST_MUSIC_LISTが初期化されていません. "
        "強制的にロードしたい場合はoverrideAddressにclipのパスを指定してください.");
  else if (!music)
    Warn(Format("mst_musicにmusic_id{0}は存在しません.", musicId));
  if (!music) return {};
  return music->song_id > 0 ? Format(ADDRESS_STATIC_SONG, music->song_id)
                            : Format(ADDRESS_STATIC_BGM, music->bgm_id);
}
void VantorSoundService::SetVolumeBGM(int value) {
  if (!_audioGroupBGM) return;
  _audioGroupBGM->SetPercent(value);
  if (_bgmHandle) _bgmHandle->SetVolume(_audioGroupBGM->Volume());
}
// The last call wins: it ends what earlier ones have begun.
void VantorSoundService::PlayBGM(int musicId, float volume, float crossFadeTime, bool isLoop) {
  if (!_audioGroupBGM) return;
  _bgmAskedInFrame = World::current->frame;
  if (musicId == _wantedBGMMusicID && (_isStartingBGM || IsPlayingBGM())) return;
  _wantedBGMMusicID = musicId;
  auto run = _bgmRun.Renew(token());
  SetLoopBGM(musicId, isLoop);
  _isStartingBGM = false;
  if (IsPlayingBGM() && !_bgmHandle->IsPreparing() && musicId == _currentBGMMusicID)
    // It was fading out, and stays after all.
    _bgmHandle->SetVolume(_audioGroupBGM->Volume() * volume);
  else
    StartBGM(musicId, volume, crossFadeTime, run).Forget();
}
Task<> VantorSoundService::StartBGM(int musicId, float volume, float crossFadeTime, Token run) {
  _isStartingBGM = true;
  Finally ended([&] {
    if (!run.cancelled()) _isStartingBGM = false;
  });
  if (_bgmHandle) {
    co_await _bgmHandle->FadeOut(crossFadeTime, run);
    _bgmHandle->Stop();
  }
  if (!_audioClipBGMList.contains(musicId)) co_await PreloadBGM(musicId).With(run);
  run.Check();
  if (_bgmHandle) _bgmHandle->Dispose();
  auto clip = _audioClipBGMList.find(musicId);
  if (clip == _audioClipBGMList.end()) {
    Warn(Format("MusicId:{0} is Missing", musicId));
    co_return;
  }
  auto& channels = _audioGroupBGM->Channels;
  for (auto& c : channels) c->EndFade();
  auto handle =
      std::make_shared<AudioSourceMusicHandle>(channels[0]->Source, channels[1]->Source, clip->second);
  _bgmHandle = handle;
  co_await handle->Prepare();
  run.Check();
  handle->SetVolume(_audioGroupBGM->Volume() * volume);
  handle->Play(AudioSourceMusicHandle::PLAY_SCHEDULE_DELAY);
  if (const int last = std::exchange(_currentBGMMusicID, musicId); last != musicId) UnloadBGMCache(last);
}
void VantorSoundService::StopBGM(float crossFadeTime) {
  _wantedBGMMusicID = 0;
  _isStartingBGM = false;
  EndBGM(crossFadeTime, _bgmRun.Renew(token())).Forget();
}
Task<> VantorSoundService::EndBGM(float crossFadeTime, Token run) {
  if (!_bgmHandle) co_return;
  co_await _bgmHandle->FadeOut(crossFadeTime, run);
  _bgmHandle->Dispose();
  UnloadBGMCache(std::exchange(_currentBGMMusicID, 0));
}
void VantorSoundService::PauseBGM() {
  if (_bgmHandle) _bgmHandle->Pause();
}
void VantorSoundService::UnPauseBGM() {
  if (_bgmHandle) _bgmHandle->PauseResume();
}
void VantorSoundService::SeekPlayingBGM(double time) {
  if (_bgmHandle) _bgmHandle->Seek(time);
}
float VantorSoundService::GetBGMLength(int musicId) const {
  auto clip = _audioClipBGMList.find(musicId);
  return clip == _audioClipBGMList.end() ? 0 : float(clip->second->Seconds());
}

void VantorSoundService::SetLoopBGM(int musicId, bool isLoop) {
  _isLoopBGM = false;
  _loopMusicId = isLoop ? musicId : 0;
  if (isLoop) SetupLoop(musicId).Forget();
}
Task<> VantorSoundService::SetupLoop(int musicId) {
  if (!_loopPointSo)
    if (auto catalog = Catalog()) try {
        _loopPointSo =
            co_await catalog->LoadAssetAsync<std::shared_ptr<MusicLoopPoint>>(LOOP_POINTS, token());
      } catch (const std::exception& e) {
        Warn(e.what());
      }
  if (_loopMusicId != musicId) co_return;
  auto* data = _loopPointSo ? _loopPointSo->GetData(musicId) : nullptr;
  if (!data)
    Warn(Format(
        "musicID:{0}はループポイントが設定されていません. Sound/MusicLoopPoint.assetで設定してください",
        musicId));
  _loopStartTime = data ? data->StartTime : 0;
  _loopEndTime = data ? data->EndTime : -1;  // without a record the whole piece
  _loopCount = INT32_MAX;
  _loopCoolTime = 0;
  _isLoopBGM = !data || (data->EndTime - data->StartTime > 0 && data->EndTime > 0);
}
void VantorSoundService::StepLoop() {
  // Loop points belong to the piece that was asked for, not to the one that still fades out.
  if (!IsPlayingBGM() || !_isLoopBGM || _currentBGMMusicID != _loopMusicId) return;
  double time = _bgmHandle->PlayTime(), end = _loopEndTime < 0 ? _bgmHandle->Length() : _loopEndTime;
  if (_loopCoolTime > 0) {
    _loopCoolTime -= World::current->unscaledDelta;
    return;
  }
  if (time < end - RESERVE_LOOP_TIME) return;
  _bgmHandle->ReserveLoop(_loopStartTime, end);
  _loopCoolTime = float(RESERVE_LOOP_TIME);
  if (_loopCount != 0 && --_loopCount <= 0) _isLoopBGM = false;
}

// ---------------------------------------------------------------- songs
void VantorSoundService::SetVolumeSong(int value) {
  if (!_audioGroupSong) return;
  _audioGroupSong->SetPercent(value);
  if (_songHandle) _songHandle->SetVolume(_audioGroupSong->Volume());
}
Task<std::shared_ptr<ISoundMusicHandle>> VantorSoundService::LoadSong(int songId) {
  std::string address = Format(ADDRESS_STATIC_SONG, songId);
  if (_songHandle) _songHandle->Dispose();
  _songHandle = nullptr;
  auto run = _cts.Renew(token());
  auto catalog = Catalog();
  if (!catalog) throw OrrelException("Not initialized AssetCatalogManager");
  ClipRef clip = co_await catalog->LoadAssetAsync<ClipRef>(address, run);
  auto& channels = _audioGroupSong->Channels;
  for (auto& c : channels) {
    c->EndFade();
    c->Name = address;
  }
  _songHandle = std::make_shared<AudioSourceMusicHandle>(channels[0]->Source, channels[1]->Source, clip);
  _songHandle->SetVolume(_audioGroupSong->Volume());
  co_return _songHandle;
}
void VantorSoundService::StopSong(float duration) {
  if (_audioGroupSong) _audioGroupSong->FadeOut(_executor, duration);
}
void VantorSoundService::SetSongTemporaryVolume(float volume) {
  if (_audioGroupSong) _audioGroupSong->SetTemporaryVolume(volume);
}
void VantorSoundService::CleanSongTemporaryVolume() {
  if (_audioGroupSong) _audioGroupSong->CleanTemporaryVolume();
}

// ---------------------------------------------------------------- effects
AudioGroup* VantorSoundService::GroupOf(SE::Type type) const {
  auto it = _audioGroupSEDic.find(type);
  if (it == _audioGroupSEDic.end()) it = _audioGroupSEDic.find(SE::Type::NONE);
  return it == _audioGroupSEDic.end() ? nullptr : it->second.get();
}
int VantorSoundService::VolumeSE() const {
  auto* group = GroupOf(SE::Type::NONE);
  return group ? group->Percent() : 0;
}
void VantorSoundService::SetVolumeSE(int value) {
  for (auto& [type, group] : _audioGroupSEDic) group->SetPercent(value);
}
ClipRef VantorSoundService::SEClip(const std::string& fileName) const {
  for (auto* list : {&_audioClipSEListPermanent, &_audioClipSEList})
    if (auto it = list->find(fileName); it != list->end()) return it->second;
  return nullptr;
}
void VantorSoundService::PlaySE(const std::string& fileName, SE::Type type, float volume, bool isLoop) {
  if (auto clip = SEClip(fileName)) {
    auto* group = GroupOf(type);
    if (auto channel = group ? group->GetPlayableChannel() : nullptr)
      channel->Play(clip, volume, isLoop, fileName);
  } else
    PlaySELater(std::make_shared<PendingSE>(PendingSE{fileName, type}), volume, isLoop).Forget();
}
Task<> VantorSoundService::PlaySELater(std::shared_ptr<PendingSE> pending, float volume, bool isLoop) {
  _pendingSE.push_back(pending);
  Finally end([&] { std::erase(_pendingSE, pending); });
  co_await PreloadSE(pending->fileName, false);
  if (!pending->stopped && SEClip(pending->fileName))
    PlaySE(pending->fileName, pending->type, volume, isLoop);
}
// A stop also ends what was asked for before it and is still loading.
void VantorSoundService::StopSE(const std::string& fileName, SE::Type type) {
  for (auto& p : _pendingSE)
    if (p->fileName == fileName && GroupOf(p->type) == GroupOf(type)) p->stopped = true;
  if (auto* group = GroupOf(type)) group->Stop(fileName);
}
void VantorSoundService::StopSEAll(SE::Type type) {
  for (auto& p : _pendingSE)
    if (GroupOf(p->type) == GroupOf(type)) p->stopped = true;
  if (auto* group = GroupOf(type)) group->FadeOut(_executor, 0.1f);
}
void VantorSoundService::ChangeModeSE(SE::Mode mode) {
  bool low = mode == SE::Mode::LOW_CHANNELS;
  if (!low && mode != SE::Mode::DEFAULT) return;
  for (auto& [type, group] : _audioGroupSEDic)
    if (type >= SE::Type::BATTLE_HIT_DAMAGE)
      group->SetPlayableNum(low ? SE::BATTLE_HIT_LOW : SE::BATTLE_HIT,
                            low ? SE::BATTLE_HIT_ATTENUATION_LOW : SE::BATTLE_HIT_ATTENUATION,
                            low ? SE::ATTENUATION_RATIO_LOW : SE::ATTENUATION_RATIO_DEFAULT);
}

// ---------------------------------------------------------------- voices
void VantorSoundService::SetVolumeVoice(int value) {
  if (_audioGroupVoice) _audioGroupVoice->SetPercent(value);
}
void VantorSoundService::PlayVoice(int64_t unitId, const std::string& fileName, int voiceId,
                                   std::function<void(bool)> onFinish) {
  auto it = _voiceDict.find(fileName);
  if (it == _voiceDict.end() || !it->second->Clip || !_audioGroupVoice) {
    if (_audioGroupVoice) Warn("SoundManager not loaded fileName: " + fileName);
    if (onFinish) onFinish(false);
    return;
  }
  auto clip = it->second->Clip;
  _waitForVoiceFinish.Stop();
  _waitForVoiceFinish = {};
  int64_t key = voiceId >= 1 ? voiceId : unitId;
  auto channel = _audioGroupVoice->GetPlayableChannel(fileName, key);
  if (!channel) return;
  if (std::string old = channel->Name; !old.empty() && old != fileName && _voiceDict.contains(old))
    UnloadVoiceCache(old);
  channel->Play(clip, 1, false, fileName);
  channel->UnitID = key;
  if (onFinish) _waitForVoiceFinish = _executor->Run(WaitForVoiceFinish(channel, std::move(onFinish)));
}
Routine VantorSoundService::WaitForVoiceFinish(std::shared_ptr<AudioSourceChannel> channel,
                                               std::function<void(bool)> onFinish) {
  while (channel->Source->IsPlaying()) co_await NextFrame();
  onFinish(true);
}
std::shared_ptr<SoundSource> VantorSoundService::GetAudioSourceVoice(int64_t unitId,
                                                                     const std::string& fileName) {
  auto channel = _audioGroupVoice ? _audioGroupVoice->GetPlayableChannel(fileName, unitId) : nullptr;
  return channel ? channel->Source : nullptr;
}
void VantorSoundService::StopVoice(float fadeTime) {
  if (_audioGroupVoice) _audioGroupVoice->FadeOut(_executor, fadeTime);
}

// ---------------------------------------------------------------- clips
Task<> VantorSoundService::PreloadBGM(int musicId, std::string overrideAddress) {
  if (!_audioClipBGMList.contains(musicId)) {
    auto catalog = Catalog();
    if (!catalog) co_return;
    if (overrideAddress.empty()) overrideAddress = MusicAddress(musicId);
    if (overrideAddress.empty()) co_return;
    ClipRef clip = co_await LoadOwnClip(catalog, overrideAddress);
    if (!clip) co_return;
    _audioClipBGMList.try_emplace(musicId, clip);
  }
  ++_refCountBGMList[musicId];
}
// Another piece may be playing meanwhile: only this one's clip goes.
void VantorSoundService::UnloadBGMCache(int musicId) {
  if (!Release(_refCountBGMList, musicId)) _audioClipBGMList.erase(musicId);
}
Task<> VantorSoundService::PreloadSE(std::string fileName, bool isPermanent) {
  if (_audioClipSEListPermanent.contains(fileName)) co_return;
  if (!_audioClipSEList.contains(fileName)) {
    auto catalog = Catalog();
    if (!catalog) co_return;
    ClipRef clip = co_await LoadOwnClip(catalog, Format("Sound/SE/{0}.ogg", fileName));
    if (!clip) co_return;
    if (isPermanent) {
      _audioClipSEListPermanent.try_emplace(fileName, clip);
      co_return;
    }
    _audioClipSEList.try_emplace(fileName, clip);
  }
  ++_refCountSEList[fileName];
}
void VantorSoundService::UnloadSECache(const std::string& fileName) {
  for (auto& [type, group] : _audioGroupSEDic) group->Clean();
  if (!Release(_refCountSEList, fileName)) _audioClipSEList.erase(fileName);
}

int VantorSoundService::VoiceRefCount(const std::string& address) const {
  auto it = _voiceDict.find(address);
  return it == _voiceDict.end() ? -1 : it->second->RefCount;
}
Task<> VantorSoundService::PreloadVoice(std::string address, bool) {
  auto& slot = _voiceDict[address];
  auto info = slot;
  if (!info) {
    info = slot = std::make_shared<VoiceInfo>();
    info->Address = address;
    _voiceLoadingQueueManager.Enqueue(LoadVoice(info));
    co_await info->Loaded;
    co_return;
  }
  if (info->Flag == LoadFlag::LOADING) co_await info->Loaded;
  if (info->Flag == LoadFlag::LOADED) ++info->RefCount;
}
Routine VantorSoundService::LoadVoice(std::shared_ptr<VoiceInfo> info) {
  try {
    if (auto catalog = Catalog()) {
      info->Handle = catalog->LoadAsset<ClipRef>(info->Address);
      info->Clip = co_await info->Handle.AsTask({}, false);
    }
  } catch (const std::exception& e) {
    Warn(e.what());
  }
  info->Flag = info->Clip ? LoadFlag::LOADED : LoadFlag::ERROR;
  if (!info->Clip) info->RefCount = 0;
  info->Loaded.Set();
}
void VantorSoundService::UnloadVoiceCache(const std::string& address) {
  if (_audioGroupVoice) _audioGroupVoice->Clean();
  auto it = _voiceDict.find(address);
  if (it == _voiceDict.end() || --it->second->RefCount >= 1) return;
  auto info = it->second;
  _voiceDict.erase(it);
  info->Handle.Dispose();
  info->Loaded.Cancel();
}
void VantorSoundService::UnloadAllVoiceCache() {
  if (_audioGroupVoice) _audioGroupVoice->Clean(true);
  for (auto& [address, info] : std::exchange(_voiceDict, {})) {
    info->Handle.Dispose();
    info->Loaded.Cancel();  // who waits for it has nothing to wait for any more
  }
}
void VantorSoundService::UnloadCacheAll() {
  for (auto& [category, group] : _audioGroupDic)
    if (category != Category::BGM && category != Category::SONG) group->Clean();
  for (auto& [address, info] : std::exchange(_voiceDict, {})) {
    info->Handle.Dispose();
    info->Loaded.Cancel();
  }
  _refCountBGMList.clear();  // what still plays holds its own clip
  _audioClipBGMList.clear();
  _refCountSEList.clear();
  _audioClipSEList.clear();
}
void VantorSoundService::UnloadPermanentCache() {
  _audioClipSEListPermanent.clear();
  for (auto& [address, info] : std::exchange(_voiceDict, {})) info->Loaded.Cancel();
}
void VantorSoundService::OnSceneChange() {
  Abort();
  for (auto it = _voiceDict.begin(); it != _voiceDict.end();)
    if (auto info = it->second; info->Flag == LoadFlag::LOADING) {
      Log::Write(LogType::LOG, "Remove loading cache - " + info->Address);
      it = _voiceDict.erase(it);
      info->Handle.Dispose();
      info->Loaded.Cancel();
    } else
      ++it;
}
