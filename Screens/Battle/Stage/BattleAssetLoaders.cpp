/*
 * Turns the ids and names of battle assets into the keys and paths they are loaded by. Where a
 * loader builds a raw path it leaves the rest to GetAssetAsyncFromRawPath; others take an address
 * from another class or ask the catalog or an illustration loader directly. BattleAssetAdapter
 * starts and cleans the loaders together through Loaders(). The formats here must match the files'
 * names, padding included.
 */
#include "Screens/Battle/Stage/BattleAssetLoaders.h"

#include "Screens/Battle/BattleAssets.h"
#include "Screens/Battle/Stage/CutIn/ExSkillCutInClip.h"
#include "Screens/Battle/StateEffect/StateEffectLibrary.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/AssetCatalog/Loader/UnitOverlayCutInLoader.h"
#include "Scripts/Common/Common.h"

using namespace Engine;
COMPONENT(BattleAssetAdapter)

using SkillLibrary = std::shared_ptr<StateEffectLibrary>;
Task<SkillLibrary> AssetType<SkillLibrary>::Read(std::string address, std::string file) {
  auto library = std::make_shared<StateEffectLibrary>();
  library->Read(file, address);
  co_return library;
}
Task<SkillLibrary> AssetType<SkillLibrary>::Make(std::string address) {
  // The co_return below makes this function a coroutine, so the failure goes into the task instead
  // of being thrown straight at the caller. No empty library stands in for a missing one.
  throw NotLoadedException("there is no " + address);
  co_return {};
}

Task<std::shared_ptr<BattleAssets>> BattleManagerAssetLoader::GetAssetAsync(Token token) {
  return AssetCatalogManager::Inst()->LoadAssetAsync<std::shared_ptr<BattleAssets>>(
      "Screen/Battle/BattleManager.prefab", std::move(token));
}
std::string BattleStageAssetLoader::GetAddress(int id) {
  // Id 12 gives Bg/battle/bg_battle_000012/bg_battle_000012.prefab.
  return Format("Bg/battle/bg_battle_{0:D6}/bg_battle_{0:D6}.prefab", id);
}
Task<StageTemplate> BattleStageAssetLoader::GetAssetAsync(int id, Token token) {
  return AssetCatalogManager::Inst()->LoadAssetAsync<StageTemplate>(GetAddress(id), std::move(token));
}

Task<StageTemplate> BattleTutorialAssetLoader::GetAssetAsync(Loaded onLoaded) {
  const std::string key = "BattleTutorial/UI/BattleTutorialUI";
  return GetAssetAsyncFromRawPath(key, key + Extension, std::move(onLoaded));
}
Task<Picture> IconAssetLoader::GetAssetAsync(int id) const {
  return Common::Inst()->AssetLoader->UnitIllust.LoadCharaIcon(id, _token);
}
Task<Picture> IllustAssetLoader::GetAssetAsync(int id) const {
  return UnitIllustLoader().LoadIllustAsync(id, _token);
}
Task<FigureRef> UnitSkeletonAssetLoader::GetAssetAsync(int unitId, Loaded onLoaded) {
  // AssetPath supplies the path as it is used, so no Extension is added here.
  return GetAssetAsyncInternal(Format("{0:D6}", unitId), SDSkeletonLoader::AssetPath(unitId),
                               std::move(onLoaded));
}
Task<Picture> IconAssetLoader::GetFanAssetAsync(int id) {
  const std::string key = Format("unit_icon_battle_fan_{0:D6}", id);
  return GetAssetAsyncFromRawPath(key, "unit_icon_battle_fan/" + key + Extension);
}
Task<std::shared_ptr<EventTimeline>> SongEvtlAssetLoader::GetAssetAsync(int songId, int bpm,
                                                                        std::string suffix) {
  // The same song has timelines of other tempos and purposes, so the whole path is the key.
  std::string path = Format("song_{0:D6}/song_{0:D6}_{1:D3}_evtl", songId, bpm);
  // Song 12 at tempo 90 with the suffix "x" becomes song_000012/song_000012_090_evtl_x.
  if (!suffix.empty()) path += "_" + suffix;
  return GetAssetAsyncFromRawPath(path, path + Extension);
}

Task<StageTemplate> UnitEffectAssetLoader::GetAssetAsync(std::string name, Loaded onLoaded) {
  return GetAssetAsyncFromRawPath(name, name + Extension, std::move(onLoaded));
}
StageTemplate UnitEffectAssetLoader::Instantiate(const std::string& name, StageTemplate parent) const {
  // Only a preloaded effect can be cloned; without one the empty template is returned, and the
  // caller has to check for it.
  auto t = GetPreloadTemplate(name);
  return t ? t->Clone(parent) : t;
}
std::string UnitEffectAssetLoader::GetBulletEffectName(BulletEffectType effectType) {
  // The value must be a named one of the enum. A name such as BATTLE_BULLET_STAR would become
  // battle/bullet/star, and one without the prefix is only put in lower case.
  std::string name = *NamesOf(effectType).Find(int64_t(effectType));
  constexpr std::string_view prefix = "BATTLE_BULLET_";
  if (name.starts_with(prefix)) name = "battle/bullet/" + name.substr(prefix.size());
  return ToLower(name);
}

Task<SkillLibrary> UnitSkillConfigAssetLoader::GetAssetAsync(int id, Loaded onLoaded) {
  const std::string key = Format("{0:D6}", id);
  return GetAssetAsyncFromRawPath(key, "unit_skill_config_" + key + "/battle_unit_" + key + Extension,
                                  std::move(onLoaded));
}
Task<SkillLibrary> ItemSkillConfigAssetLoader::Get(const char* folder, std::string key) {
  // The path must be built before the key is moved away in the next line. Folder job and key
  // job_003 give job/job_003/state_effect/master_job_003 plus the Extension.
  const std::string path = Format("{0}/{1}/state_effect/master_{1}", folder, key) + Extension;
  return GetAssetAsyncFromRawPath(std::move(key), path);
}
Task<SkillLibrary> ItemSkillConfigAssetLoader::GetJobAssetAsync(UnitConst::Job jobId) {
  return Get("job", Format("job_{0:D3}", int(jobId)));
}
Task<SkillLibrary> ItemSkillConfigAssetLoader::GetJobExtraAssetAsync(UnitConst::Job jobId,
                                                                     int jobBuffExtraSkillId) {
  // The skill comes before the job in the name, the reverse of the parameters: job 3 with skill 7
  // is job_extra_000007_003.
  return Get("job_extra", Format("job_extra_{0:D6}_{1:D3}", jobBuffExtraSkillId, int(jobId)));
}
Task<SkillLibrary> ItemSkillConfigAssetLoader::GetArtifactAssetAsync(int charmId) {
  return Get("charm", Format("charm_{0:D3}", charmId));
}
// Expects the key with the group's base value in it, not the bare file number: CATALYST + 7 loads
// ability_007.
Task<SkillLibrary> ItemSkillConfigAssetLoader::GetCatalystAssetAsync(int abilityKey) {
  return Get("ability",
             Format("ability_{0:D3}", abilityKey - int(StateEffectConst::StateEffectGroup::CATALYST)));
}
// Has a base value of its own: STAGE_GIMMICK + 12 loads stage_gimmick_012.
Task<SkillLibrary> ItemSkillConfigAssetLoader::GetStageGimmickAssetAsync(int stageGimmickKey) {
  return Get("stage_gimmick",
             Format("stage_gimmick_{0:D3}",
                    stageGimmickKey - int(StateEffectConst::StateEffectGroup::STAGE_GIMMICK)));
}

Task<std::shared_ptr<ExSkillMonitorCutInClip>> UnitMonitorCutInAssetLoader::GetAssetAsync(std::string prefix,
                                                                                          int unitId,
                                                                                          std::string suffix,
                                                                                          Loaded onLoaded) {
  std::string key = Format("{0}_{1:D6}", prefix, unitId);
  // The suffix goes into the key as well as the file name, so a unit's clips stay apart although
  // they share one folder.
  if (!suffix.empty()) key += "_" + suffix;
  return GetAssetAsyncFromRawPath(key, Format("unit_cutin_{0:D6}/", unitId) + key + Extension,
                                  std::move(onLoaded));
}
Task<std::shared_ptr<ExSkillOverlayCutInClip>> UnitOverlayCutInAssetLoader::GetAssetAsync(int unitId) {
  return GetAssetAsyncInternal(Format("exskill_cutin_{0:D6}", unitId),
                               UnitOverlayCutInLoader::GetAddress(unitId));
}
Task<ClipRef> UnitSeAssetLoader::GetAssetAsync(std::string name, Loaded onLoaded) {
  // The prefix is part of the key here, whereas a voice is keyed by its bare name.
  const std::string key = "se_battle_" + name;
  return GetAssetAsyncFromRawPath(key, "se/" + key + Extension, std::move(onLoaded));
}
Task<ClipRef> UnitVoiceAssetLoader::GetAssetAsync(std::string name, Loaded onLoaded) {
  return GetAssetAsyncFromRawPath(name, "voice/voice_unit_" + name + Extension, std::move(onLoaded));
}
Task<ClipRef> UnitVoiceAssetLoader::GetAssetAsync(int id, std::string suffix, Loaded onLoaded) {
  // Id 12 with the suffix "win" becomes 000012_win, the same key as asking for that name directly.
  return GetAssetAsync(Format("{0:D6}_{1}", id, suffix), std::move(onLoaded));
}

void BattleAssetAdapter::Init() {
  // Runs through the tuple in its order and gives each loader a pointer to this component. A
  // loader left out of Loaders() would get neither this Init nor the Clean below.
  std::apply([this](auto&... loader) { (loader.Init(Ptr<Component>(this)), ...); }, Loaders());
}
void BattleAssetAdapter::Clean() {
  std::apply([](auto&... loader) { (loader.Clean(), ...); }, Loaders());
}
