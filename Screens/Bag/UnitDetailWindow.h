// Tells of an idol wherever she is shown outside her own screen: as she is, or as she would be at a rank and
// level. Nothing can be changed here.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class UnitEquipArtifactView;
class UnitEquipmentView;
class UnitExclusiveEquipmentView;
class UnitProfileView;
class UnitRarityView;
class UnitSkillView;
class UnitStatusView;
class UnitVisualView;
struct MstUnit;
struct UserUnit;

class UnitDetailWindow : public VantorWindow {
 public:
  HAS_FIELDS
  struct WindowParam {
    struct OptionExEquipmentData {
      bool IsExclusiveEquip = false;
      int ExclusiveEquLevel = 0;
    };
    struct OptionUnitPotentialData {
      int UnitPotentialLevel = 0;
    };
    int UnitId = 0, Level = 1, Rank = 1;
    bool IsShowMaxRankAndLevel = false;      // with her costume at its best, too
    std::shared_ptr<UserUnit> UserUnitData;  // none: any idol of this rank and level
    std::optional<OptionExEquipmentData> ExEquipmentData;
    std::optional<OptionUnitPotentialData> UnitPotentialData;

    void AddExEquipmentData(bool isExclusiveEquip, int exclusiveEquLevel) {
      ExEquipmentData = {isExclusiveEquip, exclusiveEquLevel};
    }
    void AddUnitPotentialData(int potentialLevel) { UnitPotentialData = {potentialLevel}; }
    int InteriorSkillLevel() const;
    static WindowParam ConvertWindowParam(std::shared_ptr<UserUnit> userUnit);
    static WindowParam AtBest(const MstUnit& unit);  // as boxes and odds show her
  };
  using Action = std::function<void()>;
  static void Create(WindowParam param, Action onCloseWindow = {});
  static void Create(int unitID, int rank, int level, Action onCloseWindow = {});
  static void Create(int64_t userUnitId, Action onCloseWindow = {});  // of the player; nothing for any other
  static void Create(std::shared_ptr<UserUnit> userUnit, Action onCloseWindow = {});
  void Init(const WindowParam& param);

 private:
  void SetupStatus(const WindowParam& param);
  void SetupUnitEquipmentAllView(std::shared_ptr<UserUnit> userUnit);
  void SetupExEquipmentView(const WindowParam& param, const MstUnit& unit);
  static void OpenUnitPotentialDetailWindow(const WindowParam& param, int grade);

  Engine::Ptr<UnitVisualView> _unitVisualView;
  Engine::Ptr<UnitProfileView> _profileView;
  Engine::Ptr<UnitRarityView> _rankView;
  Engine::Ptr<UnitStatusView> _statusView;
  Engine::Ptr<Engine::SceneObject> _maxRankMaxLevelIndicator;
  Engine::Ptr<Engine::Button> _unitPotentialButton, _buttonClose;
  Engine::Ptr<UnitSkillView> _skillView;
  std::vector<Engine::Ptr<Engine::SceneObject>> _ownGear;  // shown for the player's own idols only
  Engine::Ptr<UnitEquipmentView> _equipmentView;
  Engine::Ptr<UnitEquipArtifactView> _equipArtifactView;
  Engine::Ptr<UnitExclusiveEquipmentView> _exEquipmentView;
};
