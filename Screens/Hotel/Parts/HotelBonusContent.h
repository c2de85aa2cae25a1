// The rows of the window of the dorm's bonuses.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Hotel/UserData/HotelMissionBonus.h"

class InteriorIcon;
struct MstHotelInteriorBonus;
struct UserHotelInterior;

class HotelInteriorBonusContent : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const UserHotelInterior& owned, const MstHotelInteriorBonus& bonus);

 private:
  Engine::Ptr<InteriorIcon> _icon;
  Engine::Ptr<Engine::Label> _textName, _textAmount, _textDescription;
};

class HotelMissionBonusContent : public Engine::Component {
 public:
  HAS_FIELDS
  static std::string AsDone(const std::string& missionName);  // in the past tense
  void Init(const HotelMissionBonus::BonusData& bonus);

 private:
  Engine::Ptr<Engine::Image> _imageItem;
  Engine::Ptr<Engine::Button> _btnItem;
  Engine::Ptr<Engine::Label> _textName, _textDescription;
};
