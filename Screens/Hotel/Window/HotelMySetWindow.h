// The five saved layouts. Saving keeps the room as it is being edited; loading turns a layout into pending
// changes of that edit.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class HotelInteriorChangedLogStocker;
class HotelInteriorHasAmountHolder;
class HotelMySetScrollContent;
class InEditRoomInfoHolder;
class NowHotelRoomHolder;
struct HotelMySetLayout;
struct UserHotelMyset;

class HotelMySetWindow : public VantorWindow {
 public:
  HAS_FIELDS
  struct Edit {  // all of it lives as long as the room
    Engine::Ptr<NowHotelRoomHolder> Room;
    InEditRoomInfoHolder* Info = nullptr;
    HotelInteriorChangedLogStocker* Log = nullptr;
    HotelInteriorHasAmountHolder* Amounts = nullptr;
    Engine::Action<> OnLoadMyset;
  };
  static Engine::Task<> Create(Edit edit);  // fetches the layouts first

 private:
  using VantorWindow::Init;
  void Init(Edit edit);
  void ShowSlot(int setId, bool canSave);
  Engine::Task<> OnClickSave(int setId);
  Engine::Task<> OnClickLoad(UserHotelMyset myset);
  Engine::Task<> OnClickReset(int setId);
  void ReplaceInteriors(const HotelMySetLayout& loaded) const;

  std::vector<Engine::Ptr<HotelMySetScrollContent>> _scrollContent;
  Engine::Ptr<Engine::Button> _btnClose;
  Edit _edit;
};
