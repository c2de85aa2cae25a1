// Raises a legendary accessory to its next tier for an item.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class CurrencyFluctuationView;
class EquipmentIcon;
class StatusComparisonView;
struct UserUnitEquipment;

class EquipmentRankUpWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(int64_t userEquipmentId, Engine::Action<> onRankUpSucceeded);

 private:
  // Fills the preview; without a cost or a next tier it stops after the icons and leaves the
  // button disabled.
  void Set(const UserUnitEquipment& accessory);
  // Takes its arguments by value, so they stay valid while the coroutine is suspended.
  Engine::Task<> RankUpLegendaryEquipmentRoutine(int64_t userEquipmentId, Engine::Action<> onRankUpSucceeded);

  Engine::Ptr<EquipmentIcon> _beforeIcon, _afterIcon;
  Engine::Ptr<Engine::Label> _textCurrentRank, _textNextRank;
  Engine::Ptr<StatusComparisonView> _statusView;
  Engine::Ptr<CurrencyFluctuationView> _costView;
  Engine::Ptr<Engine::Button> _buttonExecute;
};
