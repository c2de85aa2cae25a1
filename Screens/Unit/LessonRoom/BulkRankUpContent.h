// A row of the bulk rank-up: an idol or crystal, what it takes, what it becomes, and a tick.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Unit/LessonRoom/BulkRankUpPicker.h"

class BulkRankUpContent : public Engine::Component {
 public:
  HAS_FIELDS
  void Set(bool isUnitRankUp, const BulkRankUpPicker::BulkRankUpSelected& candidate,
           std::function<void()> onClickBtn);
  bool IsSelected() const { return _isSelected; }

 private:
  void ShowUnit(int64_t userUnitId);
  void ShowCrystal(int itemId);
  void UpdateFrameView();

  Engine::Ptr<Engine::SceneObject> _targetIconRoot, _materialRoot, _resultIconRoot, _imgCheckIndicator,
      _onBgObj;
  Engine::Ptr<Engine::Button> _btn;
  float _iconScale = 1;
  bool _isSelected = true;
};
