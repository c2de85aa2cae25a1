/*
 * Fetches the finished runs and shows each as a project row whose button leads to its supporters.
 * A run holds only ids, so the name, target and picture come from the project that ProjectOf finds
 * in the window's copy of the data.
 */
#include "Screens/Guild/GuildFund/Window/GuildFundHistoryWindow.h"

#include "Screens/Guild/GuildFund/GuildFundAPI.h"
#include "Screens/Guild/GuildFund/Window/GuildFundHistoryMemberInvestedWindow.h"
#include "Screens/Guild/GuildFund/Window/GuildFundProjectParts.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(GuildFundHistoryWindow)
FIELDS_IN(GuildFundHistoryWindow, VantorWindow, _historyList)

void GuildFundHistoryWindow::Create(const GuildFundData& data) {
  ShowWindow<GuildFundHistoryWindow>(WindowName::GUILD_FUND_HISTORY,
                                     [data](auto window) { window->_data = data; });
}
Task<> GuildFundHistoryWindow::Init(Token) {
  auto history = co_await GuildFundAPI::GetHistory().With(token());
  _historyList->Show<GuildFundProjectParts>(std::move(history), [this](auto& row, const GuildFund& run) {
    row.Init(_data.ProjectOf(run), _data);
    // Captures the id alone, not the run, which is only a reference lent to this callback.
    row.SetDetailButtonAction(
        {this, [id = run.fund_id] { GuildFundHistoryMemberInvestedWindow::Create(id); }});
  });
}
