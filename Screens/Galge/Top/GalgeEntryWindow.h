// Tells of one story, and starts it, goes on with it or resets it.
#pragma once
#include "Screens/Galge/Data/GalgeRewardData.h"
#include "Scripts/Common/Window/VantorWindow.h"

class CommonUIButton;
class GalgePickUpRewards;
class GalgeProgressBadge;

class GalgeEntryWindow : public VantorWindow {
 public:
  HAS_FIELDS
  struct DataParam {
    int GalgeId = 0;
    std::string TitleName, DetailText;
    GalgeRewardData::Rewards PickUpRewardList, HalfRewardList, FinalRewardList;
    GalgeConst::ReceivedStatus ReceivedStatus{};
    bool IsPlaying = false, IsPlayingOtherGalge = false;
    Engine::Action<> OnClickPlay, OnClickReset;
  };
  void Init(DataParam dataParam);

 private:
  void SetBottomUI();
  Engine::Task<> OnPlay();
  Engine::Task<> OnReset();

  Engine::Ptr<Engine::Label> _textTitle, _textDetail, _textPlay;
  Engine::Ptr<Engine::Image> _imagePanel;
  Engine::Ptr<GalgePickUpRewards> _pickUpRewards;
  Engine::Ptr<Engine::SceneObject> _objPlaying;
  Engine::Ptr<GalgeProgressBadge> _badge;
  Engine::Ptr<Engine::Button> _buttonPlay;
  Engine::Ptr<CommonUIButton> _buttonReset;
  DataParam _param;
};
