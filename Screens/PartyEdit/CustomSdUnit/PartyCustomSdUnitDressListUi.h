// The looks that the player owns for one idol; her own comes first.
#pragma once
#include "Engine/Engine.h"
#include "Screens/PartyEdit/CustomSdUnit/PartyCustomSdUnitMap.h"

// A single entry of the list, which marks itself but leaves the choice to its owner.
class PartyCustomSdUnitDressItemUi : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const PartyCustomSdUnitMap::PartyCustomDressData& dress);
  void SetFocus(bool isOn);
  // Set by Init; the list compares it to find the item to mark.
  int SdUnitId() const { return _sdUnitId; }
  Engine::Ptr<Engine::Button> Button() const { return _button; }

 private:
  Engine::Task<> LoadDressAsync();
  Engine::Ptr<Engine::Button> _button;
  Engine::Ptr<Engine::Image> _imgBg, _imgDress;
  Engine::Ptr<Engine::Label> _txtDressName;
  Engine::Ptr<Engine::SceneObject> _objChecked;
  Engine::Color _defaultColor, _defaultTextColor, _focusColor, _focusTextColor;
  int _sdUnitId = 0;
};

class PartyCustomSdUnitDressListUi : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Event<int> OnSelect;  // a look
  // `data` decides which item comes first and which is marked, `dresses` which items there are.
  void Build(const PartyCustomSdUnitMap::PartyCustomSdUnitData& data,
             const std::vector<PartyCustomSdUnitMap::PartyCustomDressData>& dresses);
  // An id that no item has clears the mark everywhere.
  void SetFocus(int sdUnitId);

 private:
  // The template for the clones; it is not in _itemList itself.
  Engine::Ptr<PartyCustomSdUnitDressItemUi> _orgItem;
  Engine::Ptr<Engine::SceneObject> _content, _empty;
  std::vector<Engine::Ptr<PartyCustomSdUnitDressItemUi>> _itemList;
};
