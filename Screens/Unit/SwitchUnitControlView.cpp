#include "Screens/Unit/SwitchUnitControlView.h"

#include "Engine/Ui/Make.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;

FIELDS_IN(SwitchUnitControlView, Component, _prevUnitButton, _nextUnitButton)

void SwitchUnitControlView::Construct(const std::vector<std::shared_ptr<UserUnit>>& units, int64_t refId,
                                      int refType, ShowUnit showUnit) {
  _refs.clear();
  for (auto& unit : units) _refs.emplace_back(unit->UserUnitRefId(), unit->UserUnitRefType);
  auto now = std::ranges::find(_refs, std::pair(refId, refType));
  _nowShowUnitIndex = now == _refs.end() ? -1 : int(now - _refs.begin());
  _showUnit = std::move(showUnit);
  _prevUnitButton->OnlyOnClick(this, [this] { return Slide(-1); });
  _nextUnitButton->OnlyOnClick(this, [this] { return Slide(1); });
  object()->SetActive(_refs.size() > 1);
}
Task<> SwitchUnitControlView::Slide(int step) {
  if (_refs.empty() || std::exchange(_isSliding, true)) co_return;
  Finally done([this] { _isSliding = false; });
  const int count = int(_refs.size()), from = _nowShowUnitIndex < 0 && step < 0 ? 0 : _nowShowUnitIndex;
  _nowShowUnitIndex = (from + step + count) % count;
  auto [id, type] = _refs[size_t(_nowShowUnitIndex)];
  co_await _showUnit(id, type);
}
Ptr<SwitchUnitControlView> SwitchUnitControlView::Build(Ptr<SceneObject> parent) {
  auto root = Make::Node("SwitchUnit", parent);
  root->Fill();
  auto view = root->object()->Add<SwitchUnitControlView>();
  auto button = [&](const char* name, const char* symbol, float x) {
    auto b = Make::Round(name, root->object(), symbol, 96);
    auto e = b->Get<Element>();
    e->SetAnchors(x, .5f, x, .5f);
    e->position = {x == 0 ? 76.f : -76.f, -20};
    return b;
  };
  view->_prevUnitButton = button("PrevUnit", "chevron_left", 0);
  view->_nextUnitButton = button("NextUnit", "chevron_right", 1);
  return view;
}
