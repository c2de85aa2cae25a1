// A page of the idol book: any idol at her very best, whether the player has her or not.
#pragma once
#include "Scripts/Common/SceneTemplates/BaseLoadWaitScreen.h"

class SwitchUnitControlViewByUnitId;
class UnitExclusiveEquipmentView;
class UnitProfileView;
class UnitRarityView;
class UnitSkillView;
class UnitStatusView;
class UnitVisualView;
struct MstUnit;

class UnitBookDetailManager : public BaseLoadWaitScreen {
 public:
  HAS_FIELDS

 protected:
  Engine::Task<> Init(SceneParametersPtr parameters) override;

 private:
  static void SetFrame();
  void SetUI(int unitId);
  void SetUnitView(const MstUnit& unit);
  void SetButton(const MstUnit& unit);
  void OpenGallery(int unitId);

  Engine::Ptr<Engine::Image> _background;
  Engine::Ptr<SwitchUnitControlViewByUnitId> _switchUnitControlView;
  Engine::Ptr<UnitVisualView> _unitVisualView;
  Engine::Ptr<UnitProfileView> _unitProfileView;
  Engine::Ptr<UnitRarityView> _unitRarityView;
  Engine::Ptr<UnitStatusView> _unitStatusView;
  Engine::Ptr<UnitSkillView> _unitSkillView;
  Engine::Ptr<UnitExclusiveEquipmentView> _exclusiveEquipmentView;
  Engine::Ptr<Engine::Label> _textDescription;
  Engine::Ptr<Engine::Button> _btnBack, _btnPotential, _btnTheater, _btnGallery;
  Engine::Ptr<Engine::SceneObject> _objTheaterLock, _objTheaterBadge;
  SceneParametersPtr _parameters;
};
