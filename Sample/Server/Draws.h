// Drawing lots with the server's dice.
#pragma once
#include "Sample/Server/Operation.h"

namespace Sample {
// Each is as likely as the others. An empty list is an error.
template <class T>
const T& DrawAny(Call& call, const std::vector<T>& all) {
  return all.at(call.Random(int(all.size())));
}

// Each row is as likely as the number in its field `weight`; none when no row has any weight.
inline const Engine::Value* DrawByWeight(Call& call, const Call::List& rows, const char* weight) {
  int total = 0;
  for (auto& row : rows) total += row[weight].Or(0);
  int roll = call.Random(total);
  for (auto& row : rows)
    if ((roll -= row[weight].Or(0)) < 0) return &row;
  return nullptr;
}
}  // namespace Sample
