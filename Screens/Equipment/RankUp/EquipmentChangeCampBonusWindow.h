// Draws another label for a legendary accessory. The result waits on the server until the player takes or
// discards it; meanwhile the idols who gain by the old and by the new label can be compared.
#pragma once
#include "Scripts/Common/UI/ViewPool.h"
#include "Scripts/Common/Window/VantorWindow.h"

class CurrencyView;
class EquipmentIcon;
class LotteryRouletteView;
class PanelValueView;
class UnitListIcon;
struct UserUnitEquipment;

class EquipmentChangeCampBonusWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(int64_t userEquipmentId, Engine::Action<> onCampChanged);

 private:
  void Set();
  void SetCandidateSprites();
  void ShowCamp(bool isAfter);
  Engine::Task<> LotteryCampFlow();
  Engine::Task<> DetermineCampFlow(bool isOverwrite);
  std::optional<int> DrawnSector() const;

  Engine::Ptr<Engine::Label> _textName, _textCaption;
  Engine::Ptr<EquipmentIcon> _equipmentIcon;
  Engine::Ptr<Engine::Image> _campIcon;
  Engine::Ptr<PanelValueView> _totalPowerView;
  Engine::Ptr<UnitListIcon> _unitIconTemplate;
  Engine::Ptr<Engine::SceneObject> _noUnit;
  Engine::Ptr<Engine::CanvasGroup> _mask;
  std::vector<Engine::Ptr<Engine::SceneObject>> _beforeDrawOnly, _afterDrawOnly;
  Engine::Ptr<Engine::Button> _buttonToggle, _buttonProbability, _buttonLottery, _buttonDiscard,
      _buttonExecute;
  Engine::Ptr<CurrencyView> _hammerView;
  Engine::Ptr<LotteryRouletteView> _roulette;

  int64_t _userEquipmentId = 0;
  std::shared_ptr<UserUnitEquipment> _accessory;
  bool _isShowAfterCamp = false;
  Engine::Action<> _onCampChanged;
  ViewPool<UnitListIcon> _unitIcons;
};
