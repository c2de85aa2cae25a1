// Asks before a further slot of the level sync is opened: for drops, or for gems when those are short.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class CurrencyFluctuationView;
class LevelSyncCanvasManager;

class LevelSyncSlotUnlockWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static void Create(Engine::Ptr<LevelSyncCanvasManager> manager);  // only says so when neither suffices
  static bool HasEnoughDrops();
  void Init(Engine::Ptr<LevelSyncCanvasManager> manager);

 private:
  Engine::Task<> OnClickExecute(bool lifeShortage, Engine::Ptr<LevelSyncCanvasManager> manager);

  Engine::Ptr<Engine::Button> _btnExecute, _btnCancel;
  Engine::Ptr<Engine::Label> _textMessage;
  Engine::Ptr<CurrencyFluctuationView> _fluctuationView;
};
