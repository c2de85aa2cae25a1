/*
 * Lists the memory packs as cards and ties each to the memory piece among its bonus gifts. That
 * piece supplies the detail window and the check that runs before the purchase is confirmed. The
 * check may put a question to the player, and its answer decides whether the purchase goes on.
 */
#include "Screens/GiftPack/Memory/GiftPackMemoryManager.h"

#include "Screens/GiftPack/Card/GiftPackContent.h"
#include "Screens/GiftPack/GiftPackSceneManager.h"
#include "Screens/Unit/Memory/MemoryPieceDetailWindow.h"
#include "Screens/Unit/UnitSceneContentSwitcher.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/MasterData/MstMemory.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Common/Window/YesNoWindow.h"
#include "Scripts/Const/GiftPackConst.h"
#include "Scripts/Const/TheaterRoomConst.h"

using namespace Engine;

COMPONENT(GiftPackMemoryManager)
FIELDS_IN(GiftPackMemoryManager, GiftPackCardPage, btnTheaterRoom, btnMemoryBook)

const MstItem* GiftPackMemoryManager::GetBonusMemoryData(const MstGiftPack& giftPackMemory) {
  // The first bonus set that holds a memory piece wins; other items, and ids without a master
  // record, are passed over.
  for (auto& set : giftPackMemory.GetGiftSetList()) {
    if (set.is_bonus != 1 || set.gift_type != int(GiftData::GiftType::ITEM)) continue;
    if (auto* item = MasterData::Inst().MASTER_ITEM_LIST.Find(set.gift_id); item && item->IsMemoryPiece())
      return item;
  }
  return nullptr;
}

void GiftPackMemoryManager::Init() {
  SetButton();
  auto packs = _shop->Catalog().PacksOf(GiftPackConst::MenuEnum::INDEX_MEMORY);
  // Packs without a piece must go before the cards are made: the loop below uses piece without a
  // null test, and pairs cards[i] with packs[i].
  std::erase_if(packs, [](auto& pack) { return !GetBonusMemoryData(pack); });
  const auto cards = ShowCards(packs);
  for (size_t i = 0; i < packs.size(); ++i) {
    const MstItem* piece = GetBonusMemoryData(packs[i]);
    cards[i]->SetBeforeConfirmValidate([this, piece] { return ConfirmPiece(piece->gift_id); });
    cards[i]->SetInfoEvent({this, [piece] { ShowWindow<MemoryPieceDetailWindow>(piece->item_id); }});
  }
}

void GiftPackMemoryManager::SetButton() {
  btnTheaterRoom->OnlyOnClick(this, [] {
    return ScreenFlows::Open(ScreenName::TheaterRoom, {{"Page", int(TheaterRoomConst::EpisodePage::Memory)}});
  });
  btnMemoryBook->OnlyOnClick(this, [] {
    return ScreenFlows::Open(
        ScreenName::Unit, {{UnitSceneContentSwitcher::PARAM_KEY_CONTENT, UnitSceneContentVariety::Memory}});
  });
}

// True lets the purchase go on. An unknown memory, or an owned idol of the memory's character,
// gives true without a question; otherwise the player's answer is returned.
Task<bool> GiftPackMemoryManager::ConfirmPiece(int memoryId) {
  auto* memory = MasterData::Inst().MASTER_MEMORY_LIST.Find(memoryId);
  auto gains = [memory](auto& unit) { return unit->MstUnit()->character_id == memory->character_id; };
  // The null test has to stay first, because gains reads memory as soon as the list has a unit.
  if (!memory || std::ranges::any_of(UserData::Inst().USER_UNIT_LIST, gains)) co_return true;

  const YesNoWindow::WindowParam question{
      .Title = "確認",
      .Message =
          "メモリーの効果が発動するアイドルはまだ獲得していません\n本当にこのメモリーピースを購入しますか？\n"
          "\n"
          "※ストーリーはアイドルの加入状況に関わらず\nメモリーピースの使用で解放されます",
      .YesButtonText = "購入する"};
  co_return co_await AskYesNo(question).With(token());
}
