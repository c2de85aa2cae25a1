#include "Screens/Home/HomeMessageController.h"

#include "Engine/Data/Random.h"
#include "Engine/Data/Text.h"
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptEmotionController.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Puppet/PuppetImage.h"
#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;
using enum ConstHomeSetting::HomeSerifType;

FIELDS_IN(HomeMessageController, Component, _objSelfFrame, _imageBalloon, _tail, _rootSerifArrow,
          _textCharaName, _unitCommentText, _puppetImage, _emotionController, _rootBalloon1, _rootBalloon2,
          _rootBalloon3, _rootBalloon4, _rootBalloon5, _rootEmotion1, _rootEmotion2, _rootEmotion3,
          _rootEmotion4, _rootEmotion5)

// The balloon's tail points to the other side for those who stand on the right.
static constexpr float BALLOON_SCALE_X[5][5] = {{1}, {1, -1}, {1, 1, -1}, {1, 1, -1, -1}, {1, 1, -1, 1, -1}};

void HomeMessageController::Construct(const APIResult& reply, const UserHomeSetting& setting,
                                      Token cancellation) {
  _serifCancellationToken = std::move(cancellation);
  UpdateData(reply, setting);
}
void HomeMessageController::UpdateData(const APIResult& reply, const UserHomeSetting& setting) {
  _serifTokenSource.Cancel();
  _objSelfFrame->SetActive(false);
  _userHomeSetting = setting;
  _emotionController->Clear();
  _jumpingUnitIDList.clear();
  _lastTalkedPuppetController = {};
  _lastSortingOrder = -1;
  _homeUnitSerifGroupList = MstHomeUnitSerifGroup::ReadAll(reply);
}
int HomeMessageController::LayoutOf(int distanceMode) {
  return distanceMode == int(ConstHomeSetting::DistanceMode::SUPER_LONG) ? 4 : std::clamp(distanceMode, 0, 2);
}

void HomeMessageController::SetHomeMessage(HomeSerifType serifType, int unitId, Next onProgressEnd) {
  auto token = _serifTokenSource.Renew(_serifCancellationToken, this->token());
  ShowHomeMessage(serifType, unitId, std::move(onProgressEnd), token).Forget();
}
void HomeMessageController::StartLoopGroupTalk() {
  SetHomeMessage(GROUP_TALK_AND_LEFT_ALONE, -1, [this] { StartLoopGroupTalk(); });
}
void HomeMessageController::SetHomeMessageWithJump(HomeSerifType serifType, int unitId, Next onProgressEnd) {
  SetHomeMessage(serifType, unitId, std::move(onProgressEnd));
  Jump(unitId, _serifTokenSource.token()).Forget();
}

// The number between the two is a touch, too: its lines are never said unasked.
static bool IsTouch(ConstHomeSetting::HomeSerifType type) { return type >= TOUCH_HEAD && type <= TOUCH_BODY; }
std::vector<const MstHomeUnitSerifGroup*> HomeMessageController::ChooseGroups(HomeSerifType serifType,
                                                                              int unitId) const {
  std::vector<const MstHomeUnitSerifGroup*> chosen;
  auto add = [&](auto wanted) {
    for (auto& group : _homeUnitSerifGroupList)
      if (wanted(group, HomeSerifType(group.serif_type))) chosen.push_back(&group);
  };
  auto& random = Random::Shared();
  if (serifType != GROUP_TALK_AND_LEFT_ALONE) {
    add([&](auto& group, auto type) {
      return type == serifType && (unitId == -1 || group.unit_id == unitId);
    });
    random.Shuffle(chosen);
    if (IsTouch(serifType) && chosen.size() > 1) chosen.resize(1);
    return chosen;
  }
  // The loop opens with a talk among the idols, and talks are in it twice.
  add([](auto&, auto type) { return type == GROUP_TALK; });
  random.Shuffle(chosen);
  const MstHomeUnitSerifGroup* opening = chosen.empty() ? nullptr : chosen.front();
  if (opening) chosen.erase(chosen.begin());
  add([](auto&, auto type) { return !IsTouch(type) && type != WELCOME_BACK; });
  random.Shuffle(chosen);
  if (opening) chosen.insert(chosen.begin(), opening);
  return chosen;
}

Task<> HomeMessageController::ShowHomeMessage(HomeSerifType serifType, int unitId, Next onProgressEnd,
                                              Token token) {
  _emotionController->Clear();
  SetExpressionAll("happy");
  SoundManager::Inst()->StopVoice(.1f);
  std::vector<MstHomeUnitSerifGroup> groups;  // the list may be replaced meanwhile
  for (auto* group : ChooseGroups(serifType, unitId)) groups.push_back(*group);
  _objSelfFrame->SetActive(false);
  if (groups.empty() && serifType == GROUP_TALK_AND_LEFT_ALONE) co_return;
  for (auto& group : groups) {
    auto& lines = group.MstHomeUnitSerifProgressList;
    for (size_t i = 0; i < lines.size(); ++i) {
      const bool isLast = i + 1 == lines.size();
      _rootSerifArrow->SetActive(!isLast);
      co_await ShowSerifView(lines[i], !isLast, token);
      _objSelfFrame->SetActive(false);
    }
    SetExpressionAll("happy");
    co_await Seconds(serifInterval, token);
  }
  if (onProgressEnd) onProgressEnd();
}

Task<> HomeMessageController::ShowSerifView(MstHomeUnitSerifProgress line, bool needWaitTimeOnEnd,
                                            Token token) {
  _unitCommentText->text = line.serif;
  _unitCommentText->lineSpacing = std::ranges::count(line.serif, '\n') < 3 ? 1.33f : 1.2f;
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(line.unit_id);
  _textCharaName->text = unit ? unit->name : "";
  _objSelfFrame->SetActive(true);

  auto& places = _userHomeSetting.GetRandomHomeUnitIdList();
  const size_t slot = size_t(std::ranges::find(places, line.unit_id) - places.begin());
  const int layout = LayoutOf(_userHomeSetting.distance_mode);
  auto speaker = _puppetImage->GetControllerByUnitId(line.unit_id);
  if (slot >= places.size() || slot >= _rootBalloon[layout]->size() || !speaker) co_return;
  _objSelfFrame->Get<Element>()->position = (*_rootBalloon[layout])[slot]->position;
  _imageBalloon->element()->scale.x = BALLOON_SCALE_X[layout][slot];
  PointTailAt(speaker);
  BringToFront(speaker);
  if (!line.expression.empty()) speaker->SetExpression(line.expression, .1f);
  if (!line.script.empty()) PlayScript(speaker, (*_rootEmotion[layout])[slot], line.script);

  co_await Speak(speaker, line.unit_id, line.VoiceFilePath(),
                 float(LengthOf(line.serif)) * SECONDS_PER_CHARACTER, token);
  _emotionController->Clear();
  RestoreFront();
  if (needWaitTimeOnEnd) co_await Seconds(extentionDisappears, token);
}
Task<> HomeMessageController::Speak(Controller speaker, int unitId, std::string voice, float least,
                                    Token token) {
  if (voice.empty()) {
    speaker->SetKuchipakuDuration(least, 0);
    co_await Seconds(least, token);
    co_return;
  }
  auto sound = SoundManager::Inst();
  co_await sound->PreloadVoice(voice);
  token.Check();
  sound->PlayVoice(unitId, voice);
  auto source = sound->GetAudioSourceVoice(unitId, voice);
  if (speaker && source) speaker->StartKuchipaku(source, 5, .5f);
  const double start = World::current->now[int(Clock::REAL)];
  // Another voice in its place ends it, too.
  co_await Until(
      [source, clip = source ? source->clip() : nullptr] {
        return !source || !source->IsPlaying() || source->clip() != clip;
      },
      token);
  if (speaker) speaker->StopKuchipaku();
  co_await Seconds(start + least - World::current->now[int(Clock::REAL)], Clock::REAL, token);
}

// Idols are of different heights, and several stand close together: it reaches to the hair of the one who
// speaks.
void HomeMessageController::PointTailAt(Controller speaker) {
  constexpr float HALF_HEAD = 110, TAIL = 24, LEAST = 26, MOST = 120;  // the first of a puppet of size 1
  const Vector3 head = _puppetImage->GetHeadPosOnCanvas(speaker->UnitId, object()->GetInParents<Canvas>());
  Vector2 way = Vector2{head.x, head.y} - _objSelfFrame->Get<Element>()->position;
  way.x = way.x * _imageBalloon->element()->scale.x - _tail->position.x;
  _tail->rotation = std::atan2(way.y, way.x) / DEGREE;
  _tail->scale.x = std::clamp(Length(way) - HALF_HEAD * speaker->object()->scale.x, LEAST, MOST) / TAIL;
}
void HomeMessageController::BringToFront(Controller speaker) {
  RestoreFront();
  _lastTalkedPuppetController = speaker;
  _lastSortingOrder = speaker->SortingOrder();
  speaker->SetSortingOrder(FRONT_SORTING_ORDER);
}
void HomeMessageController::RestoreFront() {
  if (_lastTalkedPuppetController && _lastSortingOrder >= 0)
    _lastTalkedPuppetController->SetSortingOrder(_lastSortingOrder);
  _lastTalkedPuppetController = {};
  _lastSortingOrder = -1;
}
void HomeMessageController::SetExpressionAll(const std::string& expression) {
  for (auto& controller : _puppetImage->Controllers)
    if (controller) controller->SetExpression(expression, .1f);
}

static Vector3 ReadVector(const std::string& text) {
  auto parts = Split(text, ",");
  auto number = [&](size_t i) { return i < parts.size() ? std::strtof(parts[i].c_str(), nullptr) : 0; };
  return {number(0), number(1), number(2)};
}
std::vector<HomeMessageController::Emotion> HomeMessageController::ReadScript(std::string script) {
  std::vector<Emotion> emotions;
  for (auto& row : Split(Replace(std::move(script), "\\n", "\n"), "\n")) {
    Map<std::string, std::string> values;
    for (auto& piece : Split(Replace(Replace(row, "[", ""), "]", ""), " ")) {
      auto parts = Split(piece, "=");
      values.Set(parts[0], parts.size() > 1 ? parts[1] : "");
    }
    if (auto* method = values.Find("method"); !method || *method != "emotion") continue;
    auto& emotion = emotions.emplace_back();
    if (auto* type = values.Find("type")) emotion.Type = *type;
    if (auto* shift = values.Find("shift")) emotion.Shift = ReadVector(*shift);
    if (auto* size = values.Find("size")) emotion.Size = ReadVector(*size);
  }
  return emotions;
}
void HomeMessageController::PlayScript(Controller speaker, Ptr<Element> parent, const std::string& script) {
  const float scale = speaker->object()->scale.x / ADV_SCALE;
  for (auto& emotion : ReadScript(script))
    _emotionController->Invoke(emotion.Type, emotion.Type, 3, parent->object(), emotion.Shift * scale,
                               emotion.Size * scale);
}

Task<> HomeMessageController::Jump(int unitId, Token token) {
  constexpr float DURATION = .15f, MIDDLE = .075f;
  auto speaker = _puppetImage->GetControllerByUnitId(unitId);
  if (!speaker || std::ranges::find(_jumpingUnitIDList, unitId) != _jumpingUnitIDList.end()) co_return;
  _jumpingUnitIDList.push_back(unitId);
  auto body = speaker->object();
  const float rest = body->position.y, height = body->scale.x * .3f / ADV_SCALE;
  // However it ends, she stands again.
  Finally land([this, body, rest, unitId] {
    if (body) body->position.y = rest;
    std::erase(_jumpingUnitIDList, unitId);
  });
  for (float t = 0; t < DURATION && body; t += World::current->delta) {
    const float way = (t - MIDDLE) / DURATION;
    body->position.y = rest + height - height * way * way;
    co_await NextFrame(token);
  }
}
