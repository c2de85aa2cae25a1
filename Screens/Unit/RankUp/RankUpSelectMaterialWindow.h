// Lets the player choose the crystals for the rank-up of an idol or of a crystal, and then asks to confirm
// it.
#pragma once
#include "Screens/Unit/RankUp/RankUpMaterialSelection.h"
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;
class CollectionIcon;
class ItemIcon;
class RankUpMaterialsView;
class RankUpSkeletonView;
class SelectableRankUpItemIcon;
class UnitListIcon;
class UnitNameView;

class RankUpSelectMaterialWindow : public VantorWindow {
 public:
  HAS_FIELDS
  // `userTargetId` is the idol's user unit id, or the crystal's item id. `onCloseEvent` runs once, however
  // the window closes.
  void Init(bool isUnitRankUp, int64_t userTargetId, const std::vector<int>& rankUpItemIds,
            std::function<void()> onCloseEvent, int tutorialContentID = 0);
  void Close() override;

 private:
  using Target = RankUpMaterialSelection::Target;
  Target ShowTargetUnit();
  Target ShowTargetCrystal();
  void ShowTargetInfo(const Target& target, int interiorSkillLevel);
  void InitScrollViewItem();
  void ShowItem(Engine::Ptr<Engine::Element> row, int index);
  void ShowCellState(SelectableRankUpItemIcon& cell) const;
  void UpdateView();
  void OnClickRankUpBtn();

  Engine::Ptr<RankUpSkeletonView> _skeletonView;
  Engine::Ptr<UnitNameView> _targetInfo;
  Engine::Ptr<UnitListIcon> _targetUnitListIcon, _targetResultUnitListIcon;
  Engine::Ptr<ItemIcon> _targetRankUpItemIcon, _targetResultRankUpItemIcon;
  Engine::Ptr<RankUpMaterialsView> _rankUpMaterialsView;
  Engine::Ptr<CachedVerticalList> _verticalListItem;
  Engine::Ptr<Engine::Flow> _gridLayout;
  Engine::Ptr<Engine::SceneObject> _textEmptyListIndicator;
  Engine::Ptr<Engine::Button> _buttonRankUp, _buttonClose;

  bool _isUnitRankUp = true;
  int64_t _userTargetId = 0;
  int _tutorialContentID = 0;
  RankUpMaterialSelection _selection;
  std::function<void()> _onCloseEvent;
};
