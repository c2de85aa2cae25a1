// Counts down to the earliest end of the running time sales, and opens them.
#pragma once
#include "Engine/Engine.h"

class APIResult;
class MstGiftPack;

class GlobalTimeSaleView : public Engine::Component {
 public:
  HAS_FIELDS
  GlobalTimeSaleView();
  ~GlobalTimeSaleView() override;
  void Construct();
  void UpdateTimeSaleData(const APIResult& result);
  void InitTimeSale();
  void UpdateTimeSaleView();
  void OnClickTimeSale();
  Engine::Event<bool> OnShowTimeSale;  // whether sales are listed

 private:
  Engine::Ptr<Engine::Button> _btnTimeSale;
  Engine::Ptr<Engine::Label> _saleLeftTime;
  std::vector<MstGiftPack> _timeSaleDataList;  // the most important first
  Engine::DateTime _timeSaleEndTime;
};
