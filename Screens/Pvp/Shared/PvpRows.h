// Small things that the lists and panels of all leagues fill alike.
#pragma once
#include "Engine/Engine.h"

class ItemIcon;

namespace PvpRows {
// A shown copy of the hidden `pattern` at the end of `list`, named by its place.
template <class Row>
Engine::Ptr<Row> Add(const Engine::Ptr<Row>& pattern, const Engine::Ptr<Engine::SceneObject>& list,
                     const char* name) {
  auto copy = pattern->object()->Clone(list);
  copy->name = name + std::to_string(list->childCount());
  copy->SetActive(true);
  return copy->template Get<Row>();
}
// In place of what the root holds; a tap tells of the item.
Engine::Ptr<ItemIcon> ShowItem(const Engine::Ptr<Engine::SceneObject>& root, int itemId, int64_t amount,
                               float scale);
// One ticket of a kind that the server counts apart from the player's items.
void ShowTicket(const Engine::Ptr<Engine::SceneObject>& root, int itemId, int owned);
void ShowOutcome(const Engine::Ptr<Engine::Image>& image, bool isWin);
}  // namespace PvpRows
