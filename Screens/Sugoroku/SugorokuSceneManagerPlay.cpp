// Turns: by hand or by themselves, and the quiz that must be answered before the next one.
#include "Screens/Sugoroku/SugorokuAPI.h"
#include "Screens/Sugoroku/SugorokuSceneManager.h"
#include "Screens/Sugoroku/SugorokuTurn.h"
#include "Screens/Sugoroku/Window/SugorokuQuizWindow.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/UnlessDropped.h"
#include "Scripts/Common/Window/ShowRewards.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

// The play button has a second use. While the controls are held it starts nothing but raises
// _quizResumed, which wakes ChooseQuizAnswer if that is waiting after its window was closed.
Task<> SugorokuSceneManager::OnClickPlay() {
  if (!_isEnableControl) co_return _quizResumed();
  // An unanswered quiz comes before the next roll.
  if (_pendingQuiz) co_return co_await AnswerQuiz(*_pendingQuiz);
  // Dice are needed at home only; away from home a count of 0 still rolls.
  if (!_data->UserSugoroku.IsOnOwnMap() || _data->UserSugoroku.dice > 0) co_return co_await RollDice();
  Tell("確認", "サイコロが足りません");
  SetAuto(false);
}
Task<> SugorokuSceneManager::RollDice() {
  // Held across all rerolls, so no other action gets in between; each REROLL sends a new request.
  auto hold = HoldControls();
  for (auto end = SugorokuTurn::End::REROLL; end == SugorokuTurn::End::REROLL;)
    end = co_await _turn->Play(co_await Await(SugorokuAPI::RollDice()));
}

// ---------------------------------------------------------------- automatic play
void SugorokuSceneManager::SetAuto(bool on) {
  // The icon is the state itself: IsAuto reads it, so it is set before the run begins.
  _imageAutoEnable->SetActive(on);
  // Renewed for off as well as on, since the loop of StartAutoPlay doesn't look at the icon and is
  // stopped from outside by its token.
  const Token run = _autoPlay.Renew(token());
  if (on) StartAutoPlay(run).Forget();
}
Task<> SugorokuSceneManager::StartAutoPlay(Token cancel) {
  constexpr float WAIT_MAX = 1;  // so long a window stays open
  auto windows = Common::Inst()->WindowManager;
  for (float waitTime = 0; _data->UserSugoroku.IsOnOwnMap() || _data->UserSugoroku.dice > 0;
       co_await NextFrame(cancel)) {
    // Each continue still waits for the next frame, in the loop's last clause.
    if (windows->GetOpenWindowCount(LayerName::OVERLAY) > 0) continue;  // an error is the player's to settle
    if (windows->IsWindowControl()) {
      // Time adds up over frames with a window open: at 0.25 s a frame, the fourth reaches 1 and
      // the windows are closed.
      if ((waitTime += World::current->delta) < WAIT_MAX) continue;
      co_await windows->CloseAllWindow(LayerName::MAIN);
    }
    waitTime = 0;
    // Pressed on during a running turn as well, which is harmless to the turn and lets a waiting
    // quiz notice that automatic play is on.
    _buttonPlay->Press();
  }
  SetAuto(false);
}

// ---------------------------------------------------------------- the quiz
// If the answer is dropped, the quiz stays pending and the play button asks it again.
Task<> SugorokuSceneManager::AnswerQuiz(SugorokuQuiz quiz) {
  auto hold = HoldControls();
  // The parameter is a copy because OnClickPlay passes the content of _pendingQuiz itself, which
  // is written and reset here.
  _pendingQuiz = quiz;
  const int answerId = co_await ChooseQuizAnswer(quiz);
  if (co_await UnlessDropped(SendQuizAnswer(answerId), token())) _pendingQuiz.reset();
}
Task<int> SugorokuSceneManager::ChooseQuizAnswer(SugorokuQuiz quiz) {
  constexpr int AUTO_ANSWER_ID = 1;
  // Closing the window without a choice gives 0; the loop then waits for the play button and
  // checks IsAuto again before it reopens the window. A quiz without answers skips all this and
  // takes the fixed id.
  while (!IsAuto() && !quiz.answer.empty()) {
    if (const int chosen = co_await SugorokuQuizWindow::Create(quiz, token())) co_return chosen;
    co_await _quizResumed.Once(token());
  }
  co_await Common::Inst()->WindowManager->CloseAllWindow(LayerName::MAIN);
  co_return AUTO_ANSWER_ID;
}
Task<> SugorokuSceneManager::SendQuizAnswer(int answerId) {
  const APIResult reply = co_await Await(SugorokuAPI::AnswerQuiz(answerId));
  // A wrong answer is a reply without QuizReward. The task still ends normally, so AnswerQuiz
  // clears the pending quiz then too.
  if (!reply.ContainsKey("QuizReward")) co_return void(Tell("残念！", "不正解でした"));
  ReadResultAndSetAchievementBadgeActive(reply["UserData"]);
  _data->ReadPlayer(reply);
  std::vector<GiftData> gifts;
  for (auto& reward : reply["QuizReward"].Rows<SugorokuReward>()) gifts.push_back(reward.Gift());
  ShowRewards({.added = gifts}, {.Title = "クイズ正解！"});
  UpdateUI();
}
