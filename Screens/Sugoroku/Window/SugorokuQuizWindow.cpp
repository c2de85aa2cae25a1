#include "Screens/Sugoroku/Window/SugorokuQuizWindow.h"

#include "Scripts/Common/Icon/FavoriteIcon.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(SugorokuQuizWindow)
FIELDS_IN(SugorokuQuizWindow, VantorWindow, _textQuestion, _answer, _buttonSelect)
FIELDS_IN(SugorokuQuizAnswerParts, Component, _textAnswer, _toggleAnswer, _rootIcon, _favoriteIcon)

void SugorokuQuizAnswerParts::Init(int answerID, std::string answer, int unitID, int frameID,
                                   Action<int> onChoose) {
  _textAnswer->text = std::move(answer);
  _toggleAnswer->changed.Add(this, [=](bool isOn) {
    if (isOn) onChoose(answerID);
  });
  _favoriteIcon->object()->SetActive(frameID != 0);
  if (frameID)
    _favoriteIcon->Init(unitID, frameID);
  else
    UnitListIcon::Create(_rootIcon, IconSize::GOODS)->Set(unitID, 0, 0);
}

Task<int> SugorokuQuizWindow::Create(SugorokuQuiz quiz, Token flow) {
  auto window = co_await ShowWindow<SugorokuQuizWindow>(quiz).With(flow);
  co_return window && window->_isConfirmed ? window->_selectedAnswerID : 0;
}
void SugorokuQuizWindow::Init(const SugorokuQuiz& quiz) {
  _textQuestion->text = quiz.question;
  const bool namesPlayers = quiz.quiz_type == Sugoroku::QuizTypeRanking;
  const size_t count = std::min(quiz.answer.size(), _answer.size());
  const size_t rotation = size_t(Random::Shared().Range(0, int(count)));
  for (size_t row = 0; row < _answer.size(); ++row) {
    _answer[row]->object()->SetActive(row < count);
    if (row >= count) continue;
    auto& answer = quiz.answer[(rotation + row + 1) % count];
    _answer[row]->Init(answer.answer_id, answer.name, namesPlayers ? answer.favorite_unit_id : answer.unit_id,
                       namesPlayers ? answer.favorite_frame_id : 0, {this, &SugorokuQuizWindow::Select});
  }
  Select(0);
  _buttonSelect->OnlyOnClick(this, [this] {
    _isConfirmed = true;
    Close();
  });
}
void SugorokuQuizWindow::Select(int answerID) {
  _selectedAnswerID = answerID;
  _buttonSelect->interactable = answerID != 0;
}
