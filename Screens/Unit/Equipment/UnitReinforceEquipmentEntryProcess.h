// Drives the accessory area of a page: fills it for an idol, marks what could be better, opens the windows of
// the slots and tells its owner when something has changed.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Unit/Equipment/GearAccess.h"

class UnitBulkEquipButtonView;
class UnitEquipmentView;
struct UserUnit;
struct UserUnitEquipment;

class UnitReinforceEquipmentEntryProcess : public Engine::Component {
 public:
  Engine::Event<bool> OnNoticeBadgeEnableChanged;  // after every fill
  // A page may have no bulk buttons.
  void Construct(Engine::Ptr<UnitEquipmentView> view, Engine::Ptr<UnitBulkEquipButtonView> bulkButtons,
                 Engine::Action<> onEquipmentChanged, GearAccess access);
  void EntryNewUnit(std::shared_ptr<UserUnit> userUnit, bool isSampleUnit);
  static bool IsShowBadge(const UserUnitEquipment& worn, const UserUnit& userUnit, int positionIndex);

 private:
  using Worn = std::vector<int64_t>;  // the accessory in each slot; 0: none
  Worn WornNow() const;
  void ShowSampleUnitEquipments();
  void ShowUnitEquipments();
  void ShowChange(const Worn& before);
  void OpenEquipmentMenu(int positionIndex);
  Engine::Task<> BulkEquipFlow();
  Engine::Task<> TakeOffAllEquipmentsFlow();

  Engine::Ptr<UnitEquipmentView> _unitEquipmentView;
  Engine::Ptr<UnitBulkEquipButtonView> _unitBulkEquipButtonView;
  Engine::Action<> _onEquipmentChanged;
  GearAccess _access = GearAccess::VIEW;
  std::shared_ptr<UserUnit> _userUnit;
};
