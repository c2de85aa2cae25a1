// A poster in the list of all, with a mark for each step that it has reached.
#pragma once
#include "Engine/Engine.h"

class UnitDiaryDiaryButton : public Engine::Component {
 public:
  HAS_FIELDS
  void Set(int diaryId, std::function<void()> onClick);
  void Refresh(int selectedDiaryId);

 private:
  Engine::Ptr<Engine::Button> _diaryButton;
  std::vector<Engine::Ptr<Engine::SceneObject>> _stepMarks;
  Engine::Ptr<Engine::SceneObject> _addUnitBadge;
  Engine::Ptr<Engine::Image> _buttonImage, _buttonTableImage;
  Engine::Color _selectedTableColor;
  int _diaryId = 0;
};
