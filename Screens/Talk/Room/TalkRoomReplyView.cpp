/*
 * Offers the answers as buttons copied from two templates. A round runs through Init, one
 * SetLinkMessage for each answer, and Open; Close only hides the view, so the buttons last until
 * the next Init.
 */
#include "Screens/Talk/Room/TalkRoomReplyView.h"

#include "Screens/Talk/Script/TalkStamp.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/ViewPool.h"

using namespace Engine;

FIELDS_IN(TalkRoomReplyView, Component, _selectButtonTemplate, _selectAdvButtonTemplate)

void TalkSelectButton::Set(std::string text, Action<> onClick) {
  _message->text = std::move(text);
  _button->OnlyOnClick(this, [onClick] {
    SoundManager::Inst()->PlaySE(SoundData::SE::SE_COMMON_TALK_NOTIFICATION);
    onClick();
  });
}

void TalkRoomReplyView::Init() {
  for (auto& button : std::exchange(_buttonList, {})) button->object()->Destroy();
}
void TalkRoomReplyView::SetLinkMessage(const std::string& message, bool hasContentInfo,
                                       Action<> onSelectLink) {
  auto button = CopyView(hasContentInfo ? _selectAdvButtonTemplate : _selectButtonTemplate);
  button->Set(TalkStamp::ToDisplayText(message), std::move(onSelectLink));
  _buttonList.push_back(button);
}
void TalkRoomReplyView::Open() {
  // Without answers the view stays closed and no sound is played.
  if (_buttonList.empty()) return;
  SoundManager::Inst()->PlayButtonSE();
  object()->SetActive(true);
  // The parent shares out its space anew, now that this view takes some of it.
  object()->parent()->Get<Element>()->LayOut();
}
