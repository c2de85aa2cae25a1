// The five saved layouts. Saving keeps the room as it is being edited; loading turns a layout into pending
// changes of that edit.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class HotelEditState;
class HotelMySetScrollContent;
struct HotelMySetLayout;
struct UserHotelMyset;

class HotelMySetWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static Engine::Task<> Create(Engine::Ptr<HotelEditState> edit);  // fetches the layouts first
  void Init(Engine::Ptr<HotelEditState> edit);

 private:
  void ShowSlot(int setId, bool canSave);
  Engine::Task<> OnClickSave(int setId);
  Engine::Task<> OnClickLoad(UserHotelMyset myset);
  Engine::Task<> OnClickReset(int setId);
  void ReplaceInteriors(const HotelMySetLayout& loaded) const;
  bool ReplaceSkins(const UserHotelMyset& myset) const;  // false when one of them is not free

  std::vector<Engine::Ptr<HotelMySetScrollContent>> _scrollContent;
  Engine::Ptr<Engine::Button> _btnClose;
  Engine::Ptr<HotelEditState> _edit;
};
