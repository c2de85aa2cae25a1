#include "Engine/Data/Value.h"
namespace Engine {
int64_t Value::ToInt() const {
  if (kind == INT || kind == BOOL) return i;
  if (kind == REAL) {
    if (!(std::fabs(d) < 9.2e18)) throw ConvertError("overflow");
    return (int64_t)std::nearbyint(d);
  }
  if (kind == TEXT) {
    size_t n = 0;
    long long v = 0;
    try {
      v = std::stoll(s, &n);
    } catch (...) {
    }
    if (!n || n != s.size()) throw ConvertError("no number: " + s);
    return v;
  }
  if (kind == NIL) return 0;
  throw ConvertError("no number");
}
double Value::ToReal() const {
  if (kind == REAL) return d;
  if (kind == TEXT) return std::stod(s);
  return (double)ToInt();
}
std::string Value::ToText() const {
  switch (kind) {
    case TEXT:
      return s;
    case INT:
      return std::to_string(i);
    case BOOL:
      return i ? "True" : "False";
    case REAL:
      return std::to_string(d);
    default:
      return "";
  }
}
}  // namespace Engine
