/*
 * Makes one trail through GlobalReceiveAnimationCanvas and drives it in a single sequence that
 * waits, flies a random bow, shrinks and destroys the spark when it is killed.
 */
#include "Screens/Global/SparkFlight.h"

#include "Screens/Global/GlobalReceiveAnimationCanvas.h"
#include "Scripts/Common/Common.h"

using namespace Engine;
using Flights = GlobalReceiveAnimationCanvas;

static std::vector<Vector3> BowBetween(Vector2 from, Vector2 to) {
  constexpr float UNIT = 108;  // a tenth of the screen's height
  auto chance = [](float reach) { return UNIT * Random::Shared().Range(-reach, reach); };
  const float x = chance(1), y = chance(1), bow = chance(1.5f);
  // The same chance moves both ends, the goal less: x = 50 and y = 50 shift the start by (50, 10)
  // and the end by (5, 5).
  const Vector2 start{from.x + x, from.y + .2f * y}, end{to.x + .1f * x, to.y + .1f * y}, way = end - start;
  // The lower bound keeps the division below possible when both ends coincide.
  const float length = std::max(std::hypot(way.x, way.y), 1e-5f);
  const Vector2 middle = start + way * .667f + Vector2{-way.y, way.x} * (bow / length);
  return {{start.x, start.y}, {middle.x, middle.y}, {end.x, end.y}, {end.x, end.y}};
}

Tween SparkFlight::Start(Token token) const {
  auto spark =
      Common::Inst()->GlobalReceiveAnimationCanvas->CreateTrailEffect(from, sortingLayer, sortingOrder);
  const auto element = spark->Get<Element>();
  auto move = [element](Vector3 at) { element->SetWorldPosition({at.x, at.y}); };
  auto shrink = [element](Vector2 scale) { element->scale = scale; };
  // A spark at place 3 waits 0.0501 seconds, flies for 1.2 and then shrinks for the length of
  // rest.
  return Sequence(spark.get())
      .AppendInterval(float(place) * Flights::IntervalRewardAnim)
      .Append(AnimatePath(spark.get(), BowBetween(from, to), Flights::SpeedRewardAnim, move)
                  .SetEase(Ease::OUT_CUBIC))
      .Append(Animate(spark.get(), element->scale, Vector2{}, rest, shrink))
      .OnKill([spark] { spark->Destroy(); })
      .SetToken(std::move(token));
}
