// What lies over a room that is being edited: the palette and the ways out, or the buttons for the one
// interior that the player holds.
#pragma once
#include "Engine/Engine.h"

class HotelEditCanvas;
class HotelEditState;
class HotelInteriorListView;
class HotelRoomShapeSelector;
class ToggleTab;
struct MstHotelInterior;

class HotelEditControlInteriorView : public Engine::Component {
 public:
  FIELDS(TextName, BackButton, DeleteButton, FlipButton, CorrectButton)
  Engine::Ptr<Engine::Label> TextName;
  Engine::Ptr<Engine::Button> BackButton, DeleteButton, FlipButton, CorrectButton;
};

// A tab for each category of interiors, and a last one for the room's shape.
class HotelEditRoomPalette : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Ptr<HotelEditCanvas> EditCanvas;
  Engine::Ptr<HotelInteriorListView> InteriorListView;
  Engine::Ptr<HotelRoomShapeSelector> RoomShapeSelector;
  void Construct(Engine::Ptr<HotelEditState> edit);

 private:
  void OnMainCategorySelected(int tab);
  Engine::Ptr<ToggleTab> _mainCategoryView;
};

class HotelEditRoomComponents : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Ptr<Engine::Button> ConfirmLayoutButton, CancelLayoutModeButton, MySetButton;
  Engine::Ptr<HotelEditRoomPalette> Palette;
  Engine::Ptr<HotelEditControlInteriorView> ControlInteriorView;

  void Construct(Engine::Ptr<HotelEditState> edit);
  void ShowPicking();
  void ShowEditing(const MstHotelInterior& interior);
  Engine::Ptr<Engine::Button> WayBack() const;  // one step

 private:
  Engine::Ptr<Engine::SceneObject> _rootPicking;
  Engine::Ptr<Engine::Button> _openInteriorPaletteButton;
};
