// The boss of the next raid, and the day on which it begins.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class GuildBossView;

class GuildRaidNextNoticeWindow : public VantorWindow {
 public:
  HAS_FIELDS

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  Engine::Ptr<GuildBossView> _bossView;
  Engine::Ptr<Engine::Image> _imgBoss;
  Engine::Ptr<Engine::Label> _textStartTime;
  Engine::Ptr<Engine::SceneObject> _contents, _notContents;
};
