// Names what the player is short of and leads to where there is more.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class ItemIcon;
enum class ScreenName;

class ItemMissingWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static constexpr uint32_t MISSING_GOLD = 1, MISSING_EXP = 2, MISSING_ESSENCE = 4;
  void Init(const std::vector<int>& itemIds, std::function<void()> onPossessResourceUpdated);

 private:
  using VantorWindow::Init;
  uint32_t PrepareView(const std::vector<int>& itemIds);
  Engine::Task<> Goto(int contentId, ScreenName screen, bool keepsWayBack);

  Engine::Ptr<Engine::Label> _title, _message;
  Engine::Ptr<Engine::SceneObject> _rootItemIcon;
  Engine::Ptr<Engine::Button> _goodsExchangeRoomButton, _shopButton, _quickBattleButton;
};
