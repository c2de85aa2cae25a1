// The button of a draw, with the free draws that are left or with what it costs.
#pragma once
#include "Engine/Engine.h"

struct MstGacha;

class GachaDrawButton : public Engine::Component {
 public:
  HAS_FIELDS
  // Without `remainingMainItemDrawCount` the main currency may not be used any more today.
  void SetUI(const MstGacha& mstGacha, int freeDrawCount, bool remainingMainItemDrawCount);
  void ResetOnClick(std::function<void()> action) { _buttonGacha->OnlyOnClick(this, std::move(action)); }
  void InvokeOnClick() { _buttonGacha->Press(); }
  void SetGrayOutView(bool isActive, bool isInteractable);
  int64_t GetCost() const { return _cost; }

 private:
  Engine::Ptr<Engine::Button> _buttonGacha;
  Engine::Ptr<Engine::Image> _imageCostItem, _objGrayOut;
  Engine::Ptr<Engine::Label> _textCaption, _textCost, _textRemainingFreeCount;
  Engine::Ptr<Engine::SceneObject> _rootRemainingFreeCount, _badgeView;
  int64_t _cost = 0;
};
