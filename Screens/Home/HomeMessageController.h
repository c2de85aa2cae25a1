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
  friend class HomeSceneManager;  // builds its template
  using Elements = std::vector<Engine::Ptr<Engine::Element>>;
  using Controller = Engine::Ptr<PuppetController>;
  Engine::Task<> ShowHomeMessage(HomeSerifType serifType, int unitId, Next onProgressEnd,
                                 Engine::Token token);
  Engine::Task<> ShowSerifView(MstHomeUnitSerifProgress line, bool needWaitTimeOnEnd, Engine::Token token);
  Engine::Task<> Speak(Controller speaker, int unitId, std::string voice, float least, Engine::Token token);
  Engine::Task<> Jump(int unitId, Engine::Token token);
  void PlayScript(Controller speaker, Engine::Ptr<Engine::Element> parent, const std::string& script);
  void SetExpressionAll(const std::string& expression);
  void BringToFront(Controller speaker);
  void RestoreFront();

  Engine::Ptr<Engine::SceneObject> objSelfFrame;
  Engine::Ptr<Engine::Image> imageBalloon;
  Engine::Ptr<Engine::SceneObject> rootSerifArrow;
  Engine::Ptr<Engine::Label> textCharaName, unitCommentText;
  Engine::Ptr<PuppetImage> puppetImage;
  Engine::Ptr<ScriptEmotionController> emotionController;
  // By place; one list for each number of idols.
  Elements rootBalloon1, rootBalloon2, rootBalloon3, rootBalloon4, rootBalloon5;
  Elements rootEmotion1, rootEmotion2, rootEmotion3, rootEmotion4, rootEmotion5;
  Elements *_rootBalloon[5] = {&rootBalloon1, &rootBalloon2, &rootBalloon3, &rootBalloon4, &rootBalloon5},
           *_rootEmotion[5] = {&rootEmotion1, &rootEmotion2, &rootEmotion3, &rootEmotion4, &rootEmotion5};

  std::vector<MstHomeUnitSerifGroup> homeUnitSerifGroupList;
  UserHomeSetting userHomeSetting;
  Engine::CancelSource _serifTokenSource;
  Engine::Token _serifCancellationToken;
  std::vector<int> jumpingUnitIDList;
  Controller lastTalkedPuppetController;
  int lastSortingOrder = -1;
};
