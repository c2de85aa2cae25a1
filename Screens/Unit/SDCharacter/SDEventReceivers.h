// Components of a figure's template that answer the events of her motions.
#pragma once
#include "Engine/Figure/FigureView.h"
#include "Screens/Unit/SDCharacter/SDAnimationControl.h"
#include "Scripts/AssetCatalog/SDEventSettings.h"

class ISkeletonEventReceiver {
 public:
  bool IsReverse = false;  // she is shown mirrored, so mirrored skins apply
  virtual Engine::Task<> Construct(Engine::FigureView& skeleton, std::function<void()> viewUpdateAction,
                                   Engine::Token cancellation) = 0;
  virtual void OnEventReceived(const SDTrackEntry& trackEntry, const SDAnimationEvent& event) = 0;

 protected:
  ~ISkeletonEventReceiver() = default;
};
class IReadSDLookDirection {
 public:
  virtual bool IsLookNowRight() const = 0;
  virtual Engine::Event<bool>& OnLookChanged() = 0;  // changes only

 protected:
  ~IReadSDLookDirection() = default;
};

// A figure looks the other way when either the motion or the game asks for it, not when both do.
class SDFlipFlagResolver {
 public:
  bool IsFlip() const { return _isFlipOnAnimationEvent.value() != _isFlipOnProcess.value(); }
  void SetFlipFromAnimationEvent(bool on) { _isFlipOnAnimationEvent.Set(on); }
  void SetFlipFromProcess(bool on) { _isFlipOnProcess.Set(on); }
  template <class O, class F>
  void OnFlipChanged(O* owner, F f) {
    for (auto* flag : {&_isFlipOnAnimationEvent, &_isFlipOnProcess})
      flag->Watch(owner, [this, f](bool) { f(IsFlip()); });
  }

 private:
  Engine::Reactive<bool> _isFlipOnAnimationEvent, _isFlipOnProcess;
};

// Skins by category, in the order in which the categories came.
class SDSkinSet {
 public:
  void Set(const std::string& category, const std::string& skin);
  void Apply(Engine::FigureView& skeleton) const;

 private:
  std::vector<std::pair<std::string, std::string>> _nowSkinNames;
};

class SDSkinEventAction : public Engine::Component, public ISkeletonEventReceiver {
 public:
  Engine::Task<> Construct(Engine::FigureView& skeleton, std::function<void()> viewUpdateAction,
                           Engine::Token cancellation) override;
  void OnEventReceived(const SDTrackEntry& trackEntry, const SDAnimationEvent& event) override;

 private:
  SDSkinSet _skins;
  Engine::FigureView* _skeleton = nullptr;
  std::map<std::string, SDSkinEvent> _skinEvents;
  std::function<void()> _viewUpdateAction;
};

class SDFlipEventAction : public Engine::Component,
                          public ISkeletonEventReceiver,
                          public IReadSDLookDirection {
 public:
  Engine::Task<> Construct(Engine::FigureView& skeleton, std::function<void()> viewUpdateAction,
                           Engine::Token cancellation) override;
  void OnEventReceived(const SDTrackEntry& trackEntry, const SDAnimationEvent& event) override;
  bool IsLookNowRight() const override { return _isLookNowRight.value(); }
  Engine::Event<bool>& OnLookChanged() override { return _isLookNowRight.changed; }

 private:
  std::map<std::string, SDFlipEvent> _flipEvents;
  Engine::Reactive<bool> _isLookNowRight;
};

class SDDefaultSkinApplier : public Engine::Component, public ISkeletonEventReceiver {
 public:
  struct DefaultSkinSetting {
    std::string _part, _applySkinName;
    FIELDS(_part, _applySkinName)
  };
  FIELDS(_defaultSkinSettings)
  std::vector<DefaultSkinSetting> _defaultSkinSettings;
  Engine::Task<> Construct(Engine::FigureView& skeleton, std::function<void()> viewUpdateAction,
                           Engine::Token cancellation) override;
  void OnEventReceived(const SDTrackEntry&, const SDAnimationEvent&) override {}
};
