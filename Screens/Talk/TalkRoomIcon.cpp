#include "Screens/Talk/TalkRoomIcon.h"

#include "Libraries/Orrel/Utils/StringUtil.h"
#include "Screens/Talk/Script/TalkStamp.h"
#include "Scripts/Common/MasterData/MstTalk.h"
#include "Scripts/Common/UserData/UserTalk.h"

using namespace Engine;

COMPONENT(TalkRoomIcon)
FIELDS_IN(TalkRoomIcon, Component, _buttonTalkRoom, _imageUnitRoomIcon, _imageGroupRoomIcon, _roomName,
          _message, _objBadge, _objSelectIcon)

void TalkRoomIcon::Set(const UserTalkRoom& room, const MstTalkRoom& mstTalkRoom, Picture sprite) {
  RoomId = room.room_id;
  MessageId = room.top_message_id;
  IsMultiple = mstTalkRoom.IsMultiple();
  const int membersWithPlayer = int(mstTalkRoom.characterIdList.size()) + 1;
  Name = IsMultiple && !room.is_event ? Format("{0}({1})", mstTalkRoom.name, membersWithPlayer)
                                      : mstTalkRoom.name;

  _roomName->text = Name;
  _message->text = TalkStamp::ToDisplayText(
      TalkStamp::Shorten(StringUtil::RemoveEndLine(room.top_message), MAX_MESSAGE_SIZE));
  _imageUnitRoomIcon->object()->SetActive(!IsMultiple);
  _imageGroupRoomIcon->object()->SetActive(IsMultiple);
  (IsMultiple ? _imageGroupRoomIcon : _imageUnitRoomIcon)->sprite = std::move(sprite);
  SetBadge(room.notification != 0);
}
void TalkRoomIcon::SetOnSelect(Action<Ptr<TalkRoomIcon>> onSelect) {
  _buttonTalkRoom->OnlyOnClick(this, [this, onSelect] { onSelect(this); });
}
void TalkRoomIcon::SetBadge(bool unRead) {
  IsNewMessage = unRead;
  _objBadge->SetActive(unRead);
}
void TalkRoomIcon::SetSelected(bool isSelected) {
  _objSelectIcon->SetActive(isSelected);
  _buttonTalkRoom->interactable = !isSelected;
}
