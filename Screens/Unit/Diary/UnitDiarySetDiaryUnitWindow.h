// Chooses the idol for one place of a poster, among the player's own and those that others lend.
#pragma once
#include "Screens/Unit/Diary/UnitDiaryRules.h"
#include "Scripts/Common/Window/VantorWindow.h"

class UnitDiaryUnitListIcon;

class UnitDiarySetDiaryUnitWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static void Create(int diaryUnitId, int unitId,
                     Engine::Action<> onClose);  // only says so when there is nobody
  void Init(int diaryUnitId, int unitId);

 private:
  void Pick(UnitDiaryRules::Entry entry);
  Engine::Task<> OnClickDecision();

  Engine::Ptr<UnitDiaryUnitListIcon> _unitDiaryUnitListIcon;
  Engine::Ptr<Engine::Button> _btnDecisionWindow;
  int _diaryUnitId = 0;
  UnitDiaryRules::Entry _posted, _selectUnit;
  std::vector<std::pair<UnitDiaryRules::Entry, Engine::Ptr<UnitDiaryUnitListIcon>>> _unitIconList;
};
