// An idol's introduction movie, or her moving portrait where there is none or it cannot be played.
#pragma once
#include "Engine/Engine.h"

class GachaPortrait;
namespace Engine {
class VideoPlayer;
}

class GachaVideoPlayer : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Task<> PlayAsync(int unitID, Engine::Action<> onError = {});
  void ShowPuppet(int unitID);
  void Stop();  // the movie only: a portrait stays

 protected:
  void OnCreate() override;

 private:
  Engine::Ptr<Engine::VideoPlayer> _videoPlayer;
  Engine::Ptr<Engine::RawImage> _rawImageVideo;
  Engine::Ptr<Engine::CanvasGroup> _videoGroup;
  Engine::Ptr<GachaPortrait> _unitVisualView;
  Engine::Ptr<Engine::SceneObject> _loadingIcon;
  Engine::CancelSource _currentCts;
  int _currentUnitID = -1;
};
