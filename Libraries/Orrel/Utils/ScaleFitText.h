// Squeezes a label of one line into a width, or into that of its parent.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Ui/Label.h"

class ScaleFitText : public Engine::Component {
 public:
  HAS_FIELDS
  bool IsSyncParentWidth = true;
  float PaddingOfSyncParent = 0;  // on each side
  void SyncParentWidth();

 protected:
  void OnCreate() override;
  void OnLateUpdate() override;

 private:
  float _width = 200;
  Engine::Ptr<Engine::Label> _txt;
};
