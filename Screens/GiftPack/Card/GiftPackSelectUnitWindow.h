// Chooses the idol of a select box, with a filter by label and the profile of the one who is marked.
#pragma once
#include "Screens/GiftPack/Card/GiftPackSelectWindowBase.h"

struct MstGiftSelect;
class UnitFilterManager;
class UnitProfileView;

class GiftPackSelectUnitWindow : public GiftPackSelectWindowBase {
 public:
  HAS_FIELDS
  static constexpr const char* FILTER_KEY = "GiftPack::GiftPackSelectUnitWindow";

 protected:
  void OnChoicesListed() override;
  void UpdateUI(const MstGiftSelect& chosen) override;

 private:
  void ShowFiltered();

  Engine::Ptr<UnitFilterManager> _filterManager;
  Engine::Ptr<UnitProfileView> _profileView;
  Engine::Ptr<Engine::Image> _imageUnit;
  Engine::Ptr<Engine::Label> _textInfo;
  Engine::Ptr<Engine::Button> _buttonDetail;
  Engine::Color _ownedColor{110, 100, 125}, _notOwnedColor{255, 75, 120};
};
