// The screen of an episode that comes before or after a stage: it fetches the script, plays it, reports that
// it was read, and hands over to what was to follow.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/ScreenInstance.h"

class AdvSceneManager : public Engine::Component, public IConstructibleFromScene {
 public:
  // Parameters: "pre_episode_id" with "onFinishAdv" (an `Action`), or "clear_episode_id", which leads home.
  using Action = std::function<void()>;
  void Construct(Engine::Ptr<ScreenInstance> hostScene, SceneParametersPtr parameters) override;

 protected:
  void OnCreate() override;

 private:
  Engine::Task<> RunEpisode(int episodeId, bool goesHome, Action onFinish);
  Engine::Task<> PlayEpisode(int episodeId);
};
