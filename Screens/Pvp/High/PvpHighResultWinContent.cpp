#include "Screens/Pvp/High/PvpHighResultWinContent.h"

#include "Screens/Battle/BattleSeries.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Window/ItemDescriptionWindow.h"

using namespace Engine;

COMPONENT(PvpHighResultWinContent)

static constexpr int TICKET = int(AppConstData::Item::ItemId::ARENA_TICKET_HIGH);
static constexpr float ICON_SCALE = .728f;

void PvpHighResultWinContent::Setup(int sceneID, const Value& reply, bool isSkip, int canBattleCount) {
  PvpHighResultContentBase::Setup(sceneID, reply, isSkip, canBattleCount);
  if (BattleSeries::IsReplay()) return;
  auto icon = GiftIcon::Create(_rootReward);
  icon->Init({GiftData::GiftType::ITEM, TICKET, 1}, ICON_SCALE);
  icon->SetOnClickEvent(
      [canBattleCount] { ItemDescriptionWindow::Create(TICKET, canBattleCount, 0, false); });
}
