// Chooses whose crystals to take for those of an idol who needs no more.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;
class CampTabs;
class ItemIcon;

class ExchangeRankUpItemSelectWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static constexpr int SELECT_CAMPALL = 7;
  // Has to run before Prepare, which reads the stored target id. `onExchanged` may be empty, as it
  // is tested before the call.
  void Init(int targetItemId, std::function<void()> onExchanged);

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  void ChangeCamp();
  void SetContent(Engine::Ptr<Engine::Element> cell, int index);
  void Choose(int itemId);
  void OpenExchangeWindow();

  Engine::Ptr<Engine::Label> _textName, _textAmount;
  Engine::Ptr<ItemIcon> _itemIcon;
  Engine::Ptr<CampTabs> _campTabs;
  Engine::Ptr<CachedVerticalList> _cachedList;
  Engine::Ptr<Engine::Flow> _gridLayout;
  Engine::Ptr<Engine::SceneObject> _rootNotExistIndicator;
  Engine::Ptr<Engine::Button> _btnOK;

  // A selected id of 0 means that nothing is chosen.
  int _targetItemId = 0, _selectedItemId = 0;
  // The second list is the part of the first that the current tab admits. Cell indexes refer to
  // the second.
  std::vector<int> _canExchangeRankUpItems, _showUserItems;
  std::function<void()> _onExchanged;
};
