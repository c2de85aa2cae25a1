/*
 * Plays the game at random from one seeded generator. Each step first waits until something can be
 * touched, may order a fault for the next request, performs one act, pauses and then checks the
 * error log. The controls seen while waiting are kept, and the act chooses among them, so looking
 * must come before acting. How often each path was tapped is remembered and steers the choice
 * towards what is new. Every act is printed before it is carried out.
 */
#include "Sample/Wander.h"

#include "Engine/Device/Background.h"
#include "Engine/Device/Web.h"
#include "Engine/Ui/Input.h"
#include "Engine/Ui/InputField.h"
#include "Engine/Ui/Play.h"
#include "Sample/Controls.h"
#include "Sample/Server/Difficulty.h"
#include "Screens/SystemMenu/AccountDeleteConfirmWindow.h"

using namespace Engine;

namespace Sample {
namespace {
// Two kinds of dead end: 30 seconds with nothing to touch and no job or request running, or more
// than 300 steps in which the touchable controls stay the same.
constexpr double SECONDS_OF_DEAD_END = 30;
constexpr int STEPS_OF_DEAD_END = 300;
constexpr int STEPS_PER_DRAWING = 50;
constexpr Vector2 BESIDE_WINDOWS{20, Interface::HEIGHT / 2};
// One is drawn evenly from the seven, so the doubled entry comes up twice as often as the others.
constexpr const char* FAULTS[] = {"busy 1", "busy 1",    "refuse 1",  "cut 1",
                                  "cut 4",  "garbage 1", "time_out 1"};
// Picked to upset input handling: a negative number, one too large for 64 bits, a lone blank,
// format and markup signs, and a long name with a character outside the basic plane.
constexpr const char* TEXTS[] = {"1",
                                 "-1",
                                 "99999999999999999999",
                                 " ",
                                 "あいう",
                                 "{0}<b>%s",
                                 "🎤とても長い名前を入れてみるプロデューサーです"};

double Now() { return World::current->now[int(Clock::UNSCALED)]; }
// Found by what lies at the middle of the screen. Null if nothing is hit there or if it belongs to
// no window, so a window that leaves the middle free is not noticed.
Ptr<VantorWindow> FrontWindow() {
  const auto front = Interface::Hit({Interface::WIDTH / 2, Interface::HEIGHT / 2});
  return front ? front->object()->GetInParents<VantorWindow>() : nullptr;
}
// The window for deleting the account counts as well, so that both are answered with care.
bool IsAskedToEndTheGame() {
  const auto window = FrontWindow();
  const auto asksToQuit = [](auto& label) { return label->text == "ゲームを終了しますか？"; };
  return window && (window->Get<AccountDeleteConfirmWindow>() ||
                    std::ranges::any_of(window->object()->GetAll<Label>(), asksToQuit));
}

// Holds the press for the given number of frames and moves after each. With 8 frames and 70 units
// a frame, a drag covers 560 units.
Task<> Touch(Vector2 place, int frames = 1, Vector2 movePerFrame = {}) {
  Input::Move(place);
  Input::Press();
  while (frames-- > 0) {
    co_await NextFrame();
    Input::Move(place = place + movePerFrame);
  }
  Input::Release();
  co_await NextFrame();
}

class Wanderer : public Object {
 public:
  Wanderer(int seed, BreakServer breakServer) : _random(seed), _breakServer(std::move(breakServer)) {}

  Task<> TakeStep() {
    ++_step;
    co_await LookAround();
    // Without a breakServer no number is drawn here, so the same seed then leads to another
    // course.
    if (_breakServer && Chance(1)) BreakNextRequest();
    co_await Act();
    // A little more than half of the pauses are so short that the next act can fall into a running
    // transition.
    co_await Frames(Chance(55) ? _random.Range(0, 12) : _random.Range(15, 40));
    if (_step % STEPS_PER_DRAWING == 0) {
      co_await EndOfFrame();
      Interface::Draw();
    }
    // The list is only read, not emptied, so errors that Twister caused stay in it and are passed
    // over again in each step.
    if (!std::ranges::all_of(Errors::list, Twister::HasCaused)) Fail("an error in the log");
  }
  size_t ControlsTried() const { return _taps.size(); }

 private:
  Task<> LookAround() {
    double idleSince = Now();
    auto controls = TouchableControls();
    for (; controls.empty(); controls = TouchableControls()) {
      // Work in the background restarts the clock, so slow loading is not mistaken for a dead end.
      if (BackgroundJob::running > 0 || WebCall::running > 0) idleSince = Now();
      if (Now() - idleSince > SECONDS_OF_DEAD_END) Fail("nothing can be touched");
      // Something that does not look touchable may wait for a tap anywhere. While the game asks
      // whether to quit, a blind tap might hit the wrong answer, so none is made.
      if (Chance(10) && !IsAskedToEndTheGame()) co_await (Chance(10) ? Back() : TapAnywhere());
      co_await Frames(_random.Range(1, 10));
    }
    // Only a changed list counts as progress; a tap that leaves the same controls brings the dead
    // end nearer.
    if (controls != _controls) _stepOfLastChange = _step;
    if (_step - _stepOfLastChange > STEPS_OF_DEAD_END) Fail("nothing leads away from here");
    _controls = std::move(controls);
  }
  // The chances are drawn one after another, so each applies only to what the earlier ones left
  // over. This is a plain function that returns the task of the chosen act; its local control is
  // gone before that task ends, which is why the acts take controls by value.
  Task<> Act() {
    // Neither answer touches a button of the window, so the question can never be confirmed.
    if (IsAskedToEndTheGame()) return Chance(50) ? Back() : Touch(BESIDE_WINDOWS);
    if (Chance(FrontWindow() ? 4 : 1)) return Back();
    if (InputField::current() && Chance(70)) return Type();
    if (Chance(5)) return TapAnywhere();
    const Control control = ChooseControl();
    if (Chance(4)) return Drag(control);
    if (Chance(3)) return Hold(control);
    // Drags and holds have returned above and do not count, so a control only dragged is still
    // new. In acts with two controls just the first is counted.
    ++_taps[control.path];
    if (Chance(10)) return TapBoth(control, control);
    if (Chance(8)) return TapBoth(control, ChooseControl());
    if (Chance(FrontWindow() ? 6 : 2)) return TapAndLeave(control);
    if (Chance(4)) return TapWithTwoFingers(control, ChooseControl());
    Tell("tap " + control.path);
    return Touch(control.place);
  }
  // An untried control weighs 4, one tapped once 1, one tapped four times .25. Global ones get a
  // fiftieth of that: .08 when new. Equal controls divide the weight, so four untried rows weigh 1
  // each and a long list does not drown the rest. The count is at least 1, as the control comes
  // from the list.
  float Appeal(const Control& control) const {
    const auto taps = _taps.find(control.path);
    const float novelty = taps == _taps.end() ? 4 : 1.f / taps->second;
    const bool leadsAway = control.path.contains("/GlobalCanvasRoot/");  // he stays in a mode for a while
    return novelty * (leadsAway ? .02f : 1) / std::ranges::count(_controls, control);  // rows share theirs
  }
  // Draws in proportion to appeal by way of running sums. Weights 4, 1 and .08 give sums 4, 5 and
  // 5.08; a draw of .9 means 4.572, and the first sum not below it is the second. The list must
  // not be empty, which LookAround ensures.
  Control ChooseControl() {
    std::vector<float> sums;
    float sum = 0;
    for (auto& control : _controls) sums.push_back(sum += Appeal(control));
    return _controls[std::ranges::lower_bound(sums, _random.Unit() * sum) - sums.begin()];
  }

  Task<> TapBoth(Control first, Control second) {
    Tell("tap " + first.path + " and at once " + (first == second ? "again" : second.path));
    co_await Touch(first.place);
    co_await Frames(_random.Range(0, 4));
    co_await Touch(second.place);
  }
  Task<> TapAndLeave(Control control) {
    Tell("tap " + control.path + " and at once back");
    co_await Touch(control.place);
    co_await Frames(_random.Range(0, 4));
    co_await PressBack();
  }
  Task<> TapWithTwoFingers(Control first, Control second) {
    Tell("tap " + first.path + " together with " + second.path);
    // Both fingers go down in the same frame and up in the next.
    for (auto phase : {TouchPhase::BEGAN, TouchPhase::ENDED}) {
      Input::Touch(0, phase, first.place);
      Input::Touch(1, phase, second.place);
      co_await NextFrame();
    }
  }
  Task<> TapAnywhere() {
    // The log counts y from the opposite edge to the input, hence the subtraction when touching.
    const int x = _random.Range(0, int(Interface::WIDTH)), y = _random.Range(0, int(Interface::HEIGHT));
    Tell(Format("tap {0},{1}", x, y));
    return Touch({float(x), Interface::HEIGHT - y});
  }
  Task<> Drag(Control control) {
    Tell("drag " + control.path);
    return Touch(control.place, 8, {_random.Range(-70.f, 70.f), _random.Range(-50.f, 50.f)});
  }
  Task<> Hold(Control control) {
    Tell("hold " + control.path);
    return Touch(control.place, 70);
  }
  Task<> Type() {
    const std::string text = OneOf(TEXTS);
    Tell("type " + text);
    // In the other cases the text is typed into a field that keeps what it already holds.
    if (Chance(70)) InputField::current()->Set("");
    Input::Type(text);
    co_await NextFrame();
  }
  Task<> Back() {
    Tell("back");
    return PressBack();
  }
  void BreakNextRequest() {
    const std::string fault = OneOf(FAULTS);
    Tell("fault " + fault);
    _breakServer(fault);
  }

  // Draws 0 to 99, so a chance of 4 holds for 0, 1, 2 and 3.
  bool Chance(int percent) { return _random.Range(0, 100) < percent; }
  const char* OneOf(std::span<const char* const> all) { return all[_random.Range(0, int(all.size()))]; }
  void Tell(const std::string& what) const {
    std::fprintf(stderr, "%d (frame %d): %s\n", _step, World::current->frame, what.c_str());
  }
  [[noreturn]] void Fail(const std::string& why) const {
    // The steps seldom draw, so the screen is drawn afresh to make the saved picture show the
    // moment of failure.
    Interface::Draw();
    Pictures::Save(Interface::screen(), "wander.png");
    throw PlayError("wander: " + why + "\n" + Tree(false));
  }

  Random _random;
  BreakServer _breakServer;
  std::map<std::string, int> _taps;  // by path
  std::vector<Control> _controls;
  int _step = 0, _stepOfLastChange = 0;
};
}  // namespace

Task<> Wander(int seed, int steps, BreakServer breakServer) {
  Wanderer wanderer(seed, std::move(breakServer));
  for (int i = 0; i < steps; ++i) co_await wanderer.TakeStep();
  std::fprintf(stderr, "wandered %d steps over %zu controls\n", steps, wanderer.ControlsTried());
}
}  // namespace Sample
