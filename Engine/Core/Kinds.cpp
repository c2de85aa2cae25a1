/*
 * Keeps the makers of components by class name and finds the bare name of a component's class.
 */
#include "Engine/Core/Kinds.h"

#include <cxxabi.h>

namespace Engine {
std::map<std::string, Kinds::Add, std::less<>>& Kinds::All() {
  static std::map<std::string, Add, std::less<>> all;
  return all;
}
std::string Kinds::NameOf(const Component& component) {
  const char* coded = typeid(component).name();
  int status;
  std::unique_ptr<char, decltype(&std::free)> plain(abi::__cxa_demangle(coded, nullptr, nullptr, &status),
                                                    std::free);
  std::string name = plain ? plain.get() : coded;
  // Engine::Button gives Button; without a colon, npos + 1 wraps to 0 and the whole name stays.
  return name.substr(name.rfind(':') + 1);
}
}  // namespace Engine
