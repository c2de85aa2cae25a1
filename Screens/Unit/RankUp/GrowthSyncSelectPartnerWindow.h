// The bond of a guest idol: the player chooses her partner from a list, or ends the bond that she has.
#pragma once
#include "Screens/Unit/RankUp/RankUpSkeletonView.h"
#include "Screens/Unit/RankUp/UnitNameView.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/Unit/UnitFilter.h"
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;
class CurrencyView;
class UnitFilterManager;

class GrowthSyncSelectPartnerWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static constexpr const char* FILTER_KEY = "RankUp::GrowthSyncSelectPartnerWindow";
  // Without a `linkedUserUnit` her present partner is looked up. `onCloseEvent` runs once, as the window
  // closes.
  void Init(std::shared_ptr<UserUnit> targetUserUnit, std::shared_ptr<UserUnit> linkedUserUnit,
            std::function<void()> onCloseEvent);
  void Close() override;

 private:
  struct Side {
    FIELDS(icon, name, figure)
    Engine::Ptr<UnitListIcon> icon;
    Engine::Ptr<UnitNameView> name;
    Engine::Ptr<RankUpSkeletonView> figure;
    void Show(const std::shared_ptr<UserUnit>& unit, int rank, bool inverseModel) const;
    void Clear() const;
  };
  void SetupButtons();
  void SetupList();
  void UpdateCandidates();
  void ShowItem(Engine::Ptr<Engine::Element> row, int index);
  void Choose(std::shared_ptr<UserUnit> candidate);
  void SetLinkUnitInfoView();
  bool IsChosen(int64_t userUnitId) const;
  void ConfirmSync();
  void ConfirmUnset();

  Side _base, _partner;
  Engine::Ptr<Engine::SceneObject> _objLinked, _objUnlinked, _objNoPartner, _textEmptyListIndicator;
  Engine::Ptr<CachedVerticalList> _verticalList;
  Engine::Ptr<Engine::Flow> _gridLayout;
  Engine::Ptr<UnitFilterManager> _unitFilterManager;
  Engine::Ptr<Engine::Button> _buttonSync, _buttonUnset, _buttonClose;
  Engine::Ptr<CurrencyView> _gemView;

  std::shared_ptr<UserUnit> _targetUserUnit, _linkedUserUnit;  // the second: chosen, or her partner already
  bool _isSynced = false;
  std::shared_ptr<UnitFilter> _unitFilter;
  UnitFilter::List _filterUserUnitList;
  std::function<void()> _onCloseEvent;
};
