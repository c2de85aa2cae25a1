/*
 * Fills a row from one message: the side of its sender is shown and the other hidden, so a reused
 * row keeps nothing of its former sender.
 */
#include "Screens/Talk/Room/TalkMessageItem.h"

#include "Screens/Talk/Script/TalkMessageData.h"
#include "Screens/Talk/Script/TalkStamp.h"

using namespace Engine;

using enum TalkMessageType;

COMPONENT(TalkMessageItem)
FIELDS_IN(TalkMessageItem, Component, _unit, _user, _imgUnitIcon, _txtUnitName, _objEndLine)

void TalkMessageItem::UpdateItemData(const TalkMessageData& target) {
  _unit.Root->SetActive(!target.IsPlayers());
  _user.Root->SetActive(target.IsPlayers());
  (target.IsPlayers() ? _user : _unit).Show(target);
  _imgUnitIcon->sprite = target.spIcon;
  // Icon and name appear only on the first of several messages in a row by one speaker.
  _imgUnitIcon->object()->SetActive(!target.oldEqual);
  _txtUnitName->text = target.oldEqual ? "" : target.name;
  _objEndLine->SetActive(target.isEnd);
}
void TalkMessageItem::Side::Show(const TalkMessageData& target) const {
  // An open choice shows the same dots as a message still being typed.
  const bool isTyping = target.delay > 0 || target.type == TYPE_SELECT;
  const bool isPicture = !isTyping && target.type != TYPE_NORMAL;
  Bubble->SetActive(!isPicture);
  Dots->SetActive(isTyping);
  Text->text = isTyping ? "" : TalkStamp::ToDisplayText(target.message);
  Attachment->sprite = target.spImage;
  // Hidden also while there is no picture to show.
  Attachment->object()->SetActive(isPicture && target.spImage);
}
