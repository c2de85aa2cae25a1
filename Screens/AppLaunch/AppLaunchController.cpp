#include "Screens/AppLaunch/AppLaunchController.h"

#include "Engine/Ui/AutoLayout.h"
#include "Engine/Ui/Input.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/SceneChanger.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/AppearWhole.h"
#include "Scripts/Common/Window/RetryUntilDone.h"

using namespace Engine;

COMPONENT(AppLaunchController)
FIELDS_IN(AppLaunchController, Component, _fadeImage, _logoImage, _attentionText)

static const char* CAUTION =
    "<size=48>- 注意事項 -</size>\n\nこのゲームでは音声が再生されます。音量にご注意ください。\n"
    "この作品はフィクションです。実在の人物、団体、事件などには関係ありません。";

std::vector<std::string> AppLaunchController::GetTitleText() { return {"", "", CAUTION}; }
std::vector<std::string> AppLaunchController::GetAppLaunchLogoPath() {
  return {"EmbeddedScreen/AppLaunch/zeffogames_logo", "EmbeddedScreen/AppLaunch/developer_logo", ""};
}

void AppLaunchController::OnStart() { Flow().Forget(); }
Task<> AppLaunchController::Initialize() {
  if (Common::Inst()->AppInitialized) co_return;
  co_await RetryUntilDone(this, [] { return Common::Inst()->OnAppLaunchInit(); });
}
static Task<Picture> LoadLogo(std::string address) {
  if (address.empty()) co_return Picture();
  co_return co_await LoadPictureAsync(address);
}
Task<> AppLaunchController::Flow() {
  co_await Until([] { return Common::HasInstance(); }, token());
  co_await Initialize();
  auto hub = Common::Inst();
  if (SoundManager::Inst()->IsPlayingBGM()) SoundManager::Inst()->StopBGM(0);
  if (hub->Fade->getAlpha() > 0) hub->Fade->In(0.1f).Forget();
  auto texts = GetTitleText(), logos = GetAppLaunchLogoPath();
  std::vector<Task<Picture>> pictures;  // the later ones come while the first one is shown
  for (auto& logo : logos) pictures.push_back(LoadLogo(logo));
  // The title would be white at first, and then without its name. They are held until it shows them: what is
  // so large is not kept for nobody.
  const Task<Picture> title[] = {
      LoadPictureAsync("Movie/title/cover.png", {Interface::WIDTH, Interface::HEIGHT}),
      LoadPictureAsync("EmbeddedScreen/Title/cmn_logo_title001", {1060, 542})};
  for (size_t i = 0; i < texts.size(); ++i) co_await LogoPlay(texts[i], co_await pictures[i]);
  constexpr double LONGEST_WAIT = .2;  // who has tapped the logos away wants the title
  co_await PicturesCome(token(), LONGEST_WAIT);
  hub->SceneChanger->SetParam("isSkipTitleMovie", _isSkipTitleMovie);
  co_await World::current->scenes.Load("Title");
}
Task<> AppLaunchController::LogoPlay(std::string text, Picture logo) {
  constexpr float REVEAL = 1, SHOWN = 3, END = 4, SOONEST_TAP = 0.5f;
  _attentionText->text = text;
  _logoImage->sprite = logo;
  _logoImage->object()->SetActive(bool(logo));
  for (float time = 0; time < END; time += World::current->delta) {
    float cover = time < REVEAL ? 1 - time / REVEAL : time < SHOWN ? 0 : (time - SHOWN) / (END - SHOWN);
    _fadeImage->color.a = uint8_t(cover * 255);
    co_await NextFrame(token());
    if (time >= SOONEST_TAP && Input::Up()) {
      _isSkipTitleMovie = false;
      break;
    }
  }
  _fadeImage->color.a = 255;
}

static void BuildAppLaunch() {
  auto root = SceneObject::Create("AppLaunch");
  root->SetActive(false);
  AutoLayout(root->Add<AppLaunchController>());
  root->SetActive(true);
}
REGISTER Scenes::Entry("AppLaunch", BuildAppLaunch);
