// The finished run as a posted video: its title and caption, what was gained, and what was done how often.
#pragma once
#include "Scripts/Common/Window/StagedWindow.h"

class CongratulationsController;
class SimpleUiSkeletonView;
struct MstLabyrinthRewardDetail;

class LabyrinthClearWindow : public StagedWindow {
 public:
  HAS_FIELDS
  static constexpr int SHOW_CLEAR_TEXT_COUNT = 6;

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;
  void OnOpenCompleted() override;
  // Gives the base the same button that Prepare locks and the end of the animation releases.
  Engine::Ptr<Engine::Button> CloseButton() const override { return _buttonClose; }

 private:
  void ShowGainedItems();
  void ShowCellCounts();
  void ShowVideo(const MstLabyrinthRewardDetail& video);

  Engine::Ptr<CongratulationsController> _congratulations;
  // Its alpha is 0 from Prepare until Reveal takes it over.
  Engine::Ptr<Engine::CanvasGroup> _canvasGroup;
  Engine::Ptr<Engine::Button> _buttonClose;
  Engine::Ptr<Engine::Image> _unitImage, _bgImage;
  Engine::Ptr<SimpleUiSkeletonView> _leftUnitSkeletonView;
  // Handed to Construct. As a listed field it can be set by the template; 2 is the default.
  float _skeletonScaleValue = 2;
  Engine::Ptr<Engine::Label> _resultTitleText, _hashTagText, _detailText;
  // Parent of the icons that ShowGainedItems creates.
  Engine::Ptr<Engine::SceneObject> _getBonusField;
  // Parallel lists: the same index holds a message and its count, so both must keep the same
  // order.
  std::vector<Engine::Ptr<Engine::Label>> _flavorTexts, _flavorClearCounts;
};
