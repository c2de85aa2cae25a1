// Tells of an idol's costume, and leads the player's own idols to its release and its level-ups.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class ExclusiveEquipmentIcon;
class PanelValueView;
class SkillDescriptionTable;
class StatusParamView;
struct UserUnit;

class ExclusiveEquipmentDetailWindow : public VantorWindow {
 public:
  HAS_FIELDS
  enum class ExclusiveEquipmentStatus { LOCK, UNLOCK, BOOK, RANK_MISSING, FRIEND_SUPPORT };

  // For an idol who can never have one these only say so. `updateAction` runs at every fill.
  static void Create(std::shared_ptr<UserUnit> userUnit, std::function<void()> updateAction,
                     bool canReinforce);
  static void Create(int grade, int unitId, int level);  // to look at only
  void Init(std::shared_ptr<UserUnit> userUnit, ExclusiveEquipmentStatus status,
            std::function<void()> updateAction, bool canReinforce);

 private:
  void SetData(ExclusiveEquipmentStatus status);
  void ShowStatus(bool isPlaceholder);
  void OpenReinforceWindow();

  Engine::Ptr<Engine::Label> _txtExEquipmentName, _txt_btn_reinforce;
  Engine::Ptr<ExclusiveEquipmentIcon> _exEquipmentIcon;
  Engine::Ptr<PanelValueView> _txtTotalPower;
  Engine::Ptr<Engine::SceneObject> _unreleased;
  Engine::Ptr<SkillDescriptionTable> _skillDescriptionTable;
  Engine::Ptr<StatusParamView> _statusParamView;
  Engine::Ptr<Engine::Button> _btnAboutActiveAttribute, _btn_reinforce;

  std::shared_ptr<UserUnit> _userUnit;
  std::function<void()> _updateAction;
  bool _canReinforce = false;
};
