// Plays a movie into a picture, with its sound.
#pragma once
#include "Engine/Core/Scene.h"
#include "Engine/Draw/Picture.h"

namespace Engine {
class MovieFile;
class RawImage;
class SoundSource;

class VideoPlayer : public Component {
 public:
  VideoPlayer();
  ~VideoPlayer() override;
  std::string url;  // a web address, or a path on this device. Movies from the web are kept on the device
  Ptr<RawImage> screen;  // shows the movie, from its first frame on
  bool loop = false;
  // Whether an address without a movie is answered by a generated one. Else it is an error.
  static inline bool standIns = true;
  bool ownerPaintsStandIn = false;  // then such an address is prepared without a picture, and has no length

  // Opens the movie and shows its first frame. `prepared` or `failed` tells of the end.
  void Prepare();
  Event<> prepared, ended;    // ended: also at the end of each round of a loop
  Event<std::string> failed;  // why
  bool IsPrepared() const { return _prepared; }

  void Play();  // prepares first if nobody has
  void Pause();
  void Stop();  // forgets the movie
  bool IsPlaying() const { return _playing; }

  double time() const { return _time; }
  void SetTime(double seconds);
  double length() const;
  int64_t frame() const;
  int64_t frameCount() const;
  float speed = 1;
  const Picture& picture() const { return _picture; }
  void SetVolume(float volume);

 protected:
  void OnUpdate() override;
  void OnDisable() override { Pause(); }

 private:
  Task<> Open(std::string address, Token token);
  void Show(Picture frame);  // none leaves the last one
  void FollowWithSound();
  std::shared_ptr<MovieFile> _movie;
  std::unique_ptr<SoundSource> _sound;
  CancelSource _opening;
  Picture _picture;
  std::string _opened;
  double _time = 0;
  float _volume = 1;
  int _settling = 0;
  bool _prepared = false, _playing = false, _playWhenReady = false;
};
}  // namespace Engine
