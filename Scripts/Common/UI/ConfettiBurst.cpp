#include "Scripts/Common/UI/ConfettiBurst.h"

using namespace Engine;

COMPONENT(ConfettiBurst)
FIELDS_IN(ConfettiBurst, Component, _group, _duration, _nearest, _farthest, _fall)

void ConfettiBurst::OnStart() { Burst().Forget(); }

Task<> ConfettiBurst::Burst() {
  constexpr float TUMBLE_DEGREES = 540;
  auto fly = [this, pieces = object()->children()](float t) {
    for (size_t i = 0; i < pieces.size(); ++i) {
      const float turn = TURN * float(i) / float(pieces.size());
      const float reach =
          std::lerp(_nearest, _farthest, std::fmod(float(i) * std::numbers::phi_v<float>, 1.f));
      auto piece = pieces[i]->Get<Element>();
      piece->position = Vector2{std::cos(turn), std::sin(turn)} * (reach * t) - Vector2{0, _fall * t * t};
      piece->rotation = TUMBLE_DEGREES * t + reach;
    }
    _group->alpha = 1 - t * t;
  };
  co_await AnimatePart(this, _duration, fly).SetEase(Ease::OUT_QUAD).With(token());
  object()->Destroy();
}
