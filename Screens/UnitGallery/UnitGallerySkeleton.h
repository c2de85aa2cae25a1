// The gallery's tab of the small figure, whose motion the player chooses.
#pragma once
#include "Screens/UnitGallery/UnitGalleryViewer.h"
#include "Scripts/Const/SDMotionConst.h"

class SimpleUiSkeletonView;

class UnitGallerySkeleton : public UnitGalleryViewer {
 public:
  HAS_FIELDS
  using Motion = SDUnitMotionFileNameConst::CommonMotionMode;
  void SetView(int unitId);
  void SetExpression(Motion motion);

 protected:
  void Place(Engine::Vector2 offset, float scale) override;
  Engine::Vector2 LimitAt(float) const override { return {_limitXAdjustValue, _limitYAdjustValue}; }

 private:
  std::string NameOf(Motion motion) const;

  Engine::Ptr<SimpleUiSkeletonView> _simpleSkeletonView;
  std::vector<Engine::Ptr<CommonUIButton>> _motionBtnList;  // in the order of the motions
  float _modelScale = 2.5f, _limitXAdjustValue = 1000, _limitYAdjustValue = 500;
  int _unitId = 0;
};
