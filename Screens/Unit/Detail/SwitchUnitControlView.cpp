#include "Screens/Unit/Detail/SwitchUnitControlView.h"

#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;

COMPONENT(SwitchUnitControlView)
FIELDS_IN(SwitchUnitControlView, Component, _prevUnitButton, _nextUnitButton)

void SwitchUnitControlView::Construct(const std::vector<std::shared_ptr<UserUnit>>& units, int64_t refId,
                                      int refType, ShowUnit showUnit) {
  std::vector<Reference> references;
  for (auto& unit : units) references.emplace_back(unit->UserUnitRefId(), unit->UserUnitRefType);
  auto shown = std::ranges::find(references, Reference(refId, refType));
  _units = {references, shown == references.end() ? _units.OUTSIDE : int(shown - references.begin())};
  _showUnitTaskFactory = std::move(showUnit);
  _prevUnitButton->OnlyOnClick(this, &SwitchUnitControlView::SlidePrev);
  _nextUnitButton->OnlyOnClick(this, &SwitchUnitControlView::SlideNext);
}
Task<> SwitchUnitControlView::Slide(bool isNext) {
  if (_units.empty() || std::exchange(_isSliding, true)) co_return;
  Finally done([this] { _isSliding = false; });
  auto [id, type] = isNext ? _units.Next() : _units.Previous();
  co_await _showUnitTaskFactory(id, type);
}
