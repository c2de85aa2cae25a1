/*
 * Resets the box before each fill, so no grey cover or movement lingers from an earlier status,
 * then greys it for End or moves it for Badge.
 */
#include "Screens/EventTop/PanelMission/EventPanelMissionBingoItem.h"

#include "Screens/Badge/Badge.h"
#include "Scripts/Common/Reward/RewardBox.h"

using namespace Engine;
using PanelStatus = EventTopConst::PanelMisson::Status;

FIELDS_IN(EventPanelMissionBingoItem, Component, _box)

void EventPanelMissionBingoItem::Init(PanelStatus status, Action<> onClick) {
  _box->ResetUI();
  _box->SetOnClickAction(onClick);
  _box->ObjGray()->SetActive(status == PanelStatus::End);
  if (status == PanelStatus::Badge) _box->PlayAnime(RewardBox::BoxAnimation::Move);
}
