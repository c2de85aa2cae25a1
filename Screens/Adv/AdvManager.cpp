#include "Screens/Adv/AdvManager.h"

#include "Engine/Ui/TemplateAddress.h"
#include "Libraries/Orrel/Utils/ResourceAdapter.h"
#include "Screens/Adv/CustomScriptEngineADV.h"
#include "Screens/Battle/BattleLauncher.h"
#include "Scripts/Common/AppData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UI/BackKeyAcceptor.h"
#include "Scripts/Common/Window/WindowConstData.h"

using namespace Engine;

namespace {
constexpr const char* SYSTEM_TEMPLATE = "Screen/Adv/ADVSystem.template";
REGISTER TemplateAddress(SYSTEM_TEMPLATE, "CustomScriptEngineADV");
constexpr std::array TEXT_SPEED_OPTIONS{50, 80, 95, 100};
constexpr std::array TEXT_AUTO_DELAY_OPTIONS{4.f, 2.5f, 1.5f, .8f, .5f};
constexpr float FADE_SECONDS = .1f;
// A full story plays above the closed fade. One over a screen covers its windows, and the fade covers it.
constexpr int FULL_ORDER = WindowConstData::CanvasLayer::FADE + 100,
              OVERLAY_ORDER = WindowConstData::CanvasLayer::FADE - 100;
}  // namespace

Task<> AdvManager::InitializeAsync() {
  ResourceAdapter::SetDefaultMethod(ResourceAdapter::Method::ASSET_CATALOG);
  _loadAdvSystemTemplateOperation.Dispose();
  _loadAdvSystemTemplateOperation = AssetCatalogManager::Inst()->LoadAsset<Ptr<SceneObject>>(
      SYSTEM_TEMPLATE, ResourceAdapter::ASSET_CATALOG_CACHE_LEVEL);
  co_await _loadAdvSystemTemplateOperation.AsTask(token(), false);
}

// ---------------------------------------------------------------- the kinds of play
Task<> AdvManager::PlayAdvAsync(std::string script, bool isShowMenuButton) {
  if (script.empty()) co_return;
  const Token playing = _plays.token();
  auto fade = Common::Inst()->Fade;
  const BackKeyOffScope noBackKey;
  co_await fade->SetupFadeImageType(FadeController::FadeImageType::COLOR, playing);
  fade->SetColor({0, 0, 0});
  fade->Out(FADE_SECONDS).Forget();
  co_await Seconds(FADE_SECONDS, playing);
  co_await RunEngine({.Script = std::move(script), .IsShowMenuButton = isShowMenuButton, .IsFull = true});
  fade->In(FADE_SECONDS).Forget();
}
void AdvManager::PlayAdv(std::string script, Action onEnd) {
  RunThen(PlayAdvAsync(std::move(script), true), std::move(onEnd)).Forget();
}
void AdvManager::PlayAdvOverlay(std::string script, bool isShowMenuButton, Action onEnd, bool hidesScreen) {
  Play play{.Script = std::move(script), .IsShowMenuButton = isShowMenuButton, .HidesScreen = hidesScreen};
  RunThen(RunEngine(std::move(play)), std::move(onEnd)).Forget();
}
Task<> AdvManager::PlayTutorialAdvOverlay(std::string script, bool isShowSkip, Action onEnd,
                                          EventCallBacks events, ScriptEngineADV::ObjectLookup lookup) {
  const Token playing = _plays.token();
  co_await RunEngine({.Script = std::move(script),
                      .IsShowMenuButton = isShowSkip,
                      .Events = std::move(events),
                      .Lookup = std::move(lookup)});
  if (onEnd) onEnd();
  if (auto work = std::exchange(_onEndTutorial, nullptr)) co_await work().With(playing);
}
Task<> AdvManager::RunThen(Task<> play, Action onEnd) {
  co_await play;
  if (onEnd) onEnd();
}

// ---------------------------------------------------------------- one play
Task<> AdvManager::RunEngine(Play play) {
  const Token playing = _plays.token();
  auto container = SceneObject::Create("ADVSystem", object());
  const BackKeyOffScope noBackKey;
  Common::Inst()->BattleLauncher->UpFreezePlayAsBackground();
  Finally end([this, container] { EndPlay(container); });

  co_await Until([this] { return bool(_loadAdvSystemTemplateOperation.GetAsset()); }, playing);
  auto engine = _loadAdvSystemTemplateOperation.GetAsset()->Clone(container)->Get<CustomScriptEngineADV>();
  engine->SetSortingOrder(play.IsFull ? FULL_ORDER : OVERLAY_ORDER);
  engine->CoversGame = play.IsFull;
  if (play.HidesScreen) engine->HideScreen();
  engine->GetReferenceObject = std::move(play.Lookup);
  for (auto& [name, callBack] : play.Events) engine->SetEventCallBack(name, callBack);
  ApplyAdvOptions(*engine);
  try {
    engine->Open(play.Script, play.IsShowMenuButton);
  } catch (const ScriptEngineException&) {
    Errors::Report(std::current_exception());  // the game goes on as after any story
    co_return;
  }
  if (play.IsFull) TrackUsage(engine).Forget();
  co_await engine->OnClose.Once(playing);
}
void AdvManager::EndPlay(Ptr<SceneObject> container) {
  if (destroyed()) return;
  container->Destroy();
  Common::Inst()->BattleLauncher->DownFreezePlayAsBackground();
  SweepAssets().Forget();
}
void AdvManager::CleanTmpEngine() {
  _plays.Renew(token());
  _onEndTutorial = nullptr;
}

// ---------------------------------------------------------------- the player's settings
void AdvManager::ApplyAdvOptions(ScriptEngineADV& engine) {
  const AppData& settings = *Common::Inst()->AppData();
  ApplyAdvOptions(engine, settings.AdvAutoSpeed, settings.AdvAutoDelay);
}
void AdvManager::ApplyAdvOptions(ScriptEngineADV& engine, int speedSetting, int delaySetting) {
  auto choose = [](auto& options, int setting) {
    return options[std::clamp(setting, 1, int(options.size())) - 1];
  };
  engine.Status.TextSpeed = choose(TEXT_SPEED_OPTIONS, speedSetting);
  engine.Status.AutoWaitDelay = choose(TEXT_AUTO_DELAY_OPTIONS, delaySetting);
}

// ---------------------------------------------------------------- the read log
Task<> AdvManager::TrackUsage(Ptr<CustomScriptEngineADV> engine) {
  _usage = {};
  engine->OnSkipped.Add(this, [this, engine] { _usage.UseSkip = engine->IsExeSkipped(); });
  for (; !engine->IsProgressEnd(); co_await NextFrame(engine->token())) {
    _usage.UseAuto = engine->IsExeAuto();
    _usage.UseHighSpeedSkip = engine->IsExeSkipped();
    _usage.OnceUseHighSpeedSkip |= _usage.UseHighSpeedSkip;
  }
}
AdvManager::UseHighSpeedStatus AdvManager::GetUseHighSpeedStatus() const {
  using enum UseHighSpeedStatus;
  return _usage.UseHighSpeedSkip ? USE_TO_THE_END : _usage.OnceUseHighSpeedSkip ? USE_HALFWAY : NONE;
}
void AdvManager::PostAdvLog(int advId) {
  const NetManager::Parameters log{{"adv_id", advId},
                                   {"use_auto", int(_usage.UseAuto)},
                                   {"high_speed_status", int(GetUseHighSpeedStatus())},
                                   {"use_skip", int(_usage.UseSkip)}};
  Server::Change("Adv", "postLog", log, {.quiet = true}).Forget();
}
