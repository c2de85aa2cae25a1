// A reward on a gauge: it shakes when it can be received. A tap lists what is in it, or does what its owner
// says.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Reward/GiftBalloon.h"

class RewardBox : public Engine::Component {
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

 private:
  Engine::Ptr<Engine::Button> _btnBox;
  Engine::Ptr<Engine::SceneObject> _objGray, _objReceivable;
  Engine::Ptr<Engine::Label> _textPoint;
  Engine::Ptr<GiftBalloon> _ballon;
  Engine::Tween _shake;
  std::vector<GiftData> _giftDataList;
  float _iconScale = 1;
};
