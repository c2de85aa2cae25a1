// The card of an idol in the campaign: her picture, her names, and for a kept one her level.
#pragma once
#include "Screens/Preregister/Data/PreregisterRecords.h"

class UnitListIcon;

class PreregisterKeepUnitIcon : public Engine::Component {
 public:
  HAS_FIELDS
  enum IconType { ICON_TYPE_EMPTY, ICON_TYPE_KEEP_SELECT, ICON_TYPE_KEEP_UNSELECT, ICON_TYPE_GACHA_RESULT };

  void Init(const UserPreregisterGachaUnit* keepUnit, IconType iconType,
            int maxLevel);  // none: an empty slot
  void SetOnClickEvent(std::function<void()> onClick) { _onClickIcon = std::move(onClick); }
  void SetOpenUnitDetailEvent(std::function<void(int64_t)> open) { _openUnitDetail = std::move(open); }
  Engine::Task<> PlayLevelUpAnimation(UserPreregisterGachaUnit before);  // up to what the card shows

 protected:
  void OnCreate() override;

 private:
  void ShowLevel(int level, float ratio);
  Engine::Tween FillGauge(float ratio, float seconds, Engine::Ease ease);
  void PlayUpText();

  Engine::Ptr<Engine::Button> _buttonIcon;
  Engine::Ptr<Engine::SceneObject> _emptyContainer, _unitContainer, _keepSelectUnitContainer,
      _gachaResultContainer, _unitLevelContainer;
  Engine::Ptr<UnitListIcon> _unitIcon;
  Engine::Ptr<Engine::Label> _txtUnitName, _txtDressName, _txtCurrentLevel, _txtMaxLevel;
  Engine::Ptr<Engine::Image> _imageExpGauge;
  Engine::Ptr<Engine::CanvasGroup> _canvasGroupTextExpUp;
  float _durationExpAnim = .5f;

  UserPreregisterGachaUnit _keepUnit;
  std::function<void()> _onClickIcon;
  std::function<void(int64_t)> _openUnitDetail;
  Engine::CancelSource _animation;
};
