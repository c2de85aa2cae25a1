/*
 * Counts down an interval while it is playing, then shows the current page of children and moves
 * on to the next. Until the first interval has run out, the children stay as they are.
 */
#include "Libraries/Orrel/Utils/ChildrenAutoPageingActivate.h"

using namespace Engine;

COMPONENT(ChildrenAutoPageingActivate)
FIELDS_IN(ChildrenAutoPageingActivate, Component, _playOnCreate, _interval, _itemsPerPage, _ignoreList)

void ChildrenAutoPageingActivate::OnCreate() {
  // Keeps a Play() that came before the creation.
  _isPlaying |= _playOnCreate;
  _timeLeft = _interval;
}
void ChildrenAutoPageingActivate::OnUpdate() {
  if (!_isPlaying || (_timeLeft -= World::current->delta) > 0) return;
  _timeLeft = _interval;
  Refresh(true);
}
void ChildrenAutoPageingActivate::Refresh(bool next) {
  int perPage = std::max(1, _itemsPerPage), count = 0;
  for (auto& child : object()->children())
    if (std::ranges::find(_ignoreList, child) == _ignoreList.end())
      child->SetActive(count++ / perPage == _page);
  // Ten children at four a page: after page 1 comes 2, as 8 < 10, and after page 2 comes 0, as 12
  // is not. Ignored children do not count.
  if (next) _page = (_page + 1) * perPage < count ? _page + 1 : 0;
}
