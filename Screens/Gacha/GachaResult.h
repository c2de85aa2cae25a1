// The results of a draw: an icon for each reward, one after the other, with the ways back and to the next
// draw.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/UserData/UserGacha.h"

class GachaDrawButton;
class GachaResultIcon;

class GachaResult : public Engine::Component {
 public:
  HAS_FIELDS
  struct GachaResultRepeatViewData {
    Engine::Ptr<GachaDrawButton> ButtonOrigin;  // the one that was pressed; without it there are no buttons
    std::string GachaSelectRemainingCountText;
  };
  // A band of stars sweeps the last picture away, for good.
  static Engine::Task<> Wipe(Engine::Ptr<Engine::Image> picture, Engine::Ptr<Engine::Element> band);
  static Engine::Ptr<GachaResult> Create(Engine::Ptr<Engine::SceneObject> parent);
  static void ShowHeader();

  void SetTexture(Engine::Picture screenShot) { _imageScreenShot->sprite = std::move(screenShot); }
  // Ends when all icons are there. The screen stays until its owner destroys it.
  Engine::Task<> Play(std::vector<UserGachaResult> results, GachaResultRepeatViewData repeatViewData,
                      std::function<void()> onBack, std::function<void()> onRetry);

 protected:
  void OnDestroy() override;

 private:
  using Icons = std::vector<Engine::Ptr<GachaResultIcon>>;
  Icons CreateIcons(const std::vector<UserGachaResult>& results);
  void SetUpButtons(const GachaResultRepeatViewData& repeatViewData, std::function<void()> onBack,
                    std::function<void()> onRetry);
  Engine::Task<> ChangeToCrystals(Icons icons);
  Engine::Seconds Wait(float seconds) { return Engine::Seconds(seconds, Engine::Clock::UNSCALED, token()); }

  Engine::Ptr<GachaResultIcon> _templateGachaResultIcon;
  Engine::Ptr<Engine::SceneObject> _rootButtons, _rootRepeatButton, _rootRemainingAcquireCount;
  std::vector<Engine::Ptr<Engine::SceneObject>> _rootResult;  // the lines of icons
  Engine::Ptr<Engine::Button> _buttonBack;
  Engine::Ptr<Engine::Image> _imageScreenShot;
  Engine::Ptr<Engine::Element> _rootEffect;
  Engine::Ptr<Engine::Label> _textRemainingAcquireCount;
  float _waitTimeForApeearFirstIcon = .1f, _waitTimeOnFinishNormal = .1f, _waitTimeOnFinishHighRare = .1f,
        _waitTimeToPlayChangeIcon = .6666667f, _waitTimeToEnableTouch = .2f;
};
