// Says whose template lies at an address that does not end in the name of its class:
//   REGISTER TemplateAddress("Screen/Global/Template/GlobalCanvas.template", "GlobalCanvasView");
#pragma once
#include "Engine/Ui/Templates.h"

namespace Engine {
struct TemplateAddress {
  TemplateAddress(std::string address, std::string component) {
    Templates::Name(std::move(address), std::move(component));
  }
};
}  // namespace Engine
