#include "Screens/Sugoroku/Window/SugorokuCapturedWindow.h"

#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Sound/SoundData.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/ConstUIColor.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/VantorTextFormat.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;
using namespace AppConstData::Sugoroku;

COMPONENT(SugorokuCapturedWindow)
FIELDS_IN(SugorokuCapturedWindow, VantorWindow, _buttonNo, _buttonYes, _textMessage, _textLeftCost,
          _textRightCost, _imageItem)

Task<std::optional<bool>> SugorokuCapturedWindow::Create(Token flow) {
  auto window = co_await ShowWindow<SugorokuCapturedWindow>().With(flow);
  co_return window ? window->_pays : std::nullopt;
}
// The server takes the item if there is one, and gems otherwise.
Task<> SugorokuCapturedWindow::Prepare(Token) {
  const bool hasItem = UserItemManager::GetAmount(ReleaseItemIDOnCaptured, true) > 0;
  const int itemId = hasItem ? ReleaseItemIDOnCaptured : AppConstData::Item::ItemId::FREE_GEM;
  const int cost = hasItem ? 1 : ReleaseGemPriceOnCaptured;
  const int64_t held = UserItemManager::GetAmount(itemId, true), left = held - cost;

  _textMessage->text =
      Format("報酬が半分になりました\n{0}を{1}消費して逃げますか？\n使わない場合は自分のマップへ戻ります",
             GiftData::GetGiftName(GiftData::GiftType::ITEM, itemId), hasItem ? "" : std::to_string(cost));
  Common::Inst()->AssetLoader->Item.AttachNoframeIcon(_imageItem, itemId);
  _textLeftCost->text = VantorTextFormat::ToRoundedItemAmountText(held);
  _textRightCost->text = VantorTextFormat::ToRoundedItemAmountText(left);
  _textRightCost->color = left < 0 ? ConstUIColor::STRING_ATTENTION : ConstUIColor::STRING_WHITE;

  _buttonYes->interactable = left >= 0;
  _buttonYes->OnlyOnClick(this, [this] {
    SoundManager::Inst()->StopSE(SoundData::SE::Type::COMMON);
    Choose(true);
  });
  _buttonNo->OnlyOnClick(this, [this] { Choose(false); });
  co_return;
}
void SugorokuCapturedWindow::Choose(bool pays) {
  _pays = pays;
  VantorWindow::Close();
}
void SugorokuCapturedWindow::Close() {
  if (Common::Inst()->IsReturningTitle()) VantorWindow::Close();
}
