// What is scrolled fades out at the edges of the window on it.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Ui/ScrollView.h"

class ScrollMaskAlpha : public Engine::Component {  // on the scroll view
 public:
  HAS_FIELDS
  float MarginTop = 0, MarginBottom = 0, MarginLeft = 0, MarginRight = 0;
  float MaskGrad = 0.5f;                         // how steep the fading is, to 10; 0: none
  bool UseTopMask = false, UseSideMask = false;  // at the top and bottom; at the sides
  bool Useit = true;
  Engine::Rect MarginRect() const { return {MarginLeft, MarginTop, MarginRight, MarginBottom}; }
  void SetMarginRect(const Engine::Rect& r);
  Engine::Rect GetCanvasRect() const { return MarginRect(); }
  void OnSetup();  // after a change of the fields
  void Refresh() { OnSetup(); }

 protected:
  void OnStart() override { OnSetup(); }
  void OnEnable() override { OnSetup(); }
  void OnDisable() override { OnSetup(); }
};
