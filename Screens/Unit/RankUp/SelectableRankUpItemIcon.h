// A kind of crystal in the list of materials: how many there are, how many are chosen, and buttons for one
// more and one less.
#pragma once
#include "Engine/Engine.h"

class ItemIcon;

class SelectableRankUpItemIcon : public Engine::Component {
 public:
  HAS_FIELDS
  // The list keeps the count: it hears of the buttons and sets the new one.
  void Init(int itemId, int64_t hasAmount, Engine::Action<int> onClickAdd, Engine::Action<int> onClickSub);
  void SetUseAmount(int64_t useAmount);
  void SetActiveSelectBtn(bool isActiveAdd, bool isActiveSub);
  void ShowGrayOut(bool isShow);
  int ItemId() const { return _itemId; }

 private:
  void Bind(Engine::Button& button, Engine::Action<int> onClick);

  Engine::Ptr<ItemIcon> _rankUpItemIcon;
  Engine::Ptr<Engine::SceneObject> _rootSelectedUnder, _useTextBg;
  Engine::Ptr<Engine::Label> _textAmount, _textUseAmount;
  Engine::Ptr<Engine::Button> _buttonAdd, _buttonSub;
  int _itemId = 0;
  int64_t _hasAmount = 0;
};
