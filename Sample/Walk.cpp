/*
 * Drives the running game through a list of screens and counts what goes wrong. For each screen
 * and each way of leaving it, the walker opens the screen, compares the surrounding frame with a
 * remembered one, leaves and expects to be at home again. Nearly every action is followed by
 * Settle, which waits for rest, collects logged errors and throws BackAtTitle when the game has
 * fallen back to the title. Faults are printed and counted while the walk goes on; a game that
 * never rests ends it at once.
 */
#include "Sample/Walk.h"

#include "Engine/Device/Files.h"
#include "Engine/Device/Settings.h"
#include "Engine/Device/Web.h"
#include "Engine/Ui/Play.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Sample/Controls.h"
#include "Sample/Server/Difficulty.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenNameToPathConverter.h"
#include "Scripts/Common/UI/BackKeyAcceptor.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

namespace Sample {
namespace {
using enum ScreenName;
using ScreenFlows::How;

constexpr size_t BUTTONS_OF_A_SCREEN = 12;
// The first limits how long Settle waits on the unscaled clock; the second replaces the usual
// delay of every request during the walk.
constexpr double SECONDS_TO_REST = 20, SECONDS_OF_A_REQUEST = .1;

ENUM(Way, BUTTON, BACK_KEY, FOOTER)

struct BackAtTitle {};  // the player was told, and has begun anew
// With either word in the setting, changed frames and falls back to the title are expected and not
// counted as faults.
bool HasGaps() {
  const std::string words = Settings::Text("SAMPLE_DIFFICULTY");
  return words.contains("gaps") || words.contains("spoilt");
}

// A value without a name is given as its number, so that a message can still be written for it.
template <class E>
std::string NameOf(E value) {
  auto* name = NamesOf(value).Find(int64_t(value));
  return name ? *name : std::to_string(int(value));
}
// Invalid stands for no changer as well as for no top scene.
ScreenName Present() {
  const auto changer = ScreenChanger::Current();
  const auto* top = changer ? changer->CurrentTopScene() : nullptr;
  return top ? ScreenName(top->SceneID) : Invalid;
}
WindowManager& Windows() { return *Common::Inst()->WindowManager; }
// One frame's answer: no scene change, no guard of any kind over touches, taps or windows, and no
// request under way. Settle asks for several such frames in a row, since a gap between two loads
// looks the same.
bool IsAtRest() {
  const auto& hub = *Common::Inst();
  const auto changer = ScreenChanger::Current();
  return changer && !changer->IsChangingScene() && !hub.Fade->IsTouchGuard() &&
         !hub.Fade->IsTouchGuardArea(~0u) && !hub.IsTapGuardEnabled() && !Windows().IsWindowGuardEnabled() &&
         WebCall::running == 0;
}
// The press lasts over a frame before the release, and two more frames pass before the caller
// looks at the result.
Task<> Tap(Vector2 place) {
  Input::Move(place);
  Input::Press();
  co_await NextFrame();
  Input::Release();
  co_await Frames(2);
}
Task<> GoBack() {  // not too soon after the last time
  // A press within the key's own time span would come too soon after the last one, so the wait is
  // a little longer than that span, on the clock that a paused game does not stop.
  co_await Seconds(BackKeyAcceptor::BACK_TIME_SPAN + .02f, Clock::UNSCALED);
  co_await PressBack();
  co_await Frames(2);
}

// Several labels can bear this name; the first whose place on the screen has an x above 0 counts.
// Empty if there is none.
std::string Title() {
  for (auto& label : Common::Inst()->GlobalCanvasRoot->GetAll<Label>())
    if (label->object()->name == "TitleText" && label->Get<Element>()->OnScreen().x > 0) return label->text;
  return {};
}
// What can be touched, and the title.
std::vector<std::string> DescribeFrame() {
  // Title and back key are entries like the controls, so a change in them shows up in the same
  // comparison.
  std::vector<std::string> frame{"the title " + Title()};
  if (!BackKeyAcceptor::BackKeyEnabled()) frame.push_back("a closed back key");
  for (auto& control : TouchableControls(Common::Inst()->GlobalCanvasRoot))
    // Banners turn their pages, and each gacha shows what it costs.
    if (!control.path.contains("/EventBanner/") &&
        !(Present() == Gacha && control.path.contains("/Resources/")))
      frame.push_back(control.path.substr(control.path.find("GlobalMenu/") + 11));
  // Without needs both lists sorted, and two frames with the same controls in another order must
  // be equal.
  std::ranges::sort(frame);
  return frame;
}
// Both lists must be sorted. Duplicates count: two equal entries in the first and one in the
// second leave one.
std::string Without(const std::vector<std::string>& all, const std::vector<std::string>& others) {
  std::vector<std::string> rest;
  std::ranges::set_difference(all, others, std::back_inserter(rest));
  return Join(", ", rest);
}

class Walker : public Object {
 public:
  // Must start at home, for the frame found here is stored as that of Home without asking which
  // screen is present.
  Task<> Begin() {
    co_await Settle();
    co_await CloseWindows();
    _frames[Home] = DescribeFrame();
  }
  Task<> Visit(ScreenName screen) {
    for (Way way : {Way::BUTTON, Way::BACK_KEY, Way::FOOTER}) {
      _place = NameOf(screen) + ", " + NameOf(way);
      try {
        // BackAtTitle ends only this way of leaving. Settle has entered the game again before
        // throwing it, so the next way can start as usual.
        co_await Visit(screen, way);
      } catch (const BackAtTitle&) {
        if (!HasGaps()) Tell("leads to the title");
      }
    }
  }
  int Faults() const { return _faults; }

 private:
  // With the hasty back key the screen may never appear, and that is no fault. Whatever happened,
  // the visit must end at home; if it does not, Home is reopened so that the next visit starts
  // from the right place.
  Task<> Visit(ScreenName screen, Way way) {
    co_await Open(screen, way == Way::BACK_KEY);
    if (Present() == screen) {
      Compare();
      if (way == Way::BUTTON) co_await TryButtons(screen);
      co_await Leave(way);
    } else if (way != Way::BACK_KEY)
      Tell("opens " + NameOf(Present()));
    if (Present() != Home) {
      Tell("leads to " + NameOf(Present()) + ", not home");
      co_await Reopen(Home);
    }
    Compare();
  }
  Task<> Open(ScreenName screen, bool isHasty) {
    ScreenFlows::Open(screen).Forget();
    // In haste, waits until the screen is present and a request is running, so that the back key
    // falls into the loading. It gives up after 120 frames and presses anyway.
    for (int i = 0; isHasty && i < 120 && (Present() != screen || WebCall::running == 0); ++i)
      co_await NextFrame();
    if (isHasty) co_await PressBack();
    co_await Settle();
    co_await CloseWindows();  // a first visit explains itself
  }
  Task<> Reopen(ScreenName screen) {
    co_await CloseWindows();
    ScreenFlows::Reopen(screen).Forget();
    co_await Settle();
    co_await CloseWindows();
  }
  Task<> Leave(Way way) {
    std::optional<Control> button;
    // The last match wins. Without a match the back key is used instead, so a screen lacking its
    // button is still left.
    for (auto& control : TouchableControls())
      if (control.path.ends_with(way == Way::FOOTER ? "/ButtonHome" : "/_btnReturn")) button = control;
    co_await (button && way != Way::BACK_KEY ? Tap(button->place) : GoBack());
    co_await Settle();
    for (int i = 0; i < 3 && Present() != Home; ++i) {  // over the screens that it leads back to
      co_await GoBack();
      co_await Settle();
    }
    co_await CloseWindows();
  }
  // The paths are gathered before the first tap, because taps change what can be touched. Global
  // controls and the return button are left out, repeated paths are kept once, and no more than
  // the first twelve are tried.
  Task<> TryButtons(ScreenName screen) {
    std::vector<std::string> paths;
    for (auto& control : TouchableControls())
      if (control.isButton && !control.path.contains("/GlobalCanvasRoot/") &&
          !control.path.ends_with("/_btnReturn") && std::ranges::count(paths, control.path) == 0)
        paths.push_back(control.path);
    if (paths.size() > BUTTONS_OF_A_SCREEN) paths.resize(BUTTONS_OF_A_SCREEN);
    const std::string place = _place, title = Title();
    for (auto& path : paths) {
      // The screen alone is not enough: one screen can change its content, so the title must match
      // and the button must still be touchable.
      const auto isThere = [&] {
        return Present() == screen && Title() == title &&
               std::ranges::count(TouchableControls(), path, &Control::path) > 0;
      };
      _place = place + ", " + path;
      for (bool isHasty : {true, false}) {  // first the back key follows at once
        // Looked up anew in each round, since the button may have moved or gone after the first
        // tap.
        const auto controls = TouchableControls();
        const auto control = std::ranges::find(controls, path, &Control::path);
        if (control == controls.end()) break;
        co_await Tap(control->place);
        if (isHasty) co_await PressBack();
        co_await Settle();
        co_await CloseWindows();
        // One step back is tried first; reopening the screen is the last resort that lets the
        // remaining buttons be tried.
        if (!isThere()) {
          co_await GoBack();
          co_await Settle();
          co_await CloseWindows();
        }
        if (!isThere()) co_await Reopen(screen);
      }
      Compare();
    }
    _place = place;
  }
  // Needs four frames at rest in succession: rest, rest, busy counts 1, 2, 0 and starts over. Past
  // the time limit it throws an error with the present tree, which no handler here catches, so the
  // walk ends.
  Task<> Settle() {
    const auto now = [] { return World::current->now[int(Clock::UNSCALED)]; };
    const double end = now() + SECONDS_TO_REST;
    for (int still = 0; still < 4; co_await NextFrame()) {
      still = IsAtRest() ? still + 1 : 0;
      if (now() > end) throw PlayError("walk: " + _place + ": the game does not go on\n" + Tree(false));
    }
    // Errors are taken out of the list, so each is told once, at the place where it arose. Those
    // that Twister claims as its own are passed over.
    for (auto& error : Errors::Take())
      if (!Twister::HasCaused(error)) Tell("error: " + error);
    // A touchable title button means that the game wants to go back to the title. He agrees,
    // enters again by the recorded steps and unwinds to Visit, as the steps still waiting belong
    // to a screen that is gone.
    for (auto& control : TouchableControls())
      if (control.path.ends_with("/_buttonTitle")) {
        co_await Tap(control.place);
        co_await Play(ProgramFolder() + "Sample/Play/Steps/enter.play");
        co_await CloseWindows();
        throw BackAtTitle();
      }
  }
  // Also what shows itself without a window, as a draw does, and goes on when it is tapped.
  Task<> CloseWindows() {
    // A closed back key is taken as the sign of such a show; it then needs a tap on something, not
    // the back key.
    const auto isShow = [] { return !BackKeyAcceptor::BackKeyEnabled(); };
    // Closing one window can open the next, so up to 40 rounds are made. If windows remain after
    // that, the last one in the list is blamed and all are closed by force.
    for (int i = 0; i < 40 && (isShow() || Windows().GetOpenWindowCount() > 0); ++i) {
      const auto controls = TouchableControls();
      co_await (isShow() && !controls.empty() ? Tap(controls[_random.Range(0, int(controls.size()))].place)
                                              : GoBack());
      co_await Settle();
    }
    if (Windows().GetOpenWindowCount() == 0) co_return;
    Tell("the back key does not close " + Windows().OpenWindows().back()->Name().Template);
    co_await Windows().CloseAllWindow();
  }

  // With the first time that the present screen was seen.
  void Compare() {
    const auto now = DescribeFrame();
    // try_emplace stores the frame only if the screen has none yet. A first visit thus compares
    // the frame with itself and finds nothing; later ones never overwrite it.
    const auto& first = _frames.try_emplace(Present(), now).first->second;
    if (now != first && !HasGaps())  // then it shows what the server has told
      Tell("around " + NameOf(Present()) + " is lacking: " + Without(first, now) +
           "; is new: " + Without(now, first));
  }
  void Tell(const std::string& fault) {
    ++_faults;
    std::fprintf(stderr, "walk: %s: %s\n", _place.c_str(), fault.c_str());
  }

  // The fixed seed makes every walk draw the same numbers.
  Random _random{1};
  std::string _place;
  std::map<ScreenName, std::vector<std::string>> _frames;
  int _faults = 0;
};
}  // namespace

// The names are taken by value, because the coroutine still reads them after its caller has gone
// on.
Task<> Walk(std::string screens) {
  auto usual = std::exchange(WebCall::delay, [](const WebRequest&) { return SECONDS_OF_A_REQUEST; });
  // Puts the usual delay back however the walk ends, by an exception too.
  const Finally restore([&] { WebCall::delay = std::move(usual); });
  Walker walker;
  co_await walker.Begin();
  for (auto& name : Split(screens, " ", false))
    co_await walker.Visit(ScreenNameToPathConverter::ConvertSceneNameToEnum(name).first);
  if (walker.Faults()) throw PlayError(Format("walk: {0} faults", walker.Faults()));
}
}  // namespace Sample
