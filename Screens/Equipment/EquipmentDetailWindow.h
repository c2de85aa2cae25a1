// Tells of one accessory: one on offer, one in the bag, or one that an idol wears, with the actions that its
// opener allows.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class EquipmentIcon;
struct MstEquipment;
class StatusParamView;
class UnitRarityView;
struct UserUnitEquipment;

class EquipmentDetailWindow : public VantorWindow {
 public:
  HAS_FIELDS
  struct Permissions {
    bool canReinforce = false, canEquip = false, canTakeOff = false, canRankUp = false,
         canChangeCampBonus = false;
  };

  // To look at only.
  void SetupViewByMstData(int equipmentId, int level, int camp);
  void SetupViewBuyConfirmEquipmentData(const MstEquipment& equipment, int level,
                                        int campId);  // with who could wear it

  void Init(int64_t userUnitId, int64_t userEquipmentId, int positionIndex, Permissions permissions);
  // From the bag it can be reinforced; `refreshParentViewEvent` runs after what has changed the bag.
  void ShowByUserEquipment(const UserUnitEquipment& unitEquipment, bool bag,
                           Engine::Action<> refreshParentViewEvent);

 protected:
  void OnCreate() override;

 private:
  void ShowWorn();
  void Show(const UserUnitEquipment& accessory);
  void ShowCampBonus(const UserUnitEquipment& accessory);
  void ShowControls(const UserUnitEquipment& accessory);
  bool CheckUseChangeCampBonus(int equipmentRank, int equipmentCampBonus) const;
  void OnChanged();

  Engine::Task<> TakeOffEquipmentEvent();
  void OpenChangeEquipmentWindow();
  void OpenReinforceEquipment();
  void OpenEquipmentRankUpWindow();
  void OpenChangeCampBonusWindow();

  Engine::Ptr<Engine::Label> _textName, _textTotalPower, _textEquipType, _textCampBonus;
  Engine::Ptr<EquipmentIcon> _equipmentIcon;
  Engine::Ptr<UnitRarityView> _rarityView;
  Engine::Ptr<Engine::Image> _imageEquipType, _imageCampBonus;
  Engine::Ptr<StatusParamView> _statusParamView;
  Engine::Ptr<Engine::Button> _buttonRankUp, _buttonChangeCampBonus, _buttonTakeOff, _buttonChange,
      _buttonReinforce, _buttonCanEquip;
  Engine::Ptr<Engine::SceneObject> _badgeRankUp, _badgeChangeCampBonus, _badgeReinforce;

  int64_t _userUnitId = 0, _userEquipmentId = 0;
  int _positionIndex = 0;
  Permissions _permissions;
  Engine::Action<> _refreshParentViewEvent;
};
