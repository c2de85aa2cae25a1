// The goods market: so far only its red dot.
#pragma once

struct MarketSceneManager {
  static inline bool IsDisplayBadge = false;
  static void SetDisplayBadge(bool on) { IsDisplayBadge = on; }
};
