// The lesson room: idols who practise while the player is away, a box that fills with their earnings, and the
// time. All of it is the button that collects them.
#pragma once
#include "Engine/Engine.h"

class LessonWindow;

// The look of the box from some fill level on.
class LessonWindowSettingData : public Engine::Component {
 public:
  HAS_FIELDS
  int ShowRatio = 0;  // percent
  Engine::Ptr<Engine::SceneObject> PresentBoxRoot, Effect;
};

class HomeLessonWindowView : public Engine::Component {
 public:
  HAS_FIELDS
  void SetActiveButton(bool isEnable) { _buttonTreasure->object()->SetActive(isEnable); }
  void SetButtonEvent(std::function<void()> onClick);
  void SetLessonTimerText(Engine::TimeSpan diffTime);
  // The ratio is in percent of what can gather.
  Engine::Task<> ShowLessonWindow(bool isPlayState, float limitTimeRatio, int showLessonWindowId,
                                  std::vector<int> showUnitIds, bool isReceive);
  Engine::Task<> ShowLessonRoom(int64_t roomId, bool isPlaying, std::vector<int> showUnitIds);
  void Hide();
  void Dispose() { _showCancellation.Cancel(); }
  void SetParentOriginal();  // after a tutorial has taken it into its own picture
  Engine::Ptr<Engine::Button> ButtonTreasure() const { return _buttonTreasure; }
  bool IsShowLessonWindow() const { return _isShowLessonWindow; }

 protected:
  void OnCreate() override;

 private:
  void ShowFillLevel(float limitTimeRatio, bool isReceive);

  Engine::Ptr<Engine::Button> _buttonTreasure;
  std::vector<Engine::Ptr<LessonWindowSettingData>> _lessonWindowSettingData;  // from empty to full
  Engine::Ptr<Engine::SceneObject> _autoBattleParticleRoot, _noneEffect;
  Engine::Ptr<LessonWindow> _lessonWindow;
  Engine::Ptr<Engine::Label> _lessonTimerText;
  Engine::Ptr<Engine::Image> _gauge;

  Engine::CancelSource _showCancellation;
  Engine::Ptr<Engine::SceneObject> _parentOriginal;
  int _trfSiblingIndex = 0;
  bool _isShowLessonWindow = false;
};
