// Lets the idols of the home screen talk: by themselves in an endless loop, and when one of them is touched.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Home/MstHomeUnitSerifGroup.h"
#include "Screens/Home/UserHomeSetting.h"

class PuppetController;
class PuppetImage;
class ScriptEmotionController;

class HomeMessageController : public Engine::Component {
 public:
  HAS_FIELDS
  using Next = std::function<void()>;
  using HomeSerifType = ConstHomeSetting::HomeSerifType;
  static constexpr float serifInterval = 10;       // between two scenes
  static constexpr float extentionDisappears = 2;  // so long a balloon stays when more is said
  static constexpr float SECONDS_PER_CHARACTER = .1f;
  static constexpr int FRONT_SORTING_ORDER = 501;
  static constexpr float ADV_SCALE = 1.25f;  // of a puppet for whose size signs and hops are given

  void Construct(const APIResult& reply, const UserHomeSetting& setting, Engine::Token cancellation);
  void UpdateData(const APIResult& reply, const UserHomeSetting& setting);
  // One talk at a time: each call ends the one before.
  void SetHomeMessage(HomeSerifType serifType, int unitId, Next onProgressEnd);
  void StartLoopGroupTalk();
  void SetHomeMessageWithJump(HomeSerifType serifType, int unitId, Next onProgressEnd);

  static int LayoutOf(int distanceMode);
  struct Emotion {
    std::string Type;
    Engine::Vector3 Shift, Size{100, 100, 1};
  };
  static std::vector<Emotion> ReadScript(std::string script);
  std::vector<const MstHomeUnitSerifGroup*> ChooseGroups(HomeSerifType serifType, int unitId) const;

 protected:
  void OnDestroy() override { _serifTokenSource.Cancel(); }

 private:
  using Elements = std::vector<Engine::Ptr<Engine::Element>>;
  using Controller = Engine::Ptr<PuppetController>;
  Engine::Task<> ShowHomeMessage(HomeSerifType serifType, int unitId, Next onProgressEnd,
                                 Engine::Token token);
  Engine::Task<> ShowSerifView(MstHomeUnitSerifProgress line, bool needWaitTimeOnEnd, Engine::Token token);
  Engine::Task<> Speak(Controller speaker, int unitId, std::string voice, float least, Engine::Token token);
  Engine::Task<> Jump(int unitId, Engine::Token token);
  void PlayScript(Controller speaker, Engine::Ptr<Engine::Element> parent, const std::string& script);
  void SetExpressionAll(const std::string& expression);
  void PointTailAt(Controller speaker);
  void BringToFront(Controller speaker);
  void RestoreFront();

  Engine::Ptr<Engine::SceneObject> _objSelfFrame;
  Engine::Ptr<Engine::Image> _imageBalloon;
  Engine::Ptr<Engine::Element> _tail;
  Engine::Ptr<Engine::SceneObject> _rootSerifArrow;
  Engine::Ptr<Engine::Label> _textCharaName, _unitCommentText;
  Engine::Ptr<PuppetImage> _puppetImage;
  Engine::Ptr<ScriptEmotionController> _emotionController;
  // By place; one list for each number of idols.
  Elements _rootBalloon1, _rootBalloon2, _rootBalloon3, _rootBalloon4, _rootBalloon5;
  Elements _rootEmotion1, _rootEmotion2, _rootEmotion3, _rootEmotion4, _rootEmotion5;
  Elements *_rootBalloon[5] = {&_rootBalloon1, &_rootBalloon2, &_rootBalloon3, &_rootBalloon4,
                               &_rootBalloon5},
           *_rootEmotion[5] = {&_rootEmotion1, &_rootEmotion2, &_rootEmotion3, &_rootEmotion4,
                               &_rootEmotion5};

  std::vector<MstHomeUnitSerifGroup> _homeUnitSerifGroupList;
  UserHomeSetting _userHomeSetting;
  Engine::CancelSource _serifTokenSource;
  Engine::Token _serifCancellationToken;
  std::vector<int> _jumpingUnitIDList;
  Controller _lastTalkedPuppetController;
  int _lastSortingOrder = -1;
};
