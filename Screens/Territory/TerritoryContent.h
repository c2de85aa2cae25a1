// One facility of the territory: its building, perhaps with an idol in front of it.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"

class ContentReleaseLockImageSet;
class SimpleUiSkeletonView;
class SmoothOutline;

ENUM(TerritoryContentEnum, MARKET, UNIT_RANK_UP, LEVEL_SYNC, GUILD, THEATER_ROOM, ASSISTANT, HOTEL)

class TerritoryContent : public Engine::Component, public Engine::HoverHandler {
 public:
  HAS_FIELDS
  TerritoryContentEnum ContentEnum() const { return _contentEnum; }
  int ContentId() const;
  ScreenName GetScreenName() const;

  void SetCloseUI(bool isGrayout) { _objCloseUI->SetActive(isGrayout); }
  void SetReleaseCondition(int contentId);
  void SetBadge(bool on) { _badge->SetActive(on); }
  void SetButtonsEvent(std::function<void()> onClick) { _btnContent->OnlyOnClick(this, std::move(onClick)); }
  Engine::Task<> SetSkeletonView(int unitId, std::string loopAnimName);
  std::unique_ptr<ContentReleaseLockImageSet> CreateLockImageSet() const;

 protected:
  void OnCreate() override;
  void OnEnter(const Engine::Pointer&) override { Hover(true); }
  void OnExit(const Engine::Pointer&) override { Hover(false); }

 private:
  void Hover(bool on);

  TerritoryContentEnum _contentEnum{};
  Engine::Ptr<Engine::Button> _btnContent;
  Engine::Ptr<SimpleUiSkeletonView> _simpleSkeletonView;
  float _modelScale = 1.3f;
  Engine::Ptr<Engine::Element> _scaleTrf;
  Engine::Ptr<SmoothOutline> _outline;
  Engine::Ptr<Engine::SceneObject> _badge, _objCloseUI;
  Engine::Ptr<Engine::Label> _textReleaseCondition;
  Engine::Ptr<Engine::Image> _imageGrayout, _imageLock;
};
