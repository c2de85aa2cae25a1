// The list from which the player names the idol that a page is to give.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

// Declares a window over a list of unit ids, and a variant of it with its own warning title. The
// two reach SetUp by different routes: the base is told a page id, while the variant passes one
// fixed filter key, so wherever it is opened it names the same filter.
class CachedVerticalList;
class UnitFilter;
class UnitFilterManager;
class UnitListIcon;

class GachaUnitSelectWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(std::vector<int> unitIds, Engine::Action<int> onSelect, int selectUnitId, int pageId);

 protected:
  // Takes the filter key as plain text, so that a derived window can bring its own without having
  // a page id.
  void SetUp(std::vector<int> unitIds, Engine::Action<int> onSelect, int selectUnitId,
             const std::string& filterKey);
  virtual std::string WarningTitle() const { return "確認"; }

 private:
  void SetUnitIconScrollView();
  void OnShowUnitIcon(Engine::Ptr<Engine::Element> item, int index);
  void OnClickUnit(int unitId);
  void SelectUnit(int unitId);

  Engine::Ptr<Engine::Button> _btnSelectUnit, _closeButton;
  Engine::Ptr<Engine::Label> _textSelected;
  Engine::Ptr<CachedVerticalList> _verticalList;
  Engine::Ptr<UnitFilterManager> _unitFilterManager;
  Engine::Ptr<Engine::SceneObject> _notFoundTips;
  std::shared_ptr<UnitFilter> _unitFilter;
  std::vector<int> _unitIds, _shownUnitIds;
  int _selectUnitId = 0;
};

// That of the select pages, which share one filter.
class GachaSelectUnitSelectWindow : public GachaUnitSelectWindow {
 public:
  // The parameter list differs from that of the base's Init, so this hides it instead of
  // overriding it.
  void Init(std::vector<int> unitIds, Engine::Action<int> onSelect, int selectUnitId) {
    SetUp(std::move(unitIds), std::move(onSelect), selectUnitId, "GachaSelect::GachaSelectUnitSelectWindow");
  }

 protected:
  std::string WarningTitle() const override { return "キャラ選択"; }
};
