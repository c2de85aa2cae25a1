// An owned interior in the palette, with how many of its pieces are free.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/MasterData/MstHotel.h"

class HotelInteriorListContent : public Engine::Component {
 public:
  HAS_FIELDS
  void Show(const MstHotelInterior& source, int amount, int totalAmount,
            Engine::Action<MstHotelInterior> onPut);

 private:
  Engine::Ptr<Engine::Image> _img_icon;
  Engine::Ptr<Engine::Button> _btn_detail, _btn_put;
  Engine::Ptr<Engine::Label> _txt_name, _txt_amount;
  int _interiorId = 0;
};
