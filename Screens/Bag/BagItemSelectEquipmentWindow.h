// A box from which the player picks one accessory; some boxes let them choose its type first, and its label
// before that. The idols who could wear it are listed as a guide.
#pragma once
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/UI/ViewPool.h"
#include "Scripts/Common/Window/VantorWindow.h"

class BagItemHeadView;
class EquipmentIcon;
struct MstEquipment;
class UnitListIcon;
struct UserUnit;

class BagItemSelectEquipmentWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(int itemId, Engine::Action<> onClick);
  // One of each kind, the most advanced first. Label 0 admits all.
  static std::vector<std::shared_ptr<UserUnit>> Wearers(int equipType, int campId);

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  struct Choice {
    Engine::Ptr<Engine::Button> button;
    Engine::Ptr<Engine::SceneObject> frame;
    FIELDS(button, frame)
  };
  static void Mark(const std::vector<Choice>& choices, int index);
  bool Is(AppConstData::Item::ItemType type) const { return _itemType == int(type); }
  void SelectCamp(int campId);
  void SetTypeIconActivate(bool canSelect);
  void SelectJobType(int jobTypeId);
  Engine::Task<> LoadChoices();
  void SelectEquipment(int index);
  void SelectUnitList();
  void UpdateConfirmButton();
  Engine::Task<> Confirm(Engine::Action<> onClick);

  Engine::Ptr<BagItemHeadView> _head;
  Engine::Ptr<Engine::SceneObject> objSelectCamp, objSelectType, textNotExistUnits;
  Engine::Ptr<Engine::Label> textDirectionSelectEquip;
  std::vector<Choice> _campChoices, _typeChoices, _equipmentChoices;
  std::vector<Engine::Ptr<EquipmentIcon>> objSelectEquipmentIcon;  // by slot
  Engine::Ptr<UnitListIcon> objUnitListIcon;
  Engine::Ptr<Engine::Button> btnYesButton;

  int _itemId = 0, _itemType = 0, _campId = 0, _jobTypeId = 0, _selectEquipmentIndex = -1;
  Engine::Map<int, const MstEquipment*> _equipments;  // by index of the slot
  ViewPool<UnitListIcon> _unitIcons;
  Engine::CancelSource _loading;
};
