// Lists of numbers that travel as texts: "12,7,30".
#pragma once
#include <string_view>
#include <vector>

#include "Engine/Data/Number.h"

// An empty text gives an empty list, a piece that is no number a 0.
template <class T = int>
std::vector<T> NumbersOf(std::string_view text, char separator = ',') {
  std::vector<T> numbers;
  while (!text.empty()) {
    auto end = text.find(separator);
    numbers.push_back(T(Engine::ToLong(text.substr(0, end))));
    if (end == text.npos) break;
    text.remove_prefix(end + 1);
    if (text.empty()) numbers.push_back(0);
  }
  return numbers;
}
