// A button of a sort panel: a tap announces its way of sorting.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Const/UnitSortConst.h"

class UnitSortButton : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Event<UnitSortConst::SortType> OnSelectSort;
  UnitSortConst::SortType SortType() const { return _sortType; }
  void SetButton();
  void SetSortName(std::string name) { _textSortName->text = std::move(name); }

 private:
  UnitSortConst::SortType _sortType{};
  Engine::Ptr<Engine::Button> _btnSelf;
  Engine::Ptr<Engine::Label> _textSortName;
};
