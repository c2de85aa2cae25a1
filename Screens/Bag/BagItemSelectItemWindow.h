// A select box: the player picks one idol from it, or spreads the boxes over its items. Opened from an item's
// description it only shows what there is.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class BagItemHeadView;
class BagSelectBoxItemParts;
struct MstItemLot;

class BagItemSelectItemWindow : public VantorWindow {
 public:
  HAS_FIELDS
  // A box may hold boxes: up to three of these windows lie above each other, a fourth does not open.
  static void Create(int itemId, Engine::Action<> onClick, bool isRootItemDescription);
  static bool CanShowItem(const MstItemLot& lot);
  void Init(int itemId, Engine::Action<> onClick, bool isRootItemDescription);

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  void ShowTexts();
  void AddEntry(const MstItemLot& lot);
  void OnSelectUnit(int unitId);
  void OnCountChanged();
  Engine::Task<> Use(Engine::Action<> onClick);

  Engine::Ptr<Engine::Label> textTitle, textDescription, _textSelected;
  Engine::Ptr<BagItemHeadView> _head;
  Engine::Ptr<Engine::SceneObject> scrollContentUnit, scrollContentItem, _howToOpen;
  Engine::Ptr<BagSelectBoxItemParts> _entryTemplate;
  Engine::Ptr<Engine::Button> buttonUse, buttonClose;

  std::vector<Engine::Ptr<BagSelectBoxItemParts>> _boxPartsList;
  int64_t _userItemAmount = 0;
  int _itemId = 0, _selectedGiftId = 0;
  bool _isRootItemDescription = false, _isUnit = false;
};
