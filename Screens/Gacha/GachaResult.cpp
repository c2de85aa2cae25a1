#include "Screens/Gacha/GachaResult.h"

#include "Screens/Gacha/Effect/GachaResultIcon.h"
#include "Screens/Gacha/GachaDrawButton.h"
#include "Screens/Global/GlobalMenu.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;

COMPONENT(GachaResult)
FIELDS_IN(GachaResult, Component, _templateGachaResultIcon, _rootButtons, _rootRepeatButton,
          _rootRemainingAcquireCount, _rootResult, _buttonBack, _imageScreenShot, _rootEffect,
          _textRemainingAcquireCount, _waitTimeForApeearFirstIcon, _waitTimeOnFinishNormal,
          _waitTimeOnFinishHighRare, _waitTimeToPlayChangeIcon, _waitTimeToEnableTouch)

static constexpr float WIPE_SECONDS = .5f, ICON_SCALE = 1.2273f;
static constexpr Vector2 SCALE_ALONE{1.5f, 1.5f};
static constexpr size_t ICONS_IN_LINE = 5;

Ptr<GachaResult> GachaResult::Create(Ptr<SceneObject> parent) {
  return Templates::Create<GachaResult>("GachaResult", parent);
}
void GachaResult::OnDestroy() {
  if (auto sound = SoundManager::Inst()) sound->StopSE();
}
void GachaResult::ShowHeader() {
  auto menu = Common::Inst()->GlobalMenu();
  menu->panelTitleView->Show({"ガチャリザルト", HeaderColorMode::GACHA}, true, true);
  menu->ResourcesView->object()->SetActive(true);
}

Task<> GachaResult::Play(std::vector<UserGachaResult> results, GachaResultRepeatViewData repeatViewData,
                         std::function<void()> onBack, std::function<void()> onRetry) {
  TouchGuardScope guard;
  Icons icons = CreateIcons(results);
  SetUpButtons(repeatViewData, std::move(onBack), std::move(onRetry));
  Common::Inst()->Fade->In(0).Forget();
  SoundManager::Inst()->UnPauseBGM();
  co_await Wipe(_imageScreenShot, _rootEffect);
  ShowHeader();
  co_await Wait(_waitTimeForApeearFirstIcon);
  for (auto& icon : icons) {
    icon->Play();
    co_await Wait(icon->IsHighRare() ? _waitTimeOnFinishHighRare : _waitTimeOnFinishNormal);
  }
  std::erase_if(icons, [](auto& icon) { return !icon->IsIconWithEffect(); });
  if (!icons.empty()) co_await ChangeToCrystals(std::move(icons));
  co_await Wait(_waitTimeToEnableTouch);
}
GachaResult::Icons GachaResult::CreateIcons(const std::vector<UserGachaResult>& results) {
  const size_t inLine = std::max(ICONS_IN_LINE, (results.size() + 1) / _rootResult.size());
  if (results.size() == 1) _rootResult.front()->Get<Element>()->scale = SCALE_ALONE;
  Icons icons;
  for (auto& result : results) {
    auto icon = _templateGachaResultIcon->object()->Clone(_rootResult[icons.size() / inLine]);
    icon->SetActive(true);
    icons.emplace_back(icon->Get<GachaResultIcon>())->Init(result, ICON_SCALE);
  }
  return icons;
}
void GachaResult::SetUpButtons(const GachaResultRepeatViewData& repeatViewData, std::function<void()> onBack,
                               std::function<void()> onRetry) {
  _rootButtons->SetActive(bool(repeatViewData.ButtonOrigin));
  if (!repeatViewData.ButtonOrigin) return;
  _buttonBack->OnlyOnClick(this, [onBack = std::move(onBack)] {
    Common::Inst()->GlobalMenu()->panelTitleView->Hide().Forget();
    if (onBack) onBack();
  });
  auto repeat = repeatViewData.ButtonOrigin->object()->Clone(_rootRepeatButton);
  repeat->name = "ButtonRepeat";
  if (onRetry) repeat->Get<GachaDrawButton>()->ResetOnClick(std::move(onRetry));
  _rootRemainingAcquireCount->SetActive(!repeatViewData.GachaSelectRemainingCountText.empty());
  _textRemainingAcquireCount->text = repeatViewData.GachaSelectRemainingCountText;
}
Task<> GachaResult::Wipe(Ptr<Image> picture, Ptr<Element> band) {
  SoundManager::Inst()->PlaySE("se_gacha_result_transition");
  auto sweep = Animate(picture.get(), 0.f, 1.f, WIPE_SECONDS, [picture, band](float part) {
    picture->fillAmount = 1 - part;
    band->position.x = part * picture->element()->width();
  });
  co_await sweep.SetEase(Ease::LINEAR).SetClock(Clock::UNSCALED).With(picture->token());
  picture->object()->Destroy();
}
Task<> GachaResult::ChangeToCrystals(Icons icons) {
  co_await Wait(_waitTimeToPlayChangeIcon);
  for (auto& icon : icons) co_await Until([icon] { return icon->IsFinishedRootAnimation(); }, token());
  for (auto& icon : icons) icon->PlayIconAnimationWithEffect();
  SoundManager::Inst()->PlaySE("se_interiorgacha_open");
}
