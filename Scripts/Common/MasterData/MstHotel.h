#pragma once
#include <string>

#include "Engine/Core/Fields.h"

ENUM(HotelInteriorCategory, Invalid, Furniture, Goods, Decoration, Environment)
ENUM(HotelInteriorLayer, Floor = 1, Wall, Rug)

struct MstHotelInteriorSubCategory;

// A kind of interior of the idol dorm.
struct MstHotelInterior {
  int interior_id = 0, sub_category_id = 0, sell_item_id = 0;
  int64_t sell_price = 0;
  std::string name, description;
  int size_x = 0, size_y = 0;
  int other_skin = 0;  // bits: the directions that have a picture of their own
  int lookable = 0, rank = 0, type = 0, article_id = 0, series_id = 0, target_unit_id = 0, image_id = 0,
      model_id = 0;
  FIELDS(interior_id, sub_category_id, sell_item_id, sell_price, name, description, size_x, size_y,
         other_skin, lookable, rank, type, article_id, series_id, target_unit_id, image_id, model_id)
  static constexpr auto KEY = &MstHotelInterior::interior_id;

  const MstHotelInteriorSubCategory* SubCategory() const;
  int GetSpriteDiffNumberFromDirection(int direction) const {
    return other_skin >> (direction - 1) & 1 ? direction - 1 : 0;
  }
};

struct MstHotelInteriorSubCategory {
  int subcategory_id = 0;
  int category_id = 0;
  std::string name;
  int layer = 0;
  FIELDS(subcategory_id, category_id, name, layer)
  static constexpr auto KEY = &MstHotelInteriorSubCategory::subcategory_id;

  HotelInteriorCategory Category() const { return HotelInteriorCategory(category_id); }
  HotelInteriorLayer Layer() const { return HotelInteriorLayer(layer); }
};

struct MstHotelRoomShape {
  int shape_id = 0;  // 1 S, 2 M, 3 L
  std::string name;
  int size_x = 0, size_y = 0, interior_max_count = 0, use_img_no = 0;
  FIELDS(shape_id, name, size_x, size_y, interior_max_count, use_img_no)
  static constexpr auto KEY = &MstHotelRoomShape::shape_id;
};

// What owning an interior gives to the idols of a camp or equipment type.
struct MstHotelInteriorBonus {
  int interior_id = 0;
  int bonus_type = 0;  // 1: target is a camp, 2: an equipment type
  int bonus_target_id = 0;
  std::string effect;  // "atk_rate:200#heal:10"
  int max_duplicate_count = 0;
  std::string description;
  FIELDS(interior_id, bonus_type, bonus_target_id, effect, max_duplicate_count, description)
  static constexpr auto KEY = &MstHotelInteriorBonus::interior_id;
};

// The skill that an idol has at a level of her interior skill.
struct MstHotelInteriorSkill {
  int unit_id = 0, skill_level = 0, skill_id = 0;
  FIELDS(unit_id, skill_level, skill_id)
};
