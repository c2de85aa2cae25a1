// Lists of named numbers that travel as texts: "atk:120#critical_rate:300".
#pragma once
#include <algorithm>
#include <string_view>

#include "Engine/Data/Number.h"

// `take` gets each name with its number; pieces without a colon are skipped.
template <class F>
void EachPair(std::string_view text, F take) {
  while (!text.empty()) {
    auto end = std::min(text.find('#'), text.size());
    auto pair = text.substr(0, end);
    text.remove_prefix(std::min(end + 1, text.size()));
    auto colon = pair.find(':');
    if (colon != pair.npos) take(pair.substr(0, colon), Engine::ToLong(pair.substr(colon + 1)));
  }
}
