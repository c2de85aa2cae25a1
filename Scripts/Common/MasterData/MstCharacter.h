#pragma once
#include <string>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"

// Master key "MstCharacter", stored as a map from character_id.
struct MstCharacter {
  int character_id = 0;
  std::string short_name, furigana;
  int default_unit_id = 0;  // the character's standard idol ; 0 for a character without a playable idol
  int camp_id = 0;          // label camp (Unit::Camp)
  int dance_type = 0;
  std::string cv;  // voice actor credit
  std::string height, weight, three_size;
  Engine::DateTime birthday;  // birthday (year ignored); 2099-01-01 means not disclosed
  std::string hometown, hobby, strong_point, like, dislike, word;
  FIELDS(character_id, short_name, furigana, default_unit_id, camp_id, dance_type, cv, height, weight,
         three_size, birthday, hometown, hobby, strong_point, like, dislike, word)
};

// Master key "MstCamp".
struct MstCamp {
  int camp_id = 0;  // camp (Unit::Camp)
  std::string name;
  std::string color;  // an HTML colour text: "#" followed by six hexadecimal digits for red, green and blue
  int damage_ratio_1 = 0, damage_ratio_2 = 0, damage_ratio_3 = 0, damage_ratio_4 = 0, damage_ratio_5 = 0,
      damage_ratio_6 = 0, damage_ratio_7 = 0;
  FIELDS(camp_id, name, color, damage_ratio_1, damage_ratio_2, damage_ratio_3, damage_ratio_4, damage_ratio_5,
         damage_ratio_6, damage_ratio_7)
};
