#include "Screens/Unit/Memory/MemoryPieceDetailWindow.h"

#include "Screens/Unit/Memory/MemoryInfoPanel.h"
#include "Screens/Unit/UnitSceneContentSwitcher.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/UserData/MemoryDataModel.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

COMPONENT(MemoryPieceDetailWindow)
FIELDS_IN(MemoryPieceDetailWindow, VantorWindow, _texItemName, _textHasCount, _itemIcon, _memoryInfoPanel,
          _btnUse)

void MemoryPieceDetailWindow::Init(int itemId, std::function<void()> onUse) {
  auto* item = MasterData::Inst().MASTER_ITEM_LIST.Find(itemId);
  if (!item) return;
  const MemoryDataModel model;
  _texItemName->text = item->name;
  _itemIcon->Init(itemId, 0);
  _textHasCount->text = std::to_string(UserItemManager::GetAmount(itemId, true));
  _memoryInfoPanel->SetUI(item->gift_id);
  _btnUse->object()->SetActive(!model.HasMemory(item->gift_id) && model.HasMemoryItem(item->gift_id));
  _btnUse->OnlyOnClick(this, [=, this] { return Use(itemId, onUse); });
}
Task<> MemoryPieceDetailWindow::Use(int itemId, std::function<void()> onUse) {
  co_await Server::Change("Memory", "useMemoryPiece", {{"item_id", itemId}}).With(token());
  if (onUse) onUse();
  Close();
  AskYesNo({.Title = "確認", .Message = "メモリーを獲得しました。", .YesButtonText = "メモリー図鑑へ"})
      .IfYes([] { GotoMemoryBook().Forget(); });
}
Task<> MemoryPieceDetailWindow::GotoMemoryBook() {
  SceneParameters parameters;
  parameters.SetValue(UnitSceneContentSwitcher::PARAM_KEY_CONTENT, UnitSceneContentVariety::Memory);
  co_await ScreenFlows::Open(ScreenName::Unit, std::move(parameters));
  co_await Common::Inst()->WindowManager->CloseAllWindow();
}
