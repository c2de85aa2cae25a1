// The results of a draw: an icon for each reward, one after the other, with the ways back and to the next
// draw.
#pragma once
#include "Screens/Gacha/GachaPageBase.h"

class GiftIcon;

class GachaResultIcon : public Engine::Component {
 public:
  void Init(const UserGachaResult& result, float iconScale);
  void Play();
  bool IsHighRare() const { return _isHighRare; }
  bool IsUnit() const { return _isUnit; }
  static Engine::Ptr<GachaResultIcon> Build(Engine::Ptr<Engine::SceneObject> parent);

 private:
  Engine::Ptr<Engine::CanvasGroup> _canvasGroup;
  Engine::Ptr<Engine::SceneObject> _rootGiftIcon, _rootNewIndicator;
  Engine::Ptr<Engine::Image> _effBack;
  bool _isHighRare = false, _isUnit = false;
};

class GachaResult : public Engine::Component {
 public:
  static Engine::Ptr<GachaResult> Create(Engine::Ptr<Engine::SceneObject> parent);
  void SetTexture(Engine::Picture screenShot);
  // Ends when all icons are there. The screen stays until its owner destroys it.
  Engine::Task<> Play(std::vector<UserGachaResult> results, GachaPageBase::RepeatViewData repeatViewData,
                      std::function<void()> onBack, std::function<void()> onRetry);

 protected:
  void OnDestroy() override;

 private:
  static constexpr float EFFECT_X_MIN = 0, EFFECT_X_MAX = 3200, TimeMax = .5f;
  Engine::Ptr<Engine::SceneObject> _rootButtons, _rootResult;
  Engine::Ptr<Engine::Button> _buttonBack, _buttonRepeat;
  Engine::Ptr<Engine::Label> _textRepeatCost, _textRemainingAcquireCount;
  Engine::Ptr<Engine::Image> _iconRepeatCost, _imageScreenShot, _rootEffect;
};
