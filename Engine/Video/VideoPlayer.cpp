/*
 * Turns an address into a MovieFile and plays it by a clock of its own. Prepare starts the
 * coroutine Open, which gets a local path through Fetch, waits for the first frame, sets up the
 * sound and then raises prepared or failed. From there OnUpdate moves _time on and shows the
 * picture the movie has for it, while the sound runs by itself and is set anew only by Play,
 * SetTime and a new round of a loop.
 */
#include "Engine/Video/VideoPlayer.h"

#include <filesystem>

#include "Engine/Core/Kinds.h"
#include "Engine/Data/Cipher.h"
#include "Engine/Data/Format.h"
#include "Engine/Device/Background.h"
#include "Engine/Device/Files.h"
#include "Engine/Device/Web.h"
#include "Engine/Sound/Mixer.h"
#include "Engine/Ui/Graphic.h"
#include "Engine/Video/MovieFile.h"
namespace Engine {
COMPONENT(VideoPlayer)

namespace {
// Where the movie of a web address is kept. The address holds the content's version.
std::string KeptFile(const std::string& url) { return DataFolder() + "movie/" + Md5(url); }
// Sorts by the time of the last write, newest first, and removes what stands from index 30 on: of
// 32 files the two oldest go.
void ForgetOldest(const std::string& folder) {
  constexpr size_t KEPT = 30;
  std::vector<std::pair<std::filesystem::file_time_type, std::filesystem::path>> files;
  std::error_code ignored;
  for (auto& f : std::filesystem::directory_iterator(folder, ignored))
    files.emplace_back(f.last_write_time(ignored), f.path());
  std::ranges::sort(files, std::greater{});
  for (size_t i = KEPT; i < files.size(); ++i) std::filesystem::remove(files[i].second, ignored);
}
Task<std::string> Fetch(std::string url,
                        Token token) {  // the path of the file; empty when there is no such movie
  if (!url.starts_with("http://") && !url.starts_with("https://")) co_return FileExists(url) ? url : "";
  static int downloads = 0;  // several players may ask for one movie at once
  std::string kept = KeptFile(url), coming = Format("{0}.{1}.part", kept, ++downloads);
  if (FileExists(kept)) co_return kept;
  co_await Background(
      [coming] { std::filesystem::create_directories(std::filesystem::path(coming).parent_path()); }, token);
  WebCall call({.url = url, .file = coming, .patience = 20});
  co_await call.With(token);
  if (call.status() == 404) co_return "";
  if (call.failed() || call.status() >= 400)
    throw std::runtime_error(call.failed() ? call.error() : Format("HTTP status {0}", call.status()));
  // The file gets its kept name only after the download has ended well. The FileExists(kept) above
  // relies on that, as it takes such a file for a whole one.
  co_await Background(
      [coming, kept] {
        MoveFile(coming, kept);
        ForgetOldest(kept.substr(0, kept.rfind('/')));
      },
      token);
  co_return kept;
}
}  // namespace

VideoPlayer::VideoPlayer() = default;
VideoPlayer::~VideoPlayer() = default;

void VideoPlayer::Prepare() {
  Stop();
  // Play compares this with url, to notice that the address was changed since.
  _opened = url;
  Open(url, _opening.Renew(token())).Forget();
}
Task<> VideoPlayer::Open(std::string address, Token token) {
  std::string why;
  Picture first;
  try {
    std::string file = co_await Fetch(address, token);
    if (!file.empty())
      _movie = co_await Background([file] { return std::make_shared<MovieFile>(file); }, token);
    else if (!standIns)
      why = "there is no movie at " + address;
    else if (!ownerPaintsStandIn)
      _movie = std::make_shared<MovieFile>(co_await LoadPictureAsync(address, {1280, 720}).With(token));
    // At gives none until the first frame is decoded. After 600 frames, ten seconds at 60 a
    // second, the wait ends and the movie is prepared without a picture.
    for (int i = 0; _movie && i < 600 && !(first = _movie->At(0)); ++i) co_await NextFrame(token);
    Show(first);
  } catch (const std::exception& e) {
    why = e.what();
  }
  // With ownerPaintsStandIn `why` stays empty although there is no movie, so such an address goes
  // on to `prepared`.
  if (!why.empty()) {
    _movie = nullptr;
    failed(why);
    co_return;
  }
  if (_movie && _movie->sound) {
    _sound = std::make_unique<SoundSource>();
    _sound->SetClip(_movie->sound);
    _sound->SetVolume(_volume);
  }
  // Must come before Play, which would otherwise only note the wish to play once more.
  _prepared = true;
  if (_playWhenReady) Play();
  prepared();
}
void VideoPlayer::Play() {
  if (!_prepared || url != _opened) {
    if (!_playWhenReady || url != _opened) Prepare();
    if (!_prepared) {  // a movie whose file is at hand may be ready at once
      // Set after Prepare, because the Stop in there clears it. Open reads it when the movie is
      // ready.
      _playWhenReady = true;
      return;
    }
  }
  _playing = true;
  FollowWithSound();
}
void VideoPlayer::Pause() {
  _playing = _playWhenReady = false;
  if (_sound) _sound->Stop();
}
void VideoPlayer::Stop() {
  _opening.Cancel();
  _playing = _prepared = _playWhenReady = false;
  _movie = nullptr;
  _sound = nullptr;
  _time = 0;
}
double VideoPlayer::length() const { return _movie ? _movie->length : 0; }
// The small addend helps a product that rounding left just below a whole number: 2.9999999 becomes
// 3.0000009 and counts as frame 3, not 2.
int64_t VideoPlayer::frame() const { return _movie ? int64_t(_time * _movie->frameRate + 1e-6) : 0; }
int64_t VideoPlayer::frameCount() const {
  return _movie ? std::llround(_movie->length * _movie->frameRate) : 0;
}
void VideoPlayer::SetTime(double seconds) {
  _time = std::clamp(seconds, 0., length());
  // A jump may find its frame not decoded yet, so a player that stands still asks again during the
  // next 60 updates.
  _settling = 60;
  if (_movie) Show(_movie->At(_time));
  if (_playing) FollowWithSound();
}
void VideoPlayer::SetVolume(float volume) {
  _volume = volume;
  if (_sound) _sound->SetVolume(volume);
}
void VideoPlayer::FollowWithSound() {
  if (!_sound) return;
  _sound->Stop();
  if (speed != 1) return;  // sound keeps its pitch: a movie at another pace is silent
  _sound->SetSeconds(_time);
  _sound->Play();
}
void VideoPlayer::Show(Picture frame) {
  if (!frame) return;
  _picture = frame;
  if (screen) screen->texture = frame;
}
void VideoPlayer::OnUpdate() {
  if (!_playing) {
    if (_movie && _settling > 0 && --_settling >= 0)
      Show(_movie->At(_time));  // the frame may still be on its way
    return;
  }
  _time += double(World::current->unscaledDelta) * double(speed);
  bool over = _time >= length();
  if (over && loop) {
    // Keeps what ran past the end: with a length of 2, a time of 2.01 goes on at 0.01. The test
    // for zero avoids an fmod that gives NaN.
    _time = length() > 0 ? std::fmod(_time, length()) : 0;
    FollowWithSound();
  } else if (over) {
    _time = length();
    _settling = 60;
    Pause();
  }
  if (_movie) Show(_movie->At(_time));
  // Raised last, when time, sound and picture are already in place, so a handler that calls Play
  // or Stop has the last word.
  if (over) ended();
}
}  // namespace Engine
