/*
 * Loads and wires the views of one battle, then turns each call from the battle into something
 * seen or heard. LoadForForeground comes first, since the other methods use the panels it sets up;
 * after that the battle's calls arrive as overrides of the base class. Calls about a unit look up
 * its panel with Find and then feed the panel, the floating texts, the sounds or the menu's log.
 * The field type decides whether the arena or boss views take part, and the footer is moved only
 * through FooterOf.
 */
#include "Screens/Battle/UI/BattleUIManager.h"

#include "Libraries/Orrel/Utils/SimpleFade.h"
#include "Libraries/Orrel/Utils/UiActivityController.h"
#include "Screens/Battle/BattleManager.h"
#include "Screens/Battle/Damage/BattleDamageStatus.h"
#include "Screens/Battle/Damage/BattleHit.h"
#include "Screens/Battle/Popup/BattleMenuPopup.h"
#include "Screens/Battle/Stage/Battle3DManager.h"
#include "Screens/Battle/Stage/BattleSoundManager.h"
#include "Screens/Battle/StateEffect/StateEffectMaster.h"
#include "Screens/Battle/StateEffect/StateEffectResource.h"
#include "Screens/Battle/UI/BattleBulletUI.h"
#include "Screens/Battle/UI/BattleDamageTextPoolManager.h"
#include "Screens/Battle/UI/BattleLogUI.h"
#include "Screens/Battle/UI/BattleMenuUI.h"
#include "Screens/Battle/UI/BattleTimeUI.h"
#include "Screens/Battle/UI/BattleTutorialUI.h"
#include "Screens/Battle/UI/BattleVictoryLapUI.h"
#include "Screens/Battle/UI/Boss/BattleBossUI.h"
#include "Screens/Battle/UI/ExSkillPresentation.h"
#include "Screens/Battle/UI/PvP/BattlePvPUI.h"
#include "Screens/Battle/UI/StateEffectObjectPool.h"
#include "Screens/Battle/UI/Transition/BattleReadyPopup.h"
#include "Screens/Battle/UI/Transition/LoseTransitionView.h"
#include "Screens/Battle/UI/Transition/WinTransitionView.h"
#include "Screens/Battle/UI/Unit/BaseDeckUI.h"
#include "Screens/Battle/UI/Unit/BattleUnitUI.h"
#include "Screens/Battle/Unit/BattleUnit.h"
#include "Screens/Global/GlobalFooter.h"
#include "Scripts/Common/Common.h"

using namespace Engine;
using StageConst::StageFieldType;
using TextType = BattleDamageTextPoolManager::DamageTextType;

COMPONENT(BattleUIManager)
FIELDS_IN(BattleUIManager, Component, BattleTimeUI, BattleMenuUI, PlayerDeckUI, EnemyDeckUI, UiActivity,
          DamageTextPool, BattleVictoryLapUI, BattleReadyPopup, WinTransitionView, LoseTransitionView,
          RtfBulletPool, MaskLED, PvPUI, BossUI, UiFade, _animator, _objUiLock, _exSkill, _songEffects)

static Ptr<GlobalFooter> FooterOf(Ptr<BattleManager> battle) {
  // Gives none without a hub, without a battle, or when the battle may not go to the background,
  // so callers have to test the result. It copes with an empty battle because a closed screen no
  // longer has one.
  auto hub = Common::Inst();
  return hub && battle && battle->Battle().Settings.CanBackground() ? hub->GlobalFooter() : nullptr;
}

Ptr<BattleUIManager> BattleUIManager::Make(Ptr<SceneObject> parent) {
  return Templates::Create<BattleUIManager>("BattleUIManager", parent);
}

// ---------------------------------------------------------------- building
Task<> BattleUIManager::LoadForForeground(Ptr<BattleManager> battle, bool isRestore) {
  // The base class gets the battle first, as PreloadEffects and Init both read _battle.
  co_await BattleStageShow::LoadForForeground(battle, isRestore).With(token());
  // The flag is set before the wait, not after it, so a second call that comes while effects are
  // still loading cannot build the views twice.
  if (!std::exchange(_isInited, true)) {
    co_await PreloadEffects().With(token());
    Init();
  }
  // A fresh start ends here, and the opening follows later through OnReady and OnBattleStart. A
  // restored battle is already past those moments, so the lines below replay them at once.
  if (!isRestore) co_return;
  PlayerDeckUI->LoadForForeground(true);
  EnemyDeckUI->LoadForForeground(true);
  OnOpenUI();
  OnBattleStart();
  if (IsArena()) PvPUI->PlayerMaskPvPQuickRecover();
}

void BattleUIManager::Init() {
  auto& battle = _battle->Battle();
  PlayerDeckUI->Init(this, battle.PlayerBattleUnitList);
  EnemyDeckUI->Init(this, battle.EnemyBattleUnitList);
  BattleTimeUI->Init(_battle);
  BattleMenuUI->Init(this);
  BattleVictoryLapUI->Init(this);
  WinTransitionView->Init();
  LoseTransitionView->Init();
  // Runs before the tutorial check, because the early return there would skip it in ordinary
  // battles.
  InitFieldType();
  BattleMenuUI->BattleMenuPopup->Init(this);
  // Outside the first tutorial TutorialUI stays empty, which is why OnOpen tests it.
  if (!battle.Settings.IsFirstTutorial()) return;
  TutorialUI = Templates::Create<BattleTutorialUI>("BattleTutorialUI", object());
  TutorialUI->Init(this, _battle->Assets().Tutorial);
}

void BattleUIManager::InitFieldType() {
  auto& battle = _battle->Battle();
  BossUI->object()->SetActive(battle.StageStatus.FieldType == StageFieldType::IDOL_VS_FAN_BOSS);
  PvPUI->object()->SetActive(IsArena());
  MaskLED->SetActive(IsArena());
  // Done before the early return below, which leaves in every field without a boss, the arena
  // included.
  if (IsArena()) PvPUI->Init(_battle, Battle3D->MaskPvP);
  if (!BossUI->object()->active()) return;
  auto& enemies = battle.EnemyBattleUnitList;
  // The first enemy marked as boss is taken; if none is marked, the boss view gets a null unit.
  auto boss = std::ranges::find_if(enemies, [](auto* unit) { return unit->Status.Data.IsBoss; });
  BossUI->Init(_battle, boss == enemies.end() ? nullptr : *boss);
}

Task<> BattleUIManager::PreloadEffects() {
  auto effects = StateEffectResource::ListOf(_battle->Battle());
  // The pictures load side by side and are awaited together, so the wait is about that of the
  // slowest one, not the sum. The sounds follow only when all pictures are there.
  std::vector<Task<Picture>> loads;
  for (auto& address : effects.ObjectList) loads.push_back(LoadPictureAsync(address));
  _effectPictures = co_await WhenAll(std::move(loads));
  co_await Sound->PreloadSE(std::move(effects.SoundList));
}

// ---------------------------------------------------------------- for the views
bool BattleUIManager::IsArena() const {
  return _battle->StageStatus().FieldType == StageFieldType::IDOL_VS_IDOL;
}

Ptr<BattleUnitUI> BattleUIManager::Find(const BattleUnit& unit) const {
  // The player's deck is searched first, then the enemy's. The result may be empty, so callers
  // that use the panel directly check it.
  auto panel = PlayerDeckUI->Find(unit);
  return panel ? panel : EnemyDeckUI->Find(unit);
}
std::vector<Ptr<BattleUnitUI>> BattleUIManager::UnitUiList() const {
  std::vector<Ptr<BattleUnitUI>> panels;
  // Player panels come before enemy panels. The list is built anew on each call, so changing it
  // does not touch the decks.
  for (auto& deck : {PlayerDeckUI, EnemyDeckUI})
    for (auto& [slot, panel] : deck->SlotUnitUIDic()) panels.push_back(panel);
  return panels;
}
Vector2 BattleUIManager::DeckUICenter() const {
  return Between(PlayerDeckUI->Get<Element>()->worldPosition(), EnemyDeckUI->Get<Element>()->worldPosition(),
                 .5f);
}
Vector2 BattleUIManager::WorldToUiPoint(Ptr<Element> uiRoot, Vector3 pos) const {
  // Goes in two steps, from the stage to the screen through the 3D camera and then from the screen
  // into uiRoot's own space. The depth in z is dropped.
  const Vector3 onScreen = Battle3D->Camera->WorldToScreenPoint(pos);
  return uiRoot->ToLocal({onScreen.x, onScreen.y});
}
void BattleUIManager::SetDisplayBuffUi(bool isOn) {
  for (auto& panel : UnitUiList()) panel->SetDisplayBuffUi(isOn);
}
void BattleUIManager::ShowFooter(bool isShown) {
  if (auto footer = FooterOf(_battle)) footer->SetActiveUI(isShown);
}

// ---------------------------------------------------------------- the course of the live
void BattleUIManager::OnOpen() {
  BattleStageShow::OnOpen();
  BattleReadyPopup->Init(_battle->StageStatus().StageTitleTop);
  if (TutorialUI) TutorialUI->OnBattleReady();
}
// Reached through OnReady in a fresh battle and from LoadForForeground in a restored one.
void BattleUIManager::OnOpenUI() {
  PlayAnimation("OPEN");
  if (auto footer = FooterOf(_battle)) {
    footer->SlideInUI();
    footer->DeactivateSelectIcon();  // a live is on none of its pages
  }
  if (IsArena()) PvPUI->OnOpenUI();
}
// Shared by the plain close and the victory lap, which differ only in the animation state they
// pass. It needs _battle to be still set: FooterOf copes with none, IsArena does not.
void BattleUIManager::OnCloseUI(std::string_view state) {
  PlayAnimation(state);
  if (auto footer = FooterOf(_battle)) footer->SlideOutUI();
  if (IsArena()) PvPUI->OnCloseUI();
}
void BattleUIManager::OnBattleStart() {
  SetUiLocked(false);
  if (IsArena()) PvPUI->Play();
}
void BattleUIManager::OnFinishLine(bool) {
  for (auto& panel : UnitUiList()) panel->OnEffectsChanged();  // nothing was told during a skip
  if (IsArena()) PvPUI->OnFinishLine();
}
void BattleUIManager::OnVictoryLap() {
  BattleStageShow::OnVictoryLap();
  OnCloseUI("VICTORY_LAP");
  BattleVictoryLapUI->object()->SetActive(true);
}
Task<> BattleUIManager::PlayResult(bool isWin) {
  // The lap view is told to close before the result starts; if it is not running, this does
  // nothing. The base's task is handed on, so the caller waits for the result itself.
  BattleVictoryLapUI->Close();
  return BattleStageShow::PlayResult(isWin);
}
// Nothing in this class calls it; it is reached through the base class's virtual method.
void BattleUIManager::PlayResultTransition(bool isWin) {
  isWin ? WinTransitionView->Play() : LoseTransitionView->Play();
}

// ---------------------------------------------------------------- what the battle tells
void BattleUIManager::PlayExSkill(ExSkillUnitAction& action, std::function<void()> onEnd) {
  // Not awaited: onEnd is the only word the battle gets of the end. The action goes in by address,
  // so it has to outlive the presentation.
  _exSkill->Play(this, &action, std::move(onEnd)).Forget();
}
void BattleUIManager::OnAttackMotion(const BattleUnit& unit, StateEffectConst::TriggerEvent event) {
  if (auto panel = Find(unit)) panel->PlayAttackMotion(event);
}
void BattleUIManager::OnSkillAbort(const BattleUnit& unit) {
  // The 0 is a filler, since the words are shown in place of a number.
  DamageTextPool->MakeDamageText(0, Find(unit), TextType::SKILL_ABORT,
                                 BattleDamageTextPoolManager::TextSkillAbort);
}
void BattleUIManager::OnClean(const BattleUnit& unit) {
  if (auto panel = Find(unit)) panel->Clean();
}
void BattleUIManager::OnFever(bool isFever) {
  BattleStageShow::OnFever(isFever);
  BossUI->SetFever(isFever);
}

void BattleUIManager::OnDamage(const BattleUnit& from, const BattleUnit& to, const BattleHit& hit) {
  BattleStageShow::OnDamage(from, to, hit);
  auto panel = Find(to);
  // Without a panel the hit is neither shown nor logged.
  if (!panel) return;
  panel->PlayDamageMotion();
  using Pool = BattleDamageTextPoolManager;
  // The rows are picked by the number of hit.What, so they must keep the order of
  // BattleHit::Result, and a new result needs a row here. Result 2, for example, gives DODGE with
  // the evade words.
  constexpr std::pair<TextType, const char*> TEXTS[] = {// by result; without words it is the number
                                                        {TextType::DAMAGE, nullptr},
                                                        {TextType::CRITICAL, nullptr},
                                                        {TextType::DODGE, Pool::TextEvade},
                                                        {TextType::INVALID, Pool::TextNoDamage},
                                                        {TextType::INVALID, Pool::TextZeroDamageP},
                                                        {TextType::INVALID, Pool::TextZeroDamageM},
                                                        {TextType::FIXED_DEAD, Pool::TextFixedDown}};
  auto [type, words] = TEXTS[int(hit.What)];
  DamageTextPool->MakeDamageText(hit.Shown, panel, type, words);
  // Rows 0 and 1 have no words and count as landed, as does FIXED_DEAD in spite of its words. An
  // evaded or nullified hit gets its text but no log entry. The text shows hit.Shown, while the
  // log takes hit.Damage.
  const bool hasLanded = !words || hit.What == BattleHit::Result::FIXED_DEAD;
  if (hasLanded) Log(from, to, hit.ActionCode, hit.Damage);
}
void BattleUIManager::OnHeal(const BattleUnit& from, const BattleUnit& to, const BattleDamageStatus& damage) {
  BattleStageShow::OnHeal(from, to, damage);
  // The {} is an empty amount, not 0, so the log can tell a heal from a hit without damage. The
  // healed amount appears only in the floating text.
  Log(from, to, damage.ActionCode, {});
  DamageTextPool->MakeDamageText(damage.ResultHeal, Find(to), TextType::HEAL);
}
void BattleUIManager::Log(const BattleUnit& from, const BattleUnit& to, UnitConst::ActionCode action,
                          std::optional<int64_t> damage) {
  // The cast relies on ActionCode and SkillIndex using the same numbers. An action without skill
  // data, or with a nameless skill, is logged under the general word below.
  auto* skill = from.Status.GetSkillData(UnitConst::SkillIndex(action));
  const std::string detail = skill && !skill->Name.empty() ? skill->Name : "パフォーマンス";
  BattleMenuUI->BattleMenuPopup->Log->AddLog(from, to, detail, damage);
}

void BattleUIManager::OnEffectIcon(const BattleUnit& unit, const BaseBasicEffect&, bool) {
  // Which effect changed, and whether it came or went, is not passed on; the panel learns only
  // that something did.
  if (auto panel = Find(unit)) panel->OnEffectsChanged();
}
void BattleUIManager::OnCc(const BattleUnit& unit, int, bool) {
  if (auto panel = Find(unit)) panel->OnEffectsChanged();
}
void BattleUIManager::OnStateEffect(const BattleUnit& from, const BattleUnit& to,
                                    const StateEffectTemplateSettings& shown) {
  auto panel = Find(to);
  // Returns before the sounds, so an effect on a unit without a panel is silent too.
  if (!panel) return;
  panel->ShowStateEffect(shown);
  Sound->PlaySE(shown.SoundPath);
  // SELF_UNIT means that the unit carrying the effect speaks; in all other cases the one who
  // caused it does.
  const bool isOwnVoice = shown.VoiceUnit == StateEffectConst::SimpleTargetType::SELF_UNIT;
  Sound->PlayVoice(isOwnVoice ? to : from, shown.VoicePath);
}
void BattleUIManager::OnEffectFlash(const BattleUnit& unit, HitEffectObjectType type) {
  BattleStageShow::OnEffectFlash(unit, type);
  // With hit effects switched off the panel counts as missing, which drops both picture and sound
  // here; the base class has been told by then.
  auto panel = BattleMenuUI::IsOffHitEffect() ? nullptr : Find(unit);
  // UpStack may return null, and then no sound is played.
  if (auto* sound = panel ? panel->OneShotObjectPool->UpStack(type) : nullptr) Sound->PlaySE(*sound);
}

int BattleUIManager::FireBullet(const BattleUnit& from, const BattleUnit& to, const std::string& path,
                                float duration) {
  auto bullet = BattleBulletUI::Fire(*this, path, from, to, duration);
  if (!bullet) return 0;
  // Entries whose bullet is gone are swept out here, so the map does not grow through a long
  // battle.
  std::erase_if(_bullets, [](auto& entry) { return !entry.second; });
  // Counting up before use makes the first number 1 and leaves 0 free to mean none. Numbers are
  // not reused after a sweep, so an old one cannot hit a newer bullet.
  _bullets[++_lastBullet] = bullet;
  return _lastBullet;
}
void BattleUIManager::AbortBullet(int bullet) {
  // A 0, an unknown number or a bullet that is already gone is ignored. The entry itself stays
  // until the next shot sweeps it out.
  if (auto entry = _bullets.find(bullet); entry != _bullets.end() && entry->second) entry->second->Clean();
}
