// Turns the ids of a battle into assets. Units share what they have in common: each address is loaded once.
#pragma once
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Libraries/Orrel/EventTimeline/EventTimeline.h"
#include "Scripts/AssetCatalog/Loader/SDSkeletonLoader.h"
#include "Scripts/Const/UnitConst.h"

class StateEffectLibrary;
struct BattleAssets;
struct ExSkillMonitorCutInClip;
struct ExSkillOverlayCutInClip;

// A library of skills is stored as its text.
template <>
struct AssetType<std::shared_ptr<StateEffectLibrary>> {
  // Declared here and defined elsewhere, so including this header needs only the forward
  // declaration of StateEffectLibrary.
  static Engine::Task<std::shared_ptr<StateEffectLibrary>> Read(std::string address, std::string file);
  static Engine::Task<std::shared_ptr<StateEffectLibrary>> Make(std::string address);
};

// Keeps one entry for each key. The first request for a key creates the entry and starts the load,
// and later ones join it. State goes once from LOADING to LOADED or ERROR and stays there until
// Clean, so a failed key isn't tried again. The derived loaders only choose group, extension, key
// and address.
template <class T>
class BaseBattleAssetLoader {
 public:
  using Asset = T;
  using Loaded = std::function<void(T)>;
  // Entries are created as LOADING, so NONE is only the default of a bare AssetInfo. ERROR means
  // that there is no asset, whether or not a Failure was kept.
  enum class StateType { NONE, LOADING, LOADED, ERROR };
  struct AssetInfo {
    std::string Key, TypeName, Address;
    StateType State = StateType::NONE;
    int LoadCount = 0;  // how often it was handed out
    T Asset{};
    std::exception_ptr Failure;  // for whoever needs it
  };
  // Both flags are copied into a load as it starts, so a change reaches only the loads that begin
  // after it.
  bool IsLoadingLogError = false;
  // Only an address that the catalogue doesn't have is none; other failures are passed on.
  bool IsNeeded = false;

  // The pointers are kept, not the text, so pass literals or other strings that outlive the
  // loader.
  explicit BaseBattleAssetLoader(const char* groupName, const char* extension)
      : GroupName(groupName), Extension(extension) {}
  // Call this before the first request: each load and each wait takes the token as it is at that
  // moment.
  void Init(Engine::Ptr<Engine::Component> executor) { _token = executor->token(); }
  // Running loads hold their entry themselves, so they still finish and call back. Only the map
  // forgets it, and the next request for the key loads anew.
  void Clean() { _assetDic.clear(); }
  const char *const GroupName, *const Extension;

  // What is there already; nothing is loaded.
  T GetLoaded(const std::string& key) const {
    // An unknown key, a load that is still running and a failed one all give an empty T here, so
    // the caller can't tell them apart.
    auto info = _assetDic.find(key);
    return info == _assetDic.end() ? T() : info->second->Asset;
  }
  // The path has its own extension.
  Engine::Task<T> GetAssetAsyncFromRawPath(std::string key, std::string path, Loaded onLoaded = {}) {
    // Only the group is put in front: "fire/a.prefab" in the group "Effect" becomes
    // "Effect/fire/a.prefab". Extension isn't added.
    return GetAssetAsyncInternal(std::move(key), std::string(GroupName) + "/" + path, std::move(onLoaded));
  }
  // An asset that can't be had is none, for the rest of the battle; see IsNeeded.
  Engine::Task<T> GetAssetAsyncInternal(std::string key, std::string address, Loaded onLoaded = {}) {
    // The index operator puts an empty pointer under a new key, and that is how new and known keys
    // are told apart. The key alone decides: if a later request brings another address for the
    // same key, that address is ignored.
    auto& info = _assetDic[key];
    if (info) return Share(info, _token, std::move(onLoaded));
    // The entry is in the map before Load starts, so a second request made during the load finds
    // LOADING and waits instead of loading twice.
    info = std::make_shared<AssetInfo>(
        AssetInfo{key, std::string(Engine::TypeName<T>()), std::move(address), StateType::LOADING});
    return Load(info, _token, std::move(onLoaded), IsLoadingLogError, IsNeeded);
  }

 protected:
  Engine::Token _token;

 private:
  using Info = std::shared_ptr<AssetInfo>;
  // Static, with its own copy of the entry, so it needs neither the loader nor the map while it
  // waits.
  static Engine::Task<T> Share(Info info, Engine::Token token, Loaded onLoaded) {
    while (info->State == StateType::LOADING) co_await Engine::NextFrame(token);
    // Set only when IsNeeded was on. Everyone who joins then gets the same exception as the first
    // caller, and onLoaded isn't called.
    if (info->Failure) std::rethrow_exception(info->Failure);
    ++info->LoadCount;
    if (onLoaded) onLoaded(info->Asset);
    co_return info->Asset;
  }
  // Takes all it needs by value, because the loader may be cleaned or gone before the asset
  // arrives.
  static Engine::Task<T> Load(Info info, Engine::Token token, Loaded onLoaded, bool isLoadingLogError,
                              bool isNeeded) {
    try {
      info->Asset = co_await AssetCatalogManager::Inst()->LoadAssetAsync<T>(info->Address, token);
    } catch (const NotLoadedException&) {  // there is none
      if (isLoadingLogError) Engine::Errors::Report(std::current_exception());
    } catch (...) {
      if (isNeeded) info->Failure = std::current_exception();
      if (isLoadingLogError) Engine::Errors::Report(std::current_exception());
    }
    // Must come before the rethrow below, or those waiting in Share would go on polling an entry
    // that stays LOADING. A load that gives an empty asset without throwing also counts as ERROR.
    info->State = info->Asset ? StateType::LOADED : StateType::ERROR;
    if (info->Failure) std::rethrow_exception(info->Failure);
    // The comparison adds 1 or 0. A first request and two that join it make 3 for an asset that
    // was loaded.
    info->LoadCount += info->State == StateType::LOADED;
    // Also called with an empty asset when there is none, so a callback has to check what it gets.
    if (onLoaded) onLoaded(info->Asset);
    co_return info->Asset;
  }
  std::map<std::string, Info> _assetDic;
};
using StageTemplate = Engine::Ptr<Engine::SceneObject>;

struct BattleManagerAssetLoader {  // the tuning of all battles
  static Engine::Task<std::shared_ptr<BattleAssets>> GetAssetAsync(Engine::Token token);
};
// Has no entries of its own: both functions are static, and the caller's token bounds the load.
struct BattleStageAssetLoader {
  static std::string GetAddress(int id);
  static Engine::Task<StageTemplate> GetAssetAsync(int id, Engine::Token token);
};

struct BattleTutorialAssetLoader : BaseBattleAssetLoader<StageTemplate> {
  BattleTutorialAssetLoader() : BaseBattleAssetLoader("Screen", ".prefab") {}
  Engine::Task<Asset> GetAssetAsync(Loaded onLoaded = {});
};
struct IconAssetLoader : BaseBattleAssetLoader<Engine::Picture> {
  static constexpr int ICON_BATTLE_FAN_DEFAULT = 0;
  IconAssetLoader() : BaseBattleAssetLoader("Icon", ".png") {}
  // Being const, it can't go through GetAssetAsyncInternal, which changes the map; only the fan
  // icons can become entries here.
  Engine::Task<Asset> GetAssetAsync(int id) const;  // an idol's; the game keeps those itself
  Engine::Task<Asset> GetFanAssetAsync(int id);
};
struct IllustAssetLoader : BaseBattleAssetLoader<Engine::Picture> {
  IllustAssetLoader() : BaseBattleAssetLoader("Icon", ".png") {}
  // Const as in IconAssetLoader, so it adds no entries to the base's map.
  Engine::Task<Asset> GetAssetAsync(int id) const;
};
struct UnitSkeletonAssetLoader : BaseBattleAssetLoader<Engine::FigureRef> {
  UnitSkeletonAssetLoader()
      : BaseBattleAssetLoader(SDSkeletonLoader::GroupName, SDSkeletonLoader::Extension) {}
  Engine::Task<Asset> GetAssetAsync(int unitId, Loaded onLoaded = {});
};
struct SongEvtlAssetLoader : BaseBattleAssetLoader<std::shared_ptr<EventTimeline>> {
  SongEvtlAssetLoader() : BaseBattleAssetLoader("Song", ".asset") {}
  Engine::Task<Asset> GetAssetAsync(int songId, int bpm, std::string suffix = {});
};
struct UnitEffectAssetLoader : BaseBattleAssetLoader<StageTemplate> {
  ENUM_IN_CLASS(BulletEffectType, CURRENT, CLEAR, BATTLE_BULLET_EFF_BULLET_DAMAGE,
                BATTLE_BULLET_EFF_BULLET_EXSKILL, BATTLE_BULLET_EFF_BULLET_SKILL,
                BATTLE_BULLET_EFF_BULLET_HEAL, BATTLE_BULLET_EFF_BULLET_BUFF, BATTLE_BULLET_EFF_BULLET_DEBUFF,
                BATTLE_BULLET_EFF_BULLET_CC)
  UnitEffectAssetLoader() : BaseBattleAssetLoader("Effect", ".prefab") {}
  Engine::Task<Asset> GetAssetAsync(std::string name, Loaded onLoaded = {});
  // Doesn't wait or load: the name has to have been requested and its load finished, or the result
  // is none.
  StageTemplate GetPreloadTemplate(const std::string& name) const { return GetLoaded(name); }
  StageTemplate Instantiate(const std::string& name, StageTemplate parent) const;
  static std::string GetBulletEffectName(BulletEffectType effectType);
};
struct UnitSkillConfigAssetLoader : BaseBattleAssetLoader<std::shared_ptr<StateEffectLibrary>> {
  static constexpr int DEFAULT_UNIT = 0;  // holds what all units have in common
  // A failed load other than a missing address is thrown to each caller, so a broken library
  // doesn't pass for one that isn't there.
  UnitSkillConfigAssetLoader() : BaseBattleAssetLoader("UnitSkillConfig", ".prefab") { IsNeeded = true; }
  Engine::Task<Asset> GetAssetAsync(int id, Loaded onLoaded = {});
};
// The kinds of skills below share one map, and the key alone finds an entry. Keys of different
// kinds must therefore differ, or one kind would be handed the asset of another.
struct ItemSkillConfigAssetLoader : BaseBattleAssetLoader<std::shared_ptr<StateEffectLibrary>> {
  ItemSkillConfigAssetLoader() : BaseBattleAssetLoader("ItemSkillConfig", ".asset") { IsNeeded = true; }
  Engine::Task<Asset> GetJobAssetAsync(UnitConst::Job jobId);
  Engine::Task<Asset> GetJobExtraAssetAsync(UnitConst::Job jobId, int jobBuffExtraSkillId);
  Engine::Task<Asset> GetArtifactAssetAsync(int charmId);
  Engine::Task<Asset> GetCatalystAssetAsync(int abilityKey);           // as in StateEffectGroup: 1000 and up
  Engine::Task<Asset> GetStageGimmickAssetAsync(int stageGimmickKey);  // 2000 and up

 private:
  Engine::Task<Asset> Get(const char* folder, std::string key);
};
struct UnitMonitorCutInAssetLoader : BaseBattleAssetLoader<std::shared_ptr<ExSkillMonitorCutInClip>> {
  UnitMonitorCutInAssetLoader() : BaseBattleAssetLoader("UnitCutin", ".asset") {}
  Engine::Task<Asset> GetAssetAsync(std::string prefix, int unitId, std::string suffix, Loaded onLoaded = {});
};
// Uses the same group as UnitMonitorCutInAssetLoader but another asset type, and so has a map of
// its own.
struct UnitOverlayCutInAssetLoader : BaseBattleAssetLoader<std::shared_ptr<ExSkillOverlayCutInClip>> {
  UnitOverlayCutInAssetLoader() : BaseBattleAssetLoader("UnitCutin", ".asset") {}
  Engine::Task<Asset> GetAssetAsync(int unitId);
};
struct UnitSeAssetLoader : BaseBattleAssetLoader<Engine::ClipRef> {
  UnitSeAssetLoader() : BaseBattleAssetLoader("Sound", ".ogg") {}
  Engine::Task<Asset> GetAssetAsync(std::string name, Loaded onLoaded = {});
};
// Has the same group and asset type as UnitSeAssetLoader, yet the two share no entries, since each
// loader object has its own map.
struct UnitVoiceAssetLoader : BaseBattleAssetLoader<Engine::ClipRef> {
  UnitVoiceAssetLoader() : BaseBattleAssetLoader("Sound", ".ogg") {}
  Engine::Task<Asset> GetAssetAsync(std::string name, Loaded onLoaded = {});
  Engine::Task<Asset> GetAssetAsync(int id, std::string suffix, Loaded onLoaded = {});
};

// Holds the loaders of one battle; their loads end with it.
class BattleAssetAdapter : public Engine::Component {
 public:
  SongEvtlAssetLoader SongEvtlLoader;
  IconAssetLoader IconLoader;
  IllustAssetLoader IllustLoader;
  UnitOverlayCutInAssetLoader OverlayCutInLoader;
  UnitSkeletonAssetLoader SkeletonLoader;
  UnitSkillConfigAssetLoader SkillConfigLoader;
  ItemSkillConfigAssetLoader ItemSkillConfigLoader;
  UnitEffectAssetLoader EffectLoader;
  BattleTutorialAssetLoader TutorialLoader;
  void Init();
  void Clean();

 private:
  // The loaders have different types, so they are gathered in a tuple. It holds references, so
  // work done through it reaches the members themselves. A loader added above has to be added here
  // too, or whatever goes through this tuple will miss it.
  auto Loaders() {
    return std::tie(SongEvtlLoader, IconLoader, IllustLoader, OverlayCutInLoader, SkeletonLoader,
                    SkillConfigLoader, ItemSkillConfigLoader, EffectLoader, TutorialLoader);
  }
};
