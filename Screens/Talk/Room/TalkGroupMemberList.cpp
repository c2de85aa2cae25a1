/*
 * Builds one icon for each member when the list opens and destroys them when it closes.
 */
#include "Screens/Talk/Room/TalkGroupMemberList.h"

#include "Screens/Talk/Room/TalkUserIcon.h"
#include "Scripts/Common/UI/ViewPool.h"

using namespace Engine;

COMPONENT(TalkGroupMemberList)
FIELDS_IN(TalkGroupMemberList, Component, _memberOrigin, _btnCloseArray, _textMemberCount)

void TalkGroupMemberList::OnCreate() {
  for (auto& button : _btnCloseArray) button->OnlyOnClick(this, &TalkGroupMemberList::CloseWindow);
}
void TalkGroupMemberList::OpenWindow(const std::vector<int>& characterIdList) {
  // Removes the icons of an earlier opening, which would otherwise be listed and counted again. It
  // also hides the object, so it must come before SetActive(true).
  CloseWindow();
  object()->SetActive(true);
  for (int characterId : characterIdList)
    _memberList.emplace_back(CopyView(_memberOrigin))->CreateUnitIcon(characterId);
  _memberList.emplace_back(CopyView(_memberOrigin))->CreateUserIcon();
  // The player counts too: three characters give 4.
  _textMemberCount->text = Format("（{0}）", int(_memberList.size()));
}
void TalkGroupMemberList::CloseWindow() {
  for (auto& icon : std::exchange(_memberList, {})) icon->object()->Destroy();
  object()->SetActive(false);
}
