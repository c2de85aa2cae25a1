/*
 * Stages a battle as a concert: it loads song, pictures, stage, idols and cut-ins in a fixed
 * order, then turns what the battle reports into motions, voices, sounds and light.
 * LoadForForeground fills the two formations, and the later handlers search them through Find2D
 * and EachUnit. An ex-skill first gets its length from ModeOf; PlayExSkillEffect then moves camera
 * and figure before it hands over to the cut-in player. Units without a visible figure are still
 * heard, since only motions and light ask for one.
 */
#include "Screens/Battle/Stage/BattleStageShow.h"

#include "Engine/Ui/Templates.h"
#include "Screens/Battle/Action/BaseUnitAction.h"
#include "Screens/Battle/BattleManager.h"
#include "Screens/Battle/Damage/BattleHit.h"
#include "Screens/Battle/Stage/Battle3DManager.h"
#include "Screens/Battle/Stage/BattleSoundManager.h"
#include "Screens/Battle/Stage/CutIn/ExSkillCutInPlayer.h"
#include "Screens/Battle/Stage/LiveSongManager.h"
#include "Screens/Battle/Stage/StageMovie.h"
#include "Screens/Battle/Stage/StagePictures.h"
#include "Screens/Battle/Stage/Unit/BattleTeamFormation.h"
#include "Screens/Battle/StateEffect/BasicEffect/BaseBasicEffect.h"
#include "Scripts/Common/Sound/SoundService/VantorSoundService.h"

using namespace Engine;
using SoundLabel = BattleSoundManager::SoundLabel;
using SerifType = UnitSerifConst::SerifType;
using Trigger = BaseLiveStageObj::PatternTrigger;
using UnitConst::TeamType;

// The cut-in lies in the interface, everything else in space below it.
void BattleStageShow::Build() {
  // Sound and formations hang on the root of Battle3D, the cut-in player on this object. That is
  // why OnDestroy has to remove the Battle3D root separately.
  Battle3D = Battle3DManager::Make();
  auto root = Battle3D->object();
  Sound = Templates::Create<BattleSoundManager>("BattleSoundManager", root);
  PlayerFormation = SceneObject::Create("PlayerFormation", root)->Add<BattleTeamFormation>();
  EnemyFormation = SceneObject::Create("EnemyFormation", root)->Add<BattleTeamFormation>();
  CutInPlayer = Templates::Create<ExSkillCutInPlayer>("ExSkillCutInPlayer", object());
  // It stays switched off between cut-ins; ExSkillCutInPlayer::Play turns it on and its cleanup
  // turns it off again.
  CutInPlayer->object()->SetActive(false);
  // The player tests this pointer before it makes a sound, so without it the cut-ins would run
  // silently.
  CutInPlayer->Sound = Sound;
}
void BattleStageShow::OnDestroy() {
  // Null if the show is closed before a load has reached Build.
  if (Battle3D) Battle3D->object()->Destroy();
}

// The order of the waits matters: MakeUnits needs the loaded stage, and PrepareAssetsAsync needs
// the formations that MakeUnits fills. Each wait is tied to this object's token, so the load stops
// when the show goes away.
Task<> BattleStageShow::LoadForForeground(Ptr<BattleManager> battle, bool isRestore) {
  _battle = battle;
  _shown = battle->SharedBattle();
  Asset = battle->Asset;
  // A second load keeps the objects of the first.
  if (!Battle3D) Build();
  // A copy, so it stays valid across the waits below.
  const auto stage = battle->StageStatus().Data;
  auto director = Battle3D->StageDirector;
  Battle3D->Init(stage.FieldType);
  // A song takes most memory while it is made: it comes before the pictures, and is kept until it is played.
  CancelSource untilPlayed(token());
  // Two lifetimes are at work: the clip is held under untilPlayed, which derives from this
  // object's token and is cancelled further down, while With(token()) covers only the waiting.
  co_await AssetCatalogManager::Inst()
      ->LoadAssetAsync<ClipRef>(Format(VantorSoundService::ADDRESS_STATIC_SONG, stage.Song.SongId),
                                untilPlayed.token())
      .With(token());
  // Neither of these needs the other, so they run side by side.
  co_await WhenAll(PrepareStagePictures(), director->LoadStageSettingsAsync(stage.FieldBgBattleId))
      .With(token());
  co_await MakeUnits().With(token());
  co_await Sound->Init(battle).With(token());
  auto loader = [asset = Asset](int songId, int bpm, std::string suffix) {
    return asset->SongEvtlLoader.GetAssetAsync(songId, bpm, suffix);
  };
  co_await director->PrepareAssetsAsync(loader, stage, PlayerFormation, EnemyFormation, _songEffects, token())
      .With(token());
  // The early hold on the song ends only after PrepareAssetsAsync is through. Cancelling sooner
  // would let go of the clip while the live is still being set up.
  untilPlayed.Cancel();
  // The callback stays with the live event, so it tests whether the battle still exists when the
  // request comes.
  director->LiveEvent()->OnReceiveBattleStartRequest = [battle] {
    if (battle) battle->GotoStageProcessReady();
  };
  // A restored battle may already have fallen units, so the vignette and the screen effect are
  // matched to the counts at once.
  OnUpdateStageEffect();
  // A fresh battle stops here and leaves Play to OnBoot.
  if (!isRestore) co_return;
  constexpr double PASSED = 15;  // it goes on in the middle of the song
  director->Play();
  director->UpdateDelta(PASSED);
}
// Their cells are those of the battle; a small party stands in the middle of the stage all the same.
static void Centre(const std::vector<Ptr<BattleUnit2D>>& team, SceneObject& group) {
  // minmax needs at least one element.
  if (team.empty()) return;
  auto column = [](const Ptr<BattleUnit2D>& unit) { return unit->Position.FirstLayout.x; };
  const auto [left, right] = std::ranges::minmax(team, {}, column);
  // Moves the group back by the middle of its outermost columns. Columns 0 and 2 with a SideSpace
  // of 1.5 give -.5 * 2 * 1.5 = -1.5. A single unit is both left and right, so its whole column
  // offset is taken away.
  group.position.x = -.5f * float(column(left) + column(right)) * left->FormationStatus.SideSpace;
}
Task<> BattleStageShow::MakeUnits() {
  const bool isArena = _battle->StageStatus().Data.FieldType == StageConst::StageFieldType::IDOL_VS_IDOL;
  auto stage = Battle3D->StageDirector->LiveStage();
  std::vector<Ptr<BattleUnit2D>> teams[2];
  // Index 0 is the player's side and 1 the enemy's, so isEnemy serves directly as the index here
  // and in teams.
  const Ptr<SceneObject> groups[] = {SceneObject::Create("Team", stage->PlayerStage.TeamArea),
                                     SceneObject::Create("Team", stage->EnemyStage.TeamArea)};
  std::vector<Task<>> loads;
  std::vector<std::string> voices;
  for (auto* unit : _battle->Battle().FieldBattleUnitList) {
    const auto& status = unit->Status;
    const bool isEnemy = status.Team == TeamType::ENEMY;
    // Collected before the skips below, because enemies without a figure speak too.
    for (auto& line : status.Data.Voice.RecordList) voices.push_back(line.VoicePath);
    // Outside the arena enemies get neither figure nor cut-in, so Find2D returns null for them.
    if (isEnemy && !isArena) continue;
    // Comes before the figure test on purpose: a unit without a figure of her own can still have a
    // full cut-in, with another costume standing in. The result may be null, which ModeOf checks.
    _cutIns[status.UnitId] = co_await Asset->OverlayCutInLoader.GetAssetAsync(status.UnitId);
    if (!status.HasSdUnit()) continue;
    auto figure = BattleUnit2D::Make(*unit, groups[isEnemy]);
    // Collected instead of awaited, so that figures, voices and the movie load together in the
    // WhenAll below.
    loads.push_back(figure->LoadForForeground(Asset, isArena));
    teams[isEnemy].push_back(figure);
  }
  loads.push_back(Sound->PreloadVoice(std::move(voices)));
  loads.push_back(StageMovie::Prepare(token()));
  co_await WhenAll(std::move(loads));
  // The formations receive their units only when the figures are loaded, so Find2D can't come
  // across a half-made one through them.
  PlayerFormation->Init(teams[0]);
  EnemyFormation->Init(teams[1]);
  for (int i : {0, 1}) Centre(teams[i], *groups[i]);
  if (isArena) Battle3D->MaskPvP->Init(stage);
  std::vector<std::shared_ptr<ExSkillOverlayCutInClip>> clips;
  for (auto& [id, clip] : _cutIns) clips.push_back(clip);
  // Null clips may be among these; the player skips them.
  co_await CutInPlayer->TryPreloadAssetAsync(std::move(clips));
}

template <class F>
void BattleStageShow::EachUnit(F f) const {
  // Empty places and figures without a model are left out. The second argument of f is true for
  // the player's team.
  for (auto& team : {PlayerFormation, EnemyFormation})
    for (auto& unit : team->TeamUnitList)
      if (unit && unit->Unit2DGraphic->SDModel()) f(*unit, team == PlayerFormation);
}
Ptr<SceneObject> BattleStageShow::BodyEffectRoot(const BattleUnit& unit) const {
  auto figure = Find2D(unit);
  return figure ? figure->BodyEffect : nullptr;
}
// A figure whose model is missing counts as none, so callers need a single null test before they
// use its graphic.
Ptr<BattleUnit2D> BattleStageShow::Find2D(const BattleUnit& unit) const {  // none while she can't be seen
  auto figure = PlayerFormation->Find(unit);
  if (!figure) figure = EnemyFormation->Find(unit);
  return figure && figure->Unit2DGraphic->SDModel() ? figure : nullptr;
}

// ---------------------------------------------------------------- the course of the live
void BattleStageShow::OnBoot() { Battle3D->StageDirector->Play(); }
void BattleStageShow::OnOpen() {
  // The timeline runs on by itself; OnOpen doesn't wait for it.
  if (auto live = Battle3D->StageDirector->LiveEvent()) live->PlayTimeline().Forget();
  Sound->PlaySE(SoundLabel::SE_BUZZ);
}
void BattleStageShow::OnVictoryLap() { Battle3D->StageDirector->OnVictoryLap(); }
bool BattleStageShow::IsEndLiveSong() const { return Battle3D->StageDirector->IsEndLiveSong(); }
void BattleStageShow::OnPause(bool isPaused) {
  isPaused ? Battle3D->StageDirector->Pause() : Battle3D->StageDirector->Resume();
}
// Lines still waiting from before the change of speed are dropped.
void BattleStageShow::OnChangeSpeed() { Sound->CleanVoiceQueue(); }

// Both outcomes start the transition with one second left to wait. A defeat takes 1 + 1 = 2
// seconds; a victory starts the transition after 1 + .5 + .3 = 1.8 and ends after 2.8. Changing
// one pause shifts this balance.
Task<> BattleStageShow::PlayResult(bool isWin) {
  using Priority = SDAnimationControl::Priority;
  using SDUnitMotionFileNameConst::LiveMotionMode;
  auto director = Battle3D->StageDirector;
  // Unscaled time keeps the result equally long at each battle speed.
  auto wait = [this](double seconds) { return Seconds(seconds, Clock::UNSCALED, token()); };
  // Starts the sound at once but only returns the wait, so the caller has to co_await it.
  auto cheerAfter = [this](double seconds) {
    Sound->PlaySE(SoundLabel::SE_CHEERS_L, 1, float(seconds));
    return Seconds(seconds, Clock::UNSCALED, token());
  };
  director->OnFinishBattle();
  Sound->OnResult();
  // After a victory both teams idle until react runs a second later. After a defeat react follows
  // directly, so no idle motion is set.
  EachUnit([&](BattleUnit2D& unit, bool) {
    unit.Unit2DGraphic->UpdateMode = BattleUnitSDGraphicController::SDGraphicUpdateMode::AUTO;
    auto& control = unit.Unit2DGraphic->AnimationControl();
    if (isWin) control.PlayLoopAnimation(control.GetMotionName(LiveMotionMode::WAIT_1), true);
  });
  Battle3D->SetFinishCameraWork(isWin ? 1.f : .5f);
  auto react = [this, isWin] {
    EachUnit([&](BattleUnit2D& unit, bool isPlayer) {
      auto& control = unit.Unit2DGraphic->AnimationControl();
      auto& face = unit.Unit2DGraphic->FacialControl();
      // True for the winners on either side: after a defeat isWin is false, and an enemy figure
      // with isPlayer false compares equal.
      const bool isHappy = isWin == isPlayer;
      unit.ModelRootAnimator->Play("NONE");
      if (isHappy)
        control.PlayLoopAnimation(control.GetMotionName(LiveMotionMode::CLEAR), true);
      else
        control.PlayOneTimeAnimation(control.GetMotionName(LiveMotionMode::FAILED), Priority::LIVE_RESULT,
                                     false, true);
      face.FacialUpTrackControl.Set(isHappy ? "tresk_fa_happy_up" : "tresk_fa_shut_eye_up", 0,
                                    isHappy ? 0 : 100, true);
      face.FacialLowTrackControl.Set(isHappy ? "tresk_fa_happy_low_open" : "tresk_fa_sad_low_open", 0,
                                     isHappy ? 0 : 100, true);
    });
  };
  auto stage = director->LiveStage();
  constexpr float FADE = .5f;
  if (!isWin) {
    react();
    // A stage may have no fans on this side.
    if (auto fans = stage->EnemyFan())
      fans->PlayEventAll(StageFanUnit::EventCommand::EVENT_CHEERS_FINISH, .5f);
    director->FadeOutFlow(FADE);
    co_await wait(1);
    Sound->PlaySE(SoundLabel::SE_RESULT_LOSE);
    PlayResultTransition(false);
    co_await wait(1);
    co_return;
  }
  // The wait is twice as long as the fade, so the figures change their motion only after it is
  // over.
  director->FadeOutFlow(FADE);
  co_await wait(1);
  react();
  if (auto fans = stage->PlayerFan())
    fans->PlayEventAll(StageFanUnit::EventCommand::EVENT_CHEERS_FINISH, .5f);
  Sound->PlaySE(SoundLabel::SE_CHEERS_L);
  for (double pause : {.2, .15, .15}) co_await cheerAfter(pause);  // the hall answers
  Sound->PlaySE(SoundLabel::SE_RESULT_WIN);
  co_await cheerAfter(.3);
  PlayResultTransition(true);
  co_await cheerAfter(.3);
  co_await wait(.7);
}

// ---------------------------------------------------------------- ex-skills
BattleStageShow::PlayEffectMode BattleStageShow::ModeOf(const ExSkillUnitAction& action) const {
  using enum StageConst::PlaySpeedMode;
  // Decides how much of an ex-skill is shown. A full cut-in needs a unit on display, a loaded clip
  // and a speed other than X4; otherwise it is SHORT.
  const auto& status = action.Unit.Status;
  auto clip = _cutIns.find(status.UnitId);
  auto mask = Battle3D->MaskPvP;
  // In the arena the mask must be idle and show the unit's own team. Elsewhere she must be on the
  // player's team and not be marked as an enemy by her data.
  const bool isShown = _battle->StageStatus().Data.FieldType == StageConst::StageFieldType::IDOL_VS_IDOL
                           ? mask->IsIdlePvPMask() && mask->DisplayTeam() == status.Team
                           : status.Team == TeamType::PLAYER && !status.Data.IsEnemy;
  // The search result is compared with end() before the clip is read; an entry may also exist with
  // a null clip.
  if (!isShown || clip == _cutIns.end() || !clip->second || _battle->PlaySpeedMode() == X4)
    return PlayEffectMode::SHORT;
  return _battle->PlaySpeedMode() == X2 ? PlayEffectMode::FULL_X2 : PlayEffectMode::FULL;
}
Task<> BattleStageShow::PlayExSkillEffect(const BattleUnit* unit, PlayEffectMode mode) {
  using OrderMode = BattleUnitSDGraphicController::SDGraphicOrderInLayerMode;
  auto wait = [this](double seconds) { return Seconds(seconds, Clock::UNSCALED, token()); };
  auto cheer = [this] {
    if (auto fans = Battle3D->StageDirector->LiveStage()->PlayerFan())
      fans->PlayEventAll(StageFanUnit::EventCommand::EVENT_CHEERS_EX, .5f);
    Sound->PlayCheersSound(0);
  };
  // Leaves before the voice queue is locked or the song turned down, so there is nothing to
  // restore.
  if (mode == PlayEffectMode::SHORT) {
    Sound->PlayVoice(*unit, SerifType::EX_SKILL_SHORT);
    cheer();
    co_return;
  }
  auto focus = Find2D(*unit);
  for (auto& other : PlayerFormation->TeamUnitList)  // the same girl in another costume stands in for her
    if (!focus && other && other->Unit->Status.Data.CharacterId == unit->Status.Data.CharacterId)
      focus = Find2D(*other->Unit);
  auto song = Battle3D->StageDirector->LiveEvent()->SongManager();
  // Nothing suspends between here and the guard that undoes it, so a cancelled wait can't leave
  // the queue locked.
  Sound->IsLockedVoiceQueue = true;
  if (song) song->SetSongTemporaryVolume(Sound->Song.ExSkillSongVolume);
  // The guard also runs on cancellation, possibly after the show itself is gone, hence the test of
  // me.
  Finally end([me = Ptr<BattleStageShow>(this), focus, song] {  // however it ends, the live goes on as before
    if (!me) return;
    me->Sound->IsLockedVoiceQueue = false;
    if (song) song->CleanSongTemporaryVolume();
    me->Battle3D->MaskDarkOut->Fade(0, .3f);
    if (focus) focus->Unit2DGraphic->SetOrderInLayer(OrderMode::LIVE);
  });
  constexpr float DARK = .7f, MOVE = .5f, STAY = 1, FOV = 25;
  if (focus) {
    Battle3D->SetSpotCameraWork(focus, FOV, MOVE, STAY);
    Battle3D->MaskDarkOut->Fade(DARK, MOVE);
    focus->Unit2DGraphic->SetOrderInLayer(OrderMode::LIVE_EX_SKILL);
    Sound->PlaySE(SoundLabel::SE_CHEERS_L, Sound->ExSkillFireCheers1stVolume());
    // Waits until camera and darkness have arrived, as both take MOVE seconds.
    co_await wait(MOVE);
    Sound->StopVoice(.2f);
    auto& control = focus->Unit2DGraphic->AnimationControl();
    control.PlayOneTimeAnimation(
        SDMotionConst::GetMotionString(SDMotionConst::MotionName::tresk_live_exskill_XX, unit->Status.UnitId),
        SDAnimationControl::Priority::LIVE_EX_SKILL, false, false, 0, 1 / std::max(.1f, control.TimeScale()));
    co_await wait(.1);
  }
  // A full mode requires a clip, because it is read below without a test. ModeOf grants one only
  // when the clip is there, so mode should come from it.
  const auto clip = _cutIns[unit->Status.UnitId];
  const float speed = mode == PlayEffectMode::FULL_X2 ? _battle->Battle().Config.ExSkillTimeScaleX2 : 1;
  // The true asks for an intro in unscaled time; the tempo comes from speed alone.
  co_await CutInPlayer->Play(unit, clip, clip->IsPlayIntro, speed, true, token());
  cheer();
}

// ---------------------------------------------------------------- what the battle tells
void BattleStageShow::OnSkill(const BattleUnit& unit, StateEffectConst::TriggerEvent) {
  // The hop is shown only at base speed, while the voice line is queued at each speed.
  auto figure = Find2D(unit);
  if (figure && _battle->PlaySpeedMode() == StageConst::PlaySpeedMode::BASE) {
    auto& control = figure->Unit2DGraphic->AnimationControl();
    control.PlayOneTimeAnimation(control.GetMotionName(SDUnitMotionFileNameConst::LiveMotionMode::HOP),
                                 SDAnimationControl::Priority::LIVE_SKILL);
  }
  PlayVoice(unit, SerifType::SKILL);
}
void BattleStageShow::OnDead(const BattleUnit& unit) {
  // OnRevive makes the same call without an argument, so the unit's own state must be up to date
  // before either is reported.
  if (auto figure = Find2D(unit)) figure->ShowAliveState();
  Sound->PlaySE(SoundLabel::SE_DEAD);
  PlayVoice(unit, SerifType::DEAD);
}
void BattleStageShow::OnRevive(const BattleUnit& unit) {
  if (auto figure = Find2D(unit)) figure->ShowAliveState();
}
// Works from the current number of dead, not from the last event, so it serves falls, revivals and
// a restored battle alike. With two players down the vignette starts, with fewer it stops, and
// with three or more it is left as it is. Two fallen enemies trigger SHOW, three PLAY_1, and other
// counts nothing.
void BattleStageShow::OnUpdateStageEffect() {
  auto count = [](auto& list) {
    return std::ranges::count_if(list, [](auto* unit) { return unit->Status.IsDead(); });
  };
  auto director = Battle3D->StageDirector;
  const auto& battle = _battle->Battle();
  auto pinch = director->PostProcess->PinchVignette;
  const auto lost = count(battle.PlayerBattleUnitList);
  if (lost == 2) pinch->Play();
  if (lost < 2) pinch->Stop();  // after a revival
  const auto fallen = count(battle.EnemyBattleUnitList);
  if (fallen == 2 || fallen == 3)
    director->ScreenEffect->Play(fallen == 2 ? Trigger::SHOW : Trigger::PLAY_1, 0, 1);
}
// The KEEP sound started here is stopped only by the later call with false, so the two calls
// belong together.
void BattleStageShow::OnFever(bool isFever) {
  if (!isFever) return Sound->StopSE(SoundLabel::SE_FEVER_KEEP);
  Sound->PlaySE(SoundLabel::SE_FEVER_FIRE);
  Sound->PlaySE(SoundLabel::SE_FEVER_KEEP);
}
// The number is cast without a check, so it must be a value of SoundLabel.
void BattleStageShow::PlaySE(int soundLabel) { Sound->PlaySE(SoundLabel(soundLabel)); }
// Battle lines wait in the queue, unlike the short ex-skill line, which is played directly.
void BattleStageShow::PlayVoice(const BattleUnit& unit, SerifType type) {
  Sound->PlayVoiceByQueue(unit, type);
}
void BattleStageShow::OnDamage(const BattleUnit&, const BattleUnit& to, const BattleHit& hit) {
  if (hit.What == BattleHit::Result::FIXED_DEAD) return;  // her fall is heard
  // Damage below 1 counts as guarded: the guard sound is heard and the unit says nothing.
  if (hit.Damage < 1) return Sound->PlaySE(SoundLabel::SE_GUARD);
  Sound->PlaySE(SoundLabel::SE_DAMAGE);
  PlayVoice(to, SerifType::DAMAGE);
}
void BattleStageShow::OnHeal(const BattleUnit&, const BattleUnit&, const BattleDamageStatus&) {
  Sound->PlaySE(SoundLabel::SE_HEAL);
}
void BattleStageShow::OnEffectFlash(const BattleUnit& unit, HitEffectObjectType type) {
  // Light that is added to the figure, by type.
  constexpr Color COLORS[] = {{0, 0, 0},   {70, 30, 36}, {100, 60, 30}, {10, 60, 30},
                              {60, 36, 6}, {30, 10, 70}, {24, 18, 70}};
  auto figure = Find2D(unit);
  // The type is the index into COLORS, which covers 0 to 6; a new type needs its own entry. Type
  // 1, for instance, adds {70, 30, 36} for a quarter of a second.
  if (figure && type != HitEffectObjectType::NONE)
    figure->Unit2DGraphic->ColorControl().PlayFlashEffect(COLORS[int(type)], .25f);
}
// The category selects the sound. Among buffs and debuffs only the ids named here add a voice
// line, and categories not listed stay silent.
void BattleStageShow::OnEffectSound(const BattleUnit& unit, const BaseBasicEffect& effect) {
  using StateEffectConst::Category;
  const int id = effect.Settings->BefID();
  switch (effect.Settings->Cate()) {
    case Category::BUFF:
    case Category::NO_DAMAGE:
      Sound->PlaySE(SoundLabel::SE_BUFF);
      if (id == 40013 || id == 40003) PlayVoice(unit, SerifType::BUFF);
      return;
    case Category::SHIELD:
      return Sound->PlaySE(SoundLabel::SE_SHIELD);
    case Category::DEBUFF:
      Sound->PlaySE(SoundLabel::SE_DEBUFF);
      if (id == 70013 || id == 70003) PlayVoice(unit, SerifType::DEBUFF);
      return;
    case Category::CC:
      return Sound->PlaySE(SoundLabel::SE_CC);
    default:
      return;
  }
}
