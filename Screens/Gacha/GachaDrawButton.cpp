#include "Screens/Gacha/GachaDrawButton.h"

#include "Engine/Ui/Make.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MstGacha.h"
#include "Scripts/Common/UI/ConstUIColor.h"
#include "Scripts/Common/UserData/UserItemManager.h"

using namespace Engine;

static int64_t Owned(int itemId) { return itemId < 1 ? -1 : UserItemManager::GetAmount(itemId, true); }

void GachaDrawButton::SetUI(const MstGacha& gacha, int freeDrawCount, int mainItem, int subItem,
                            bool remainingMainItemDrawCount) {
  _rootRemainingFreeCount->SetActive(freeDrawCount > 0);
  if (freeDrawCount > 0) {
    _costItem = subItem ? subItem : mainItem;
    _cost = 0;
    _textRemainingFreeCount->text = Format("残り{0}回無料！", freeDrawCount);
  } else {
    const bool isSub = Owned(gacha.payment_item_id_sub) >= gacha.price_sub || !remainingMainItemDrawCount;
    _costItem = isSub ? gacha.payment_item_id_sub : gacha.payment_item_id_main;
    _cost = isSub ? gacha.price_sub : gacha.price_main;
    static constexpr int WITH_BADGE[] = {6170001, 6170002, 6180001};
    _badgeView->SetActive(Owned(_costItem) >= _cost && gacha.amount > 1 &&
                          std::ranges::find(WITH_BADGE, _costItem) != std::end(WITH_BADGE));
  }
  const bool isEnough = _cost == 0 || Owned(_costItem) >= _cost;
  _textCost->text = Format("{0:#,0}", _cost);
  _textCost->color = isEnough ? Palette::WHITE : ConstUIColor::STRING_NOT_ENOUGH;
  Common::Inst()->AssetLoader->Item.AttachNoframeIcon(_imageCostItem, _costItem);
}
void GachaDrawButton::SetGrayOutView(bool isActive, bool isInteractable) {
  _objGrayOut->object()->SetActive(isActive);
  _objGrayOut->raycastTarget = !isInteractable;
}

Ptr<GachaDrawButton> GachaDrawButton::Build(Ptr<SceneObject> parent, const char* name, std::string caption,
                                            bool isMany) {
  auto node = Make::Node(name, parent, {380, 132});
  auto view = node->object()->Add<GachaDrawButton>();
  view->_buttonGacha =
      Make::Button("Button", node->object(), "", isMany ? Make::Face::PINK : Make::Face::MINT);
  auto face = view->_buttonGacha->Get<Element>();
  face->Fill(0, 0, 0, 0);
  const Color ink = Palette::WHITE;
  auto title = Make::Text("Caption", face->object(), std::move(caption),
                          {.size = 36, .weight = Weight::EXTRA, .color = ink, .align = Align::CENTRE});
  title->raycastTarget = false;
  title->Get<Element>()->loose = true;
  title->Get<Element>()->SetAnchors(0, .48f, 1, .96f);
  auto cost = Make::Box("Cost", face->object(), BoxStyle::Flat({60, 40, 90, 165}, 24));
  cost->raycastTarget = false;
  cost->Get<Element>()->loose = true;
  cost->Get<Element>()->SetAnchors(.14f, .1f, .86f, .47f);
  view->_imageCostItem = Make::Box("Icon", cost->object(), BoxStyle::Flat(Color::Clear()), {44, 44});
  view->_imageCostItem->Get<Element>()->SetAnchors(0, .5f, 0, .5f);
  view->_imageCostItem->Get<Element>()->position = {34, 0};
  view->_imageCostItem->raycastTarget = false;
  view->_imageCostItem->preserveAspect = true;
  view->_textCost =
      Make::Text("Text", cost->object(), "",
                 {.size = 30, .weight = Weight::BOLD, .color = Palette::WHITE, .align = Align::CENTRE});
  view->_textCost->Get<Element>()->Fill(44, 0, 12, 0);
  view->_textCost->raycastTarget = false;

  auto free = Make::Box("RemainingFreeCount", node->object(), BoxStyle::Flat({255, 196, 40}, 20), {230, 42});
  free->Get<Element>()->SetAnchors(.5f, 1, .5f, 1);
  free->Get<Element>()->position = {0, 14};
  free->raycastTarget = false;
  view->_textRemainingFreeCount =
      Make::Text("Text", free->object(), "",
                 {.size = 26, .weight = Weight::EXTRA, .color = {120, 50, 20}, .align = Align::CENTRE});
  view->_textRemainingFreeCount->Get<Element>()->Fill();
  view->_rootRemainingFreeCount = free->object();
  view->_rootRemainingFreeCount->SetActive(false);
  view->_badgeView = Make::Dot(node->object());
  view->_badgeView->name = "BadgeView";
  view->_badgeView->SetActive(false);
  view->_objGrayOut = Make::Box("GrayOut", node->object(), BoxStyle::Flat({60, 50, 80, 140}, 46));
  view->_objGrayOut->Get<Element>()->Fill();
  view->_objGrayOut->object()->SetActive(false);
  return view;
}
