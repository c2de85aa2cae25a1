#include "Engine/Core/Kinds.h"
namespace Engine {
std::map<std::string, Kinds::Add, std::less<>>& Kinds::All() {
  static std::map<std::string, Add, std::less<>> all;
  return all;
}
}  // namespace Engine
