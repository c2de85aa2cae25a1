// Reads one set of messages from its script, message by message. It knows speakers, options and jumps, and
// repeats the turns that the player has taken before; it shows nothing and takes no time.
//
//   ---Setup
//   [load chara name=ほのか src=unit_icon/unit_icon_100101.png]
//   ---Main
//   [:the first line after a set-up is passed over]
//   [focus ほのか][delay 1]起きてますか？
//   [w][focus skip][link はい text=起きてるよ][link いいえ text=寝てるよ][select]
#pragma once
#include <set>

#include "Libraries/Orrel/Skerry/Scripts/ScriptEngineCore.h"
#include "Screens/Talk/Script/TalkMessageData.h"

class TalkScript {
 public:
  static constexpr int LINE_LIMIT = 5000;   // between two pauses
  enum class Mode { LIVE, REPLAY, OLDER };  // the last two never ask the player
  enum class Step {
    MESSAGE,
    NEW_TURN,  // a message of the player's that the server has not heard of
    CHOICE,    // goes on after `Pick`
    END,
    RAN_OUT  // of lines, without an end
  };
  struct ScriptLink : TalkContent {
    std::string Label, Sender, SceneName;
  };

  TalkScript(const std::string& script, const std::string& selectedOptionCsv, Mode mode, bool isGroupRoom);
  Step Advance();
  void Pick(size_t index);
  void NotePause() { _linesSincePause = 0; }
  float TakeDelayTime() { return std::exchange(_delayTime, 0); }

  const TalkMessageData& Message() const { return _emitted; }
  const std::vector<ScriptLink>& Options() const { return _linkDict; }
  const std::string& ChosenScreen() const { return _selectedLink.SceneName; }  // empty: none
  bool IsCatchingUp() const { return _readedOptionNum < _selectOption.size(); }
  std::set<std::string> PictureAddresses() const;

 private:
  using Args = ScriptEngineCore::Args;
  using Lines = std::vector<ScriptLine>;
  void Load(const std::string& script);
  void SetUpCommand(const Args& args);
  std::optional<Step> MainCommand(const Args& args);
  void Focus(const std::string& name);
  void DefineOption(const Args& args);
  Step Say();
  Step Select();
  Step AnswerPick();
  size_t TakeRecordedChoice();
  void TakeOption(size_t index);
  Step Emit(TalkMessageType type, Step step = Step::MESSAGE);
  void SetJump(const std::string& label);

  Mode _mode;
  bool _isGroupRoom;
  Lines _main;
  size_t _exeProgress = 0;
  int _linesSincePause = 0;
  Engine::Map<std::string, std::string> _charaResourceIDs, _imgResources;
  Engine::Map<std::string, int> _stampResource;
  std::vector<int> _selectOption;  // the recorded turns; options count from 1
  size_t _readedOptionNum = 0;
  std::vector<ScriptLink> _linkDict;
  size_t _selectedIndex = 0;
  ScriptLink _selectedLink;
  TalkMessageData _messageInfo, _emitted;  // the one that is being built, and the last finished one
  float _delayTime = 0;
};
