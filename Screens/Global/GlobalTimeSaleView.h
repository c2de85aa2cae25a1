// Beside the side buttons: the countdown of running time sales, and what is left of a gacha that is kept
// open.
#pragma once
#include "Engine/Engine.h"

class APIResult;
class IntervalEvent;
class MstGiftPack;

class GlobalTimeSaleView : public Engine::Component {
 public:
  ~GlobalTimeSaleView() override;
  void Construct();
  void UpdateTimeSaleData(const APIResult& result);
  void InitTimeSale();
  void UpdateTimeSaleView();
  void OnClickTimeSale();
  Engine::Event<bool> OnShowTimeSale;  // whether sales are listed
  static Engine::Ptr<GlobalTimeSaleView> Build(Engine::Ptr<Engine::SceneObject> parent);

 private:
  Engine::Ptr<Engine::Button> _btnTimeSale;
  Engine::Ptr<Engine::Label> _saleLeftTime;
  std::unique_ptr<IntervalEvent> _tick;
  std::vector<MstGiftPack> _timeSaleDataList;  // the most important first
  Engine::DateTime _timeSaleEndTime;
};

class GlobalKeepGachaView : public Engine::Component {
 public:
  void Initialize();
  void SetKeepGachaView(int openKeepGachaID, int keepGachaCount);
  static Engine::Ptr<GlobalKeepGachaView> Build(Engine::Ptr<Engine::SceneObject> parent);

 private:
  Engine::Ptr<Engine::Label> _txtKeepGachaCount;
  Engine::Ptr<Engine::Button> _btnKeepGacha;
};
