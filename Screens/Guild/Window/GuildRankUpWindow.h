// Celebrates a new level of the group, and lists what it gives.
#pragma once
#include "Scripts/Common/MasterData/MstGuild.h"
#include "Scripts/Common/Window/StagedWindow.h"

class CongratulationsController;

class GuildRankUpWindow : public StagedWindow {
 public:
  HAS_FIELDS
  void Init(int previousLevel, MstGuildLevel level, int usableEmblems);

 protected:
  Engine::Ptr<Engine::Button> CloseButton() const override { return _buttonClose; }

 private:
  void Show(int previousLevel, const MstGuildLevel& level, int usableEmblems);
  Engine::Task<> WaitAnimation();

  Engine::Ptr<CongratulationsController> _congratulations;
  Engine::Ptr<Engine::CanvasGroup> _contents;
  Engine::Ptr<Engine::Label> _textPreviousLevel, _textLevel, _textSubLeaders, _textMembers, _textEmblems,
      _textActivity;
  Engine::Ptr<Engine::Button> _buttonClose;
};
