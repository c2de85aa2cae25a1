#include "Screens/LevelSync/LevelSyncSlotUnlockWindow.h"

#include "Screens/LevelSync/LevelSyncAPI.h"
#include "Screens/LevelSync/LevelSyncCanvasManager.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstLevelSync.h"
#include "Scripts/Common/UI/CurrencyFluctuationView.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/UserData/UserUnitLevelSync.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;
using AppConstData::Item::ItemId;

COMPONENT(LevelSyncSlotUnlockWindow)
FIELDS_IN(LevelSyncSlotUnlockWindow, VantorWindow, _btnExecute, _btnCancel, _textMessage, _fluctuationView)

static constexpr int DROP = ItemId::SYMPATHY_DROP, GEM = ItemId::FREE_GEM;

static auto Price() { return MasterData::Inst().MASTER_LEVEL_SYNC_SLOT_UNLOCK; }
static int64_t MissingDrops() { return Price()->drop_amount - UserItemManager::GetAmount(DROP, true); }
static std::string NameOf(int itemId) { return GiftData::GetGiftName(GiftData::GiftType::ITEM, itemId); }
static std::string ShortageText() { return Format("{0}が{1}不足しています", NameOf(DROP), MissingDrops()); }
static Task<> Unlock(bool lifeShortage) {
  co_await LevelSyncAPI::AcquireSlot(lifeShortage);
  co_await LevelSyncAPI::GetSlotUnlockMaterial();
}

bool LevelSyncSlotUnlockWindow::HasEnoughDrops() { return Price() && MissingDrops() <= 0; }
void LevelSyncSlotUnlockWindow::Create(Ptr<LevelSyncCanvasManager> manager) {
  if (!Price()) return;
  if (!HasEnoughDrops() && UserItemManager::GetTotalGemAmount() < Price()->gem_amount)
    return void(Tell(ShortageText()));
  ShowWindow<LevelSyncSlotUnlockWindow>(manager);
}

void LevelSyncSlotUnlockWindow::Init(Ptr<LevelSyncCanvasManager> manager) {
  const bool lifeShortage = !HasEnoughDrops();
  const int item = lifeShortage ? GEM : DROP;
  const int64_t cost = lifeShortage ? Price()->gem_amount : Price()->drop_amount,
                owned = UserItemManager::GetAmount(item, true);
  _textMessage->text = lifeShortage ? Format("{0}\n代わりに{1}を{2}消費してよろしいですか？", ShortageText(),
                                             NameOf(item), cost)
                                    : Format("{0}を{1}消費します\nよろしいですか？", NameOf(item), cost);
  _fluctuationView->SetItemIcon(item);
  _fluctuationView->Output(owned, owned - cost);
  _btnExecute->OnlyOnClick(this,
                           [this, lifeShortage, manager] { return OnClickExecute(lifeShortage, manager); });
}
Task<> LevelSyncSlotUnlockWindow::OnClickExecute(bool lifeShortage, Ptr<LevelSyncCanvasManager> manager) {
  if (!manager) co_return;
  const size_t slots = UserData::Inst().USER_UNIT_LEVEL_SYNC_LIST.size();
  Finally closeOncePaid([this, slots] {  // also when only the next price could not be had
    if (!destroyed() && UserData::Inst().USER_UNIT_LEVEL_SYNC_LIST.size() != slots) Close();
  });
  co_await manager->ChangeSlots(Unlock(lifeShortage)).With(token());
  Tell("アンロックしました");
}
