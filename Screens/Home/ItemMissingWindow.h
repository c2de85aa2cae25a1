// Names what the player is short of and leads to where there is more.
#pragma once
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/Window/VantorWindow.h"

class ItemIcon;
enum class ScreenName;

class ItemMissingWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(const std::vector<int>& itemIds, std::function<void()> onPossessResourceUpdated);

 private:
  void PrepareView(const std::vector<int>& itemIds);
  void OpenQuickBattleWindow(std::function<void()> onPossessResourceUpdated);
  Engine::Task<> Goto(int contentId, ScreenName screen, ScreenFlows::How how);

  Engine::Ptr<Engine::Label> _message;
  std::array<Engine::Ptr<ItemIcon>, 3> _itemIcon;  // gold, experience, essence
  Engine::Ptr<Engine::Button> _goodsExchangeRoomButton, _shopButton, _quickBattleButton;
};
