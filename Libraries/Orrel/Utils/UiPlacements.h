// Small components that place an interface element: over an object in space, turned inside its parent, in the
// part of the screen that nothing covers.
#pragma once
#include "Engine/Ui/Element.h"

class UiFitParentWithReplaceXY
    : public Engine::Component {  // as wide as its parent is high, for content on its side
 protected:
  void OnLateUpdate() override;
};

class SafeAreaScreen : public Engine::Component {
 protected:
  void OnStart() override;
};
