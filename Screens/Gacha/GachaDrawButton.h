// Draws from a gacha. It shows the free draws that are left, or what the draw would cost.
#pragma once
#include "Engine/Engine.h"

struct MstGacha;

class GachaDrawButton : public Engine::Component {
 public:
  // Without `remainingMainItemDrawCount` the main item may not be used now.
  void SetUI(const MstGacha& mstGacha, int freeDrawCount, int mainItem, int subItem,
             bool remainingMainItemDrawCount);
  template <class F>
  void ResetOnClick(F action) {
    _buttonGacha->OnlyOnClick(this, std::move(action));
  }
  void InvokeOnClick() { _buttonGacha->Press(); }
  void SetGrayOutView(bool isActive, bool isInteractable);
  int64_t GetCost() const { return _cost; }
  int CostItem() const { return _costItem; }

  static Engine::Ptr<GachaDrawButton> Build(Engine::Ptr<Engine::SceneObject> parent, const char* name,
                                            std::string caption, bool isMany);

 private:
  Engine::Ptr<Engine::Button> _buttonGacha;
  Engine::Ptr<Engine::Image> _imageCostItem, _objGrayOut;
  Engine::Ptr<Engine::Label> _textCost, _textRemainingFreeCount;
  Engine::Ptr<Engine::SceneObject> _rootRemainingFreeCount, _badgeView;
  int64_t _cost = 0;
  int _costItem = 0;
};
