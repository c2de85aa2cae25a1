#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourceMovie.h"

#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourceManager.h"

using namespace Engine;

void ScriptResourceMovie::Setup(ScriptResourceType type, const std::string& name,
                                Ptr<ScriptResourceManager> manager) {
  BaseScriptResourceImage::Setup(type, name, manager);
  _screen = AddSprite(_root, {});
  _rendererList.Add(_screen);
  _videoPlayer = _root->Add<VideoPlayer>();
  _videoPlayer->ended.Add(this, [this] { ++_loopCnt; });
  SetVolume(1);
}

void ScriptResourceMovie::AddMovie(const std::string& url, bool isLoop) {
  auto request = std::make_shared<ResourceAdapter::ResourceRequestFromVideoPlayer>(url);
  request->SetVideoPlayer(_videoPlayer);
  AddRequestData(request, [this, isLoop] { _videoPlayer->loop = isLoop; });
}

void ScriptResourceMovie::Play() {
  if (!IsLoaded() || !IsPrepared()) return;
  _loopCnt = 0;
  _videoPlayer->SetTime(0);
  _videoPlayer->Play();
}
void ScriptResourceMovie::Stop() {
  if (!IsPrepared()) return;
  _videoPlayer->Stop();
  MoveToAlign(ScriptAlign::STANDBY);
  ++_loopCnt;
}
bool ScriptResourceMovie::IsPlaying() const {
  if (!IsPrepared()) return false;
  if (_videoPlayer->loop) return _loopCnt < 1;
  return _videoPlayer->frame() < _videoPlayer->frameCount() - 1 || _videoPlayer->IsPlaying();
}

void ScriptResourceMovie::SetVolume(float volume) {
  _volume = std::clamp(volume, 0.f, 1.f);
  const float typeVolume = _manager ? _manager->GetTypeVolume(ScriptResourceType::SE) : 1;
  _videoPlayer->SetVolume(_isMute ? 0 : _volume * typeVolume);
}
void ScriptResourceMovie::SetMute(bool isMute) {
  _isMute = isMute;
  SetVolume(_volume);
}
