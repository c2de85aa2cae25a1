// The counters of the edit view, and the drawer of the palette, for which the title bar makes room.
#pragma once
#include "Engine/Engine.h"

class HotelEditState;
class HotelTotalInteriorPanel;

class HotelEditCanvas : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(Engine::Ptr<HotelEditState> edit);
  void UpdateView();
  bool IsExpand() const { return _expandedTable->active(); }
  void SetExpandState(bool isExpand);
  void SwitchExpandState() { SetExpandState(!IsExpand()); }

 private:
  Engine::Ptr<Engine::SceneObject> _expandedTable;
  Engine::Ptr<Engine::Label> _textRoomCount;
  Engine::Ptr<HotelTotalInteriorPanel> _totalInteriorPanel;
  Engine::Ptr<Engine::Button> _btnClose, _btnCloseBg;
  Engine::Ptr<HotelEditState> _edit;
};
