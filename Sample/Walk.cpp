#include "Sample/Walk.h"

#include "Engine/Ui/Input.h"
#include "Engine/Ui/Play.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Sample/Controls.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Network/NetManager.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/UI/BackKeyAcceptor.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

namespace Sample {
namespace {
using enum ScreenName;
// Those that need nothing to begin with.
constexpr ScreenName SCREENS[] = {
    Field,     Territory,   Gacha,       Assistant,           UserRanking, Unit,       UnitTrust,  LevelSync,
    GiftPack,  Market,      Labyrinth,   Tower,               Galge_Top,   Guild,      PvpTop,     Pvp,
    PvpHigh,   PvpExtra,    PvpSurvival, PvpGlory,            Sugoroku,    Legion,     TheaterRoom, TheaterRoom_Story,
    MusicList, UnitGallery, Hotel,       TheaterRoom_Character, PartyRegister};
constexpr int BUTTONS_OF_A_SCREEN = 10;
constexpr double SECONDS_TO_REST = 20;

ENUM(Way, BACK_KEY, OWN_BUTTON, FOOTER, IN_MID_REQUEST)

Task<> Tap(Vector2 place) {
  Input::Move(place);
  Input::Press();
  co_await NextFrame();
  Input::Release();
  co_await NextFrame();
}
Task<> GoBack() {  // not too soon after the last time
  co_await Seconds(BackKeyAcceptor::BACK_TIME_SPAN + .05f, Clock::REAL);
  co_await PressBack();
}
ScreenName Present() {
  const auto changer = ScreenChanger::Current();
  const auto* top = changer ? changer->CurrentTopScene() : nullptr;
  return top ? ScreenName(top->SceneID) : Invalid;
}
bool HasWindow() { return Common::Inst()->WindowManager->GetOpenWindowCount() > 0; }
bool IsAtRest() {
  const auto hub = Common::Inst();
  const auto changer = ScreenChanger::Current();
  return changer && !changer->IsChangingScene() && !hub->Fade->IsTouchGuard() && !hub->Fade->IsTouchGuardArea(~0u) &&
         !hub->NetManager->IsLoading() && !hub->WindowManager->IsWindowGuardEnabled();
}
bool IsOfTheFrame(const Control& control) {
  return control.path.contains("GlobalCanvasRoot") && !control.path.contains("/EventBanner/");  // it moves
}

class Walker : public Object {
 public:
  Task<> Visit(ScreenName screen) {
    _screen = NamesOf(screen).Find(int64_t(screen))->c_str();
    std::optional<std::string> firstFrame;
    for (Way way : {Way::BACK_KEY, Way::OWN_BUTTON, Way::FOOTER, Way::IN_MID_REQUEST}) {
      _way = NamesOf(way).Find(int64_t(way))->c_str();
      ScreenChanger::Current()->Execute(screen);
      if (way == Way::IN_MID_REQUEST) {
        co_await Frames(3);
        co_await GoBack();
      }
      co_await Settle();
      if (Present() == screen) {
        co_await CloseWindows();  // a first visit explains itself
        if (way != Way::IN_MID_REQUEST) Compare(firstFrame, "its frame");
        if (way == Way::BACK_KEY || way == Way::OWN_BUTTON) co_await TryButtons(screen);
        co_await Leave(way);
      }
      if (Present() != Home) {
        Tell(Format("leads to {0}, not home", int(Present())));
        ScreenChanger::Current()->Execute(Home, {}, LoadSceneMode::Single);
        co_await Settle();
      }
      co_await CloseWindows();
      Compare(_home, "the frame of the home screen");
    }
  }
  Task<> BeginAtHome() {
    co_await Settle();
    co_await CloseWindows();
    Compare(_home, "");
  }
  int Faults() const { return _faults; }

 private:
  Task<> Leave(Way way) {
    if (way == Way::FOOTER) {
      if (auto home = FindControl("ButtonHome")) co_await Tap(home->place);
    } else if (way == Way::OWN_BUTTON) {
      const auto own = FindControl("ButtonReturn", "ButtonBack", "_btnReturn", "_buttonBack", "_btnBack");
      co_await (own ? Tap(own->place) : GoBack());
    } else
      co_await GoBack();
    co_await Settle();
    for (int i = 0; i < 3 && Present() != Home && IsAtRest(); ++i) {  // what it was opened over
      co_await GoBack();
      co_await Settle();
    }
  }
  // Each opens its window twice: the first time the back key follows at once.
  Task<> TryButtons(ScreenName screen) {
    std::vector<std::string> paths;
    for (auto& control : TouchableControls())
      if (!IsOfTheFrame(control) && control.isButton && std::ranges::count(paths, control.path) == 0)
        paths.push_back(control.path);
    if (paths.size() > BUTTONS_OF_A_SCREEN) paths.resize(BUTTONS_OF_A_SCREEN);
    for (auto& path : paths)
      for (bool isHasty : {true, false}) {
        const auto controls = TouchableControls();
        const auto control = std::ranges::find(controls, path, &Control::path);
        if (control == controls.end()) break;
        _button = path;
        co_await Tap(control->place);
        if (isHasty) co_await PressBack();
        co_await Settle();
        co_await CloseWindows();
        for (int i = 0; i < 3 && Present() != screen && Present() != Home; ++i) {
          co_await GoBack();
          co_await Settle();
          co_await CloseWindows();
        }
        if (Present() != screen) {
          ScreenChanger::Current()->Execute(screen, {}, LoadSceneMode::Single);
          co_await Settle();
          co_await CloseWindows();
        }
      }
    _button.clear();
  }
  Task<> Settle() {
    const double end = World::current->now[int(Clock::UNSCALED)] + SECONDS_TO_REST;
    for (int still = 0; still < 20; co_await NextFrame()) {
      still = IsAtRest() ? still + 1 : 0;
      if (World::current->now[int(Clock::UNSCALED)] > end) {
        Tell("does not come to rest");
        throw PlayError("walk: the game does not go on\n" + Tree(false));
      }
    }
    for (auto& error : Errors::Take()) Tell("an error: " + error);
  }
  Task<> CloseWindows() {
    for (int i = 0; i < 10 && HasWindow(); ++i) {
      co_await GoBack();
      co_await Frames(30);
      co_await Settle();
    }
    if (HasWindow()) {
      Tell("a window does not close: " +
           *NamesOf(WindowName()).Find(int64_t(Common::Inst()->WindowManager->OpenWindows().back()->Name())));
      co_await Common::Inst()->WindowManager->CloseAllWindow();
    }
  }
  template <class... Names>
  static std::optional<Control> FindControl(const Names&... names) {
    for (auto& control : TouchableControls())
      if ((control.path.ends_with(std::string("/") + names) || ...)) return control;
    return {};
  }

  // What of the frame can be touched, and where.
  static std::string Frame() {
    std::string frame = BackKeyAcceptor::BackKeyEnabled() ? "" : "no back key\n";
    for (auto& control : TouchableControls())
      if (IsOfTheFrame(control))
        frame += Format("{0} {1},{2}\n", control.path, int(control.place.x), int(control.place.y));
    return frame;
  }
  void Compare(std::optional<std::string>& first, const std::string& what) {
    const std::string now = Frame();
    if (!first) first = now;
    if (*first == now) return;
    std::string changes;
    const auto before = Split(*first, "\n"), after = Split(now, "\n");
    for (auto& line : before)
      if (std::ranges::count(after, line) == 0) changes += " -" + line;
    for (auto& line : after)
      if (std::ranges::count(before, line) == 0) changes += " +" + line;
    Tell(what + " differs:" + changes);
  }
  void Tell(const std::string& fault) {
    ++_faults;
    std::fprintf(stderr, "walk: %s, %s%s: %s\n", _screen, _way, (_button.empty() ? "" : ", " + _button).c_str(),
                 fault.c_str());
  }

  const char *_screen = "Home", *_way = "";
  std::string _button;
  std::optional<std::string> _home;
  int _faults = 0;
};
}  // namespace

Task<> Walk(std::string screens) {
  Walker walker;
  co_await walker.BeginAtHome();
  std::vector<ScreenName> route;
  for (auto& name : Split(screens, " ", false)) route.push_back(ScreenName(NamesOf(ScreenName()).Parse(name)));
  if (route.empty()) route.assign(std::begin(SCREENS), std::end(SCREENS));
  for (auto screen : route) co_await walker.Visit(screen);
  if (walker.Faults()) throw PlayError(Format("walk: {0} faults", walker.Faults()));
}
}  // namespace Sample
