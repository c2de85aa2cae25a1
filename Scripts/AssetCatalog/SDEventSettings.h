// Which motion events change a small figure's costume parts and the way she looks.
#pragma once
#include "Engine/Core/Fields.h"

struct SDSkinEvent {
  std::string EventName, SkinName;
  std::string SkinCategory;     // one skin of each is worn
  std::string ReverseSkinName;  // for a mirrored figure
  FIELDS(EventName, SkinName, SkinCategory, ReverseSkinName)
  void Init();
};
struct SDFlipEvent {
  std::string EventName;
  bool Active = false;  // she looks right after it
  FIELDS(EventName, Active)
};
struct SDEventSettings {
  std::vector<SDSkinEvent> SkinEvents;
  std::vector<SDFlipEvent> FlipEvents;
  FIELDS(SkinEvents, FlipEvents)
  void Init() {
    for (auto& e : SkinEvents) e.Init();
  }
};
