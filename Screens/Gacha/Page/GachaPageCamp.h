// The page of one label's gacha, with the way to the other labels.
#pragma once
#include "Screens/Gacha/Page/GachaPageBase.h"

class GachaUnitInfoView;

class GachaPageCamp : public GachaPageBase {
 public:
  HAS_FIELDS
  // Shows the label that the screen has selected, whatever the tab's page is.
  Engine::Task<> Init(Engine::Ptr<GachaSceneManager> gachaSceneManager, int pageID) override;

 private:
  void ShowFeatured();
  void OpenCampChange();

  Engine::Ptr<Engine::Button> _buttonChangeCamp;
  Engine::Ptr<Engine::Image> _imageCampBg;
  std::vector<std::string> _spriteCampBg;  // by the index of the label
  std::vector<Engine::Ptr<GachaUnitInfoView>> _unitInfoViews;
};
