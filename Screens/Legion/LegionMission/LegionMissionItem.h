// A goal of the community. Once it is reached, the row tells which prizes it has added to the lottery.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/MasterData/MstLegionMission.h"
#include "Scripts/Common/UserData/LegionMission.h"

// Declares the mission row and the Mission bundle that it is filled from, which joins a goal with
// its progress, its reward and the prizes drawn for it. The row has no field for the bundle; Init
// passes on what the parts and handlers need.
class GiftIcon;

class LegionMissionItem : public Engine::Component {
 public:
  HAS_FIELDS
  struct Mission {
    MstLegionMission goal;
    LegionMission progress;
    MstLegionMissionReward reward;
    // Holds the prizes themselves and not their ids; a prize drawn twice stands here twice.
    std::vector<GiftData> lotteryResult;
  };
  void Init(const Mission& mission, Engine::Action<> onChallenge);

 private:
  void SetDescription(const std::string& description);
  void SetGaugeText(int clearCount, int clearCondition, bool isClear);

  Engine::Ptr<GiftIcon> _icon;
  Engine::Ptr<Engine::Label> _txtMissionDescription, _txtCurrentMissionCount, _txtUpperLimitMissionCount;
  Engine::Ptr<Engine::Image> _imgGauge;
  Engine::Ptr<Engine::Button> _btnChallenge, _btnCheckLotteryResult;
  Engine::Ptr<Engine::SceneObject> _objGrayout;
  float _defaultFontSize = 32, _multilineFontSize = 24;
  Engine::Color _colorGaugeDefault{110, 100, 125}, _colorGaugeClear{255, 130, 40};
};
