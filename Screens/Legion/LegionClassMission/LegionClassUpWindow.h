// Stages a rise in class: the new icon takes the old one's place and flares, then what it allows is shown.
#pragma once
#include "Scripts/Common/Window/StagedWindow.h"

class CongratulationsController;
struct MstLegionClass;

class LegionClassUpWindow : public StagedWindow {
 public:
  HAS_FIELDS
  void Init(const MstLegionClass& classInfo);

 protected:
  Engine::Ptr<Engine::Button> CloseButton() const override { return _btnClose; }

 private:
  Engine::Task<> Play();
  Engine::Tween SlideIconAnim();
  Engine::Tween LightUpIconAnim();
  void RankUpAnim();

  Engine::Ptr<Engine::Image> _imgClassIcon, _imgClassLightUpIcon, _imgClassBeforeIcon;
  Engine::Ptr<Engine::Button> _btnClose;
  Engine::Ptr<CongratulationsController> _controller;
  Engine::Ptr<Engine::CanvasGroup> _canvasGroupContents, _canvasGroupTextBack;
  Engine::Ptr<Engine::Label> _txtClassName, _txtSlotNum, _txtWeaponLevel, _txtOccupancyNum;
  float _startSlideIconAnimTime = 0, _startIconLightUpAnimTime = 0, _startRankUpAnimTime = 0,
        _closeWaitTime = 0, _textBackFadeTime = 0;
};
