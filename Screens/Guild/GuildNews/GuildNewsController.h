// The group's news board: a ticker of its message and latest events, which unfolds into the whole log. There
// leader and sub-leaders write the message.
#pragma once
#include "Screens/Guild/GuildNews/GuildLogParts.h"

class CachedVerticalList;

class GuildNewsController : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(std::vector<GuildLog> logs, Engine::Action<std::string> saveMessage);

 private:
  void ShowMessage();
  std::vector<std::string> TickerLines() const;
  Engine::Task<> RunTicker();
  void Unfold(bool isFull);

  Engine::Ptr<Engine::Button> _oneLineButton, _foldButton, _inputButton;
  Engine::Ptr<Engine::SceneObject> _fullView, _rowTemplate, _rootNotExist;
  Engine::Ptr<Engine::Label> _tickerText, _textMessage, _textUpdateTime;
  Engine::Ptr<CachedVerticalList> _list;

  std::vector<GuildLog> _logs;
};
