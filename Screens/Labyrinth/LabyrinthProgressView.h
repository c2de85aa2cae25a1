// The film strip below the map: difficulty and floor, a clip for every cell that is done, and where the
// camera stands. When a floor's boss is beaten the clips fly together into its mark.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Labyrinth/LabyrinthProgressViewItem.h"
#include "Scripts/Const/LabyrinthConst.h"

class LabyrinthProgressViewItem;

class LabyrinthProgressView : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Ptr<Engine::CanvasGroup> Strip;

  void SetProgressView();
  void SetSequenceBar(float ratio) { _progressSlider->fillAmount = ratio; }
  Engine::Task<> StartProgressAnim(int floorId);

 private:
  void SetDifficultyView(int difficulty);
  void SetStageStatusView(int currentFloorId);
  void CreateClipViewList();
  LabyrinthProgressViewData LookOf(LabyrinthConst::EventType type) const;
  Engine::Ptr<LabyrinthProgressViewItem> AddClip(LabyrinthConst::EventType type);
  Engine::Task<> FlyClips();

  Engine::Ptr<Engine::CanvasGroup> _floorChangedCanvas;
  std::vector<Engine::Ptr<Engine::Image>> _viewDataTable;
  Engine::Ptr<Engine::Label> _modeText, _stageText;
  std::vector<Engine::Ptr<Engine::SceneObject>> _progressClearObjects;
  Engine::Ptr<LabyrinthProgressViewItem> _progressViewItem;
  Engine::Ptr<Engine::SceneObject> _progressViewParent, _effectComplete;
  Engine::Ptr<Engine::Image> _progressSlider;
  Engine::Ptr<Engine::Element> _floorClearMark;
  float _startWaitTime = .5f, _clipAnimTime = .5f, _clipAnimWaitTime = .5f, _scaleAnimOnceValue = 0,
        _effectCompleteWaitTime = 0, _canvasFadeoutTime = 0;
  std::vector<Engine::Ptr<LabyrinthProgressViewItem>> _progressViewItemList;
};
