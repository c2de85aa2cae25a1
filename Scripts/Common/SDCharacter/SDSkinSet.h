// The skins that a small figure wears, by category, in the order in which the categories came.
#pragma once
#include "Engine/Figure/FigureView.h"

class SDSkinSet {
 public:
  void Set(const std::string& category, const std::string& skin);
  void Apply(Engine::FigureView& skeleton) const;

 private:
  std::vector<std::pair<std::string, std::string>> _nowSkinNames;
};
