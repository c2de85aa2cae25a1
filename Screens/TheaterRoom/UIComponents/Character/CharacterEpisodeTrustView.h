// A character's trust on one card: its level, its gauge, its bonus, and the way to what the levels bring.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Engine.h"

class StatusParamView;
class TrustGaugeView;

struct TrustDisplayData;

class CharacterEpisodeTrustView : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const TrustDisplayData& data);

 private:
  Engine::Ptr<StatusParamView> _statusView;
  Engine::Ptr<Engine::Button> _btnDetailView;
  Engine::Ptr<TrustGaugeView> _trustGaugeView;
  Engine::Ptr<Engine::Label> _textTrustLevel, _textTrustLevelLimit;
};
