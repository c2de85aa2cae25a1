// Shows what a bond makes of a guest idol, and makes it when the player agrees.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class RankChangeView;
class UnitListIcon;
struct UserUnit;

class UnitGrowthSyncConfirmWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(const UserUnit& baseUserUnit, int64_t linkUserUnitId, Engine::Action<> onGrowthSyncedEvent);

 private:
  Engine::Task<> OnClickExecuteGrowthSync(int64_t linkUserUnitId, Engine::Action<> onGrowthSyncedEvent);

  Engine::Ptr<RankChangeView> _changeView;
  Engine::Ptr<UnitListIcon> _partnerIcon;
  Engine::Ptr<Engine::Label> _textPartnerDressName, _textPartnerName;
  Engine::Ptr<Engine::Button> _buttonExecute, _buttonCancel;
  int64_t _baseUserUnitRefId = 0;
  int _baseUserUnitRefType = 0;
};
