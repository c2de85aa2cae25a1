// How close a character is to her next level of trust: a segment for each of the last five points.
#pragma once
#include "Engine/Engine.h"

struct MstEpisodeTrustLevel;
struct UserCharacter;

class TrustGaugeView : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr int MAX_GAUGE = 5;
  void SetGauge(const UserCharacter* userCharacter,
                const MstEpisodeTrustLevel* mstTrustLevelNext);  // none: empty
  int ShowCharacter(int characterId);  // as the player's data has her; gives her level
  void SetAll(bool isOn) { Fill(isOn ? MAX_GAUGE : 0); }

 private:
  void Fill(int count);
  std::vector<Engine::Ptr<Engine::Image>> _imgGaugeArray;
  Engine::Color _colorOn, _colorOff;
};
