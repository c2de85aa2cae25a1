/*
 * Reads a chat script and plays it message by message. Load splits the text into actions, runs the
 * setup one to fill the tables of speakers, stamps and images, and keeps the main one as lines.
 * Each Advance then runs commands until one yields a step, and leaves the message in _emitted.
 * _messageInfo is the draft that carries speaker and content from one command to the next.
 * Recorded choices are used up first; after them a live script stops at a select until Pick is
 * called.
 */
#include "Screens/Talk/Script/TalkScript.h"

#include "Screens/Talk/Script/TalkStamp.h"

using namespace Engine;

using Core = ScriptEngineCore;
using enum TalkMessageType;

// ---------------------------------------------------------------- loading
// A bracket that stays open takes the following lines in, up to the one that closes it.
static std::vector<ScriptLine> Grouped(const std::vector<std::string>& texts) {
  std::vector<ScriptLine> lines;
  std::string group;
  for (auto& text : texts) {
    // The search starts at the second character. The lines "[a", "b" and "c]" become the one text
    // "[a\nb\nc]".
    const bool isOpen = (!group.empty() || text.contains('[')) && text.find(']', 1) == text.npos;
    group += group.empty() ? text : "\n" + text;
    if (!isOpen) lines.emplace_back(std::exchange(group, {}));
  }
  return lines;
}
// A command that fails is logged and passed over.
template <class Command>
static void Guarded(Command run) {
  try {
    run();
  } catch (const std::exception&) {
    Errors::Report(std::current_exception());
  }
}

TalkScript::TalkScript(const std::string& script, const std::string& selectedOptionCsv, Mode mode,
                       bool isGroupRoom)
    : _mode(mode), _isGroupRoom(isGroupRoom) {
  // Pieces that are not numbers are left out: "2,x,1" gives 2 and 1.
  for (auto& piece : Split(selectedOptionCsv, ",", false))
    if (int option; Value(piece).Convert(option) == Conversion::OK) _selectOption.push_back(option);
  Load(script);
}
void TalkScript::Load(const std::string& script) {
  constexpr std::string_view HEADER = "---";
  std::map<std::string, std::vector<std::string>> actions;
  std::vector<std::string> preamble, *action = &preamble;
  for (auto& line : Split(Replace(script, "\r", "\n"), "\n", false)) {
    if (line.starts_with(HEADER)) {
      const std::string name = line.substr(HEADER.size());
      // Not guarded, unlike a failing command: a repeated name makes the constructor throw.
      if (actions.contains(name)) throw ScriptEngineException("アクション名が重複しています。" + name);
      action = &actions[name];
      // In an older script the lines before the first header belong to that header's action. The
      // swap leaves preamble empty, so later headers gain nothing. In other modes those lines are
      // dropped.
      if (_mode == Mode::OLDER) action->swap(preamble);
    } else if (line[0] != '#') {
      // Cuts blanks and tabs at the end; a line of blanks alone becomes empty, as npos + 1 is 0.
      action->push_back(line.substr(0, line.find_last_not_of(" \t") + 1));
    }
  }
  _main = Grouped(actions[Core::ACTION_MAIN]);
  // Without a setup action the return also skips the step to the second main line made below.
  if (!actions.contains(Core::ACTION_SETUP))
    return Log::Write(LogType::WARNING, Format("{0} : not found Setup Action. start ACTION_MAIN",
                                               _mode == Mode::OLDER ? "LoadOldScript" : "LoadScript"));

  for (auto& line : Grouped(actions[Core::ACTION_SETUP]))
    while (const auto command = line.TakeCommand())
      Guarded([&] { SetUpCommand(Split(*command, Core::ARGS_SEP)); });
  _exeProgress = 1;  // the stored scripts count on it
}
void TalkScript::SetUpCommand(const Args& args) {
  const auto values = Core::GetKeyValueParams(args, 2);
  if (!values.contains("name") || !values.contains("src")) return;
  const std::string &kind = args[1], &source = values.at("src"), name = Core::Text2Name(values.at("name"));
  // The first definition of a name stays; later ones are ignored.
  if (kind == "chara" && !_charaResourceIDs.Find(name)) _charaResourceIDs.Set(name, source);
  // Under "bg" the source is the number of a stamp, not an address; text that is no number gives
  // 0.
  if (kind == "bg" && !_stampResource.Find(name)) _stampResource.Set(name, Value(source).Or(0));
  if (kind == "image" && !_imgResources.Find(name)) _imgResources.Set(name, source);
}
// Gathers what has to be loaded as pictures. The set names an address once even if several names
// share it; stamps are absent, being kept as numbers.
std::set<std::string> TalkScript::PictureAddresses() const {
  std::set<std::string> addresses;
  for (auto* resources : {&_charaResourceIDs, &_imgResources})
    for (auto& [name, address] : *resources)
      if (!address.empty()) addresses.insert(address);
  return addresses;
}

// ---------------------------------------------------------------- stepping
// Only the commands before a line's text run; the text is then what the next message says.
TalkScript::Step TalkScript::Advance() {
  while (_exeProgress < _main.size()) {
    // Ends a script whose jumps go round without ever pausing, which would otherwise hold this
    // loop for good.
    if (_linesSincePause > LINE_LIMIT) return Step::END;
    ScriptLine& line = _main[_exeProgress];
    // Counts a line when it is entered, not once more for each further command on it.
    if (line.CmdPos == 0) ++_linesSincePause;
    if (const auto command = line.TakeCommand()) {
      std::optional<Step> step;
      // If the command throws, step stays empty and the loop goes on to the next command.
      Guarded([&] { step = MainCommand(Split(*command, Core::ARGS_SEP)); });
      // The line keeps its position, so the next Advance goes on with the command after this one.
      if (step) return *step;
      continue;
    }
    if (!line.Text.empty()) _messageInfo.message = TalkStamp::ToCombineStampText(line.Text);
    // Made ready to run from its first command again, in case a jump leads back here.
    line.Reset();
    ++_exeProgress;
  }
  return Step::RAN_OUT;
}
// An empty result lets Advance go on; a step makes it return to its caller. Unknown words do
// nothing.
std::optional<TalkScript::Step> TalkScript::MainCommand(const Args& args) {
  const std::string word = Core::GetArgsValue(args, 0), argument = Core::GetArgsValue(args, 1);
  if (word == "w") return Say();
  if (word == "select") return Select();
  if (word == "end" || word == "End") return Step::END;
  if (word == "image") {
    if (auto* address = _imgResources.Find(argument)) _messageInfo.imageAddress = *address;
    return Emit(TYPE_IMAGE);
  }
  if (auto* stampId = _stampResource.Find(argument); stampId && word == "bg") {
    _messageInfo.stampId = *stampId;
    return Emit(TYPE_STAMP);
  }
  // A missing name makes at() throw, which Guarded catches, and the speaker stays the same.
  if (word == "focus") Focus(args.at(1));
  if (word == "link" && args.size() > 1) DefineOption(args);
  if (word == "goto") SetJump(Core::Text2Name(argument));
  if (word == "delay") {
    _delayTime = Value(argument).Or(0.f);
    _messageInfo.delay = IsCatchingUp() ? 0 : _delayTime;
  }
  return {};
}
// Finds the target before it changes anything, so a missing label leaves the position as it was.
// The line being left is reset too, or a later return would resume it halfway.
void TalkScript::SetJump(const std::string& label) {
  if (label.empty()) throw ScriptEngineException(ScriptError::NO_LABEL);
  const auto target = std::ranges::find(_main, std::optional(label), &ScriptLine::Label);
  if (target == _main.end()) throw ScriptEngineException("ジャンプ先が見つかりませんでした。" + label);
  _main[_exeProgress].Reset();
  _exeProgress = target - _main.begin();
}

// ---------------------------------------------------------------- messages
void TalkScript::Focus(const std::string& name) {
  const bool isPlayer = name == "skip";
  auto* id = isPlayer ? nullptr : _charaResourceIDs.Find(name);
  // Compared with the former speaker, so it must come before unitId is overwritten. "skip" finds
  // no id, and the empty unitId is what marks the player.
  _messageInfo.oldEqual = id && *id == _messageInfo.unitId;
  _messageInfo.unitId = id ? *id : "";
  _messageInfo.name = _isGroupRoom && !isPlayer ? name : "";
}
// An idol's line is simply sent. The player's line uses up one recorded choice if there is one
// left, and starts a new turn only when it is said live for the first time.
TalkScript::Step TalkScript::Say() {
  if (!_messageInfo.IsPlayers()) return Emit(TYPE_NORMAL);
  // Kept in a variable because the next line may use up the last recorded choice.
  const bool isRecorded = IsCatchingUp();
  _readedOptionNum += isRecorded;
  _linkDict.clear();
  return Emit(TYPE_NORMAL, isRecorded || _mode != Mode::LIVE ? Step::MESSAGE : Step::NEW_TURN);
}
// Copies the draft, so that changes for the caller, such as a delay set to 0, do not touch it. A
// delay holds for one message: after a delay of 2, an idol's next live message has 2 and the one
// after it 0.
TalkScript::Step TalkScript::Emit(TalkMessageType type, Step step) {
  _messageInfo.type = type;
  _emitted = _messageInfo;
  if (IsCatchingUp() || _mode != Mode::LIVE || _emitted.IsPlayers()) _emitted.delay = 0;
  _messageInfo.delay = 0;
  return step;
}

// ---------------------------------------------------------------- choices
void TalkScript::DefineOption(const Args& args) {
  auto values = Core::GetKeyValueParams(args, 2);
  ScriptLink& link = _linkDict.emplace_back();
  link.Label = Core::Text2Name(args[1]);
  // The speaker at the time of the link, empty for the player; AnswerPick restores it.
  link.Sender = _messageInfo.unitId;
  link.SceneName = values["scene"];
  // Text goes before a stamp and a stamp before an image. An unknown stamp or image leaves the
  // type normal.
  if (values.contains("text")) {
    link.message = TalkStamp::ToCombineStampText(values["text"]);
  } else if (values.contains("bg")) {
    if (auto* stampId = _stampResource.Find(values["bg"])) link.type = TYPE_STAMP, link.stampId = *stampId;
  } else if (auto* address = _imgResources.Find(values["image"])) {
    link.type = TYPE_IMAGE;
    link.imageAddress = *address;
  }
}
// For an idol this is her reaction to the last pick. For the player it waits only in a live script
// with options and no record left; otherwise the recorded option is taken and said at once.
TalkScript::Step TalkScript::Select() {
  if (!_messageInfo.IsPlayers()) return AnswerPick();
  if (_mode == Mode::LIVE && !IsCatchingUp() && !_linkDict.empty()) return Emit(TYPE_SELECT, Step::CHOICE);
  TakeOption(TakeRecordedChoice());
  Guarded([this] { SetJump(_selectedLink.Label); });
  return Emit(TYPE_NORMAL);
}
size_t TalkScript::TakeRecordedChoice() {
  // Records count from 1, so 3 becomes index 2. A 0 wraps round to the largest size_t, which
  // TakeOption turns into the first option.
  if (IsCatchingUp()) return _selectOption[_readedOptionNum++] - 1;
  Log::Write(
      LogType::WARNING,
      Format(_mode == Mode::OLDER
                 ? "missing select data. select 0. _oldReadedOptionNum: {0} >= _oldSelectOption.Count: {1}"
                 : "missing select data. select 0. _readedOptionNum: {0} >= _selectOption.Count: {1}",
             int(_readedOptionNum), int(_selectOption.size())));
  return 0;
}
void TalkScript::TakeOption(size_t index) {
  if (_linkDict.empty()) throw ScriptEngineException(ScriptError::NO_LABEL);
  // An index beyond the options means the first one.
  _selectedIndex = index < _linkDict.size() ? index : 0;
  // The options are cleared with the same step, so the next links start a new list. Index and link
  // stay for AnswerPick.
  _selectedLink = std::exchange(_linkDict, {})[_selectedIndex];
  _messageInfo.message = _selectedLink.message;
}
// An option that leads to a screen makes no jump.
void TalkScript::Pick(size_t index) {
  TakeOption(index);
  // The step is not needed here; the call is made for the message it leaves in _emitted.
  Emit(TYPE_NORMAL);
  if (_selectedLink.SceneName.empty()) Guarded([this] { SetJump(_selectedLink.Label); });
}
// An idol takes her own option of the number that the player picked, else the player's.
TalkScript::Step TalkScript::AnswerPick() {
  // After a pick of index 1, an idol with two options takes her second; with only one, she takes
  // the link that the player chose.
  const ScriptLink link = _selectedIndex < _linkDict.size() ? _linkDict[_selectedIndex] : _selectedLink;
  _linkDict.clear();
  // Replaces only the content; speaker, name and delay of the draft stay.
  static_cast<TalkContent&>(_messageInfo) = link;
  if (!link.Sender.empty()) _messageInfo.unitId = link.Sender;
  // Only an id is known here, so the name is looked up backwards; rooms that are not groups show
  // none.
  for (auto& [name, id] : _charaResourceIDs)
    if (_isGroupRoom && id == _messageInfo.unitId) {
      _messageInfo.name = name;
      break;
    }
  Guarded([&] { SetJump(link.Label); });
  return Emit(link.type);
}
