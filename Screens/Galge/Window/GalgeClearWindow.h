// Celebrates the end of a story: its idol, her congratulations, and all that its lives have given.
#pragma once
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Window/StagedWindow.h"

class BattleResultUnitPuppet;
class CongratulationsController;

class GalgeClearWindow : public StagedWindow {
 public:
  HAS_FIELDS
  struct WindowParam {
    std::string TitleText;
    int ShowUnitId = 0;
    Engine::Action<> OnClose;
    std::vector<GiftData> RewardList;
  };
  void Init(const WindowParam& windowParam);

 protected:
  Engine::Ptr<Engine::Button> CloseButton() const override { return _buttonClose; }

 private:
  Engine::Ptr<CongratulationsController> _congratulations;
  Engine::Ptr<Engine::CanvasGroup> _contentGroup;
  Engine::Ptr<Engine::Button> _buttonClose;
  Engine::Ptr<Engine::SceneObject> _rewardRoot;
  Engine::Ptr<BattleResultUnitPuppet> _puppet;
  Engine::Ptr<Engine::Label> _titleText, _unitName;
};
