#include "Screens/Guild/GuildRaid/Window/GuildRaidNextNoticeWindow.h"

#include "Screens/Guild/GuildRaid/GuildRaidAPI.h"
#include "Screens/Guild/Shared/GuildBossView.h"
#include "Scripts/AssetCatalog/Loader/UnitIllustLoader.h"

using namespace Engine;

COMPONENT(GuildRaidNextNoticeWindow)
FIELDS_IN(GuildRaidNextNoticeWindow, VantorWindow, _bossView, _imgBoss, _textStartTime, _contents,
          _notContents)

Task<> GuildRaidNextNoticeWindow::Prepare(Token) {
  const auto store = GuildRaidAPI::Inst();
  const MstGuildBoss boss = store->GetNextBossData();
  const bool isKnown = boss.boss_id != 0;
  _contents->SetActive(isKnown);
  _notContents->SetActive(!isKnown);
  if (!isKnown) co_return;
  _bossView->Show(boss);
  UnitIllustLoader().AttachUnitImage(_imgBoss, boss.boss_id);
  _textStartTime->text = Format("{0:yyyy.M.d(ddd)}", store->MST_GUILD_NEXT_RAID_DATA.start_time);
}
