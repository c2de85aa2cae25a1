// The detail screen of the player's own idols and of those lent to her: here they are raised and equipped,
// and the player steps from one to the next.
#pragma once
#include "Screens/Unit/Detail/BaseSetUpUnitDetailScene.h"
#include "Screens/Unit/LevelUp/UnitLevelUpManager.h"
#include "Scripts/Common/UserData/Status.h"

class CongratulationsController;
class UIParticle;
class UnitReinforceArtifactEntryProcess;
class UnitReinforceEquipmentEntryProcess;
class UnitReinforceExclusiveEquipmentEntryProcess;
class UnitResetAPI;

class SetUpUnitReinforceMode : public BaseSetUpUnitDetailScene {
 public:
  HAS_FIELDS
  static constexpr const char *PARAM_KEY_USER_UNIT_ID = "focusUserUnitRefId",
                              *PARAM_KEY_TYPE = "focusUserUnitRefType";
  Engine::Task<> SetUp(Engine::Ptr<ScreenInstance> host, Engine::Ptr<UnitDetailSceneComponents> components,
                       SceneParametersPtr parameters, Engine::Token cancel) override;
  void SwitchUnit(int64_t userUnitRefId, int userUnitRefType);

  // With the levels that are not paid yet, unless others give her their level.
  static int GetShowUnitLevel(const UserUnit& unit, const UnitLevelUpManager& manager);
  static Status GetTotalStatus(const UserUnit& unit, const UnitLevelUpManager& manager);

 private:
  Engine::Task<> SetUpCurrencies(Engine::Token cancel);
  std::vector<std::shared_ptr<UserUnit>> UnitList() const;
  void SetUpButtons();
  void SetUpGear();
  void InitializeTabState();

  void ShowUnitAgain();
  void StartLevelUpPreview(int64_t userUnitRefId, int userUnitRefType);
  void ShowUnitStatus(bool isLevelUp);
  void ShowAbilities();
  void ShowNotes();
  void ShowWays();

  void OnLevelUpDone();
  void OnGearChanged();
  Engine::Task<> Celebrate(Engine::Token latest);
  void OpenStatusDetail();
  void OpenResetWindow();
  Engine::Task<> GotoPotential();

  Engine::Ptr<UIParticle> _levelUpEffect;
  Engine::Ptr<CongratulationsController> _levelUpTitle;
  Engine::Ptr<Engine::CanvasGroup> _levelUpTitleGroup;
  Engine::Ptr<Engine::SceneObject> _rootUnitPotentialGrayout;

  Engine::Ptr<UnitReinforceEquipmentEntryProcess> _equipmentEntryProcess;
  Engine::Ptr<UnitReinforceArtifactEntryProcess> _artifactEntryProcess;
  Engine::Ptr<UnitReinforceExclusiveEquipmentEntryProcess> _exEquipmentEntryProcess;
  std::array<bool, 3> _gearBadges{};  // of these three

  std::shared_ptr<UserUnit> _userUnit;  // a working copy: it holds levels that the server has not granted yet
  UnitLevelUpManager::Ref _levelUpManager;
  Engine::Ptr<UnitDetailSceneComponents> _sceneComponents;
  std::shared_ptr<UnitResetAPI> _unitResetAPI;
  SceneParametersPtr _sceneParameters;
  Engine::CancelSource _celebration;
};
