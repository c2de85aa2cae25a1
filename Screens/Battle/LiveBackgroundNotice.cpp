#include "Screens/Battle/LiveBackgroundNotice.h"

#include "Engine/Ui/Make.h"
#include "Screens/Battle/BattleLauncher.h"

using namespace Engine;

// A chip at the upper left corner of what it belongs to.
static Ptr<Label> Chip(Ptr<SceneObject> parent) {
  auto chip = Make::Line("BackgroundNotice", parent, Direction::ROW, 0, Sides::Of(14, 5));
  chip->object()->Add<Image>()->look = {
      .top = {255, 214, 90}, .bottom = {255, 160, 50}, .radius = 17, .shadow = 8};
  auto place = chip->Get<Element>();
  place->loose = place->fitWidth = place->fitHeight = true;
  place->SetAnchors(0, 1, 0, 1);
  place->pivot = {.2f, .45f};
  auto text =
      Make::Text("Text", chip->object(), "", {.size = 21, .weight = Weight::EXTRA, .color = Palette::DEEP});
  text->raycastTarget = chip->Get<Image>()->raycastTarget = false;
  return text;
}

Ptr<LiveBackgroundNotice> LiveBackgroundNotice::Make(Ptr<SceneObject> parent,
                                                     std::vector<BattleConst::StageMode> stageModes) {
  auto text = Chip(parent);
  auto notice = text->object()->parent()->Add<LiveBackgroundNotice>();
  notice->StageModeList = std::move(stageModes);
  notice->_text = text;
  return notice;
}
void LiveBackgroundNotice::OnCreate() {
  if (auto launcher = BattleLauncher::Inst()) launcher->AddBackgroundNotice(Ptr<LiveBackgroundNotice>(this));
}
void LiveBackgroundNotice::ShowState() {
  constexpr const char* kTexts[] = {"", "ライブ中♪", "次のライブへ！", "ライブ終了！"};
  if (_text) _text->text = kTexts[int(_state)];
}
void LiveBackgroundNotice::OnUpdate() {
  using enum StageConst::StageProcess;
  State state = State::NONE;
  auto launcher = BattleLauncher::Inst();
  auto announces = [this](BattleConst::StageMode mode) {
    return std::find(StageModeList.begin(), StageModeList.end(), mode) != StageModeList.end();
  };
  if (launcher && launcher->IsRunningAsBackground() && BattleManager::HasInst() &&
      announces(launcher->CurrentBattleManager()->StageStatus().Data.StageMode)) {
    auto battle = launcher->CurrentBattleManager();
    auto process = battle->Process();
    auto& progress = battle->StartParams->Response.UserBattle;
    const bool isWin = process == FINISH_WIN_LINE || process == FINISH_WIN;
    if (process == PLAYING)
      state = State::PLAYING;
    else if (isWin && progress.BattleIndex < progress.BattleCount - 1)
      state = State::NEXT;
    else if (isWin || process == FINISH_LOSE_LINE || process == FINISH_LOSE)
      state = State::FINISH;
    else
      state = _state;
  }
  if (state != _state) {
    _state = state;
    ShowState();
  }
  if (state == State::NONE) object()->SetActive(false);
}

COMPONENT(AutoProgressBackgroundNotice)
FIELDS_IN(AutoProgressBackgroundNotice, Component, _text)

void AutoProgressBackgroundNotice::ShowAutoProgressAnim(Mode mode) {
  if (mode == _mode) return;
  _mode = mode;
  object()->SetActive(mode == Mode::PLAYING || mode == Mode::FINISH);
  _text->text = mode == Mode::PLAYING ? "撮影中♪" : "撮影完了！";
}
