// Single pieces to look at, without the game around them: `client --page NAME` shows one. A page registers
// itself in its own source: `REGISTER Page("skills", [] { … });`
#pragma once
#include <functional>
#include <map>
#include <string>

struct Page {
  static std::map<std::string, std::function<void()>>& All() {
    static std::map<std::string, std::function<void()>> all;
    return all;
  }
  Page(const char* name, std::function<void()> show) { All()[name] = std::move(show); }
};
