// Base of the windows that choose the reward of a select box. They open on its first choice.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class GiftPackSelectGiftIcon;
struct MstGiftPackGiftSet;
struct MstGiftSelect;

class GiftPackSelectWindowBase : public VantorWindow {
 public:
  HAS_FIELDS
  using OnSelect = Engine::Action<int, int>;  // the line and its choice

  void Init(const MstGiftPackGiftSet& entry, OnSelect onSelect);

 protected:
  struct Choice {
    const MstGiftSelect* record;
    Engine::Ptr<GiftPackSelectGiftIcon> icon;
  };
  virtual void OnChoicesListed() {}
  virtual void UpdateUI(const MstGiftSelect& chosen) = 0;

  std::vector<Choice> _choices;

 private:
  void Select(const MstGiftSelect& chosen);

  Engine::Ptr<GiftPackSelectGiftIcon> _choiceTemplate;
  Engine::Ptr<Engine::Button> _buttonConfirm;

  int _selectId = 0;
};
