/*
 * Drives a figure by hand for checking its motions: every track gets a button for each motion, a
 * reset and a weight slider, and one more slider sets the pace. `Show` hands over the figure,
 * readies the event receivers, then wires the tracks. From there the controls act through
 * `SetAnimation`, `SetAlpha` and `SetTimeScale`, while events raised by a playing motion return
 * through `ApplyEvent`, which decides whether the receivers hear of them.
 */
#include "Screens/Debug/CheckSkeletonAnimation.h"

using namespace Engine;

COMPONENT(CheckSkeletonAnimation)
FIELDS_IN(CheckSkeletonAnimation, Component, _targetModel, _tracks, _timeScale, _timeScaleText, _mixDuration)

// By the game's names, then those that only the figure itself has.
static std::vector<std::string> MotionNamesOf(FigureMotions& motions) {
  using namespace SDMotionConst;
  std::vector<std::string> names;
  // Remembers motions by address, not by name, so one already listed under a game name is not
  // offered again under the figure's own name for it.
  std::set<const FigureMotion*> named;
  for (auto* table : {&NamesOf(MotionNameRaw{}), &NamesOf(FacialUpName{}), &NamesOf(FacialLowName{})})
    for (auto& [name, number] : table->items)
      if (auto* motion = motions.Find(name)) {
        names.push_back(name);
        named.insert(motion);
      }
  for (auto& [name, motion] : motions.All())
    if (!named.contains(&motion)) names.push_back(name);
  return names;
}

Task<> CheckSkeletonAnimation::Show(FigureRef asset) {
  _targetModel->SetFigure(asset);
  std::vector<Task<>> constructions;
  for (auto& receiver : object()->GetAll<ISkeletonEventReceiver>())
    constructions.push_back(
        receiver->Construct(*_targetModel, Action<>(this, [this] { _targetModel->Advance(0); }), token()));
  // All receivers are constructed before any track is set up, so no motion can send an event to
  // one that is not ready.
  co_await WhenAll(std::move(constructions)).With(token());

  const auto motionNames = MotionNamesOf(*_targetModel->figure->motions);
  for (int index = 0; index < std::ssize(_tracks); ++index) SetUpTrack(index, motionNames);
  _timeScale->changed.Add(this, &CheckSkeletonAnimation::SetTimeScale);
  _timeScale->Set(1);
}
void CheckSkeletonAnimation::SetUpTrack(int index, const std::vector<std::string>& motionNames) {
  const Track& track = _tracks[index];
  const auto original = track.MotionTemplate->object();
  for (auto& name : motionNames) {
    // The clone is placed beside the template and switched on explicitly, so the template itself
    // may stay hidden.
    const auto button = original->Clone(original->parent());
    button->SetActive(true);
    button->GetInChildren<Label>()->text = name;
    // The name is captured by copy, because the list belongs to `Show` and is gone by the time of
    // a click.
    button->Get<Button>()->OnlyOnClick(this, [this, index, name] { SetAnimation(index, name); });
  }
  track.Reset->OnlyOnClick(this, [this, index] { SetAnimation(index, ""); });
  track.Alpha->changed.Add(this, [this, index](float alpha) { SetAlpha(index, alpha); });
  track.Alpha->Set(1);
  SetAnimation(index, "");
}

void CheckSkeletonAnimation::SetAnimation(int index, const std::string& motionName) {
  Figure& figure = *_targetModel->figure;
  _tracks[index].Now->text = Format("Now: {0}", motionName);
  // An empty name is how Reset empties the track; it fades out over the mix duration.
  if (motionName.empty()) return void(figure.Clear(index, _mixDuration));
  const auto entry = figure.Play(index, motionName, true, _mixDuration);
  // A new entry knows nothing of the slider, so the weight set earlier is carried over here.
  entry->alpha = _tracks[index].Alpha->value();
  const Action<SDAnimationEvent> apply(this, [this, index](auto& event) { ApplyEvent(index, event); });
  entry->cue.push_back([apply](FigureEntry&, const SDAnimationEvent& event) { apply(event); });
}
void CheckSkeletonAnimation::SetAlpha(int index, float alpha) {
  _tracks[index].AlphaText->text = Format("Alpha {0:0.0}", alpha);
  // On an empty track only the label changes; the slider keeps the value for the next
  // `SetAnimation`.
  if (const auto entry = _targetModel->figure->Now(index)) entry->alpha = alpha;
}
void CheckSkeletonAnimation::SetTimeScale(float timeScale) {
  _timeScaleText->text = Format("TimeScale:{0:.0}", timeScale);
  _targetModel->timeScale = timeScale;
}

bool CheckSkeletonAnimation::IsCovered(const Figure& figure, int track, int trackCount) {
  // Starts one above the given track. With three tracks, track 0 looks at 1 and 2, while track 2
  // looks at none and is never covered. An entry without a motion does not count.
  while (++track < trackCount)
    if (const auto entry = figure.Now(track); entry && entry->motion) return true;
  return false;
}
void CheckSkeletonAnimation::ApplyEvent(int track, const SDAnimationEvent& event) {
  const Figure& figure = *_targetModel->figure;
  // Only the topmost playing track reaches the receivers, so two tracks cannot give them
  // conflicting events. Weight plays no part: a higher track at alpha 0 still covers this one.
  if (IsCovered(figure, track, int(_tracks.size()))) return;
  for (auto& receiver : object()->GetAll<ISkeletonEventReceiver>())
    receiver->OnEventReceived(figure.Now(track), event);
}
