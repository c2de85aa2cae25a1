// Chooses the reward of a select box, and tells of the one that is marked.
#pragma once
#include "Screens/GiftPack/Card/GiftPackSelectWindowBase.h"

class GiftIcon;
struct MstGiftPackGiftSet;
struct MstGiftSelect;

class GiftPackSelectWindow : public GiftPackSelectWindowBase {
 public:
  HAS_FIELDS
  static void Create(const MstGiftPackGiftSet& entry, OnSelect onSelect);  // idols have a window of their own

 protected:
  void UpdateUI(const MstGiftSelect& chosen) override;

 private:
  Engine::Ptr<GiftIcon> _largeIcon;
  Engine::Ptr<Engine::Label> _textName, _textDescription, _textAmount;
};
