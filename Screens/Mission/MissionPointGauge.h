// The points of the day or week, with the five boxes that they open. Sparks bring new points to it.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Const/MissionConst.h"

class MissionBoard;
class RewardBox;

class MissionPointGauge : public Engine::Component {
 public:
  HAS_FIELDS
  void Show(const MissionBoard& board, MissionConst::MissionType page, bool withAnimation,
            std::function<void()> onClaim);
  void MakeBrightEffect(Engine::Vector2 start, int points);

 protected:
  void OnUpdate() override;

 private:
  void ShowBoxes(const MissionBoard& board, MissionConst::MissionType page,
                 const std::function<void()>& onClaim);

  Engine::Ptr<Engine::Label> _textPoint;
  Engine::Ptr<Engine::Image> _imageGauge, _imagePointIcon;
  std::vector<Engine::Ptr<RewardBox>> _boxes;
  float _targetMissionPointFill = 0;
};
