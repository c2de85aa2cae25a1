#include "Scripts/Debug/DebugController.h"

#include "Engine/Device/Device.h"
#include "Libraries/Orrel/Utils/LogUtil.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/AppData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/SceneChanger.h"
#include "Scripts/Common/UserAccount.h"
#include "Scripts/Debug/DebugLaunch.h"
#include "Scripts/Debug/DebugManager.h"

using namespace Engine;
using ServerID = Environment::ServerID;

COMPONENT(DebugController)
FIELDS_IN(DebugController, Component, _inputAccountId, _dropDownSceneName, _btnCreateNewUser, _btnObserver,
          _btnReport, _btnEnvironmentTemplate, _textNotice)

namespace {
constexpr Color CHOSEN{0, 255, 0};

std::vector<std::string> SceneOptions() {
  namespace Scene = AppConstData::SceneName;
  using namespace Scene;
  return {"",
          Scene::Common,
          AppLaunch,
          Title,
          Home,
          Scene::Unit,
          UnitReinforce,
          UnitRankUp,
          Gacha,
          GachaTutorial,
          Battle,
          Battle_3D,
          Territory,
          Field,
          Tower,
          LevelSync,
          Guild,
          Dungeon,
          GalgeTop,
          Labyrinth,
          DungeonEventTop,
          Shop,
          ShopTrade,
          PvpTop,
          Pvp,
          PvpHigh,
          PvpExtra,
          MemorialRoom,
          UnitReset,
          GuildHunt,
          GuildRaid,
          Hotel,
          GiftPack,
          TheaterRoom,
          JobBuff,
          StatusUpByDiary,
          StatusUpByProgress,
          Scenario,
          PartyEdit,
          PartyRegister,
          DispatchMission,
          EventTop,
          EmptyForUnload,
          Legion,
          LegionBoss,
          KeepGacha,
          Main};
}
int64_t CurrentAccountId() { return Common::Inst()->AccountManager->AccountID; }
}  // namespace

void DebugController::OnCreate() {
  World::current->timeScale = 1;
  _dropDownSceneName->ClearOptions();
  _dropDownSceneName->AddOptions(SceneOptions());
  _btnCreateNewUser->interactable = false;
  Launch().Forget();
}
Task<> DebugController::Launch() {
  co_await DebugLaunch::Launch(token());
  AddEnvironmentButtons();
  _inputAccountId->ended.Add(this, [this](std::string) { return SetInputAccountId(); });
  _btnCreateNewUser->OnlyOnClick(this, &DebugController::CreateNewUser);
  _btnObserver->OnlyOnClick(this, &DebugController::SetObserverSetting);
  _btnReport->OnlyOnClick(this, [this] {
    Device::SetClipboard(DebugManager::GetReportInfo());
    Tell("不具合報告のひな形をコピーしました");
  });
  if (ParseObserver(Device::arguments)) co_await SetObserverSetting();
}

// ---------------------------------------------------------------- the server
void DebugController::AddEnvironmentButtons() {
  const auto original = _btnEnvironmentTemplate->object();
  for (auto& [name, id] : NamesOf(ServerID{}).items) {
    const int serverId = int(id);
    if (ServerID(serverId) == ServerID::Begin || ServerID(serverId) == ServerID::End) continue;
    const auto button = original->Clone(original->parent());
    button->SetActive(true);
    button->GetInChildren<Label>()->text = name;
    button->Get<Button>()->OnlyOnClick(this, [this, serverId] { return OnSelectEnvironment(serverId); });
    _btnImages.Set(serverId, button->Get<Image>());
  }
}
Task<> DebugController::OnSelectEnvironment(int serverId) {
  if (!Common::Inst()->AppInitialized || _isSubmit) co_return;
  if (serverId == _selectedServerId) co_return co_await BootApp();
  co_await ConnectEnv(serverId);
  _btnCreateNewUser->interactable = true;
}
// Each server has its own settings on this device, and with them its own identifier.
Task<> DebugController::ConnectEnv(int serverId) {
  if (serverId == _selectedServerId) co_return;
  const auto hub = Common::Inst();
  MarkEnvironment(0);
  Tell("");
  Environment::SetServer(ServerID(serverId));
  co_await hub->OnAppLaunchInit().With(token());
  co_await hub->InitUserAccount(false).With(token());
  MarkEnvironment(serverId);
  ShowAccountId();
  co_await FetchUuid(CurrentAccountId(), token());
}
void DebugController::MarkEnvironment(int serverId) {
  _selectedServerId = serverId;
  for (auto& [id, image] : _btnImages) image->color = id == serverId ? CHOSEN : Color{};
}

// ---------------------------------------------------------------- the account
void DebugController::ShowAccountId() { _inputAccountId->Set(std::to_string(CurrentAccountId())); }
std::optional<int64_t> DebugController::InputAccountId() const {
  int64_t id = 0;
  return ParseInteger(_inputAccountId->text(), id) == Conversion::OK ? std::optional(id) : std::nullopt;
}
Task<> DebugController::SetInputAccountId() {
  LogUtil::Log("AccountId: " + _inputAccountId->text());
  if (const auto id = InputAccountId()) co_await FetchUuid(*id, token());
}
Task<bool> DebugController::FetchUuid(int64_t inputAccountId, Token token) {
  const auto hub = Common::Inst();
  if (!hub->UserInitialized) {
    LogUtil::LogWarning("Common not initialized. fetch aborted.");
    co_return false;
  }
  const auto reply =
      co_await DebugLaunch::Request("fetchUUID", {{"account_id", std::to_string(inputAccountId)}}, token);
  const std::string uuid = reply ? (*reply)["uuid"].Or("") : "";
  if (!uuid.empty() && std::exchange(hub->AppData()->UUID, uuid) != uuid) {
    hub->SaveAppData();
    co_await hub->InitUserAccount(false).With(token);
    LogUtil::LogWarning("update new uuid");
  }
  co_return CurrentAccountId() == inputAccountId;
}
Task<> DebugController::CreateNewUser() {
  Common::Inst()->DeleteAppData();
  co_await Common::Inst()->InitUserAccount(true).With(token());
  ShowAccountId();
}

// ---------------------------------------------------------------- the start
Task<> DebugController::BootApp() {
  const auto accountId = InputAccountId();
  if (!accountId || std::exchange(_isSubmit, true)) co_return;
  bool hasBooted = false;
  Finally release([&] { _isSubmit = hasBooted; });
  if (*accountId != CurrentAccountId() && !co_await FetchUuid(*accountId, token()))
    co_return Tell("このアカウントには切り替えられません");

  const std::string scene = _dropDownSceneName->options.at(_dropDownSceneName->value());
  if (scene.empty()) {
    World::current->scenes.Load(AppConstData::SceneName::AppLaunch).Forget();
  } else if (Scenes::Known().contains(scene) && scene != AppConstData::SceneName::Common) {
    co_await Common::Inst()->OnTitleInit({}).With(token());
    co_await DebugLaunch::LoadGame(token());
    Common::Inst()->SceneChanger->ChangeSceneFromLocal(scene, 0.1f, true, true);
  } else {
    co_return Tell(scene + "からは起動できません");
  }
  hasBooted = true;
}
std::optional<DebugController::Observer> DebugController::ParseObserver(
    const std::vector<std::string>& arguments) {
  auto afterSlash = [&](size_t index) {
    return index < arguments.size() && arguments[index].starts_with('/') ? arguments[index].substr(1) : "";
  };
  const Observer observer{ToInt(afterSlash(1)), ToLong(afterSlash(2))};
  return observer.ServerId && observer.AccountId ? std::optional(observer) : std::nullopt;
}
Task<> DebugController::SetObserverSetting() {
  const auto observer = ParseObserver(Device::arguments);
  if (!observer)
    co_return LogUtil::LogError("[Observer]ERROR：NOT COMANND OPTION, ~.exe /[int:serverId] /[long:userId]");
  co_await ConnectEnv(observer->ServerId);
  _inputAccountId->Set(std::to_string(observer->AccountId));
  co_await BootApp();
}
