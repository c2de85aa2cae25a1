#include "Scripts/Common/UI/CachedVerticalList.h"

using namespace Engine;

COMPONENT(CachedVerticalList)
FIELDS_IN(CachedVerticalList, Component, _row, NotExist, KeepsPlace)

// Fast at first, there at nine tenths of the time.
static const Curve ANIM_CURVE{{{0, 0, 0, 2}, {.9f, 1, 0, 0}, {1, 1, 0, 0}}};

void CachedVerticalList::EndListAnimation() {
  for (auto& slot : _itemList) slot.entry.Complete(true);
}

void CachedVerticalList::PlayListAnimation() {
  EndListAnimation();
  for (auto& slot : _itemList) {
    if (slot.position < 0 || !slot.view) continue;
    auto view = slot.view;
    auto group = view->object()->GetOrAdd<CanvasGroup>();
    float to = view->position.y;
    auto place = [view, group, to](float t) {
      if (!view) return;
      view->position.y = to - MOVE_OFFSET * (1 - t);
      group->alpha = t;
    };
    place(0);
    slot.entry = Animate(this, 0.f, 1.f, FADE_TIME, place);
    slot.entry.SetDelay(float(LineOf(slot) - _headIndex + 1) * FADE_DELAY).SetEase(ANIM_CURVE);
  }
}
void CachedVerticalList::Init(Ptr<SceneObject> itemTemplate, Ptr<SceneObject> notExist) {
  auto grid = Get<ScrollView>()->content->Get<Flow>();
  const Sides padding = grid->padding;
  Init(itemTemplate, grid->cellSize, grid->spacing, std::max(grid->columns, 1));
  SetPadding(padding);
  NotExist = notExist;
}
void CachedVerticalList::Init(const Flow& grid, Ptr<SceneObject> notExist) {
  Init(grid.object()->child(0), grid.cellSize, grid.spacing, grid.columns);
  SetPadding(grid.padding);
  NotExist = notExist;
}
void CachedVerticalList::ShowItems(int count, std::function<void(const View&, int)> fill) {
  if (!_scrollRect && _row) Init(_row, NotExist);
  if (NotExist) NotExist->SetActive(count == 0);
  OnShowItem.Clear();
  OnShowItem.Add(this, std::move(fill));
  SetItemCount(count, 0, !KeepsPlace);
}
