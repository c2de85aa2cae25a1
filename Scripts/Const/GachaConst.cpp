#include "Scripts/Const/GachaConst.h"

#include <cmath>
#include <cstdio>

namespace GachaConst {
// Odds such as 2.3 have no exact binary form. What is missing by less than this was never cut off on purpose.
static double Cut(double value) { return std::floor(value + 1e-7); }

double CalcProbability(double probability) { return Cut(probability * 100 * 1000) / 1000; }

std::string GetProbabilityText(double probability) {
  char text[64];
  std::snprintf(text, sizeof text, "%.2f%%", Cut(probability * 100) / 100);
  return text;
}
}  // namespace GachaConst
