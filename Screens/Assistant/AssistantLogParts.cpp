/*
 * Shows one line of a report, with the plate's colour and the icon row both depending on whether
 * the line has gifts.
 */
#include "Screens/Assistant/AssistantLogParts.h"

#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/UI/ConstUIColor.h"

using namespace Engine;

COMPONENT(AssistantLogParts)
FIELDS_IN(AssistantLogParts, Component, _textTitle, _textDetail, _labelImage, _rootIcon)

void AssistantLogParts::Init(const UserAssistantLog::Line& line) {
  _textTitle->text = line.title;
  _textDetail->text = line.detail.empty() ? "" : " " + line.detail;
  _labelImage->color =
      line.gifts.empty() ? ConstUIColor::BG_PLATE_ROUND_NORMAL : ConstUIColor::BG_PLATE_ROUND_FOCUS;
  _rootIcon->SetActive(!line.gifts.empty());
  // Icons are added without clearing earlier ones, so Init suits a fresh copy of the template.
  for (auto& gift : line.ShownGifts()) GiftIcon::Create(_rootIcon)->Init(gift, IconSize::TILE);
}
