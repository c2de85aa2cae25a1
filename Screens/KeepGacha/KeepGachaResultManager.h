// What comes between a draw of the keep gacha and its result: a movie, then five falling stones. A tap ends
// each.
#pragma once
#include "Engine/Engine.h"

class GachaResultLookUpSky;
namespace Engine {
class VideoPlayer;
}

class KeepGachaResultManager : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Task<> PlayResultAnimation();

 private:
  Engine::Task<> PlayMovie();
  Engine::Task<> PlayStones(Engine::Ptr<GachaResultLookUpSky> stones);

  Engine::Ptr<GachaResultLookUpSky> _templateGachaResultLookUpSky;
  Engine::Ptr<Engine::VideoPlayer> _videoPlayerGacha;
  Engine::Ptr<Engine::RawImage> _rawImageVideo;
  bool _isIntroductionMovieErrored = false;  // it is not tried again
  float _fadeTime = .3f;
};
