// The screen on which an idol's talent blooms, level by level: the field of all levels, what the next one
// adds and what it costs.
#pragma once
#include "Engine/Core/PerPlayer.h"
#include "Scripts/Common/SceneTemplates/BaseLoadWaitScreen.h"

class CurrencyCostView;
class ItemIcon;
class SampleUnitInfoView;
class StatusParamView;
class UnitListIcon;
class UnitNameView;
class UnitPotentialField;
struct MstUnitPotential;
struct UserUnit;

class UnitPotentialSceneManager : public BaseLoadWaitScreen {
 public:
  HAS_FIELDS

 protected:
  Engine::Task<> Init(SceneParametersPtr parameters) override;

 private:
  void ReadUnit(const SceneParameters& parameters);
  void SetupButtons();
  void UpdateStatusView();
  void UpdateView();
  void ShowCosts(const MstUnitPotential& step);
  Engine::Task<> LevelUp();
  Engine::Task<> Back();

  Engine::Ptr<Engine::Image> _imgIllust;
  Engine::Ptr<UnitListIcon> _unitIcon;
  Engine::Ptr<UnitNameView> _unitName;
  Engine::Ptr<UnitPotentialField> _field;
  Engine::Ptr<Engine::Label> _textLevelBefore, _textLevelAfter, _textLockReason;
  Engine::Ptr<StatusParamView> _statusBefore, _statusAfter;
  Engine::Ptr<Engine::SceneObject> _objNoNextLevel, _rootLevelUp, _objGuestCaution;
  std::vector<Engine::Ptr<CurrencyCostView>> currencyCostViews;  // by the place of the cost
  Engine::Ptr<ItemIcon> _crystalIcon;
  Engine::Ptr<SampleUnitInfoView> _sampleUnitInfoView;
  Engine::Ptr<Engine::Button> _buttonLevelUp, _buttonDetail, _buttonBack, _buttonResetPosition;

  // A screen that is built again without parameters shows the same idol.
  static inline Engine::PerPlayer<int64_t> _lastUserUnitRefID;
  static inline Engine::PerPlayer<int> _lastUserUnitRefType;
  std::shared_ptr<UserUnit> _userUnit;
};
