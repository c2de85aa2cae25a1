#include "Screens/Title/TitleController.h"

#include "Engine/Device/Device.h"
#include "Engine/Motion/Tween.h"
#include "Engine/Ui/Make.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Loading/LoadingPanelController.h"
#include "Scripts/Common/Loading/NowLoadingText.h"
#include "Scripts/Common/Loading/SceneLoadingGauge.h"
#include "Scripts/Common/Loading/SongListView.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/SceneChanger.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UserAccount.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Utils/SetField.h"

using namespace Engine;

FIELDS_IN(TitleController, Component, _titleLogo, _btnStart, _txtStart, _textVersion, _textServerName)

static void ShowSettingUp(bool isShow) {
  Common::Inst()->LoadingPanel->NowLoadingText()->ShowLoadingText(isShow, NowLoadingText::WAIT_SETUP_ACOUNT);
}

void TitleController::OnStart() { Flow().Forget(); }
Task<> TitleController::Flow() {
  co_await Until([] { return Common::HasInstance(); }, token());
  auto hub = Common::Inst();
  if (!hub->AppInitialized) co_await hub->OnAppLaunchInit();
  ShowSettingUp(true);
  co_await SetupAccount();
  ShowSettingUp(false);
  SetupTitleUI();
}
Task<> TitleController::SetupAccount() {
  auto hub = Common::Inst();
  co_await hub->OnTitleInit(token());
  if (hub->Fade->getAlpha() > 0) hub->Fade->In(0.1f).Forget();
  for (auto flag : {FadeController::FLAG_TOUCH_GUARD_SELF, FadeController::FLAG_TOUCH_GUARD_START_BATTLE_LAUNCHER,
                    FadeController::FLAG_TOUCH_GUARD_SCREEN})
    hub->Fade->SetTouchGuardArea(false, flag);
  co_await hub->AccountManager->LoadData(hub->NetManager);
  co_await MasterData::PreLoadForUserIcon(hub->NetManager);
}
void TitleController::SetupTitleUI() {
  auto& account = *Common::Inst()->AccountManager;
  auto panel = Common::Inst()->LoadingPanel;
  if (panel->Gauge()->IsDisplay()) panel->Gauge()->Hide();
  if (panel->SongListView()->IsDisplay()) panel->SongListView()->Show(false).Forget();
  _textServerName->text = account.UseServerID ? account.GetServerNameAndPrefix(account.UseServerID) : "未選択";
  _txtStart->object()->SetActive(true);
  Blink().Forget();
  _btnStart->clicked.Add(this, [this] {
    _btnStart->clicked.Clear();
    StartLoadingProcWithProgressBar().Forget();
  });
}
Task<> TitleController::Blink() {
  for (double begin = World::current->now[1];; co_await NextFrame(token()))
    _txtStart->color.a = uint8_t(160 + 95 * std::cos((World::current->now[1] - begin) * 2.6));
}

Task<> TitleController::StartLoadingProcWithProgressBar() {
  auto hub = Common::Inst();
  auto gauge = hub->LoadingPanel->Gauge();
  ShowSettingUp(true);
  SoundManager::Inst()->StopBGM(0.25f);
  SoundManager::Inst()->PlayCommonSE("se_live_start");
  Seconds startSound(WaitSecondOfStartSE, Clock::REAL, token());
  gauge->Show(0);
  if (!hub->AccountManager->UseServerID) co_await hub->AccountManager->CreateNewUser(hub->NetManager);
  gauge->SetProgress(0.1f);
  _txtStart->object()->SetActive(false);
  gauge->SetProgress(0.2f);
  co_await MasterData::LoadAll(hub->NetManager, hub->AssetCatalog);
  gauge->SetProgress(0.4f);
  co_await hub->PreloadGlobalAndAssetCache(
      token(), [gauge](float part) { gauge->SetProgress(0.4f + 0.2f * std::clamp(part, 0.f, 1.f)); });
  co_await UserData::LoadAll(hub->NetManager);
  gauge->SetProgress(1);
  co_await startSound;
  gauge->Hide();
  ShowSettingUp(false);
  hub->SceneChanger->SetParam("from_title", true);
  hub->SceneChanger->ChangeSceneFromLocal("Main", 0.25f, true, false);
}

static void BuildTitle() {
  auto root = SceneObject::Create("Title");
  root->SetActive(false);
  root->Add<Element>()->Fill();
  root->Add<Canvas>();
  auto background = Make::Node("Background", root);
  background->Fill();
  background->object()->Add<Image>()->address = "Bg/common/bg_900001.png";
  auto start = background->object()->Add<Button>();
  start->pressedScale = 1;
  auto logo = Make::Node("Logo", root, {1100, 560});
  logo->position = {0, 120};
  auto picture = logo->object()->Add<Image>();
  picture->address = "EmbeddedScreen/Title/cmn_logo_title001";
  picture->preserveAspect = true;
  picture->raycastTarget = false;
  auto text = [&](const char* name, std::string words, float size, Vector2 at, Vector2 anchor, Align align) {
    auto label = Make::Text(name, root, words, {.size = size, .weight = Weight::EXTRA, .color = Palette::WHITE,
                                                .align = align, .outline = 5});
    label->raycastTarget = false;
    auto place = label->Get<Element>();
    place->SetAnchors(anchor, anchor);
    place->pivot = anchor;
    place->position = at;
    place->size = {900, size * 1.8f};
    return label;
  };
  auto tap = text("TapToStart", "TAP TO START", 54, {0, 130}, {.5f, 0}, Align::CENTRE);
  tap->object()->SetActive(false);
  auto controller = root->Add<TitleController>();
  SetField(controller, "_titleLogo", picture);
  SetField(controller, "_btnStart", start);
  SetField(controller, "_txtStart", tap);
  SetField(controller, "_textVersion", text("Version", "ver " + Device::appVersion, 24, {30, 20}, {0, 0}, Align::LEFT));
  SetField(controller, "_textServerName", text("Server", "", 30, {-30, 20}, {1, 0}, Align::RIGHT));
  root->SetActive(true);
}
static const Scenes::Entry title("Title", BuildTitle);
