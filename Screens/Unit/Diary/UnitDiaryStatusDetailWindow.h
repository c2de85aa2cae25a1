// Lists the steps of a poster: what each asks for, and what it gives beside the first.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class UnitDiaryStatusItem;
struct MstUnitDiaryStatus;

class UnitDiaryStatusDetailWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(const std::vector<const MstUnitDiaryStatus*>& statusList);

 private:
  struct Step {
    FIELDS(root, condition, itemParent)
    Engine::Ptr<Engine::SceneObject> root;
    Engine::Ptr<Engine::Label> condition;
    Engine::Ptr<Engine::SceneObject> itemParent;
  };
  std::vector<Step> _steps;
  Engine::Ptr<UnitDiaryStatusItem> _statusItem;
};
