// Chooses which reward the levels of a pass will give.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class GiftPackRewardSelectItem;
class MstGiftPack;
struct MstGiftPackRewardSelect;

class GiftPackRewardSelectWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(const MstGiftPack& pass, Engine::Action<int> onSelect);

 private:
  // Serves both a tap on an item and the preselection when the window opens.
  void SetupUI(const MstGiftPackRewardSelect& choice);

  Engine::Ptr<Engine::Label> textInfo, textSelectName, textDetail;
  Engine::Ptr<GiftPackRewardSelectItem> _itemTemplate;
  Engine::Ptr<Engine::Button> buttonOnSelect;

  // Stays -1 until a choice is applied; the confirm button is disabled for as long.
  int _selectId = -1;
  // Keyed by select_id, which SetupUI compares with _selectId.
  Engine::Map<int, Engine::Ptr<GiftPackRewardSelectItem>> _selectItemDict;
};
