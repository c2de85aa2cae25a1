// The card of one story: its picture and words, how far the player has come, or what it takes to open it.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Galge/Top/GalgeTopItemViewData.h"

class GalgeProgressBadge;

struct GalgeTopUnitColorRecord {
  int GalgeId = 0;
  Engine::Color StringColor, TopLineColor;
  FIELDS(GalgeId, StringColor, TopLineColor)
};
struct GalgeTopUnitColorAssetDataTable {
  std::vector<GalgeTopUnitColorRecord> DataList;
  FIELDS(DataList)
};

class GalgeTopItemView : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Event<int> OnClick;  // the story's id; a locked card says nothing
  void SetUI(const GalgeTopItemViewData& viewData);

 private:
  void SetLabelColor(int galgeId);
  void SetLockUI(const GalgeTopItemViewData::GalgeTopItemLockData& lock);

  Engine::Ptr<Engine::Button> _button;
  Engine::Ptr<Engine::Label> _textTitle, _textUnitName, _textSummary, _textLockStage, _textLockPrevGalge;
  Engine::Ptr<Engine::Image> _imageString, _imageTopLine, _imagePanel;
  Engine::Ptr<GalgeProgressBadge> _badge;
  Engine::Ptr<Engine::SceneObject> _objPlaying, _objLock, _objCheckStage, _objCheckPrevGalge, _rowPrevGalge;
  GalgeTopUnitColorAssetDataTable _colorTable;
};
