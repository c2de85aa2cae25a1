// An idol on the whole screen, just to look at: as her large or her small figure, with or without buttons.
#pragma once
#include "Scripts/Common/SceneTemplates/BaseLoadWaitScreen.h"
#include "Scripts/Common/UI/BackKeyAcceptor.h"

class ToggleTab;
class UnitGalleryPuppet;
class UnitGallerySkeleton;

class UnitGallery : public BaseLoadWaitScreen, public IBackKeyScreen {
 public:
  HAS_FIELDS
  void OnBackKey() override { Back(); }

 protected:
  // Reads "unitId", and "onBack": an `Action<>` for when the gallery has gone.
  Engine::Task<> Init(SceneParametersPtr parameters) override;

 private:
  void ShowTab(int index, int unitId);
  void ShowUI(bool isShown);
  void Back();

  float _displayUITouchTime = .5f;  // a longer press is a drag of the figure
  Engine::Ptr<Engine::Image> _background;
  Engine::Ptr<Engine::Button> _btnBack, _btnHideUI;
  Engine::Ptr<Engine::TouchEvents> _btnDisplayUI;
  Engine::Ptr<ToggleTab> _toggleTab;
  Engine::Ptr<UnitGalleryPuppet> _unitViewerPuppet;
  Engine::Ptr<UnitGallerySkeleton> _unitViewerSkeleton;
  std::vector<Engine::Ptr<Engine::SceneObject>> _objUIArray;
  Engine::Action<> _onBack;
};
