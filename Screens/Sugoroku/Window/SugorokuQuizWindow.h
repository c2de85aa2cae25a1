// A question with three answers. Only the server knows the right one.
#pragma once
#include "Screens/Sugoroku/SugorokuRecords.h"
#include "Scripts/Common/Window/VantorWindow.h"

class FavoriteIcon;

class SugorokuQuizAnswerParts : public Engine::Component {
 public:
  HAS_FIELDS
  // With a frame it shows a player, without one an idol.
  void Init(int answerID, std::string answer, int unitID, int frameID, Engine::Action<int> onChoose);

 private:
  Engine::Ptr<Engine::Label> _textAnswer;
  Engine::Ptr<Engine::Toggle> _toggleAnswer;
  Engine::Ptr<Engine::SceneObject> _rootIcon;
  Engine::Ptr<FavoriteIcon> _favoriteIcon;
};

class SugorokuQuizWindow : public VantorWindow {
 public:
  HAS_FIELDS
  // The id of the answer; 0 when it was closed without one.
  static Engine::Task<int> Create(SugorokuQuiz quiz, Engine::Token flow);
  void Init(const SugorokuQuiz& quiz);

 protected:
  void OnOpenCompleted() override { _buttonBackground->interactable = false; }

 private:
  void Select(int answerID);

  Engine::Ptr<Engine::Label> _textQuestion;
  std::vector<Engine::Ptr<SugorokuQuizAnswerParts>> _answer;
  Engine::Ptr<Engine::Button> _buttonSelect;
  int _selectedAnswerID = 0;
  bool _isConfirmed = false;
};
