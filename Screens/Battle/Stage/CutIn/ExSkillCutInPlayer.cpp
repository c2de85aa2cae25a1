#include "Screens/Battle/Stage/CutIn/ExSkillCutInPlayer.h"

#include "Engine/Motion/Tween.h"
#include "Engine/Ui/Make.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Screens/Battle/Stage/BattleSoundManager.h"
#include "Screens/Battle/Stage/CutIn/CutInBackdrop.h"
#include "Screens/Battle/Unit/BattleUnit.h"

using namespace Engine;
COMPONENT(ExSkillCutInPlayer)

Ptr<ExSkillCutInPlayer> ExSkillCutInPlayer::Make(Ptr<SceneObject> parent) {
  const Make::TextLook look{.size = 150,
                            .weight = Weight::EXTRA,
                            .color = Palette::WHITE,
                            .outline = 14,
                            .outlineColor = {70, 24, 110}};
  auto root = Make::Node("ExSkillCutIn", parent);
  root->Fill();
  auto player = root->object()->Add<ExSkillCutInPlayer>();
  auto frame = Make::Node("CutinAnimRoot", root->object());
  frame->Fill();
  player->RtfCutinAnimRoot = frame;
  auto backdrop = Make::Node("Backdrop", frame->object());
  backdrop->Fill();
  player->_backdrop = backdrop->object()->Add<CutInBackdrop>();
  auto image = Make::Node("Puppet", frame->object());
  image->SetAnchors(1, 0, 1, 0);
  image->pivot = {1, 0};
  image->SetSize({1300, 1080});
  player->_cutinPlayImage = image->object()->Add<PuppetImage>();
  auto tilted = [&](const char* name, Make::TextLook text, Vector2 at) {
    auto label = Make::Text(name, frame->object(), "", text);
    auto e = label->element();
    e->SetAnchors(0, 0, 0, 0);
    e->pivot = {0, .5f};
    e->position = at;
    e->rotation = 5;
    e->SetSize({1300, 200});
    return label;
  };
  auto band = Make::Box("Band", frame->object(), BoxStyle::Flat({255, 67, 140, 240}), {1140, 96});
  band->element()->SetAnchors(0, 0, 0, 0);
  band->element()->position = {470, 205};
  band->element()->rotation = 5;
  player->_skill = tilted("Skill", look, {60, 215});
  auto small = look;
  small.size = 52, small.outline = 8, small.color = {255, 235, 130};
  tilted("Tag", small, {74, 345})->text = "EX SKILL";
  small.size = 56, small.color = Palette::WHITE;
  player->_name = tilted("Name", small, {100, 105});
  auto effects = Make::Node("Effects", frame->object());
  effects->Fill();
  player->_timelineUiEffectCanvas = effects->object()->Add<Canvas>();
  root->object()->SetActive(false);
  return player;
}

Task<> ExSkillCutInPlayer::Play(const BattleUnit* unit, Clip cutInEffect, bool isTransitionInLive,
                                float timeScale, bool ignoreTimeScale, Token cancellation) {
  object()->SetActive(true);
  Finally end([me = Ptr<ExSkillCutInPlayer>(this)] {
    if (me) me->object()->SetActive(false);
  });
  _isStartSignalled = false;
  if (!isTransitionInLive || !_introDirector) {
    co_await PlayCutInFlow(unit, cutInEffect, timeScale, false, cancellation);
    co_return;
  }
  RtfCutinAnimRoot->position = {0, 0};
  auto flow =
      PlayCutInFlow(unit, cutInEffect, timeScale, true, cancellation);  // listens before the intro begins
  _introDirector->object()->SetActive(true);
  _introDirector->speed = timeScale;
  co_await Seconds(_introDirector->Current().length, ignoreTimeScale ? Clock::UNSCALED : Clock::GAME,
                   cancellation);
  _isStartSignalled = true;  // an intro without its mark doesn't hold the battle
  co_await std::move(flow);
  _introDirector->object()->SetActive(false);
}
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
    throw;
  } catch (...) {  // the battle waits for the end: a cut-in that fails is over
    Errors::Report(std::current_exception());
  }
}
Task<> ExSkillCutInPlayer::Perform(const BattleUnit* unit, Clip cutInEffect, float timeScale,
                                   Token cancellation) {
  auto timeline = cutInEffect->UseTimeline.Clone();
  bool isStarted = false;
  Finally end([&, image = _cutinPlayImage] {
    if (isStarted) timeline->End(true);
    if (image) image->Cleanup();
  });
  auto puppet = co_await AssetCatalogManager::Inst()->LoadAssetAsync<Ptr<SceneObject>>(
      cutInEffect->PuppetModel, cancellation);
  timeline->Init({object()}, _cutInCamera, _timelineUiEffectCanvas);
  co_await EventTimeline::LoadAssets(timeline, cancellation);
  if (unit) {
    static constexpr Tint kCamps[] = {{1, .43f, .69f},    {.3f, .62f, 1},    {1, .7f, .25f},
                                      {.36f, .83f, .66f}, {.66f, .5f, .95f}, {1, .5f, .42f},
                                      {.45f, .8f, .95f},  {.9f, .45f, .85f}};
    const int camp = std::max(0, int(unit->Status.Data.Camp) - 1);
    _backdrop->Begin(kCamps[size_t(camp) % std::size(kCamps)], timeScale);
    _skill->text = unit->Status.Data.ExSkill.Name;
    _name->text = unit->Status.Data.Name;
  }
  _cutinPlayImage->Show(puppet, timeScale);
  bool isVoiceDue = unit && Sound;
  constexpr double VOICE_TIME = .4;
  timeline->Start();
  isStarted = true;
  while (!timeline->IsEnd()) {
    timeline->Execute(World::current->unscaledDelta * timeScale);
    if (isVoiceDue && timeline->CurrentTime() >= VOICE_TIME) {
      isVoiceDue = false;
      Sound->PlayVoice(*unit, timeScale > 1 ? UnitSerifConst::SerifType::EX_SKILL_SHORT
                                            : UnitSerifConst::SerifType::EX_SKILL);
    }
    co_await NextFrame(cancellation);
  }
}

Task<bool> ExSkillCutInPlayer::TryPreloadAssetAsync(std::vector<Clip> clips) {
  if (std::exchange(_isPreloaded, true)) co_return false;
  std::vector<Task<>> loads;
  for (auto& clip : clips) {
    if (!clip) continue;
    auto timeline = clip->UseTimeline.Clone();
    timeline->Init({object()}, _cutInCamera, _timelineUiEffectCanvas);
    loads.push_back(EventTimeline::LoadAssets(timeline, token()));
  }
  try {
    co_await WhenAll(std::move(loads));
  } catch (const Cancelled&) {
    throw;
  } catch (...) {  // the cut-in loads it again
    Errors::Report(std::current_exception());
  }
  co_return true;
}

static const TrackCommander::Kind<OverlayCutInTrack> kTrack("Vantor.OverlayCutInTrack");
void OverlayCutInTrack::Start(EventTimeline& timeline) {
  auto actor = timeline.MainActor();
  auto player = actor ? actor->Get<ExSkillCutInPlayer>() : Ptr<ExSkillCutInPlayer>();
  if (!player) return;
  _cutIn = player->CutInPlayImage();
  _prevOrtho = _cutIn->GetRenderCamera()->orthographicSize;
}
void OverlayCutInTrack::End(EventTimeline&) {
  if (_cutIn) _cutIn->GetRenderCamera()->orthographicSize = _prevOrtho;
}
const TrackCommander::Operations& OverlayCutInTrack::GetOperations() const {
  using T = OverlayCutInTrack;
  static const Operations all{
      Command("SetCutInOffset", &T::SetCutInOffset,
              {{"overridePosition"},
               {"localPosition"},
               {"overrideRotation"},
               {"localRotation"},
               {"overrideScale"},
               {"scale"}}),
      Command("SetCameraOrthographicSize", &T::SetCameraOrthographicSize, {{"orthographicSize"}})};
  return all;
}
void OverlayCutInTrack::SetCutInOffset(bool overridePosition, Vector3Param localPosition,
                                       bool overrideRotation, Vector3Param localRotation, bool overrideScale,
                                       Vector3Param localScale) {
  auto model = _cutIn ? _cutIn->TargetObject() : Ptr<SceneObject>();
  if (!model) return;
  if (overridePosition) model->position = localPosition;
  if (overrideRotation) model->rotation = FromEuler(localRotation);
  if (overrideScale) model->scale = localScale;
}
void OverlayCutInTrack::SetCameraOrthographicSize(float orthographicSize) {
  if (_cutIn) _cutIn->SetCameraSize(orthographicSize);
}
