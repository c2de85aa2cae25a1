// Show rewards beside other contents.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/GiftData.h"

class GiftIcon;

// A balloon with the icons of rewards; it can fade away.
class GiftBalloon : public Engine::Component, public Engine::SelfBuilt {
 public:
  HAS_FIELDS
  void InitView(const std::vector<GiftData>& giftDataList, float iconScale);  // beside those that are there
  void FadeBallon();
  void ResetBalloon();
  void Build(const std::string&) override;

 private:
  Engine::Ptr<Engine::SceneObject> _rootGiftIcon;
  Engine::Ptr<Engine::CanvasGroup> _canvasBallon;
  float _fadeDelay = 2, _fadeSpeed = 0.5f;
  Engine::Tween _ballonTweener;
};

// A reward on a gauge: it shakes when it can be received. A tap lists what is in it, or does what its owner
// says.
class RewardBox : public Engine::Component, public Engine::SelfBuilt {
 public:
  HAS_FIELDS
  ENUM_IN_CLASS(BoxAnimation, Idle, Move)
  Engine::Ptr<Engine::Button> BtnBox() const { return _btnBox; }
  Engine::Ptr<Engine::Image> ImgBtn() const { return _btnBox->Get<Engine::Image>(); }
  Engine::Ptr<Engine::SceneObject> ObjGray() const { return _objGray; }
  Engine::Ptr<Engine::Label> TextPoint() const { return _textPoint; }

  void SetRewardList(std::vector<GiftData> giftDataList, float iconScale);
  void SetGiftIconBalloon();
  void SetGiftIconBalloonWithFadeOut();
  void SetOnClickAction(std::function<void()> onClickAction);
  void SetAcquirableRewardWindowOpenAction();
  void PlayAnime(BoxAnimation anime);
  void ResetUI();
  void Build(const std::string&) override;

 private:
  Engine::Ptr<Engine::Button> _btnBox;
  Engine::Ptr<Engine::SceneObject> _objGray;
  Engine::Ptr<Engine::Label> _textPoint;
  Engine::Ptr<GiftBalloon> _ballon;
  Engine::Tween _shake;
  std::vector<GiftData> _giftDataList;
  float _iconScale = 1;
};

// A row of reward icons that is replaced as a whole.
class RewardListView : public Engine::Component, public Engine::SelfBuilt {
 public:
  HAS_FIELDS
  void Init(const std::vector<GiftData>& giftDataList, float iconScale);
  void DestroyGiftIcon();
  void Build(const std::string&) override;

 private:
  Engine::Ptr<Engine::SceneObject> _viewContent;
  std::vector<Engine::Ptr<GiftIcon>> _giftIconList;
};
