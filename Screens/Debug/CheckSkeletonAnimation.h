// Controls over the small figure below it: any motion on any track, their weights, and her pace. The events
// of her motions reach their receivers as in the game.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/SDCharacter/ISkeletonEventReceiver.h"

class CheckSkeletonAnimation : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Task<> Show(Engine::FigureRef asset);  // once
  // Whether a motion on a higher track hides what happens on this one.
  static bool IsCovered(const Engine::Figure& figure, int track, int trackCount);

 private:
  struct Track {
    Engine::Ptr<Engine::Label> Now, AlphaText;
    Engine::Ptr<Engine::Button> MotionTemplate, Reset;
    Engine::Ptr<Engine::Slider> Alpha;
    FIELDS(Now, AlphaText, MotionTemplate, Reset, Alpha)
  };
  void SetUpTrack(int index, const std::vector<std::string>& motionNames);
  void SetAnimation(int index, const std::string& motionName);
  void SetAlpha(int index, float alpha);
  void SetTimeScale(float timeScale);
  void ApplyEvent(int track, const SDAnimationEvent& event);

  Engine::Ptr<Engine::FigureGraphic> _targetModel;
  std::vector<Track> _tracks;
  Engine::Ptr<Engine::Slider> _timeScale;
  Engine::Ptr<Engine::Label> _timeScaleText;
  float _mixDuration = 0.2f;
};
