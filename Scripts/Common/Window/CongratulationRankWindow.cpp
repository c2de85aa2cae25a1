#include "Scripts/Common/Window/CongratulationRankWindow.h"

#include "Engine/Ui/Make.h"
#include "Engine/Ui/TemplateBuilder.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/Window/DayMark.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

COMPONENT(CongratulationRankWindow)
FIELDS_IN(CongratulationRankWindow, VantorWindow, _canvasGroupContents, _buttonClose, _checkBoxButton,
          _spawnSquareRoot, _spawnRankRoot, _plateSprite, _figure)

bool CongratulationRankWindow::ShouldShowWindow(const std::string& prefsKey) {
  return !DayMark::IsToday(prefsKey);
}
Task<Ptr<CongratulationRankWindow>> CongratulationRankWindow::CreateAsync(int rank, std::string prefsKey) {
  auto window = co_await Common::Inst()->WindowManager->OpenAsync<CongratulationRankWindow>(
      LayerName::MAIN, WindowName::CONGRATULATION_RANK_WINDOW);
  if (window) co_await window->Init(rank, prefsKey);
  co_return window;
}
void CongratulationRankWindow::Close() {
  if (!IsCloseCalled() && _checkBoxButton->IsOn()) DayMark::Set(_prefsKey);
  VantorWindow::Close();
}

void CongratulationRankWindow::Build(const std::string&) {
  auto root = object();
  root->GetOrAdd<Canvas>();
  _spawnSquareRoot = Make::Node("SpawnSquareRoot", root)->object();
  _spawnSquareRoot->Get<Element>()->Fill();
  _figure = Make::Box("Figure", root, BoxStyle::Flat({255, 255, 255, 0}), {620, 760});
  _figure->Get<Element>()->position = {0, 60};
  _figure->preserveAspect = true;
  _figure->raycastTarget = false;
  _plateSprite = Make::Box("Plate", root,
                           {.top = {255, 150, 190},
                            .bottom = {235, 60, 125},
                            .radius = 60,
                            .border = 6,
                            .line = {255, 240, 170},
                            .shadow = 30,
                            .drop = 8},
                           {900, 200});
  _plateSprite->Get<Element>()->position = {0, -250};
  _plateSprite->raycastTarget = false;
  _spawnRankRoot = Make::Node("SpawnRankRoot", _plateSprite->object())->object();
  _spawnRankRoot->Get<Element>()->Fill();
  auto contents = Make::Line("Contents", root, Direction::ROW, 60);
  auto e = contents->Get<Element>();
  e->SetAnchors(.5f, 0, .5f, 0);
  e->position = {0, 90};
  e->fitWidth = e->fitHeight = true;
  _canvasGroupContents = contents->object()->Add<CanvasGroup>();
  auto plate = Make::Line("CheckPlate", contents->object(), Direction::ROW, 0, Sides::Of(30, 0));
  plate->object()->Add<Image>()->look = Make::ChipLook();
  _checkBoxButton = SceneObject::Create("CheckBoxButton", plate->object())->Add<CheckBoxButton>();
  BuildOwnLook(_checkBoxButton, "今日は表示しない");
  _buttonClose = Make::Button("ButtonClose", contents->object(), "閉じる", Make::Face::WHITE);
}

Task<> CongratulationRankWindow::Init(int rank, std::string prefsKey) {
  _prefsKey = std::move(prefsKey);
  _checkBoxButton->Initialize(false);
  _canvasGroupContents->alpha = 0;
  _buttonClose->interactable = false;
  _buttonClose->OnlyOnClick(this, [this] { Close(); });
  Common::Inst()->AssetLoader->UnitIllust.AttachUnitImage(_figure,
                                                          UserData::Inst().USER_STATUS->favorite_unit_id);
  SoundManager::Inst()->PlayCommonSE("se_sys_unit_evolution_1");
  co_await Until([this] { return IsOpened(); }, token());
  if (IsCloseCalled() || destroyed()) co_return;
  SpawnSquares().Forget();
  co_await Seconds(_rankEffectWaitTime, Clock::UNSCALED, token());
  ShowRank(rank);
  Tween fade = Animate(this, 0.f, 1.f, .5f, [this](float alpha) { _canvasGroupContents->alpha = alpha; });
  co_await fade.SetClock(Clock::UNSCALED);
  _buttonClose->interactable = true;
}
void CongratulationRankWindow::ShowRank(int rank) {
  static constexpr Color medals[] = {{255, 205, 60}, {200, 210, 225}, {225, 150, 95}};
  auto text = Make::Text("Rank", _spawnRankRoot,
                         Format("<size=100><color=#ffe68c>{0}</color><size=44>位<size=72>入賞", rank),
                         {.size = 72,
                          .weight = Weight::EXTRA,
                          .color = Palette::WHITE,
                          .align = Align::CENTRE,
                          .outline = 5,
                          .outlineColor = {160, 20, 80}});
  text->Get<Element>()->Fill();
  if (rank >= 1 && rank <= 3)
    Make::Icon("Medal", _spawnRankRoot, "emoji_events", 150, medals[rank - 1])->Get<Element>()->position = {
        -330, 20};
  auto e = _spawnRankRoot->Get<Element>();
  Animate(this, .4f, 1.f, .35f, [e](float s) { e->scale = {s, s}; })
      .SetEase(Ease::OUT_BACK)
      .SetClock(Clock::UNSCALED);
}
Task<> CongratulationRankWindow::SpawnSquares() {  // four bursts
  static constexpr Color colors[] = {{255, 130, 175}, {150, 200, 255}, {255, 215, 110}, {140, 230, 190}};
  for (int burst = 0; burst < 4; ++burst) {
    if (burst) co_await Seconds(SQUARE_SPAWN_DURATION, token());
    for (int i = 0; i < 24; ++i) {
      auto square =
          Make::Box("Square", _spawnSquareRoot, BoxStyle::Flat(colors[(i + burst) % 4], 4), {26, 26});
      square->raycastTarget = false;
      auto e = square->Get<Element>();
      float turn = float(i) * .2618f + float(burst), far = 420 + 37 * float(i * 7 % 11);
      Animate(this, 0.f, 1.f, 1.4f, [e, square, turn, far](float t) {
        if (!e) return;
        e->position = {std::cos(turn) * far * t, std::sin(turn) * far * t - 500 * t * t};
        e->rotation = 540 * t;
        square->color.a = uint8_t(255 * (1 - t));
      }).OnComplete([e] {
        if (e) e->object()->Destroy();
      });
    }
  }
}
