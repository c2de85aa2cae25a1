// What a window is called: like its template, and so nearly always like its class. Two windows of one name
// don't open beside each other in a layer; a number at the end of the name tells such apart.
#pragma once
#include <string>

enum class WindowName;  // WindowName.h lists the names that come as data

struct WindowKey {
  template <std::convertible_to<std::string_view> Text>
  WindowKey(const Text& name) : Template(std::string_view(name)) {}
  WindowKey(WindowName name);  // an error for the two names without a window
  bool operator==(const WindowKey&) const = default;

  std::string Template;
};
