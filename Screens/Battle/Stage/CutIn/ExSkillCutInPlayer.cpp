/*
 * Plays the full-screen cut-in of an ex-skill. Play runs an optional intro beside the actual flow,
 * which waits for a signal from the intro's animation, then loads the figure, shows the frame and
 * drives the timeline to its end. The signal flag links the two. TryPreloadAssetAsync fills the
 * figure cache beforehand, but Perform loads what is absent. Pictures for the next figure are kept
 * in reserve and released just before she is shown.
 */
#include "Screens/Battle/Stage/CutIn/ExSkillCutInPlayer.h"

#include "Engine/Device/Background.h"
#include "Engine/Motion/Tween.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Screens/Battle/BattleLauncher.h"
#include "Screens/Battle/Stage/BattleSoundManager.h"
#include "Screens/Battle/Stage/CutIn/CutInBackdrop.h"
#include "Screens/Battle/Unit/BattleUnit.h"
#include "Scripts/Common/Common.h"

using namespace Engine;
COMPONENT(ExSkillCutInPlayer)
FIELDS_IN(ExSkillCutInPlayer, Component, _cutinPlayImage, _cutInCamera, _timelineUiEffectCanvas,
          _introDirector, RtfCutinAnimRoot, _backdrop, _skill, _name, _campColors)

Task<> ExSkillCutInPlayer::Play(const BattleUnit* unit, Clip cutInEffect, bool isTransitionInLive,
                                float timeScale, bool ignoreTimeScale, Token cancellation) {
  // The launcher may be absent. The guard captures the same pointer, so one Up is matched by one
  // Down, however the cut-in ends.
  auto launcher = Common::Inst() ? Common::Inst()->BattleLauncher : nullptr;
  if (launcher) launcher->UpFreezePlayAsBackground();
  object()->SetActive(true);
  Finally end([launcher, me = Ptr<ExSkillCutInPlayer>(this)] {
    if (launcher) launcher->DownFreezePlayAsBackground();
    if (!me) return;
    me->RtfCutinAnimRoot->object()->SetActive(false);
    me->object()->SetActive(false);
  });
  // The last run may have left it true; the flow would then start without waiting for the intro.
  _isStartSignalled = false;
  // It listens before the intro begins.
  auto flow = PlayCutInFlow(unit, cutInEffect, timeScale, isTransitionInLive, cancellation);
  // Without an intro the same flag tells the flow not to wait, since nobody would signal it.
  if (isTransitionInLive) co_await PlayIntro(timeScale, ignoreTimeScale, cancellation);
  co_await std::move(flow);
  // Prepares for the next cut-in without holding up the caller.
  KeepFigureRoom().Forget();
}
Task<> ExSkillCutInPlayer::PlayIntro(float timeScale, bool ignoreTimeScale, Token cancellation) {
  RtfCutinAnimRoot->position = {0, 0};
  _introDirector->speed = timeScale;
  _introDirector->Play("INTRO");
  co_await Seconds(_introDirector->Current().length, ignoreTimeScale ? Clock::UNSCALED : Clock::GAME,
                   cancellation);
  _isStartSignalled = true;  // an intro without its mark doesn't hold the battle
}
// The intro calls back by name. StartCutinAnim releases the waiting flow; TweenMoveSquare moves
// the frame to the origin in as many seconds as its argument says.
void ExSkillCutInPlayer::OnAnimationCall(std::string_view name, const Value& argument) {
  if (name == "StartCutinAnim") _isStartSignalled = true;
  if (name == "TweenMoveSquare") {
    auto frame = RtfCutinAnimRoot;
    AnimateTo(
        this, [frame] { return frame->position; }, [frame](Vector2 p) { frame->position = p; }, Vector2{},
        argument.To<float>())
        .SetClock(Clock::UNSCALED);
  }
}

Task<> ExSkillCutInPlayer::PlayCutInFlow(const BattleUnit* unit, Clip cutInEffect, float timeScale,
                                         bool waitReceivePlayEvent, Token cancellation) {
  while (waitReceivePlayEvent && !_isStartSignalled) co_await NextFrame(cancellation);
  if (Sound) Sound->PlaySE(BattleSoundManager::SoundLabel::SE_EX_SKILL_FIRE);
  try {
    co_await Perform(unit, cutInEffect, timeScale, cancellation);
  } catch (const Cancelled&) {
    // A cancellation must reach the caller; other errors are reported and Play ends normally.
    throw;
  } catch (...) {  // the battle waits for the end: a cut-in that fails is over
    Errors::Report(std::current_exception());
  }
}
Task<> ExSkillCutInPlayer::Perform(const BattleUnit* unit, Clip cutInEffect, float timeScale,
                                   Token cancellation) {
  // Each run plays a copy, so the clip itself stays unplayed.
  auto timeline = cutInEffect->UseTimeline.Clone();
  bool isStarted = false;
  // Also covers a failed load, where End must not run because Start never did. The timeline and
  // the flag are declared before the guard, so they still exist when it reads them.
  Finally end([&, image = _cutinPlayImage] {
    if (isStarted) timeline->End(true);
    if (image) image->Cleanup();
  });
  // A reference to the cache entry, so it sees the figure that LoadFigure stores there.
  auto& puppet = _figures[cutInEffect->PuppetModel];
  if (!puppet) co_await LoadFigure(cutInEffect->PuppetModel).With(cancellation);
  timeline->Init({object()}, _cutInCamera, _timelineUiEffectCanvas);
  co_await EventTimeline::LoadAssets(timeline, cancellation);
  ShowFrame(unit, timeScale);
  // Gives the reserve back right before the figure needs pictures of her own.
  _figureRoom.clear();
  _cutinPlayImage->Show(puppet, timeScale);
  bool isVoiceDue = unit && Sound;
  constexpr double VOICE_TIME = .4;
  timeline->Start();
  isStarted = true;
  while (!timeline->IsEnd()) {
    // Timeline time grows with timeScale, so at 2 the voice comes after .2 real seconds instead of
    // .4.
    timeline->Execute(World::current->unscaledDelta * timeScale);
    // The flag lets her speak once. Above normal speed she says the short line.
    if (isVoiceDue && timeline->CurrentTime() >= VOICE_TIME) {
      isVoiceDue = false;
      Sound->PlayVoice(*unit, timeScale > 1 ? UnitSerifConst::SerifType::EX_SKILL_SHORT
                                            : UnitSerifConst::SerifType::EX_SKILL);
    }
    co_await NextFrame(cancellation);
  }
}
void ExSkillCutInPlayer::ShowFrame(const BattleUnit* unit, float timeScale) {
  RtfCutinAnimRoot->object()->SetActive(true);
  RtfCutinAnimRoot->Get<Animator>()->speed = timeScale;
  // Without a unit the first colour is taken. Camps beyond the list wrap around: camp 7 of 5
  // colours gives 2. The list needs at least one entry.
  const size_t camp = unit ? size_t(unit->Status.Data.Camp) : 0;
  _backdrop->Begin(_campColors.at(camp % _campColors.size()), timeScale);
  _skill->text = unit ? unit->Status.Data.ExSkill.Name : "";
  _name->text = unit ? unit->Status.Data.Name : "";
}

// Loads under the component's token, not that of a single cut-in. Cancelling one ends only its
// wait, and the figure can still reach the cache.
Task<> ExSkillCutInPlayer::LoadFigure(std::string address) {
  _figures[address] =
      co_await AssetCatalogManager::Inst()->LoadAssetAsync<Ptr<SceneObject>>(address, token());
}
Task<> ExSkillCutInPlayer::PrepareFigureRoom() {
  // Measured before the background work begins and passed as a copy, so the other thread doesn't
  // read the scene.
  const Vector2 shown = _cutinPlayImage->object()->Get<Element>()->RectSize();
  _figureRoom = co_await Background(
      [shown] {
        constexpr Vector2 WHOLE{1300, 1900};  // she is larger than what is seen of her
        std::vector<Picture> room;
        for (Vector2 size : {shown, WHOLE}) room.emplace_back(int(size.x), int(size.y)).Clear(0);
        return room;
      },
      token());
}
Task<> ExSkillCutInPlayer::KeepFigureRoom() {
  co_await Seconds(.1f, Clock::UNSCALED, token());  // by then the last figure has left hers
  co_await PrepareFigureRoom();
}
Task<bool> ExSkillCutInPlayer::TryPreloadAssetAsync(std::vector<Clip> clips) {
  // Only the first call loads. Later ones return false at once, even if the first is still under
  // way.
  if (std::exchange(_isPreloaded, true)) co_return false;
  std::vector<Task<>> loads;
  loads.push_back(_backdrop->Prepare());
  loads.push_back(PrepareFigureRoom());
  for (auto& clip : clips) {
    if (!clip) continue;
    // These copies stay in a member after loading, while Perform plays copies of its own.
    auto timeline = _preloaded.emplace_back(clip->UseTimeline.Clone());
    timeline->Init({object()}, _cutInCamera, _timelineUiEffectCanvas);
    loads.push_back(EventTimeline::LoadAssets(timeline, token()));
    loads.push_back(LoadFigure(clip->PuppetModel));
  }
  try {
    co_await WhenAll(std::move(loads));
  } catch (const Cancelled&) {
    throw;
  } catch (...) {  // the cut-in loads it again
    Errors::Report(std::current_exception());
  }
  // True means that this call did the preloading, not that each asset arrived.
  co_return true;
}
