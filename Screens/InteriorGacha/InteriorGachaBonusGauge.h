// Fills by a step for every drawn interior. Each lap ends in a reward; after the last comes the first again.
#pragma once
#include "Engine/Engine.h"

class InteriorIcon;

class InteriorGachaBonusGauge : public Engine::Component {
 public:
  HAS_FIELDS
  struct MstGachaBonus {
    int lap = 0, max = 0, reward_id = 0;
    FIELDS(lap, max, reward_id)
  };
  struct CurrentGachaBonusStatus {
    int current_need_count = 0, current_user_count = 0, current_user_lap = 0, reward_id = 0;
    std::string description;
    FIELDS(current_need_count, current_user_count, current_user_lap, reward_id, description)
  };

  void Init(std::vector<MstGachaBonus> laps, CurrentGachaBonusStatus status);
  void SetStatus(CurrentGachaBonusStatus status);
  void AddSteps(int steps);  // the next run shows them
  Engine::Task<> Run();

  const std::vector<MstGachaBonus>& Laps() const { return _mstGachaBonusList; }
  int CurrentLap() const { return _currentGachaBonus.current_user_lap; }

 private:
  const MstGachaBonus* FindLap(int lap) const;
  void ShowStatus();
  void ShowLap(int lap, int steps);
  void ShowSteps(float steps, int max);

  Engine::Ptr<Engine::Label> _textDescription, _textDrawCount, _textNeedCount;
  Engine::Ptr<Engine::Image> _imageGauge;
  Engine::Ptr<InteriorIcon> _bonusInteriorIcon;

  std::vector<MstGachaBonus> _mstGachaBonusList;
  CurrentGachaBonusStatus _currentGachaBonus;
  int _cachedGachaCount = 0;                              // steps not yet shown
  int _lastGachaGaugeLap = 0, _lastGachaGaugeAmount = 0;  // where it stands
};
