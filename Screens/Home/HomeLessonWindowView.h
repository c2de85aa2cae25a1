// The lesson room: idols who practise while the player is away, a box that fills with their earnings, and the
// time.
#pragma once
#include "Engine/Engine.h"

class SimpleUiSkeletonView;

class HomeLessonWindowView : public Engine::Component {
 public:
  HAS_FIELDS
  void SetActiveButton(bool isEnable) { _buttonTreasure->object()->SetActive(isEnable); }
  void SetButtonEvent(std::function<void()> onClick);
  void SetLessonTimerText(Engine::TimeSpan diffTime);
  // The ratio is in percent of what can accumulate.
  Engine::Task<> ShowLessonWindow(bool isPlayState, float limitTimeRatio, int showLessonWindowId,
                                  std::vector<int> showUnitIds, bool isReceive);
  void Dispose() { _showCancellation.Cancel(); }
  Engine::Ptr<Engine::Button> ButtonTreasure() const { return _buttonTreasure; }
  bool IsShowLessonWindow() const { return _isShowLessonWindow; }
  static void Build(Engine::Ptr<HomeLessonWindowView> view);

 private:
  Engine::Ptr<Engine::Button> _buttonTreasure;
  Engine::Ptr<Engine::Image> _imageRoom, _imagePresent, _gauge;
  Engine::Ptr<Engine::SceneObject> _autoBattleParticleRoot;  // while there is room for more
  Engine::Ptr<Engine::Label> _lessonTimerText;
  std::vector<Engine::Ptr<SimpleUiSkeletonView>> _figures;
  Engine::CancelSource _showCancellation;
  bool _isShowLessonWindow = false;
};
