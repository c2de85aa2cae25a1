// An owned interior in the storage: how many there are and, for a sale, the price and how many are chosen.
#pragma once
#include "Engine/Engine.h"

class InteriorIcon;

class HotelStorageInteriorIcon : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(int interiorId, int64_t hasAmount);
  void SetSaleView(int64_t price, int64_t useAmount, Engine::Action<int64_t> onChangeAmount);

 private:
  void Step(int by);
  void SetView();

  Engine::Ptr<InteriorIcon> _interiorIcon;
  Engine::Ptr<Engine::Label> _textName, _textAmount, _textUseAmount, _textPrice;
  Engine::Ptr<Engine::Button> _btnAdd, _btnSub;
  Engine::Ptr<Engine::SceneObject> _rootSelectedOver, _rootSale;

  int64_t _hasAmount = 0, _useAmount = 0;
  Engine::Action<int64_t> _onChangeAmount;
};
