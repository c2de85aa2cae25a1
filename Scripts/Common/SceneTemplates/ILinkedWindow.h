// A window that a link can name. It sets itself up when it is opened that way.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/SceneParameters.h"

class ILinkedWindow {
 public:
  virtual void InitFromLink(const SceneParameters& paramsArgs) = 0;

 protected:
  ~ILinkedWindow() = default;
};
