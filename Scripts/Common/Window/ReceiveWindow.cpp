#include "Scripts/Common/Window/ReceiveWindow.h"

#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;

COMPONENT(ReceiveWindow)

COMPONENT(ReceiveWindowS)
FIELDS_IN(ReceiveWindow, VantorWindow, _textTitle, _textMsg, _rootIconParent)

void ReceiveWindow::Init(const Gifts& gifts, std::string title, bool useEffect, std::string message) {
  SoundManager::Inst()->PlayCommonSE("se_sys_item_get");
  _useEffect = useEffect;
  SetReceiveList(gifts);
  if (!title.empty()) _textTitle->text = std::move(title);
  if (!message.empty()) _textMsg->text = std::move(message);
}

void ReceiveWindow::SetReceiveList(const Gifts& gifts) {
  for (auto& gift : gifts) GiftIcon::Create(_rootIconParent)->Init(gift, IconSize::GIFT);
  for (int id : AUTO_ITEM_ID_LIST) {
    auto isIt = [id](const GiftData& gift) { return gift.Type == GiftData::GiftType::ITEM && gift.ID == id; };
    if (std::ranges::any_of(gifts, isIt)) _baseRewards.push_back(id);
  }
}

void ReceiveWindow::Close() {
  if (_useEffect && !IsCloseCalled())
    for (int id : _baseRewards) OnItemTaken(id);
  VantorWindow::Close();
}
