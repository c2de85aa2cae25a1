// The pause: the stage goes dark behind the units' panels, and between them stand the song's credits, the
// log, or the details of the unit that was tapped. From here the live is given up or begun anew.
#pragma once
#include "Engine/Engine.h"

class BattleBuffUIBuffIconItem;
class BattleLogUI;
class BattleMenuBuffDescPanel;
class BattleMenuUnitDetailUI;
class BattleUIManager;
class BattleUnitUI;
class CheckBoxButton;

class BattleMenuPopup : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Ptr<BattleLogUI> Log;

  void Init(Engine::Ptr<BattleUIManager> ui);
  Engine::Task<> OpenAsync(Engine::Action<> onClose);
  // A battle that is left stays paused, so that it cannot end while the screen changes.
  Engine::Task<> CloseAsync(bool isBattleOut);
  bool IsOpen() const { return object()->active(); }
  bool IsBusy() const { return _isBusy; }
  bool CanUiControl() const { return IsOpen() && !_isBusy; }

  void OnButtonUnitUI(Engine::Ptr<BattleUnitUI> unitUi);  // shows its details, or no longer
  void OnButtonBuff(Engine::Ptr<BattleBuffUIBuffIconItem> item, const BattleUnitUI& unitUi);
  void ExitLive();
  void RetryLive();

 private:
  void ShowCredits();
  void Ask(std::string title, std::string message, const std::string& more, std::string yes,
           Engine::Action<> onYes);
  void Leave();
  Engine::Task<> Retry();

  Engine::Ptr<Engine::Label> _textStageTitle, _textSongTitle, _textSongArtist, _textSongLyricist,
      _textSongComposer;
  Engine::Ptr<BattleMenuUnitDetailUI> _unitDetailUi;
  Engine::Ptr<BattleMenuBuffDescPanel> _buffDescPanel;
  Engine::Ptr<CheckBoxButton> _cbbIsDisplayBuffUiOnLive;
  Engine::Ptr<Engine::SceneObject> _objBg;
  Engine::Color _fadeColor;
  Engine::Ptr<BattleUIManager> _ui;
  Engine::Action<> _onClose;
  bool _isBusy = false;
};
