/*
 * Collects the active children that have an element, leaves out the counter label, and places them
 * from the middle of the object onwards. The mode decides what happens beyond _lineItems: a new
 * row, a smaller step, or hidden icons and a number.
 */
#include "Libraries/Orrel/Utils/DecoIconLayoutGroup.h"

#include "Engine/Ui/Canvas.h"

using namespace Engine;

COMPONENT(DecoIconLayoutGroup)
FIELDS_IN(DecoIconLayoutGroup, Component, _itemSize, _itemDirection, _lineDirection, _lineItems, _displayMode,
          _txtOverCount)

void DecoIconLayoutGroup::Arrange() {
  std::vector<Ptr<Element>> icons;
  for (auto& child : object()->children())
    if (auto icon = child->Get<Element>();
        icon && child->active() && (!_txtOverCount || child != _txtOverCount->object()))
      icons.push_back(icon);
  int count = int(icons.size());
  bool counts = _displayMode == DisplayMode::OVER_COUNT, squeezes = _displayMode == DisplayMode::DISTRIBUTE;
  if (counts && _txtOverCount) {
    // Eleven icons with eight places show "+3". At eight or fewer the label is off.
    _txtOverCount->SetEnabled(count > _lineItems);
    _txtOverCount->text = Format("+{0}", count - _lineItems);
  }
  auto way = [&](Direction d) -> Vector2 {
    return d == Direction::RIGHT  ? Vector2{_itemSize.x, 0}
           : d == Direction::LEFT ? Vector2{-_itemSize.x, 0}
           : d == Direction::UP   ? Vector2{0, _itemSize.y}
                                  : Vector2{0, -_itemSize.y};
  };
  Vector2 step = way(_itemDirection), line = way(_lineDirection), row;
  if ((step.x == 0) == (line.x == 0)) line = {};  // rows along themselves stay where they are
  // Twelve icons on eight places of 32 lie 32 * 8 / 12 = 21.3 apart, so the row keeps its length
  // of 256.
  if (squeezes && count > _lineItems) step = step * (float(_lineItems) / float(count));
  for (int i = 0, inRow = 0; i < count; ++i) {
    icons[i]->SetAnchors(0.5f, 0.5f, 0.5f, 0.5f);
    icons[i]->pivot = {0.5f, 0.5f};
    icons[i]->position = row + step * float(inRow);
    // Hidden by opacity, not switched off: an inactive icon would be missing from the next count.
    if (counts) icons[i]->object()->GetOrAdd<CanvasGroup>()->alpha = i < _lineItems ? 1 : 0;
    ++inRow;
    // With _lineItems at 0 or below there is one endless row.
    if (_displayMode == DisplayMode::DEFAULT && _lineItems > 0 && inRow == _lineItems) {
      row = row + line;
      inRow = 0;
    }
  }
}
