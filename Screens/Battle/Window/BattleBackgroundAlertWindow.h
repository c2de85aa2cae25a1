// Asks what becomes of the battle in the background before another one starts.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class BattleManager;

class BattleBackgroundAlertWindow : public VantorWindow {
 public:
  HAS_FIELDS
  ENUM_IN_CLASS(ResultType, CANCEL, CLOSE_LIVE, BACK_TO_LIVE)
  static constexpr auto MESSAGE_ABORT =
      "新しいライブを開始すると、進行中のデータが失われます\nライブを開始しますか？";

  static Engine::Task<ResultType> OpenAsync(Engine::Ptr<BattleManager> battle);
  static Engine::Task<> BackToLive();  // the running battle's result, or else the battle itself
  void Init(std::string titleTop, std::string titleBottom);
  ResultType Result{};

 private:
  Engine::Task<> OnYes();
  Engine::Ptr<Engine::Label> _txtTitle, _txtMessage, _txtStageTitleTop, _txtStageTitleBottom;
  Engine::Ptr<Engine::Button> _btnYes, _btnNo, _btnBackToLive;
};
