// One content on the field's board: its landmark with the top player, or with what releases it.
#pragma once
#include "Screens/Field/FieldBadgeUtil.h"
#include "Screens/Field/ScaleConstantAnimUIViewController.h"

class ContentReleaseLockImageSet;
class SmoothOutline;

class FieldContent : public Engine::Component, public Engine::HoverHandler {
 public:
  HAS_FIELDS
  static constexpr int NO_UNIT = -1;
  FieldContentEnum ContentEnum() const { return _contentEnum; }
  void SetReleaseCondition(int contentId);  // shows it as locked
  void SetRankingUI(int unitId, std::string name, int64_t totalPower);
  void SetRankingUIPanel(int unitId);
  void SetBadge(bool on) { _badge->SetActive(on); }
  void SetButtonsEvent(std::function<void()> onClick) { _btnContent->OnlyOnClick(this, std::move(onClick)); }
  std::unique_ptr<ContentReleaseLockImageSet> CreateLockImageSet() const;

 protected:
  void OnCreate() override;
  void OnEnter(const Engine::Pointer&) override;
  void OnExit(const Engine::Pointer&) override;

 private:
  Engine::Task<> LoadRankingPanel(int unitId);

  FieldContentEnum _contentEnum{};
  Engine::Ptr<Engine::Button> _btnContent;
  Engine::Ptr<Engine::Element> _scaleTrf;
  Engine::Ptr<SmoothOutline> _outline;
  Engine::Ptr<Engine::Label> _textPlayerName, _textPower, _textReleaseCondition;
  Engine::Ptr<Engine::SceneObject> _badge, _objRankingTopRoot, _objCloseRoot;
  Engine::Ptr<Engine::Image> _rankingPanelImage, _imageLock;
  std::vector<Engine::Ptr<Engine::Image>> _imageGrayoutList;
  ScaleConstantAnimUIViewController _scaleAnimController;
};
