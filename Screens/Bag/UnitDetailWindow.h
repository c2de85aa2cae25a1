// Tells of an idol wherever she is shown outside her own screen: as she is, or as she would be at a rank and
// level. Nothing can be changed here.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class SkillIcon;
class UnitProfileView;
class UnitSkillView;
class UnitStatusView;
struct UserUnit;

class UnitDetailWindow : public VantorWindow {
 public:
  HAS_FIELDS
  struct WindowParam {
    int UnitId = 0, Level = 1, Rank = 1;
    bool IsShowMaxRankAndLevel = false;
    std::shared_ptr<UserUnit> UserUnitData;  // none: any idol of this rank and level
    int UnitPotentialLevel = 0;
    int InteriorSkillLevel() const;
    static WindowParam ConvertWindowParam(std::shared_ptr<UserUnit> userUnit);
  };
  using Action = std::function<void()>;
  static void Create(WindowParam param, Action onCloseWindow = {});
  static void Create(int unitID, int rank, int level, Action onCloseWindow = {});
  static void Create(int64_t userUnitId, Action onCloseWindow = {});  // of the player; nothing for any other
  static void Create(std::shared_ptr<UserUnit> userUnit, Action onCloseWindow = {});
  static void Build(Engine::Ptr<Engine::SceneObject> root);

 private:
  void SetupView(const WindowParam& param);
  Engine::Ptr<Engine::Image> _imgUnit;
  Engine::Ptr<UnitProfileView> _profileView;
  Engine::Ptr<UnitStatusView> _statusView;
  Engine::Ptr<UnitSkillView> _skillView;
  Engine::Ptr<Engine::Label> _textDescription;
  Engine::Ptr<Engine::SceneObject> _maxRankMaxLevelIndicator;
  Engine::Ptr<Engine::Button> _buttonClose;
};
