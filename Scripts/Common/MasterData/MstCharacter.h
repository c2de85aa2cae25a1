#pragma once
#include <string>
#include <vector>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"
#include "Engine/Draw/Paint.h"
#include "Scripts/Common/AppConstData.h"

// The person behind one or more idol cards.
struct MstCharacter {
  int character_id = 0;
  std::string short_name, furigana;
  int default_unit_id = 0;  // the character's standard idol; 0 for a character without a playable idol
  int camp_id = 0;          // label camp (Unit::Camp)
  int dance_type = 0;
  std::string cv;  // voice actor credit
  std::string height;
  Engine::DateTime birthday;  // birthday (year ignored); 2099-01-01 means not disclosed
  std::string hometown, hobby, strong_point, like, dislike, word;
  FIELDS(character_id, short_name, furigana, default_unit_id, camp_id, dance_type, cv, height, birthday,
         hometown, hobby, strong_point, like, dislike, word)
  static constexpr auto KEY = &MstCharacter::character_id;

  // Released idols, in the table's order.
  static std::vector<const MstCharacter*> GetMstCharacterDictOnlyPlayable();
  std::string GetBirthDayStr() const;
};

// A label. Idols of one deal more damage to those of some others.
struct MstCamp {
  int camp_id = 0;  // camp (Unit::Camp)
  std::string name;
  std::string color;  // an HTML colour text: "#" followed by six hexadecimal digits for red, green and blue
  int damage_ratio_1 = 0, damage_ratio_2 = 0, damage_ratio_3 = 0, damage_ratio_4 = 0, damage_ratio_5 = 0,
      damage_ratio_6 = 0, damage_ratio_7 = 0;
  FIELDS(camp_id, name, color, damage_ratio_1, damage_ratio_2, damage_ratio_3, damage_ratio_4, damage_ratio_5,
         damage_ratio_6, damage_ratio_7)
  static constexpr auto KEY = &MstCamp::camp_id;

  static constexpr Engine::Color ERROR_COLOR{0, 0, 0, 0}, STRING_CAMP_1{94, 158, 255},
      STRING_CAMP_2{255, 108, 184}, STRING_CAMP_3{12, 210, 152}, STRING_CAMP_4{173, 90, 237},
      STRING_CAMP_5{255, 150, 0}, STRING_CAMP_6{118, 104, 175};
  Engine::Color CampColor() const;
  int GetDamageUpRatio(int targetCamp) const;  // in thousandths
  static std::string GetCampName(int campID);
  static Engine::Color GetCampColor(int campID);
  static Engine::Color GetCampStringColor(AppConstData::Unit::Camp camp);
};
