#include "Screens/Talk/Script/TalkScriptEngine.h"

#include "Screens/Chat/ChatManager.h"
#include "Screens/Talk/Room/TalkMessageList.h"
#include "Screens/Talk/Room/TalkRoomReplyView.h"
#include "Screens/Talk/TalkAPI.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/Network/UnlessDropped.h"
#include "Scripts/Common/SceneTemplates/TransitionSceneChanger.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/Window/VantorWindow.h"

using namespace Engine;

using Step = TalkScript::Step;
using enum TalkMessageType;

FIELDS_IN(TalkScriptEngine, Component, _infScrRect, _selectView)

static constexpr float PLAYER_DELAY = .1f;

void TalkScriptEngine::Construct(Ptr<VantorWindow> window, Ptr<TalkAPI> api) {
  _window = window;
  _api = api;
}
void TalkScriptEngine::Stop() {
  _playing.Renew(token());
  _room = {};
  _exeDelay = 0;
  _isLayingOut = _selectMessage = false;
  _api->TalkEndAction = {};
  _selectView->Close();
  _infScrRect->Clear();
}
void TalkScriptEngine::LoadScript(Room room) {
  Stop();
  auto& records = _api->UserTalkMessageList;
  auto script = std::make_shared<TalkScript>(
      _api->MstTalkMessageSet.message_set,
      records.empty() ? "" : records[records.size() - 1].selected_option_csv,
      room.IsNewMessage ? TalkScript::Mode::LIVE : TalkScript::Mode::REPLAY, room.IsGroup);
  _room = room;
  _messageId = _api->MstTalkMessageSet.message_id;
  (room.IsNewMessage ? PlayLive(script, _playing.token()) : Replay(script, _playing.token())).Forget();
}
bool TalkScriptEngine::CanLoadOldScript() const {
  return _room.Id != 0 && !_isLayingOut && (!_room.IsNewMessage || _selectMessage);
}
bool TalkScriptEngine::LoadOldScript(const std::string& message, const std::string& selectOption) {
  if (!CanLoadOldScript()) return false;
  Replay(std::make_shared<TalkScript>(message, selectOption, TalkScript::Mode::OLDER, _room.IsGroup),
         _playing.token())
      .Forget();
  return true;
}
void TalkScriptEngine::SkipTalk() {
  _typingLeft = 0;
  _exeDelay = COMMAND_WHAIT_LIMIT;
}

Task<> TalkScriptEngine::LoadPictures(Script script, Token playing) {
  for (auto& address : script->PictureAddresses())
    if (!_pictures.Find(address))
      _pictures.Set(address, co_await TryLoadSprite(address, token()).With(playing));
}
TalkMessageData TalkScriptEngine::WithPictures(TalkMessageData message) const {
  auto orNone = [](const Picture* picture) { return picture ? *picture : Picture(); };
  message.spIcon = orNone(_pictures.Find(message.unitId));
  if (message.type == TYPE_IMAGE) message.spImage = orNone(_pictures.Find(message.imageAddress));
  if (message.type == TYPE_STAMP)
    message.spImage = orNone(ChatManager::Inst()->StampDict().Find(message.stampId));
  return message;
}

Task<> TalkScriptEngine::Replay(Script script, Token playing) {
  _isLayingOut = true;
  co_await LoadPictures(script, playing);
  std::vector<TalkMessageData> messages;
  while (script->Advance() == Step::MESSAGE) messages.push_back(WithPictures(script->Message()));
  if (!messages.empty()) messages.back().isEnd = true;
  _infScrRect->InsertAtTop(std::move(messages));
  _isLayingOut = false;
}

// ---------------------------------------------------------------- an unread set
Task<> TalkScriptEngine::PlayLive(Script script, Token playing) {
  co_await LoadPictures(script, playing);
  for (Step step; (step = script->Advance()) != Step::END;) {
    if (step == Step::RAN_OUT) co_return;
    if (step == Step::NEW_TURN)
      _api->SaveSelectMessage(_room.Id, _messageId, 1, script->Message().message).Forget();
    Append(script->Message());
    if (script->IsCatchingUp()) continue;
    co_await Reveal(script->TakeDelayTime(), playing);
    if (step == Step::CHOICE) co_await Choose(script, playing);
    co_await Rest(playing);
    script->NotePause();
  }
  // The choice may be of an earlier visit, which ended without its reward.
  if (const std::string& link = script->ChosenScreen(); !link.empty())
    _api->TalkEndAction = {this, [this, link] { LeadTo(link); }};
  FinishLive();
}
void TalkScriptEngine::Append(const TalkMessageData& message) {
  if (message.type != TYPE_SELECT)
    SoundManager::Inst()->PlayCommonSE(message.IsPlayers() ? SoundData::SE::SE_COMMON_TALK_NOTIFICATION
                                                           : SoundData::SE::SE_COMMON_TALK_ARRIVED);
  _infScrRect->Add(WithPictures(message));
}
Task<> TalkScriptEngine::Reveal(float delayTime, Token playing) {
  TalkMessageData message = _infScrRect->Messages().back();
  _typingLeft = message.IsPlayers() ? std::min(delayTime, PLAYER_DELAY) : delayTime;
  for (; _typingLeft > 0; _typingLeft -= World::current->fixedStep) co_await NextFixedStep(playing);
  if (std::exchange(message.delay, 0) > 0) _infScrRect->ReplaceLast(message);
}
Task<> TalkScriptEngine::Rest(Token playing) {
  do co_await NextFixedStep(playing);
  while (++_exeDelay < COMMAND_WHAIT_LIMIT);
  _exeDelay = 0;
}
Task<> TalkScriptEngine::Choose(Script script, Token playing) {
  Completion<size_t> picked(this);
  _selectView->Init();
  for (size_t index = 0; auto& option : script->Options())
    _selectView->SetLinkMessage(option.message, !option.SceneName.empty(),
                                {this, [picked, number = index++] { picked.Set(number); }});
  _selectView->Open();
  _infScrRect->ScrollToBottom();

  _selectMessage = true;
  const size_t index = co_await picked.With(playing);
  _selectMessage = false;
  _selectView->Close();
  script->Pick(index);
  _infScrRect->ReplaceLast(script->Message());

  const bool isSaved = co_await UnlessDropped(
      _api->SaveSelectMessage(_room.Id, _messageId, int(index) + 1, script->Message().message), playing);
  playing.Check();
  if (!isSaved) {
    OnPickDropped();
    throw Cancelled{};
  }
}
// Without its reward the talk stays unread, and ends anew when the player comes back to its room.
void TalkScriptEngine::FinishLive() {
  std::string preview;
  if (!_infScrRect->Messages().empty()) {
    TalkMessageData last = _infScrRect->Messages().back();
    last.isEnd = true;
    preview = last.type == TYPE_STAMP ? "スタンプが届きました" : last.message;
    _infScrRect->ReplaceLast(last);
  }
  _room.IsNewMessage = false;
  _api->LoadFinishReadingAndGetReward(_room.Id, _messageId, preview).Forget();
}
void TalkScriptEngine::LeadTo(const std::string& link) {
  _window->Close();
  TransitionSceneChanger::FollowLink(link);
}
