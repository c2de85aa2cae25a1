// One position of the map: its place, and on a day with an event there the idols, their balloon and marks.
// They are glad when the pointer comes near.
#pragma once
#include "Screens/Field/ScaleConstantAnimUIViewController.h"
#include "Screens/Galge/Map/GalgeSelectViewItemData.h"

class SimpleUiFadeSkeletonView;

struct GalgeBalloonIconData {
  GalgeConst::EventType EventType{};
  Engine::Picture EventIcon;
  FIELDS(EventType, EventIcon)
};

class GalgeSelectViewItem : public Engine::Component, public Engine::HoverHandler {
 public:
  HAS_FIELDS
  Engine::Event<int> OnSelectPosId;
  void Init(const GalgeSelectViewItemData& data);  // what stays, whatever the day
  void UpdateView(const GalgeSelectViewItemData& data);

 protected:
  void OnEnter(const Engine::Pointer&) override { SetPointedAt(_selectButton->interactable); }
  void OnExit(const Engine::Pointer&) override { SetPointedAt(false); }

 private:
  Engine::Task<> SetMapTipAsset(std::string address, Engine::Vector2 offset);
  void SetBalloonImage(GalgeConst::EventType type);
  void SetSkeletonView(int unitId, SimpleUiFadeSkeletonView& slot);
  Engine::Task<> ShowWaiting(int unitId, Engine::Ptr<SimpleUiFadeSkeletonView> slot);
  void SetActiveCanvas(bool isShown);
  void SetPointedAt(bool isPointedAt);

  Engine::Ptr<Engine::Button> _selectButton, _mapTipButton;
  std::vector<Engine::Ptr<SimpleUiFadeSkeletonView>> _skeletonViews;  // two further idols, then the main one
  Engine::Ptr<Engine::Image> _mapTipImage, _balloonImage;
  Engine::Ptr<Engine::SceneObject> _eventRoot, _spIcon, _promiseIcon, _lightObj, _rewardBattleUI,
      _grayOutImage;
  Engine::Ptr<Engine::Label> _areaName, _eventName;
  std::vector<GalgeBalloonIconData> _balloonTypeList;
  Engine::Ptr<Engine::CanvasGroup> _canvasGroup;
  Engine::Ptr<Engine::Canvas> _selectUICanvas;
  float _fadeInTime = 0, _fadeOutTime = 0, _skeletonSize = 2.125f;
  Engine::Color _mapGrayOutColor;
  ScaleConstantAnimUIViewController _scaleAnimController;

  Engine::Tween _fade;
  bool _isPointedAt = false;
};
