// Pictures and figures that a template needs at once: they are painted on other threads before it is built.
//   REGISTER TemplateParts("Bg/battle/", [](std::string address) { return PaintStage(address); });
#pragma once
#include "Engine/Engine.h"

class TemplateParts {
 public:
  using Parts = std::shared_ptr<const void>;  // held until the template is built
  TemplateParts(const char* prefix, Engine::Task<Parts> (*load)(std::string address));
  static Engine::Task<Parts> Load(std::string address);  // none for most templates
};
