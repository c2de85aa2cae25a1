// Celebrates the player's place in a ranking, with the favourite idol on stage.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class CheckBoxButton;
class CongratulationsController;
class SimpleUiFadeSkeletonView;

class CongratulationRankWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static constexpr float SQUARE_SPAWN_DURATION = 1.5f;
  static bool ShouldShowWindow(const std::string& prefsKey);  // not when it was switched off for today
  Engine::Task<> Init(int rank, std::string prefsKey);
  void Close() override;

 private:
  static constexpr int SQUARE_COUNT = 4, MEDAL_COUNT = 3, HAPPY_DANCE_TYPE = 3;
  Engine::Task<> ShowFigure();
  void SetCongratulationEvent();
  Engine::Task<> SpawnSquares();
  Engine::Task<> ShowRank(int rank);

  Engine::Ptr<Engine::CanvasGroup> _canvasGroupContents, _skeletonRoot;
  Engine::Ptr<Engine::Button> _buttonClose;
  Engine::Ptr<CheckBoxButton> _checkBoxButton;
  Engine::Ptr<CongratulationsController> _congratulations;
  Engine::Ptr<SimpleUiFadeSkeletonView> _skeletonView;
  Engine::Ptr<Engine::SceneObject> _effectBg, _effectSquare, _spawnSquareRoot;
  // By place, and a last one for all without a medal.
  std::array<Engine::Ptr<Engine::SceneObject>, MEDAL_COUNT + 1> _plates, _rankEffects;
  Engine::Ptr<Engine::Label> _textRank;
  float _rankEffectWaitTime = .5f, _skeletonScaleValue = 5;
  std::string _prefsKey;
};
