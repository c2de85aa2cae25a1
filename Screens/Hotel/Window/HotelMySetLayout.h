// The interiors of a saved layout, and the text in which they are stored: "300101,1,2,3,1:300205,2,0,1,1".
#pragma once
#include "Screens/Hotel/Interiors/HotelInteriorLayoutData.h"

struct HotelMySetLayout {
  struct MySetData {
    int interior_id = 0;
    HotelInteriorLayoutData layout;
  };
  std::vector<MySetData> Entries;

  static HotelMySetLayout Parse(std::string_view interiorInfo);  // skips entries that are not five numbers
  std::string ToText() const;
};
