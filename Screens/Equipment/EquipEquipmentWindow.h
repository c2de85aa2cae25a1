// Picks the accessory for one slot of an idol: first those that other idols wear, then the free ones.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class EquipmentEquipExchangeListItem;
class EquipmentIcon;
struct UserUnit;
struct UserUnitEquipment;

class EquipEquipmentWindow : public VantorWindow {
 public:
  HAS_FIELDS
  struct Candidate {
    std::shared_ptr<UserUnitEquipment> accessory;
    int count = 1;  // free copies that are alike share a row
  };
  static std::vector<Candidate> Candidates(const UserUnit& unit, int positionIndex);

  void Init(int64_t focusUserUnitId, int positionIndex);

 private:
  void ShowCurrent(const UserUnitEquipment* current);
  Engine::Task<> PutOn(int64_t userEquipmentId);

  Engine::Ptr<Engine::SceneObject> _noEquipment, _currentEquipment, _noCandidates;
  Engine::Ptr<EquipmentIcon> _currentIcon;
  Engine::Ptr<Engine::Label> _textCurrentName, _textCurrentPower;
  Engine::Ptr<EquipmentEquipExchangeListItem> _rowTemplate;

  int64_t _userUnitId = 0, _currentId = 0;
  int _positionIndex = 0;
};
