// A balloon beside a buff icon that tells what it stands for.
#pragma once
#include "Engine/Engine.h"

class BattleBuffUIBuffIconItem;

class BattleMenuBuffDescPanel : public Engine::Component {
 public:
  HAS_FIELDS
  using Item = Engine::Ptr<BattleBuffUIBuffIconItem>;
  void Open(Item item, bool isToRight, bool isUpper);  // where the balloon stands, seen from the icon
  void Close();
  bool IsSelected(Item item) const { return item == _buttonCurrentSelected; }

 private:
  Engine::Ptr<Engine::Label> _textBuffName, _textBuffDesc;
  Engine::Ptr<Engine::Image> _imageBuffDetailIcon;
  Engine::Color _colorBuffCount;
  Item _buttonCurrentSelected;
};
