// The staging of level-ups, rank-ups and cleared contents: a title that bursts in, while the window's
// contents fade in.
#pragma once
#include "Engine/Engine.h"

class UIParticle;

class CongratulationsController : public Engine::Component {
 public:
  HAS_FIELDS
  ENUM_IN_CLASS(StagingTypeEnum, Congratulations, LevelUp, RankUp)
  Engine::Event<float> FadeUpdateEvent;  // how much of the contents shows
  Engine::Event<> FadeEndEvent, AnimationEndEvent;
  void SetStagingType(StagingTypeEnum type) { _stagingType = type; }
  void Play();
  // Plays while the contents fade in, and ends when they are all there.
  Engine::Task<> Reveal(Engine::Ptr<Engine::CanvasGroup> contents);
  // The same with the voice of an idol. Only then can the window be closed.
  Engine::Task<> Celebrate(int unitId, Engine::Ptr<Engine::CanvasGroup> contents,
                           Engine::Ptr<Engine::Button> close);

 private:
  Engine::Task<> PlayAnimation(Engine::Token token);
  void PlayFadeContent();
  StagingTypeEnum _stagingType = StagingTypeEnum::Congratulations;
  std::vector<std::string> _words;  // by kind
  std::vector<Engine::Ptr<Engine::Label>> _titles;
  Engine::Ptr<Engine::Element> _title;
  Engine::Ptr<UIParticle> _sparks;
  float _fadeTime = 0.6f;
  Engine::Tween _fadeHandle;
  Engine::CancelSource _tokenSource;
};
