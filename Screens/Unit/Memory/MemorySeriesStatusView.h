// The bonus of memories for all idols, under a label that lights up while it is in effect.
#pragma once
#include "Scripts/Common/Unit/StatusParamView.h"

class MemorySeriesStatusView : public Engine::Component {
 public:
  HAS_FIELDS
  void SetStatusView(const Status& status, StatusParamViewItem::ValueColor valueColor);

 private:
  Engine::Ptr<StatusParamView> _statusParamView;
  Engine::Ptr<Engine::Image> _imgLabel;
};
