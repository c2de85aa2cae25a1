/*
 * Holds the messages of a room beside their heights, entry for entry, so every change must touch
 * both vectors and then hand the heights to _rows. Rows ask for their content by index when they
 * come into sight.
 */
#include "Screens/Talk/Room/TalkMessageList.h"

#include "Screens/Talk/Room/TalkMessageItem.h"

using namespace Engine;

FIELDS_IN(TalkMessageList, Component, _rows, _gauge)

static constexpr float NEAR_TOP = .9f;

void TalkMessageList::OnCreate() {
  _rows->shown.Add(this, [this](int index, Ptr<SceneObject> row) {
    row->Get<TalkMessageItem>()->UpdateItemData(_messages[index]);
  });
}
void TalkMessageList::OnLateUpdate() {
  auto scroll = _rows->scrollView;
  if (std::exchange(_seeksBottom, false)) scroll->SetVerticalNormalizedPosition(0);
  // The exchange stores this frame's state and yields the last one, so this is true only in the
  // frame in which a drag ends.
  const bool isReleased = std::exchange(_wasDragged, scroll->dragging()) && !scroll->dragging();
  const bool isWheeled = Input::wheel().y != 0 && scroll->Get<Element>()->Contains(Input::position());
  // Position 0 is the bottom and 1 the top, so the list must stand in the uppermost tenth.
  if ((isReleased || isWheeled) && scroll->verticalNormalizedPosition() > NEAR_TOP) OnPulledToTop();
}

void TalkMessageList::Clear() {
  _messages.clear();
  _heights.clear();
  _rows->SetHeights({});
}
void TalkMessageList::Add(TalkMessageData message) {
  _heights.push_back(HeightOf(message));
  _messages.push_back(std::move(message));
  _rows->SetHeights(_heights, false);
  ScrollToBottom();
}
void TalkMessageList::ReplaceLast(TalkMessageData message) {
  // Height and message go together; Add then measures the new one, which may be taller or shorter.
  _messages.pop_back();
  _heights.pop_back();
  Add(std::move(message));
}
void TalkMessageList::InsertAtTop(std::vector<TalkMessageData> messages) {
  // Asked before the insertion, after which the list is no longer empty.
  const bool wasEmpty = _messages.empty();
  std::vector<float> heights;
  for (auto& message : messages) heights.push_back(HeightOf(message));
  _heights.insert(_heights.begin(), heights.begin(), heights.end());
  _messages.insert(_messages.begin(), messages.begin(), messages.end());
  _rows->SetHeights(_heights, false);
  _rows->scrollView->StopMovement();
  if (wasEmpty)
    ScrollToBottom();
  else
    _rows->ScrollTo(int(messages.size()), .5f);
}
// Once more at the end of the frame: the options may have taken some of the room.
void TalkMessageList::ScrollToBottom() {
  _rows->scrollView->StopMovement();
  _rows->scrollView->SetVerticalNormalizedPosition(0);
  _seeksBottom = true;
}
float TalkMessageList::HeightOf(const TalkMessageData& message) {
  // The gauge is active only while it is measured.
  _gauge->object()->SetActive(true);
  _gauge->UpdateItemData(message);
  const float height = _gauge->Get<Element>()->Wanted().y;
  _gauge->object()->SetActive(false);
  return height;
}
